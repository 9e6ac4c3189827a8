import {
  finiteNumber,
  type PlainRecord,
  parseJson,
  readRecord,
  readRecords,
  readText,
} from '@/core/base/readers';
import { yayinCoz } from '@/core/feed/feed';
import { storage } from '@/platform/storage';
import { dovizGetir, fiyatlariGetir, textOrNone, type WidgetSatiri, type WidgetVerisi } from './prices';

function satirOku({ kod, ad, kisa, alis, satis, ...more }: PlainRecord): WidgetSatiri | [] {
  const sell = finiteNumber(satis);
  if (typeof kod !== 'string' || typeof ad !== 'string' || typeof kisa !== 'string' || sell === null)
    return [];
  return {
    kod,
    ad,
    kisa,
    alis: finiteNumber(alis),
    satis: sell,
    not: textOrNone(more.not),
    basamak: finiteNumber(more.basamak) ?? undefined,
    elleAt: textOrNone(more.elleAt),
    elleBayat: more.elleBayat === true,
  };
}

/** Fresh prices, or else the last ones that came, marked as old. An answer without rows is none. Never fails. */
export async function yedekli(key: string, fetchFresh: () => Promise<WidgetVerisi>): Promise<WidgetVerisi> {
  const fresh = await fetchFresh().catch(() => null);
  if (fresh?.fiyatlar.length) {
    await storage.set(key, JSON.stringify(fresh)).catch(() => undefined);
    return fresh;
  }
  const last = readRecord(parseJson(await storage.get(key).catch(() => null)));
  const fiyatlar = (readRecords(last.fiyatlar) ?? []).flatMap(satirOku);
  if (fiyatlar.length === 0) return { fiyatlar, saat: '—' };
  return {
    fiyatlar,
    saat: readText(last.saat),
    yayin: yayinCoz(last.yayin),
    updatedAt: textOrNone(last.updatedAt),
    degisimAt: textOrNone(last.degisimAt),
    eski: true,
  };
}

export const altinVerisi = () => yedekli('tavu_widget_fiyat_son', fiyatlariGetir);
export const dovizVerisi = () => yedekli('tavu_widget_doviz_son', dovizGetir);
