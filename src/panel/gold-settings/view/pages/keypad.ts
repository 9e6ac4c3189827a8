import { bagliMi, hesapla, kilitli } from '@/core/gold/pricing';
import { AD } from '@/core/gold/products';
import { yuvarlaSecenekleri } from '@/core/gold/rounding-steps';
import { tl } from '@/core/gold/texts';
import type { KuralHesabi } from '@/core/gold/types';
import { sonrakiId } from '../../state/derived';
import { goster } from '../../state/keypad/preview';
import type { DuzenlemeDurumu } from '../../state/types';
import { basili, type EkranBaglami } from './context';
import { bagliFormul, odaRozeti, satisSatiri, serit, yazmaclar } from './registers';
import { alisSatis, bagi, bekleyenHas } from './shared';

export type SayfaVerisi = ReturnType<typeof sayfaVerisi>;

const SEKMELER = [
  { ad: 'Alış ₺', alan: 'alis' },
  { ad: 'Milyem', alan: 'milyem' },
  { ad: 'Fark', alan: 'fark' },
] as const;

/** The keypad sheet of the selected product. */
export function sayfaVerisi(st: DuzenlemeDurumu, liste: KuralHesabi, baglam: EkranBaglami) {
  const id = st.secili;
  const bagli = bagliMi(st.taslak, id);
  const locked = kilitli(st.taslak, id, st.alan);
  const aktif = locked ? null : st.alan;
  const caret = st.bekleyen ? null : aktif;
  const preview = goster(st);
  const oda = baglam.odaGoster ? baglam.oda?.[id] : null;
  const yayinda = `yayında ${alisSatis(hesapla(st.yayin, st.ham).r[id])}`;
  const nextHas = bekleyenHas(st, liste);
  return {
    secili: id,
    baslik: AD[id],
    dialogEtiket: `${AD[id]} · tuş takımıyla düzenle`,
    ustYazi: oda
      ? `${yayinda} · oda ${oda.alis === null ? 'not' : tl(oda.alis)} / ${tl(oda.satis)}`
      : yayinda,
    hamNotu: nextHas
      ? `Has değişti: ${alisSatis(liste.has)} → ${alisSatis(nextHas)} · yazdıklarınız korunur, kapatınca liste yeni hasla hesaplanır`
      : '',
    ayri: bagi(id) !== null && !bagli,
    ayrintiVar: !bagli,

    aktif,
    alisKilit: bagli,
    milyemKilit: bagli,
    alisBasili: basili(aktif === 'alis'),
    milyemBasili: basili(aktif === 'milyem'),
    farkBasili: basili(aktif === 'fark'),
    alisImlec: caret === 'alis',
    milyemImlec: caret === 'milyem',
    farkImlec: caret === 'fark',
    ...yazmaclar(st, preview, aktif),
    kirmizi: !preview.kismi && preview.durum !== 'tamam',
    ...serit(st, liste, preview),
    satisSatiri: satisSatiri(st, liste, preview),
    odaVar: Boolean(oda),
    ...odaRozeti(st, preview, baglam),

    klavyeGoster: !locked && !st.bekleyen,
    ...tuslar(st, baglam),
    bagliPanel: locked && !st.bekleyen,
    ...bagliPaneli(st, liste),
    ...soruPanelleri(st),
  };
}

function tuslar(st: DuzenlemeDurumu, { rol }: EkranBaglami) {
  const id = st.secili;
  const { adim } = st.taslak.u[id];
  const bag = bagi(id);
  const bagli = bagliMi(st.taslak, id);
  const subject = st.alan !== 'fark' ? 'Alışı' : id === 'a22' ? 'Satışı' : 'Farkı';
  return {
    sekmeler: SEKMELER.map((sekme) => ({ ...sekme, basili: basili(sekme.alan === st.alan) })),
    yuvarlaVar: !bagli,
    yuvarlaCipleri: yuvarlaSecenekleri(rol, id, st.yayin.u[id].adim, adim).map((deger) => ({
      metin: String(deger),
      etiket: `Yuvarla ${deger}`,
      basili: basili(deger === adim),
      deger,
    })),
    yuvarlaNotVar: bagli,
    yuvarlaNot: bag ? `Alış ${AD[bag.kaynak]} × ${bag.kat} (bağlı) · yalnız fark yazılır` : '',
    eksiMetin: `−${tl(adim)}`,
    artiMetin: `+${tl(adim)}`,
    eksiEtiket: `${subject} ${tl(adim)} lira azalt`,
    artiEtiket: `${subject} ${tl(adim)} lira artır`,
    virgulKapali: st.alan !== 'milyem',
    sonrakiEtiket: `Sonraki: ${AD[sonrakiId(st)]}`,
  };
}

function bagliPaneli(st: DuzenlemeDurumu, liste: KuralHesabi) {
  const bag = bagi(st.secili);
  const fark = tl(st.taslak.u[st.secili].fark);
  return {
    bagliBaslik: bag?.baslik ?? '',
    bagliFormul: bagliFormul(st, liste),
    bagliSatisMetin: bag ? `Satış: alış + ${fark} = ${tl(liste.r[st.secili].satis)}` : '',
    kaynagaGitMetin: bag?.link ?? '',
    farkDegistirMetin: `Farkı değiştir · ${fark}`,
  };
}

function soruPanelleri({ bekleyen, secili }: DuzenlemeDurumu) {
  const uyari = bekleyen?.tur === 'uyari' ? bekleyen : null;
  const adim = bekleyen?.tur === 'adim' ? bekleyen : null;
  const hata = bekleyen?.tur === 'hata' ? bekleyen : null;
  return {
    uyariPanel: uyari !== null,
    uyariSatir1: uyari?.satir1 ?? '',
    uyariSatir2: uyari?.satir2 ?? '',
    uyariOnayMetin: uyari?.onay ?? '',
    adimPanel: adim !== null,
    adimBaslik: adim ? `${tl(adim.deger)} yuvarlamaya oturmuyor` : '',
    adimAlt: adim ? `${AD[secili]} · yuvarlama ${adim.adim} · hangisi olsun?` : '',
    adimSecenekleri: adim?.secenekler.map((deger) => ({ metin: tl(deger), deger })) ?? [],
    hataPanel: hata !== null,
    hataMetin: hata?.metin ?? '',
  };
}
