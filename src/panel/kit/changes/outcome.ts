// What the panels say when a write ends, above all when nobody knows whether the server acted.
import type { Outcome } from '@/core/api/certain';
import { yanitBelirsizMi } from '@/core/api/client';
import { bildir, olmadi } from '@/panel/kit/dialogs';
import { yazmaHatasi } from '@/panel/kit/errors';

/** Why a write isn't known to be in force; null when it is. `renewed`: a list below shows what stands. */
export const whyNot = (outcome: Outcome<unknown, unknown>, renewed = false): string | null =>
  outcome.kind === 'done' ? null : yazmaHatasi(outcome, renewed);

/** Whether a write is in force. If it isn't, or nobody knows, the user is told. */
export function inForce(outcome: Outcome<unknown, unknown>, renewed = false): boolean {
  const reason = whyNot(outcome, renewed);
  if (reason !== null) bildir('Olmadı', reason);
  return reason === null;
}

/** Of a new password: only a login can tell which one holds. */
export const sifreBelirsiz = (former: 'geçici' | 'eski'): string =>
  `Sunucudan yanıt gelmedi; yeni şifren kaydedilmiş olabilir. Oturumun kapanırsa önce yeni şifrenle gir, olmazsa ${former} şifrenle.`;

/** For what a write builds on, read just before it. An answer lost here is not the write's: nothing has been sent yet. */
export const readFirst = <T>(reading: Promise<T>): Promise<T> =>
  reading.catch((error) => {
    throw yanitBelirsizMi(error)
      ? new Error('Sunucuya ulaşılamadı; değişikliğin kaydedilmedi. İnternetini kontrol edip yeniden dene.')
      : error;
  });

/** For what no reading can clear up, like a push or a password: a lost answer is no failure, and `unclear` says so. */
export const explained = (unclear: string) => (error: unknown) =>
  yanitBelirsizMi(error) ? bildir('Olmadı', unclear) : olmadi(error);
