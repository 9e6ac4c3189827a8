// The words of a daily product card, and of the coin that hangs on it.

import { bagliMi } from '@/core/gold/pricing';
import { AD, BAG } from '@/core/gold/products';
import { milyemYaz, odayaGore, tabanAd, tl } from '@/core/gold/texts';
import type {
  BagliId,
  FiyatKurali,
  KarsilastirmaSatiri,
  KuralHesabi,
  MilyemliId,
  UrunId,
} from '@/core/gold/types';
import { odaFark } from '../pages/chamber';
import type { EkranBaglami } from '../pages/context';

export interface BagliUrunVerisi {
  id: BagliId | null;
  bagliMi: boolean;
  ad: string;
  formul: string;
  fiyat: string;
  milyemYazi: string;
  ayirEtiket: string;
  duzenleEtiket: string;
  baglaEtiket: string;
}

export type GunlukKartVerisi = ReturnType<typeof kartYap>;

const BAGLISI: Partial<Record<MilyemliId, BagliId>> = { ceyrek: 'yarim', ata: 'besli' };

const BAGLISI_YOK: BagliUrunVerisi = {
  id: null,
  bagliMi: false,
  ad: '',
  formul: '',
  fiyat: '',
  milyemYazi: '',
  ayirEtiket: '',
  duzenleEtiket: '',
  baglaEtiket: '',
};

export const bagFormulu = (id: BagliId) => `= ${AD[BAG[id].kaynak]} × ${BAG[id].kat}`;

const duzenleEtiketi = (id: UrunId, { r }: KuralHesabi) =>
  `${AD[id]} alışı ${tl(r[id].alis)}, tuş takımıyla düzenle`;

function bagliUrun(id: BagliId, taslak: FiyatKurali, liste: KuralHesabi): BagliUrunVerisi {
  const { milyem, adim } = taslak.u[id];
  return {
    id,
    bagliMi: bagliMi(taslak, id),
    ad: AD[id],
    formul: bagFormulu(id),
    fiyat: `${tl(liste.r[id].alis)} / ${tl(liste.r[id].satis)}`,
    milyemYazi: `milyem ${milyemYaz(milyem)} · yuvarla ${tl(adim)}`,
    ayirEtiket: `${AD[id]} fiyatını ayrı ayarla`,
    duzenleEtiket: duzenleEtiketi(id, liste),
    baglaEtiket: `${AD[id]} fiyatını tekrar ${AD[BAG[id].kaynak]} fiyatına bağla`,
  };
}

/** The badge speaks of the buy alone; the sell gets a line of its own where it tells another story. */
function odaKarsisinda(dA: number | null, dS: number | null, odaGoster: boolean) {
  const odaVar = odaGoster && dA !== null && dS !== null;
  const odaTur: 'bos' | 'ayni' | 'farkli' = dA === null ? 'bos' : dA === 0 ? 'ayni' : 'farkli';
  return {
    odaVar,
    odaTur,
    odaYazi: dA === null ? '' : odayaGore(dA),
    odaYukari: dA !== null && dA > 0,
    odaAsagi: dA !== null && dA < 0,
    odaSatisVar: odaVar && dS !== dA,
    odaSatisYazi: dS === null ? '' : `satış ${odayaGore(dS)}`,
    odaSatisAyni: dS === 0,
  };
}

export function kartYap(
  id: MilyemliId,
  taslak: FiyatKurali,
  liste: KuralHesabi,
  yayinda: KuralHesabi,
  satirlar: Record<UrunId, KarsilastirmaSatiri>,
  { oda, odaGoster }: EkranBaglami,
  cakisan: readonly string[],
) {
  const ad = AD[id];
  const { milyem, taban, adim, fark } = taslak.u[id];
  const { alis, satis } = liste.r[id];
  const bagli = BAGLISI[id];
  const s22 = id === 'a22' ? tl(taslak.sabit.s22) : null;
  const conflict = cakisan.some(
    (path) =>
      path.startsWith(`u.${id}.`) ||
      (bagli && path.startsWith(`u.${bagli}.`)) ||
      (id === 'a22' && path === 'sabit.s22'),
  );
  return {
    id,
    ad,
    alis: tl(alis),
    satis: tl(satis),
    satisAlt: s22 === null ? `fark ${tl(fark)}` : `has satış −${s22}`,
    formul: `${tabanAd(taban)} × ${milyemYaz(milyem)} · yuvarla ${tl(adim)}`,
    adimYazi: tl(adim),
    eksiEtiket: `${ad} alışını ${tl(adim)} lira azalt`,
    artiEtiket: `${ad} alışını ${tl(adim)} lira artır`,
    duzenleEtiket: duzenleEtiketi(id, liste),
    farkEtiket: `${ad} satışı ${tl(satis)}, ${s22 === null ? `fark ${tl(fark)}` : `has satıştan ${s22} aşağı`}, farkı düzenle`,
    ...odaKarsisinda(odaFark(oda, id, 'alis', alis), odaFark(oda, id, 'satis', satis), odaGoster),
    taslak: satirlar[id].degisti,
    taslakYazi: `TASLAK · yayında ${tl(yayinda.r[id].alis)} / ${tl(yayinda.r[id].satis)}`,
    bagliVar: bagli !== undefined,
    bagli: bagli ? bagliUrun(bagli, taslak, liste) : BAGLISI_YOK,
    cakismaNotu: conflict ? 'Bu arada odaya eşitlendi; sizin değeriniz korunuyor' : '',
  };
}
