import type { Measure } from '../../bench';
import { coldStart } from '../../start';

export const measure: Measure = (bench) =>
  coldStart(bench, 'cold start to the first price, empty cache', { cached: false, limit: 1.3 });
