// A has price and a rule set for tests, small enough to be checked by hand.

import { VARSAYILAN_NOT14 } from './products';
import type { FiyatKurali, HasCifti } from './types';

/** Rounds to 4320 / 4340. */
export const ORNEK_HAM: HasCifti = { alis: 4321.37, satis: 4338.9 };

/** A fresh copy, with whatever `change` does to it. */
export function ornekKural(change?: (kural: FiyatKurali) => void): FiyatKurali {
  const kural: FiyatKurali = {
    surum: 2,
    kaynakAdim: 5,
    sabit: { a24: 20, s24: 20, s22: 50, s14: 1000 },
    not14: VARSAYILAN_NOT14,
    u: {
      a22: { milyem: 0.916, taban: 'satis', adim: 5, fark: 0, bagli: false },
      ceyrek: { milyem: 1.635, taban: 'alis', adim: 10, fark: 120, bagli: false },
      yarim: { milyem: null, taban: 'alis', adim: 10, fark: 240, bagli: true },
      ata: { milyem: 6.6, taban: 'alis', adim: 50, fark: 300, bagli: false },
      besli: { milyem: null, taban: 'alis', adim: 250, fark: 1500, bagli: true },
      gram: { milyem: 0.995, taban: 'alis', adim: 10, fark: 100, bagli: false },
    },
  };
  change?.(kural);
  return kural;
}
