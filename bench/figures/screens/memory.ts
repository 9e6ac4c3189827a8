import type { Page } from '@playwright/test';
import { EXAMPLES, ROUTES } from '../../../e2e/routes';
import type { Measure } from '../../bench';
import { launch, newPhone } from '../../phone';
import { PRICE_ROW } from '../../start';
import { usedStorage } from '../../used-phone';

const ROUNDS = 10;
const LIMIT = 1.1;

/** Opens the route, then each tab that it has brought along, and closes it. */
const visit = (page: Page, route: string) =>
  page.evaluate(`(async (route, params) => {
    const pause = async () => {
      let turns = 0;
      do await new Promise((done) => setTimeout(done, 300));
      while (document.querySelector('[role=progressbar]:not([aria-valuenow])') && ++turns < 5);
    };
    const label = (tab) => tab.ariaLabel ?? tab.textContent;
    const router = findRouter();
    const tabs = () => [...document.querySelectorAll('[role=tab]')];
    const seen = new Set(tabs().map(label));
    router.navigate(route.replace('(tabs)/', ''), params);
    await pause();
    for (let tab; (tab = tabs().findLast((each) => !seen.has(label(each)))); await pause()) {
      seen.add(label(tab));
      tab.click();
    }
    if (router.getRootState().routes[0].state.routes.length > 1) router.goBack();
    await pause();
  })(${JSON.stringify(route)}, ${JSON.stringify(EXAMPLES)})`);

/** Without the engine's compiler, whose growing store of compiled code would count as the app's. */
export const measure: Measure = async ({ browser: plain, serve }) => {
  const chamber = await serve('app');
  const browser = await launch('--jitless', '--no-flush-bytecode');
  const { page, tools } = await newPhone(browser, chamber.url, await usedStorage(plain, chamber, 'admin'));
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.goto(chamber.url);
  await page.locator(PRICE_ROW).first().waitFor();
  await page.getByRole('tab', { name: 'Ayarlar' }).waitFor();
  const usedAfter = async (rounds: number) => {
    for (let round = 0; round < rounds; round++) for (const route of ROUTES) await visit(page, route);
    await page.waitForTimeout(2000);
    await tools.send('HeapProfiler.collectGarbage');
    return (await tools.send('Runtime.getHeapUsage')).usedSize;
  };
  const once = await usedAfter(1);
  const often = await usedAfter(ROUNDS - 1);
  await browser.close();
  return [
    {
      name: `memory after opening and closing every screen ${ROUNDS} times, beside once`,
      app: `${(often / 1e6).toFixed(2)} MB`,
      floor: `${(once / 1e6).toFixed(2)} MB`,
      ratio: (often / once).toFixed(2),
      goal: `≤ ${LIMIT}`,
      reached: often / once <= LIMIT,
    },
  ];
};
