import { isUnreached } from '@/core/api/client';
import { containsIgnoringCase } from '@/core/text/turkish';

/** A request that could not be made at all, made outside the server's client. */
export const agHatasiMi = (error: unknown): boolean =>
  error instanceof TypeError &&
  containsIgnoringCase(error.message, 'network', 'failed to fetch', 'load failed');

/** What the user is told of any failure in the panels. */
export function hataMesaji(error: unknown): string {
  if (agHatasiMi(error)) return 'Bağlantı kurulamadı — internetini kontrol edip tekrar dene.';
  return error instanceof Error ? error.message : 'Bilinmeyen hata';
}

/** What the user is told of a write that is not known to be in force. `renewed`: a list below shows what stands. */
export const yazmaHatasi = (
  { kind, error }: { kind: 'refused' | 'unknown'; error: unknown },
  renewed = false,
): string =>
  kind === 'refused'
    ? hataMesaji(error)
    : `Sunucudan yanıt gelmedi; işlem yapılmış olabilir.${
        renewed ? ' Liste yenilendi — yeniden basmadan önce aşağıya bak.' : ''
      }`;

/** Whether the failure's text holds one of these phrases. */
export const errorSays = (error: unknown, ...phrases: string[]): boolean =>
  containsIgnoringCase(hataMesaji(error), ...phrases);

/** The server was not reached, or did not answer: nothing was said about the account. */
export const baglantiHatasiMi = (error: unknown): boolean => isUnreached(error) || agHatasiMi(error);
