// The week's figures on the panel's home tab.
import { sum } from '@/core/members/statistics';
import { sayiYaz } from '@/core/text/numbers';

/** Null while a figure is not known. */
export type HaftaOzeti = Record<'gor' | 'ulasan' | 'trend' | 'takipci', number | null>;

/** The last seven days' views against those of the seven before, in whole percent. */
export function haftaTrendi(gunluk30: readonly { view: number }[] | null | undefined): number | null {
  const views = (gunluk30 ?? []).map(({ view }) => view);
  const before = sum(views.slice(-14, -7));
  if (views.length < 14 || before === 0) return null;
  return Math.round(((sum(views.slice(-7)) - before) * 100) / before);
}

export function trendYazi(
  trend: number | null,
): { metin: string; yon: 'artis' | 'azalis'; okunan: string } | null {
  if (!trend || !Number.isFinite(trend)) return null;
  const yuzde = sayiYaz(Math.abs(trend));
  return trend > 0
    ? { metin: `▲\u00A0%${yuzde}`, yon: 'artis', okunan: `yüzde ${yuzde} artış` }
    : { metin: `▼\u00A0%${yuzde}`, yon: 'azalis', okunan: `yüzde ${yuzde} düşüş` };
}

export function haftaOkunani(kalemler: readonly { ad: string; n: number | null; ek?: string }[]): string {
  if (kalemler.every(({ n }) => n === null)) return 'Bu hafta: rakamlar henüz yok';
  const spoken = kalemler.map(({ ad, n, ek }) =>
    n === null ? `${ad}: bilgi yok` : `${sayiYaz(n)} ${ad}${ek ? `, ${ek}` : ''}`,
  );
  return `Bu hafta: ${spoken.join('; ')}`;
}
