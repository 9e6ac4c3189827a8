import type { DuyuruKaydi } from '@/core/announcements/record';
import { TR_OFFSET_MS, turkishClock } from '@/core/base/clock';
import { tarihYaz } from '@/core/text/days';
import { trGunEtiketi } from '@/core/text/turkish';
import type { Palette } from '@/core/theme';
import { BANT_EN_COK, bantAraligi, bantDurumu, gunTR, ozetleKes, tvYazarEngeli } from '@/core/tv/band';
import { tvKanaliMi } from '@/core/tv/tv';

/** `gun` counts today; null leaves it to the stepper. */
export const DUYURU_SURELERI = [
  { k: 'bugun', ad: 'Bugün', gun: 1 },
  { k: 'uc', ad: '3 gün', gun: 3 },
  { k: 'hafta', ad: '1 hafta', gun: 7 },
  { k: 'sec', ad: 'Tarih seç', gun: null },
] as const;

export const EN_COK_GUN = 90;
export const GEC_SAAT = 22;

export interface Taslak {
  baslik: string;
  metin: string;
  sure: (typeof DUYURU_SURELERI)[number]['k'];
  ozelGun: number;
  bildirim: boolean;
}

export const BOS_TASLAK: Taslak = { baslik: '', metin: '', sure: 'hafta', ozelGun: 14, bildirim: false };

export const gunSayisi = ({ sure, ozelGun }: Taslak): number =>
  DUYURU_SURELERI.find(({ k }) => k === sure)?.gun ?? ozelGun;

export const sonBantGunu = (taslak: Taslak, now: number): string => gunTR(now, gunSayisi(taslak) - 1);

/** A single day, of which little is left. */
export const gecKaldi = (taslak: Taslak, now: number): boolean =>
  gunSayisi(taslak) === 1 && turkishClock(now).saat >= `${GEC_SAAT}:00`;

export function bitisOzeti(taslak: Taslak, now: number): string {
  const gun = gunSayisi(taslak);
  const tekGun = gecKaldi(taslak, now) ? 'yalnız bu gece 00:00’a dek' : 'yalnız bugün';
  return `${tarihYaz(sonBantGunu(taslak, now), true)} · ${gun === 1 ? tekGun : `bugün dahil ${gun} gün`}`;
}

/** The hour of the Turkish clock, YYYY-MM-DDTHH. */
export const gunSaatTR = (ms: number): string => new Date(ms + TR_OFFSET_MS).toISOString().slice(0, 13);

export const saatBasi = (gunSaat: string): number => Date.parse(`${gunSaat}:00:00Z`) - TR_OFFSET_MS;

/** At most `max` units long, and never with half an emoji. */
export function bildirimKisalt(text: string, max: number): string {
  if (text.length <= max) return text;
  return ozetleKes(text.slice(0, max - 1).replace(/[\uD800-\uDBFF]$/, ''), max);
}

export const yayindakiler = (liste: readonly DuyuruKaydi[]): DuyuruKaydi[] =>
  liste.filter((kayit) => (tvKanaliMi(kayit) || kayit.audience !== 'jeweler') && kayit.active !== false);

const ENGELLER = {
  askida: 'Yazan hesap askıda',
  hesap: 'Yazan hesap etkin değil',
  kayit: 'Yazan kuyumcu kaydı yok',
  yetki: 'Yazan hesabın TV duyurusu yetkisi kapalı',
};

/** `banttakiler` must hold the very objects of the list that `kayit` is from. */
export function durumYazisi(
  kayit: DuyuruKaydi,
  banttakiler: readonly DuyuruKaydi[],
  now: number,
): { metin: string; renk: keyof Palette } {
  const aralik = bantAraligi(kayit);
  const son = `son gün ${trGunEtiketi(aralik.son)}`;
  const sitede = tvKanaliMi(kayit) ? '' : ' · sitede duruyor';
  switch (bantDurumu(kayit, banttakiler, now)) {
    case 'yetkiKapali':
      return { metin: `${ENGELLER[tvYazarEngeli(kayit) ?? 'yetki']} · TV’de görünmüyor`, renk: 'inkFaint' };
    case 'bantta':
      return { metin: `TV bandında · ${son}`, renk: 'up' };
    case 'dolu':
      return { metin: `Bant dolu (en çok ${BANT_EN_COK}), şu an geçmiyor · ${son}`, renk: 'goldDim' };
    case 'baslamadi':
      return { metin: `Bant başlangıcı ${trGunEtiketi(aralik.bas)} · ${son}`, renk: 'goldDim' };
    case 'bitti':
      return { metin: `Bant süresi bitti (${son})${sitede}`, renk: 'inkFaint' };
    case 'otomatik':
      return { metin: 'Otomatik uyum uyarısı · bantta gösterilmez', renk: 'inkFaint' };
    default:
      return { metin: `Bantta gösterilmez${sitede}`, renk: 'inkFaint' };
  }
}
