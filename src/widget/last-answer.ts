import {
  finiteNumber,
  type PlainRecord,
  parseJson,
  readRecord,
  readRecords,
  readText,
} from '@/core/base/readers';
import { storage } from '@/platform/storage';
import { dovizGetir, fiyatlariGetir, type WidgetVerisi } from './prices';

const isRow = ({ kod, ad, kisa, satis }: PlainRecord) =>
  [kod, ad, kisa].every((text) => typeof text === 'string') && finiteNumber(satis) !== null;

/** Fresh prices, or else the last ones that came, marked as old. An answer without rows is none. Never fails. */
export async function yedekli(key: string, fetchFresh: () => Promise<WidgetVerisi>): Promise<WidgetVerisi> {
  const fresh = await fetchFresh().catch(() => null);
  if (fresh?.fiyatlar.length) {
    await storage.set(key, JSON.stringify(fresh)).catch(() => undefined);
    return fresh;
  }
  const { fiyatlar, saat, yayin, updatedAt, degisimAt } = readRecord(
    parseJson(await storage.get(key).catch(() => null)),
  );
  const rows = readRecords(fiyatlar)?.filter(isRow);
  if (!rows?.length) return { fiyatlar: [], saat: '—' };
  return {
    fiyatlar: rows,
    saat: readText(saat),
    yayin,
    updatedAt,
    degisimAt,
    eski: true,
  } as unknown as WidgetVerisi;
}

export const altinVerisi = () => yedekli('tavu_widget_fiyat_son', fiyatlariGetir);
export const dovizVerisi = () => yedekli('tavu_widget_doviz_son', dovizGetir);
