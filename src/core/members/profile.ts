import { isRecord } from '@/core/base/readers';
import type { KuyumcuProfili } from './types';

const TEXTS = ['name', 'logo', 'phone', 'whatsapp', 'address', 'website', 'instagram', 'workHours'];

/** A shop's own record, read once where it arrives: some servers send a name of digits, like "1453", as a number. */
export function profilOku(value: unknown): KuyumcuProfili | null {
  if (!isRecord(value)) return null;
  const fields = Object.entries(value).flatMap(([key, field]) => {
    if (!TEXTS.includes(key) || typeof field === 'string') return [[key, field]];
    return typeof field === 'number' ? [[key, String(field)]] : [];
  });
  return Object.fromEntries(fields);
}
