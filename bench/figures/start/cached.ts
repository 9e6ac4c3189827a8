import type { Measure } from '../../bench';
import { coldStart, storageWithBoard } from '../../start';

export const measure: Measure = async (bench) => {
  const storage = await storageWithBoard(bench.browser, await bench.serve('app'));
  return coldStart(bench, 'cold start to the first price, cached board, slow network', 1.4, {
    storage,
    slow: true,
  });
};
