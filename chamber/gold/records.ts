import { esit } from '@/core/base/equal';
import type { FiyatKaynagi } from '@/core/feed/types';
import { kuralFarki } from '@/core/gold/compare';
import { hesapTablosu } from '@/core/gold/pricing';
import { AD, SIRA } from '@/core/gold/products';
import type { FiyatCifti, FiyatKurali, FiyatTablosu, HasCifti, UrunId } from '@/core/gold/types';

export interface Editor {
  ad: string;
  tur: 'yonetici' | 'kuyumcu' | 'sistem';
  /** The login's. */
  id?: number;
}

export const SYSTEM: Editor = { ad: 'Sistem', tur: 'sistem' };

/** One entry of the rules' history. */
export interface RuleRecord {
  id: string;
  zaman: number;
  tur: 'elle' | 'oto' | 'gecis-esitleme' | 'gecis' | 'geri-al' | 'gecis-geri-al' | 'kaynak';
  kim: Editor;
  mod: FiyatKaynagi;
  sonuc?: 'yapildi' | 'degisiklik-yok' | 'atlandi';
  kaynak?: { once: FiyatKaynagi; sonra: FiyatKaynagi; gerekce: string };
  neden?: string;
  ozet?: string[];
  degisenler?: { id: UrunId; once: FiyatCifti; sonra: FiyatCifti }[];
  /** The rules that it made. */
  kural?: FiyatKurali;
}

export const namesOf = (ids: UrunId[]) => ids.map((id) => AD[id]).join(', ');

export type Deed = Omit<RuleRecord, 'id' | 'zaman'>;

export const changedPrices = (before: FiyatTablosu, after: FiyatTablosu) =>
  SIRA.filter((id) => !esit(before[id], after[id])).map((id) => ({ id, once: before[id], sonra: after[id] }));

/** A change of the rules in words and in prices; each set is priced at its own has. */
export function describeChange(before: FiyatKurali, after: FiyatKurali, ham: HasCifti, hamAfter = ham) {
  const ozet = SIRA.flatMap((id) => {
    const lines = kuralFarki(id, before, after);
    return lines.length > 0 ? `${AD[id]}: ${lines.join(', ')}` : [];
  });
  if (before.kaynakAdim !== after.kaynakAdim)
    ozet.unshift(`Has yuvarlama ${before.kaynakAdim} → ${after.kaynakAdim}`);
  return { ozet, degisenler: changedPrices(hesapTablosu(before, ham), hesapTablosu(after, hamAfter)) };
}
