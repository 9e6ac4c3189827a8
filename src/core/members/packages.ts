// Membership packages: what each tier may do, the limits the chamber sets, and how they are put into words.
import { gecerliTarih, turkishClock, turkishDayNumber } from '@/core/base/clock';
import {
  finiteNumber,
  isRecord,
  kendi,
  type PlainRecord,
  readRecord,
  wholeNumber,
} from '@/core/base/readers';
import { gunAy } from '@/core/text/days';
import { sayiYaz } from '@/core/text/numbers';
import { premiumSiraCoz } from './directory-order';

export const PAKETLER = ['standart', 'premium'] as const;
export const ALANLAR = ['hikayeGunluk', 'vitrin', 'calisan'] as const;

export type Paket = (typeof PAKETLER)[number];
export type PaketAdi = Paket | 'yok';
export type SinirAlani = (typeof ALANLAR)[number];
/** A whole number, 0 for a closed feature, or no limit at all. */
export type Sinir = number | 'sinirsiz';
export type Sinirlar = Record<SinirAlani, Sinir>;
export type PaketAyari = Record<Paket, Sinirlar>;

export const TAVAN: Record<SinirAlani, number> = { hikayeGunluk: 50, vitrin: 200, calisan: 20 };
export const ADIM: Record<SinirAlani, number> = { hikayeGunluk: 1, vitrin: 5, calisan: 1 };
export const EKSTRA_ADIM = ADIM;
/** The field of a member's record that holds the extra. */
export const EKSTRA_ALANI = {
  hikayeGunluk: 'ekstraHikaye',
  vitrin: 'ekstraVitrin',
  calisan: 'ekstraCalisan',
} as const;
export const ALAN_ADI: Record<SinirAlani, string> = {
  hikayeGunluk: 'Hikâye / gün',
  vitrin: 'Vitrin ürünü',
  calisan: 'Çalışan hesabı',
};
export const VARSAYILAN: PaketAyari = {
  standart: { hikayeGunluk: 1, vitrin: 10, calisan: 3 },
  premium: { hikayeGunluk: 'sinirsiz', vitrin: 'sinirsiz', calisan: 5 },
};

const YOK_OZELLIK = {
  webInstagram: false,
  haftalikOzet: false,
  istatistik: false,
  aylikRapor: false,
  rehberUst: false,
  hikayeOnde: false,
  siteUyeSayfasi: false,
  siteOneCikan: false,
  tvPanosu: false,
  kampanyaSponsor: false,
};

export type Ozellik = keyof typeof YOK_OZELLIK;

export const OZELLIK: Record<PaketAdi, Record<Ozellik, boolean>> = {
  yok: YOK_OZELLIK,
  standart: { ...YOK_OZELLIK, haftalikOzet: true, siteUyeSayfasi: true },
  premium: {
    webInstagram: true,
    haftalikOzet: true,
    istatistik: true,
    aylikRapor: true,
    rehberUst: true,
    hikayeOnde: true,
    siteUyeSayfasi: true,
    siteOneCikan: true,
    tvPanosu: true,
    kampanyaSponsor: true,
  },
};

/** A jeweler's package. The server's own record is kept whole, with further fields. */
export interface PaketBilgisi {
  ad: PaketAdi;
  ozellik: Record<Ozellik | 'vitrin' | 'hikaye', boolean>;
  sinir: Sinirlar;
  ekstra?: Partial<Record<SinirAlani, number>>;
  /** Products and staff accounts in use. */
  kullanim?: { vitrin: number; calisan: number };
  kalanHikaye?: Sinir;
  sonrakiHikaye?: string | null;
  [alan: string]: unknown;
}

interface PaketMaddesi {
  bas: string;
  metin: string;
}

// ---- reading ----

export const sinirGecerliMi = (alan: SinirAlani, deger: unknown): deger is Sinir =>
  deger === 'sinirsiz' || wholeNumber(deger, 0, TAVAN[alan]) !== null;

export function paketAyariCoz(ham: unknown): PaketAyari {
  const oku = (paket: Paket): Sinirlar => {
    const sinirlar = readRecord(readRecord(ham)[paket]);
    const sinir = (alan: SinirAlani): Sinir => {
      const deger = sinirlar[alan];
      return sinirGecerliMi(alan, deger) ? deger : VARSAYILAN[paket][alan];
    };
    return { hikayeGunluk: sinir('hikayeGunluk'), vitrin: sinir('vitrin'), calisan: sinir('calisan') };
  };
  return { standart: oku('standart'), premium: oku('premium') };
}

/** The server's own package, or null. */
function sunucuPaketi(paket: unknown): PaketBilgisi | null {
  if (!isRecord(paket) || !isRecord(paket.sinir)) return null;
  const ofTier = kendi(OZELLIK, String(paket.ad));
  if (!ofTier) return null;
  // Where the server leaves the features out, they follow from the package and its limits.
  const { vitrin, hikayeGunluk } = paket.sinir;
  const ozellik = { ...ofTier, vitrin: !!vitrin, hikaye: !!hikayeGunluk };
  return (isRecord(paket.ozellik) ? paket : { ...paket, ozellik }) as PaketBilgisi;
}

/** The package in a jeweler's record. Servers that know no packages yet only say premium or member. */
export function paketBilgisiCoz(kayit: unknown): PaketBilgisi | null {
  if (!isRecord(kayit)) return null;
  const known = sunucuPaketi(kayit.paket);
  if (known) return known;
  const ekstra = { hikayeGunluk: 0, vitrin: 0, calisan: 0 };
  if (kayit.premium === true) {
    const ozellik = { ...OZELLIK.premium, vitrin: true, hikaye: true };
    return { ad: 'premium', ozellik, sinir: { ...VARSAYILAN.premium }, ekstra };
  }
  const ad = kayit.membership === 'yok' ? 'yok' : 'standart';
  return {
    ad,
    ozellik: { ...OZELLIK[ad], vitrin: false, hikaye: false },
    // Such servers never limited a member's staff, so the cap applies, not the package's default.
    sinir: { hikayeGunluk: 0, vitrin: 0, calisan: ad === 'yok' ? 0 : TAVAN.calisan },
    ekstra,
  };
}

// ---- limits ----

export const sinirSayi = (sinir: Sinir): number => (sinir === 'sinirsiz' ? Number.POSITIVE_INFINITY : sinir);

export const sinirDustuMu = (eski: Sinir, yeni: Sinir): boolean => sinirSayi(yeni) < sinirSayi(eski);

/** The number that the server enforces: even unlimited showcases and staff end at the cap. */
export function uygulananSayi(sinir: unknown, alan: SinirAlani): number {
  if (sinir === 'sinirsiz') return alan === 'hikayeGunluk' ? Number.POSITIVE_INFINITY : TAVAN[alan];
  return wholeNumber(sinir, 0) ?? 0;
}

export const ekstraOku = (deger: unknown, alan: SinirAlani): number =>
  Math.min(wholeNumber(deger, 0) ?? 0, TAVAN[alan]);

export const etkinSinir = (sinir: Sinir, ekstra: unknown, alan: SinirAlani): Sinir =>
  sinir === 'sinirsiz'
    ? sinir
    : Math.min((wholeNumber(sinir, 0) ?? 0) + (wholeNumber(ekstra, 0) ?? 0), TAVAN[alan]);

export const ekstraAdim = (ekstra: number, alan: SinirAlani, yon: 1 | -1): number =>
  Math.min(Math.max(ekstra + yon * EKSTRA_ADIM[alan], 0), TAVAN[alan]);

/** The next limit of the admin's stepper: over multiples of the step to the cap, and from there to unlimited. */
export function sinirAdim(sinir: Sinir, alan: SinirAlani, yon: 1 | -1): Sinir {
  const adim = ADIM[alan];
  const tavan = TAVAN[alan];
  if (sinir === 'sinirsiz') return yon > 0 ? sinir : tavan;
  if (yon < 0) return Math.max(0, (Math.ceil(sinir / adim) - 1) * adim);
  return sinir >= tavan ? 'sinirsiz' : Math.min(tavan, (Math.floor(sinir / adim) + 1) * adim);
}

// ---- words ----

// A server's package is taken as it comes: a limit missing in it reads as closed, as the server enforces it.

export function sinirYazi(sinir: Sinir): string {
  if (sinir === 'sinirsiz') return 'Sınırsız';
  return sinir ? sayiYaz(sinir) : 'Kapalı';
}

/** One of three wordings of a limit; the one for a number is given the number as text. */
function sinirSoz(sinir: Sinir, sinirsiz: string, sayili: (n: string) => string, kapali = ''): string {
  if (sinir === 'sinirsiz') return sinirsiz;
  return sinir ? sayili(sinirYazi(sinir)) : kapali;
}

export function paketHaklariYazi(sinirlar: Sinirlar, kapalilariYaz = false): string {
  const kapali = (metin: string) => (kapalilariYaz ? metin : '');
  return [
    sinirSoz(sinirlar.vitrin, 'Sınırsız vitrin', (n) => `Vitrin ${n} ürün`, kapali('Vitrin kapalı')),
    sinirSoz(sinirlar.hikayeGunluk, 'sınırsız hikâye', (n) => `günde ${n} hikâye`, kapali('hikâye kapalı')),
    sinirSoz(sinirlar.calisan, 'sınırsız çalışan', (n) => `${n} çalışan`, kapali('çalışan hesabı yok')),
  ]
    .filter(Boolean)
    .join(' · ');
}

const entry = (bas: string, metin: string): PaketMaddesi => ({ bas, metin });

export function premiumRehberMaddesi(sira: string): PaketMaddesi {
  if (sira === 'donusumlu') return entry('Rehberde en üstte', '(premium üyeler arasında her gün dönüşümlü)');
  return entry(
    'Rehberde en üst grupta',
    sira === 'karisik'
      ? '(ÜYE’lerin önünde; premium üyeler arasında her gün karışık sırayla)'
      : '(ÜYE’lerin önünde)',
  );
}

/** What a membership and what premium bring, as bullets. */
export function davetMaddeleri(ham: unknown): { uye: PaketMaddesi[]; premium: PaketMaddesi[] } {
  const { standart, premium } = paketAyariCoz(ham);
  const magaza = '(web sitesi + Instagram)';
  const varsa = (sinir: Sinir, ...item: [string, string]) => (sinir === 0 ? [] : [entry(...item)]);
  return {
    uye: [
      entry('Rehberde ve sitede', 'adınız, logonuz, adresiniz; Ara · WhatsApp · Yol tarifi'),
      ...varsa(
        standart.vitrin,
        'Vitrin:',
        sinirSoz(standart.vitrin, 'sınırsız ürün', (n) => `${n} ürüne kadar`),
      ),
      ...varsa(
        standart.hikayeGunluk,
        'Hikâye:',
        sinirSoz(standart.hikayeGunluk, 'sınırsız', (n) => `günde ${n}`),
      ),
      entry('Sitede', 'üye sayfanız'),
      entry('Haftalık özet:', 'kaç kişi gördü, kaçı size ulaştı'),
      ...varsa(standart.calisan, sinirYazi(standart.calisan), 'çalışan hesabı'),
    ],
    premium: [
      premiumRehberMaddesi(premiumSiraCoz(ham)),
      premium.vitrin === 0
        ? entry('Tam mağaza sayfası', magaza)
        : entry(
            sinirSoz(premium.vitrin, 'Sınırsız vitrin', (n) => `${n} ürüne kadar vitrin`),
            `ve tam mağaza sayfası ${magaza}`,
          ),
      ...varsa(
        premium.hikayeGunluk,
        sinirSoz(premium.hikayeGunluk, 'Sınırsız hikâye,', (n) => `Günde ${n} hikâye,`),
        'hikâye halkasında önce',
      ),
      entry('Sitede', 'öne çıkan alan'),
      entry('İstatistik', '(gün gün, ürün bakılma, hikâye) ve aylık rapor'),
      entry('Dükkânınıza özel', 'TV panosu ve sesli tanıtım videosu'),
      entry('Davet kampanyalarında', 'ödül katkısı veren kuyumcu olabilme'),
      ...varsa(premium.calisan, sinirYazi(premium.calisan), 'çalışan hesabı'),
    ],
  };
}

/** When a right opens again: "bugün 14:30", "yarın 09:00", "5 Mart 09:00". */
export function hakZamaniYazi(zaman: unknown, simdi: Date | number = Date.now()): string | null {
  const an = gecerliTarih(zaman);
  if (!an) return null;
  const reading = turkishClock(an);
  const fark = turkishDayNumber(an) - turkishDayNumber(simdi);
  const gun = fark <= 0 ? 'bugün' : fark === 1 ? 'yarın' : gunAy(reading);
  return `${gun} ${reading.saat}`;
}

/** The story rights left today, in words; null when the server did not tell. */
export function hikayeHakYazi(
  bilgi: { sinir?: unknown; kalanHak?: unknown; sonrakiHak?: unknown } | PlainRecord | null | undefined,
  simdi: Date | number = Date.now(),
): { metin: string; dolu: boolean; sinirsiz: boolean } | null {
  if (!bilgi) return null;
  const kalan = finiteNumber(bilgi.kalanHak);
  if (bilgi.sinir === 'sinirsiz' || (kalan !== null && kalan >= 100))
    return { metin: 'Sınırsız hikâye', dolu: false, sinirsiz: true };
  if (kalan === null) return null;
  if (kalan > 0) {
    const sinir = finiteNumber(bilgi.sinir);
    const metin = `Bugün ${kalan} hikâye hakkın var${sinir === null ? '' : ` · 24 saatte ${sinir}`}`;
    return { metin, dolu: false, sinirsiz: false };
  }
  const acilis = hakZamaniYazi(bilgi.sonrakiHak, simdi);
  const metin = acilis
    ? `Yeni hakkın açılış saati: ${acilis}`
    : 'Hikâye hakkın doldu, yarın yeniden paylaşabilirsin';
  return { metin, dolu: true, sinirsiz: false };
}
