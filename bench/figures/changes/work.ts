import type { Measure } from '../../bench';
import { appAndBare, change, work } from '../../changes';
import { compare } from '../../table';

const WARM_UP = 40;

export const measure: Measure = async (bench) => {
  const [app, bare] = await appAndBare(bench);
  for (let i = 0; i < WARM_UP; i++) for (const page of [app, bare]) await change(page);
  const works: [number[], number[]] = [[], []];
  for (const page of [app, bare]) await page.tools.send('Performance.enable');
  for (let i = 0; i < 10; i++) {
    works[0].push(await work(app));
    works[1].push(await work(bare));
  }
  return [compare('main-thread work for a price change', ...works, 3)];
};
