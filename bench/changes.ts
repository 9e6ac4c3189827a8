import type { Browser } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import type { Bench } from './bench';
import { newPhone, type Phone } from './phone';
import { compare } from './table';
import { type Login, usedStorage } from './used-phone';

export const ROW = '[aria-label^="ÇEYREK ALTIN:"]';

/** A page that shows a live price, and the chamber that it listens to. */
interface Listener extends Phone {
  chamber: Chamber;
  selector: string;
}

let price = 12_000;

export function publishNext(chamber: Chamber) {
  price++;
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: price } });
}

export async function openListener(
  browser: Browser,
  chamber: Chamber,
  selector: string,
  storage?: Record<string, string>,
): Promise<Listener> {
  const phone = await newPhone(browser, chamber.url, storage);
  await phone.page.goto(chamber.url);
  const listener = { ...phone, chamber, selector };
  await phone.page.evaluate(([where]) => window.shown(where, '₺'), [selector] as const);
  // The work of the start is over, and the live connection stands.
  await change(listener);
  await phone.page.waitForTimeout(3000);
  return listener;
}

/** Publishes another price; gives the time until the page has drawn it. */
export async function change({ page, chamber, selector }: Listener): Promise<number> {
  const text = `${(price + 1).toLocaleString('tr-TR')} ₺`;
  await page.evaluate(
    ([where, what]) => {
      window.next = window.shown(where, what);
    },
    [selector, text] as const,
  );
  const start = performance.timeOrigin + performance.now();
  publishNext(chamber);
  return (await page.evaluate(() => window.next)) - start;
}

/** Milliseconds of the page's main thread for each of some changes. */
export async function work(listener: Listener): Promise<number> {
  const changes = 10;
  const busy = async () => {
    const { metrics } = await listener.tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
  const before = await busy();
  for (let i = 0; i < changes; i++) {
    publishNext(listener.chamber);
    await listener.page.waitForTimeout(100);
  }
  await listener.page.waitForTimeout(300);
  return ((await busy()) - before) / changes;
}

/** The prices of a used phone, after every tab has been opened once. */
export async function afterAllTabs({ browser, serve }: Bench, login: Login): Promise<Listener> {
  const chamber = await serve('app');
  const app = await openListener(browser, chamber, ROW, await usedStorage(browser, chamber, login));
  const tabs = await app.page.locator('[role=tablist]').last().getByRole('tab').all();
  for (const tab of tabs.reverse()) {
    await tab.click();
    await app.page.waitForTimeout(2000);
  }
  return app;
}

/** The app's prices tab, and the bare page that is its floor. */
export async function appAndBare(bench: Bench) {
  const bareAt = await bench.serve('bare-page');
  return [await afterAllTabs(bench, 'admin'), await openListener(bench.browser, bareAt, '#root')] as const;
}

const WARM_UP = 40;

/** The main thread's work for a price change, in the app and on the bare page by turns. */
export async function compareWork(name: string, app: Listener, bare: Listener) {
  for (let i = 0; i < WARM_UP; i++) for (const page of [app, bare]) await change(page);
  const works: [number[], number[]] = [[], []];
  for (const page of [app, bare]) await page.tools.send('Performance.enable');
  for (let i = 0; i < 10; i++) {
    works[0].push(await work(app));
    works[1].push(await work(bare));
  }
  return compare(name, ...works, 3);
}
