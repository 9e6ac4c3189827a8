import type { Measure } from '../../bench';
import { change, openListener, publishNext, ROW } from '../../changes';
import { launch } from '../../phone';

/**
 * Measured without the engine's compiler, which phones don't have either: it keeps more and more compiled code of what
 * runs often, and that would count as the app's growth.
 */
export const measure: Measure = async ({ serve }) => {
  const chamber = await serve('app');
  const browser = await launch('--jitless');
  const app = await openListener(browser, chamber, ROW);
  const usedAfter = async (changes: number) => {
    for (let i = 1; i < changes; i++) {
      publishNext(chamber);
      await app.page.waitForTimeout(16);
    }
    await change(app);
    await app.page.waitForTimeout(500);
    await app.tools.send('HeapProfiler.collectGarbage');
    return (await app.tools.send('Runtime.getHeapUsage')).usedSize;
  };
  const before = await usedAfter(10);
  const after = await usedAfter(990);
  await browser.close();
  const growth = after / before - 1;
  return [
    {
      name: 'memory after 1000 price changes, beside 10',
      app: `${(after / 1e6).toFixed(2)} MB`,
      floor: `${(before / 1e6).toFixed(2)} MB`,
      ratio: `${(1 + growth).toFixed(2)}`,
      goal: '≤ 1.05',
      reached: growth <= 0.05,
    },
  ];
};
