import { gecerliTarih } from '@/core/base/clock';
import { kisaTarih, raisedFlags } from '@/core/invites/campaigns/display';
import type { Kampanya, KampanyaKazanani, KampanyaSiralamaSatiri } from '@/core/invites/campaigns/records';
import { AZ_KULLANIM_ACIKLAMASI, TESLIM_GUNLERI_UZATMA } from '@/core/invites/campaigns/tables';

type Ranking = readonly KampanyaSiralamaSatiri[];

/** Equal points keep the server's order, which is the one that the phones show. */
export const byPoints = (rows: Ranking): KampanyaSiralamaSatiri[] =>
  [...rows].sort((a, b) => b.puan - a.puan);

export function isOver(k: Kampanya, now: number): boolean {
  const end = gecerliTarih(k.etkinBitis ?? k.bitis);
  return k.durum === 'bitti' || (end !== null && end.getTime() <= now);
}

export const preselection = (rows: Ranking, kazananSayisi: number): string[] =>
  rows
    .filter(({ diskalifiye, puan }) => !diskalifiye && puan > 0)
    .slice(0, kazananSayisi)
    .map(({ kod }) => kod);

/** A disqualified code has no place, here as on the phones. */
export function withPlaces(rows: Ranking): { row: KampanyaSiralamaSatiri; place: number | null }[] {
  let place = 0;
  return rows.map((row) => ({ row, place: row.diskalifiye ? null : ++place }));
}

/** The chosen codes that owe more than half of their points to phones that were hardly used. */
export const lowUseCodes = (kodlar: readonly string[], rows: Ranking): string[] =>
  kodlar.filter((kod) =>
    rows.some((row) => row.kod === kod && row.puan > 0 && row.azKullanim * 2 > row.puan),
  );

/** None once every prize is delivered. */
export const longerPeriods = (teslimGun: number, kazananlar: readonly KampanyaKazanani[]): number[] =>
  kazananlar.every(({ teslimEdildi }) => teslimEdildi)
    ? []
    : TESLIM_GUNLERI_UZATMA.filter((gun) => gun > teslimGun);

/** After the admin's own mark. Who delivered before, and when, is no longer true. */
export const withDelivered = (kazananlar: readonly KampanyaKazanani[], kod: string, teslimEdildi: boolean) =>
  kazananlar.map((each) =>
    each.kod === kod ? { ...each, teslimEdildi, teslimEden: null, teslimZamani: null } : each,
  );

export function winnerLine({ takmaAd, teslimEdildi, teslimEden, teslimZamani }: KampanyaKazanani): string {
  const parts = [takmaAd || 'takma ad yok'];
  if (teslimEdildi && teslimEden?.startsWith('kuyumcu:')) parts.push('kuyumcu PIN ile doğruladı');
  if (teslimEdildi && teslimZamani) parts.push(kisaTarih(teslimZamani));
  return parts.join(' · ');
}

/** What a row's badges mean; null when it has none. */
export function suspicionLine({ supheli, azKullanim }: KampanyaSiralamaSatiri): string | null {
  const items = raisedFlags(supheli).map(({ ad, aciklama }) => `${ad}: ${aciklama}`);
  if (azKullanim > 0) items.push(`Az kullanım: ${AZ_KULLANIM_ACIKLAMASI}`);
  if (items.length === 0) return null;
  return `${items.join(' · ')}. Şüpheliler puana sayılır; karar senin — aşağıdan tek tek geçersiz sayabilirsin.`;
}
