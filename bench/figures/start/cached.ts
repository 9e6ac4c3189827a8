import type { Measure } from '../../bench';
import { coldStart } from '../../start';

export const measure: Measure = (bench) =>
  coldStart(bench, 'cold start to the first price, cached board, slow network', {
    cached: true,
    limit: 1.15,
  });
