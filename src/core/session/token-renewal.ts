// While a call replaces a token, the old one draws 401 answers that mean nothing: nobody may be logged out by them.
import { readRecord } from '@/core/base/readers';
import { jetonGecerliMi } from './token';

const HATIRLANAN_EN_COK = 20;

/** Tokens whose renewing call is under way. */
const yenilenen = new Set<string>();
/** Tokens that a renewal replaced or a logout ended, oldest first. */
const biten = new Set<string>();

/** The new token of a renewing call's reply, or null when the server kept the old one. */
export function yeniJetonOku(yanit: unknown): string | null {
  const jeton = readRecord(yanit).token;
  return jetonGecerliMi(jeton) ? jeton : null;
}

export function jetonYenilemeBasladi(eski: string): void {
  yenilenen.add(eski);
}

/** `sonuc`: the new token, "cikis" after a logout, or nothing when the old token stays in force. */
export function jetonYenilemeBitti(eski: string, sonuc?: string | null): void {
  yenilenen.delete(eski);
  // A server that answers with the same token has replaced nothing.
  if (!sonuc || sonuc === eski) return;
  biten.add(eski);
  for (const enEski of biten) {
    if (biten.size <= HATIRLANAN_EN_COK) break;
    biten.delete(enEski);
  }
}

/** True when a "session revoked" answer for this token is no news. */
export const oturumDususuYoksayilsinMi = (jeton: string | null | undefined): boolean =>
  !!jeton && (yenilenen.has(jeton) || biten.has(jeton));
