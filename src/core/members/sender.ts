import { telBicimle } from '@/core/text/phone';
import type { KuyumcuProfili } from './types';

/** Ends a message to the developer, so that the reader knows which shop writes. */
export function gonderenBilgisi(jeweler: KuyumcuProfili | null | undefined): string {
  if (!jeweler) return '';
  const lines = ['', '', '— Gönderen —', `Kuyumcu: ${jeweler.name ?? '—'}`, `Üye No: ${jeweler.id ?? '—'}`];
  if (jeweler.phone) lines.push(`Telefon: ${telBicimle(jeweler.phone)}`);
  return lines.join('\n');
}
