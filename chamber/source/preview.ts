import { createHash } from 'node:crypto';
import { degisimOrani } from '@/core/gold/checks';
import { AD } from '@/core/gold/products';
import type { GecisOnizlemesi } from '@/core/gold/replies/source';
import type { FiyatTablosu } from '@/core/gold/types';
import { changedPrices } from '../gold/records';
import { ownRows, PriceSource } from '../gold/source';
import { GoldRules } from '../gold-rules/rules';
import type { Call } from '../http/call';
import { tableOf } from '../prices/tables';

const LARGE = 0.05;

/** What customers would see change. */
export const differences = (before: FiyatTablosu, after: FiyatTablosu) =>
  changedPrices(before, after).map(({ id, once, sonra }) => ({
    id,
    ad: AD[id],
    alisFark: once.alis === null || sonra.alis === null ? null : sonra.alis - once.alis,
    satisFark: (sonra.satis ?? 0) - (once.satis ?? 0),
    ...(degisimOrani(once, sonra) > LARGE && { buyuk: true as const }),
  }));

/** What a switch from the chamber's list to the own source would do now; null in another mode, or without a has or a sound list. */
export function switchPreview({ use }: Call): GecisOnizlemesi | null {
  const { mod, has, onAir, chamberList } = use(PriceSource);
  const { ham, hamEsikli } = has;
  if (mod !== 'oda' || !ham || !hamEsikli) return null;
  const { esitleme, kural, neden = null } = use(GoldRules).plan();
  const rows = ownRows(kural, hamEsikli);
  if (!rows) return null;
  const liste = tableOf(rows);
  const farklar = differences(onAir, liste);
  return {
    esitleme,
    neden,
    farklar,
    liste,
    yayinda: onAir,
    farkImza: createHash('sha256').update(JSON.stringify(farklar)).digest('hex').slice(0, 16),
    canliHas: ham,
    canliHasEsikli: hamEsikli,
    ...(chamberList.isArriving && { odaHas: ham, odaHasEsikli: hamEsikli }),
  };
}
