import type { Measure } from '../../bench';
import { appAndBare, compareWork } from '../../changes';

export const measure: Measure = async (bench) => [
  await compareWork(
    'main-thread work for a price change, after every tab, 50 holdings',
    ...(await appAndBare(bench)),
  ),
];
