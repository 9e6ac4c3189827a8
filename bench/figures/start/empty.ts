import { FAMILIAR } from '../../../e2e/world';
import type { Measure } from '../../bench';
import { coldStart } from '../../start';

export const measure: Measure = (bench) =>
  coldStart(bench, 'cold start to the first price, empty cache', 1.7, { storage: FAMILIAR, slow: false });
