import { AD } from '@/core/gold/products';
import { isaretli, tl } from '@/core/gold/texts';
import type { KarsilastirmaSatiri } from '@/core/gold/types';
import { odaCumle, odaFark } from './chamber';
import type { EkranBaglami } from './context';

export type GozdenSatiri = ReturnType<typeof gozdenSatiri>;

const yon = (change: number): 'yukari' | 'asagi' | 'yok' =>
  change > 0 ? 'yukari' : change < 0 ? 'asagi' : 'yok';
const odaHucresi = (fark: number | null) => (fark === null ? '' : fark === 0 ? 'aynı' : isaretli(fark));

export function gozdenSatiri(row: KarsilastirmaSatiri, { oda, odaGoster }: EkranBaglami) {
  const { id, y, d } = row;
  const notlu = d.alis === null;
  const alisFark = (d.alis ?? 0) - (y.alis ?? 0);
  const dA = odaFark(oda, id, 'alis', d.alis);
  const dS = odaFark(oda, id, 'satis', d.satis);
  // One "aynı" speaks for both columns.
  const same = !dA && dS === 0;
  return {
    id,
    ad: AD[id],
    buyuk: row.buyuk,
    degisti: row.degisti,
    kuralVar: row.kurallar.length > 0,
    kuralYazi: row.kurallar.join(' · '),
    notlu,
    alis: notlu ? 'yazı' : tl(d.alis),
    alisDegisti: !notlu && row.alisDeg,
    alisEski: notlu ? '' : tl(y.alis),
    alisFark: notlu ? '' : isaretli(alisFark),
    alisFarkYon: yon(alisFark),
    satis: tl(d.satis),
    satisEski: tl(y.satis),
    satisDegisti: row.satisDeg,
    satisFark: isaretli(d.satis - y.satis),
    satisFarkYon: yon(d.satis - y.satis),
    odaVar: odaGoster && dS !== null,
    odaA: dS === null ? '' : odaHucresi(same ? 0 : dA),
    odaS: same ? '' : odaHucresi(dS),
    odaAAyni: !dA,
    odaSAyni: dS === 0,
    odaAria: dS === null ? '' : `Odaya göre ${odaCumle(dA, dS)}`,
  };
}
