// How a membership stands, and what the member card and the renewal strip say of it.
import { daysBetween } from '@/core/base/calendar';
import { DAY_MS, gecerliTarih } from '@/core/base/clock';
import { type PaketBilgisi, paketHaklariYazi } from '@/core/members/packages';
import type { KuyumcuProfili } from '@/core/members/types';
import { uzunTarih } from '@/core/text/times';
import { premiumSuresiDoldu } from './expiry';

export type Seviye = 'normal' | 'uyari' | 'kritik';

export interface UyelikDurumu {
  /** A premium that has run out is still "premium"; "kayit" is in the directory, but no member. */
  tur: 'premium' | 'uye' | 'kayit';
  premiumDoldu: boolean;
  /** It has an end that the jeweler is told. */
  tarihli: boolean;
  bitisTs: number | null;
  kalanGun: number | null;
  doldu: boolean;
  seviye: Seviye;
}

export interface UyeKartiVerisi extends Pick<UyelikDurumu, 'tur' | 'seviye'> {
  ad: string;
  no: string;
  logo: string | null;
  kalan: string | null;
  bitis: string | null;
}

export function kalanSeviyesi(kalanGun: number | null, doldu: boolean): Seviye {
  if (doldu) return 'kritik';
  if (kalanGun === null || kalanGun > 30) return 'normal';
  return kalanGun <= 7 ? 'kritik' : 'uyari';
}

interface Uyelik {
  premium: boolean;
  paket: string | null;
  bitis: string | null;
  /** A standard member is told the end too. */
  standartBitis: boolean;
  simdi?: number;
}

export function uyelikDurumu({
  premium,
  paket,
  bitis,
  standartBitis,
  simdi = Date.now(),
}: Uyelik): UyelikDurumu {
  const premiumDoldu = premiumSuresiDoldu(paket, premium, bitis, simdi);
  const tur = premium || premiumDoldu ? 'premium' : paket === 'yok' ? 'kayit' : 'uye';
  const told = tur === 'premium' || (tur === 'uye' && standartBitis);
  const bitisTs = (told ? gecerliTarih(bitis)?.getTime() : null) ?? null;
  const doldu = bitisTs !== null && bitisTs < simdi;
  const kalanGun = bitisTs === null || doldu ? null : Math.ceil((bitisTs - simdi) / DAY_MS);
  const seviye = kalanSeviyesi(kalanGun, doldu);
  return { tur, premiumDoldu, tarihli: bitisTs !== null, bitisTs, kalanGun, doldu, seviye };
}

export function kalanYazi({ tarihli, doldu, kalanGun }: UyelikDurumu): string | null {
  if (!tarihli) return null;
  if (doldu) return 'Süresi doldu';
  return kalanGun === null ? null : `${kalanGun} gün kaldı`;
}

export const kartTarihi = (bitisTs: number): string => uzunTarih(bitisTs);

export const uyeKartiVerisi = (jeweler: KuyumcuProfili | null, durum: UyelikDurumu): UyeKartiVerisi => ({
  ad: jeweler?.name?.trim() || '—',
  no: String(jeweler?.id ?? '—'),
  logo: jeweler?.logo || null,
  tur: durum.tur,
  kalan: kalanYazi(durum),
  seviye: durum.seviye,
  bitis: durum.bitisTs === null ? null : kartTarihi(durum.bitisTs),
});

const SPOKEN_TIER = { premium: 'Premium üye', uye: 'Üye', kayit: 'Rehber kaydı' };

/** The number is read digit by digit. */
export const uyeKartiErisim = ({ ad, tur, no, bitis, kalan }: UyeKartiVerisi): string =>
  [
    `Dijital üye kartı: ${ad}`,
    SPOKEN_TIER[tur],
    `Üye numarası ${[...no].join(' ')}`,
    bitis && `Bitiş ${bitis}`,
    kalan,
  ]
    .filter(Boolean)
    .join(', ');

export function kartAltNotu({ tur, tarihli }: UyelikDurumu): string | null {
  if (tur === 'kayit') return 'Rehberde yalnız işletme adın görünüyor';
  return tur === 'premium' && !tarihli ? 'Mağaza sayfan ve ürün vitrinin yayında' : null;
}

export function yenileMetni(
  durum: UyelikDurumu,
  paket: PaketBilgisi | null,
  simdi = Date.now(),
): { baslik: string; alt: string } {
  const { doldu, premiumDoldu, tur, kalanGun, bitisTs, seviye } = durum;
  const yaz = 'Yenilemek için bize yaz';
  const yakinda = 'Üyeliğin bitmek üzere';
  if (doldu && premiumDoldu) {
    const suruyor = paket?.ad === 'standart' && (paket.ozellik.vitrin || paket.ozellik.hikaye);
    return {
      baslik: 'Premium üyeliğinin süresi doldu',
      alt: suruyor
        ? `ÜYE haklarıyla sürüyor (${paketHaklariYazi(paket.sinir)})`
        : 'Vitrinin ve hikâyelerin yayında değil',
    };
  }
  if (doldu) return { baslik: 'Üyeliğinin süresi doldu', alt: yaz };
  if (tur === 'premium') {
    const sonGunler = seviye === 'kritik' && kalanGun !== null;
    return {
      baslik: yakinda,
      alt: sonGunler ? `Son ${kalanGun} gün — şimdi yenile` : 'Kesinti olmasın — şimdi yenile',
    };
  }
  if (bitisTs === null) return { baslik: yakinda, alt: yaz };
  // The part of a day that is left on the last one counts as a day, but not as tomorrow.
  if (daysBetween(simdi, bitisTs) === 0) return { baslik: 'Üyeliğin bugün bitiyor', alt: yaz };
  return {
    baslik: kalanGun === 1 ? 'Üyeliğin yarın bitiyor' : `Üyeliğin ${kalanGun} gün sonra bitiyor`,
    alt: yaz,
  };
}
