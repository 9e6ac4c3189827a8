import { isRecord, type PlainRecord, sayiOku } from '@/core/base/readers';
import { geciciHam } from '@/core/hours/closure';
import { duzMetin } from '@/core/text/server-text';
import type { KuyumcuProfili } from './types';

const TEXTS = ['name', 'logo', 'phone', 'whatsapp', 'address', 'website', 'instagram', 'workHours'];

/**
 * A shop's own record, read once where it arrives: some servers send a name of digits, like "1453", as a number,
 * and some escape every text that they keep.
 */
export function profilOku(value: unknown): KuyumcuProfili | null {
  if (!isRecord(value)) return null;
  const fields = Object.entries(value).flatMap(([key, field]) => {
    // An empty note may be missing, which is no other closure.
    if (key === 'geciciKapali') return [[key, geciciHam(field)]];
    if (!TEXTS.includes(key)) return [[key, field]];
    if (typeof field === 'string') return [[key, duzMetin(field)]];
    return typeof field === 'number' ? [[key, String(field)]] : [];
  });
  return Object.fromEntries(fields);
}

export interface Konum {
  lat: number;
  lng: number;
}

/** Where a shop has marked itself on the map. 0 and 0 take the mark away; some servers write decimals as texts. */
export function konumCoz({ mapLat, mapLng }: PlainRecord): Konum | null {
  const lat = sayiOku(mapLat);
  const lng = sayiOku(mapLng);
  return lat !== null && lng !== null && (lat || lng) ? { lat, lng } : null;
}
