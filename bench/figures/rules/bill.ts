import { ozetHesapla, urunKalemi } from '@/core/bill/bill';
import type { HesapKalemi } from '@/core/bill/types';
import type { Measure } from '../../bench';
import { growth, many } from '../../growth';

function bill(lines: number) {
  const urun = {
    code: '22_AYAR',
    name: '22 AYAR',
    alis: 5900,
    satis: 6100,
    unit: 'gram',
    note: null,
  } as const;
  const kalemler = many(lines, (i) =>
    urunKalemi({
      id: String(i),
      urun,
      yon: i % 3 ? 'satis' : 'alis',
      miktar: 1 + i / 10,
      birim: 6050,
      ikramAcik: true,
      ikramListe: { '22_AYAR': { satis: -50, alis: 20 } },
    }),
  );
  // As the phone's storage gives it back.
  const stored: HesapKalemi[] = JSON.parse(JSON.stringify(kalemler));
  return () => ozetHesapla(stored);
}

export const measure: Measure = () => [growth('totals of a bill', 'lines', bill, 200)];
