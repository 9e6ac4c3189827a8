// The hours in which the chamber's prices are live.
import { isRecord, type PlainRecord, readRecord, readText } from '@/core/base/readers';

export const FIYAT_GUN_TIPLERI = [
  { key: 'weekday', label: 'Hafta içi' },
  { key: 'saturday', label: 'Cumartesi' },
  { key: 'sunday', label: 'Pazar' },
] as const;

export type FiyatGunTipi = (typeof FIYAT_GUN_TIPLERI)[number]['key'];

export interface FiyatGunu {
  open: boolean;
  /** HH:MM; a closed day may have none. */
  openTime?: string;
  closeTime?: string;
}

export type FiyatSaatleri = { enabled: boolean } & Record<FiyatGunTipi, FiyatGunu>;

export const fiyatSaatleriMi = (value: unknown): value is PlainRecord =>
  isRecord(value) && FIYAT_GUN_TIPLERI.every(({ key }) => isRecord(value[key]));

/** Of a record that has its three days. Fields that this app does not know are kept: they travel back. */
export function fiyatSaatleriCoz(record: PlainRecord): FiyatSaatleri {
  const day = (key: FiyatGunTipi): FiyatGunu => {
    const fields = record[key] as PlainRecord;
    return { ...fields, open: Boolean(fields.open) };
  };
  return {
    ...record,
    enabled: Boolean(record.enabled),
    weekday: day('weekday'),
    saturday: day('saturday'),
    sunday: day('sunday'),
  };
}

/** Each field of each day by itself ("weekday.openTime"), so that one can be edited without the others. */
export type SaatAlanlari = PlainRecord;

export const saatAlanlari = (saatler: FiyatSaatleri): SaatAlanlari => {
  const { weekday, saturday, sunday, ...rest } = saatler;
  const days = Object.entries({ weekday, saturday, sunday }).flatMap(([key, day]) =>
    Object.entries(day).map(([field, value]) => [`${key}.${field}`, value]),
  );
  return { ...rest, ...Object.fromEntries(days) };
};

export function alanlardanSaatler(alanlar: SaatAlanlari): FiyatSaatleri {
  const record: PlainRecord = {};
  for (const [name, value] of Object.entries(alanlar)) {
    const day = FIYAT_GUN_TIPLERI.find(({ key }) => name.startsWith(`${key}.`))?.key;
    if (day) record[day] = { ...readRecord(record[day]), [name.slice(day.length + 1)]: value };
    else record[name] = value;
  }
  return fiyatSaatleriCoz(record);
}

const SAAT = /^([01]\d|2[0-3]):[0-5]\d$/;

/** What is wrong with the first open day that can't be kept, whether or not the restriction is on. */
export function fiyatSaatiHatasi(saatler: FiyatSaatleri): string | null {
  for (const { key, label } of FIYAT_GUN_TIPLERI) {
    if (!saatler[key].open) continue;
    const acilis = readText(saatler[key].openTime);
    const kapanis = readText(saatler[key].closeTime);
    if (!SAAT.test(acilis) || !SAAT.test(kapanis))
      return `${label} için saatleri SS:DD biçiminde girin (örn. 09:00).`;
    if (acilis >= kapanis)
      return `${label} için kapanış saati açılıştan sonra olmalı (${acilis} – ${kapanis}).`;
  }
  return null;
}
