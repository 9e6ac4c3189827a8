// What the admin is told of followers, where they decide the directory's order.
import type { Kimlik } from '@/core/api/records';
import { gecerliTarih, turkishClock, turkishDayNumber } from '@/core/base/clock';
import { finiteNumber, isRecord, type PlainRecord, wholeNumber } from '@/core/base/readers';
import { type DigerSira, type PremiumSira, takipciSayisi } from '@/core/members/directory-order';
import { gunAy } from '@/core/text/days';
import { sayiYaz } from '@/core/text/numbers';
import type { SiraOgesi } from '../packages/answer';

export interface Kipler {
  premiumSira: PremiumSira;
  digerSira: DigerSira;
}

/** Null while the first counts are awaited. */
export type TakipciVerisi = PlainRecord | 'okunamadi' | null;
export type Takipci = number | 'bekliyor' | undefined;

export const takipSiraDisiMi = (j: { takipSiraDisi?: unknown }): boolean => j.takipSiraDisi === true;

export function kartTakipcisi(veri: TakipciVerisi, id: Kimlik): Takipci {
  if (veri === null) return 'bekliyor';
  return isRecord(veri) ? takipciSayisi(veri, id) : undefined;
}

/** A mark keeps its row whatever the order is, so that it can be taken away. */
export function takipSiraSatiriGorunur(satir: {
  tur: 'uye' | 'yonetim' | 'kayit';
  isaretli: boolean;
  takipci: Takipci;
  kipler: Kipler;
}): boolean {
  const { tur, isaretli, takipci, kipler } = satir;
  if (isaretli) return true;
  if (tur === 'kayit') return kipler.digerSira === 'takipci' && (finiteNumber(takipci) ?? 0) > 0;
  return tur === 'uye' && (kipler.premiumSira === 'takipci' || kipler.digerSira === 'takipci');
}

export function takipSiraDurumu(isaretli: boolean, takipci: Takipci): string {
  const sayi = finiteNumber(takipci) ?? -1;
  const okunan = sayi >= 0 ? `${sayiYaz(Math.floor(sayi))} takipçi` : 'Takipçi sayısı okunamadı';
  return (
    (takipci === 'bekliyor' ? 'Takipçi sayısı okunuyor…' : okunan) +
    (isaretli ? ' · sıralamada 0 sayılıyor' : '')
  );
}

export function siraOgesiYazi({ ad, takipci }: SiraOgesi, index: number): string {
  const sayi = wholeNumber(takipci, 0);
  return `${index + 1}. ${ad}${sayi === null ? '' : ` (${sayiYaz(sayi)})`}`;
}

export const siraYazi = (ogeler: SiraOgesi[], toplam = 0): string =>
  ogeler.map(siraOgesiYazi).join(' · ') + (toplam > ogeler.length ? ' …' : '');

export function takipciOkumaYazi(zaman: unknown, now = Date.now()): string | null {
  if (zaman === undefined) return null;
  const an = typeof zaman === 'string' ? gecerliTarih(zaman) : null;
  if (!an) return 'Takipçi sayıları henüz okunamadı — sıra şimdilik alfabetik.';
  const read = turkishClock(an);
  const tarih = turkishDayNumber(an) === turkishDayNumber(now) ? '' : `${gunAy(read, true)} `;
  return `Takipçi sayıları · son okuma ${tarih}${read.saat} (en çok 10 dakikada bir tazelenir).`;
}
