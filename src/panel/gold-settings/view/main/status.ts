// The words of the status card: who is on air, the has, and its rounding.

import { esikliHasMi, hesapHasi } from '@/core/gold/has';
import { KAYNAK_ADIMLARI } from '@/core/gold/products';
import type { HasKaynagi } from '@/core/gold/replies/status';
import { ondalik, saatYaz, tl } from '@/core/gold/texts';
import type { HasCifti, KuralHesabi } from '@/core/gold/types';
import type { DuzenlemeDurumu } from '@/panel/gold-settings/state/types';
import type { EkranBaglami } from '../pages/context';

export interface HasBlogu {
  alis: string;
  satis: string;
  alt: string | null;
}

type Mod = EkranBaglami['mod'];

export function durumBasligi(mod: Mod): string {
  if (mod === 'oda') return 'Oda yayında';
  return mod === 'manuel' ? 'Manuel fiyat yayında' : 'Kendi kaynağımız yayında';
}

export function hasEtiketi(mod: Mod, saat: string | null | undefined, taze = true): string {
  const tur = mod === 'manuel' ? 'MANUEL HAS' : taze ? 'CANLI HAS' : 'SON HAS';
  return saat ? `${tur} · ${saat}` : tur;
}

const yuvarlanmadan = (ham: HasCifti) => `yuvarlanmadan: ${ondalik(ham.alis, 2)} / ${ondalik(ham.satis, 2)}`;

/** The has as the chamber gives it, for when there are no rules to round it by. */
export function yalinHasBlogu(kaynak: HasKaynagi | null | undefined, mod: Mod): HasBlogu | null {
  const has = hesapHasi(kaynak, mod);
  if (!has || !kaynak?.ham) return null;
  if (esikliHasMi(kaynak, mod))
    return { alis: tl(has.alis), satis: tl(has.satis), alt: yuvarlanmadan(kaynak.ham) };
  return { alis: ondalik(has.alis, 2), satis: ondalik(has.satis, 2), alt: null };
}

export function yuvarlaSatiri(
  etiket: string,
  kilitli: boolean,
  acik: boolean,
): { acilir: boolean; etiket: string; ipucu?: string } {
  if (kilitli) return { acilir: false, etiket };
  const ipucu = acik ? 'Seçenekleri kapatır' : 'Has yuvarlamasını değiştirmek için seçenekleri açar';
  return { acilir: true, etiket, ipucu };
}

function durumAlt({ mod, piyasaAcik }: EkranBaglami): string {
  if (mod === 'oda') return "Müşteri Oda'nın fiyatını görüyor · aşağıdaki liste yedekte bekliyor";
  return piyasaAcik ? 'Yayına Al derseniz 1 dk içinde herkese' : 'Yayına Al derseniz piyasa açılınca herkese';
}

export function durumVerisi(
  st: DuzenlemeDurumu,
  { has }: KuralHesabi,
  yayinda: KuralHesabi,
  baglam: EkranBaglami,
  now: number,
) {
  const { mod, hamSaat, esitleme } = baglam;
  const taze = baglam.hamTaze !== false;
  const kaynak = st.kaynakHam ?? st.ham;
  const adim = st.taslak.kaynakAdim;
  const tur = mod === 'manuel' ? 'Manuel has' : taze ? 'Canlı has' : 'Son has';
  // The other paths have a card of their own to say it on.
  const cakisma = st.cakisan.some((path) => !path.startsWith('u.') && path !== 'sabit.s22');
  return {
    durumBaslik: durumBasligi(mod),
    durumAlt: durumAlt(baglam),
    esitlemeVar: baglam.odaGoster && !!esitleme,
    esitlemeYazi: esitleme ? `Odaya eşitlendi · ${esitleme}` : '',
    hasAlis: tl(has.alis),
    hasSatis: tl(has.satis),
    hasEtiket: hasEtiketi(mod, hamSaat, taze),
    hasKaynakYazi: yuvarlanmadan(kaynak),
    hasEtiketErisim:
      `${tur}${hamSaat ? `, ${hamSaat}` : ''}: alış ${tl(has.alis)}, satış ${tl(has.satis)}; ` +
      `yuvarlanmadan ${ondalik(kaynak.alis, 2)} ve ${ondalik(kaynak.satis, 2)}`,
    yuvarlaYazi: `Has yuvarlama: ${adim} ₺`,
    yuvarlaErisim: `Has yuvarlaması ${adim} lira`,
    kaynakCipleri: KAYNAK_ADIMLARI.map((deger) => ({
      yazi: String(deger),
      secili: deger === adim,
      etiket: `Kaynak yuvarlaması ${deger}`,
      deger,
    })),
    kaynakTaslak: adim !== st.yayin.kaynakAdim,
    kaynakTaslakYazi: `TASLAK · yayında adım ${st.yayin.kaynakAdim} (${tl(yayinda.has.alis)} / ${tl(yayinda.has.satis)})`,
    eskiTaslakYazi:
      st.eskiTaslak === null
        ? ''
        : `Kaydedilmemiş eski değişiklikler (${saatYaz(st.eskiTaslak, now)}) · istemezseniz Vazgeç`,
    genelCakisma: cakisma ? 'Bu arada liste değişti; sizin değerleriniz korunuyor' : '',
  };
}
