import { ApiHatasi } from '@/core/api/client';
import type { PlainRecord } from '@/core/base/readers';

/** The record that somebody else has saved first; null for any other failure, or when it can't be had. */
export async function newerRecord<T>(
  error: unknown,
  field: string,
  parse: (body: PlainRecord) => T,
  read: () => Promise<T | null>,
): Promise<T | null> {
  if (!(error instanceof ApiHatasi) || error.durum !== 409) return null;
  return field in error.govde ? parse(error.govde) : read().catch(() => null);
}
