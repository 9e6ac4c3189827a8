import type { Browser } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import { compare, type Figure, median, ms } from './figures';
import { launch, newPhone, type Phone } from './phone';
import { PRICE_ROW } from './start';

const CHANGES = 40;
const FRAME_MS = 1000 / 60;
const ROW = '[aria-label^="ÇEYREK ALTIN:"]';

/** A page that shows a live price, and the chamber that it listens to. */
interface Listener extends Phone {
  chamber: Chamber;
  selector: string;
}

let price = 12_000;

async function openListener(browser: Browser, chamber: Chamber, selector: string): Promise<Listener> {
  const phone = await newPhone(browser, chamber.url);
  await phone.page.goto(chamber.url);
  const listener = { ...phone, chamber, selector };
  await phone.page.evaluate(([where]) => window.shown(where, '₺'), [selector] as const);
  // The work of the start is over, and the live connection stands.
  await change(listener);
  await phone.page.waitForTimeout(3000);
  return listener;
}

/** Publishes another price; gives the time until the page has drawn it. */
async function change({ page, chamber, selector }: Listener): Promise<number> {
  price++;
  const text = `${price.toLocaleString('tr-TR')} ₺`;
  await page.evaluate(
    ([where, what]) => {
      window.next = window.shown(where, what);
    },
    [selector, text] as const,
  );
  const start = performance.timeOrigin + performance.now();
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: price } });
  return (await page.evaluate(() => window.next)) - start;
}

/** Milliseconds of the page's main thread for each of some changes. */
async function work(listener: Listener): Promise<number> {
  const changes = 10;
  const busy = async () => {
    const { metrics } = await listener.tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000;
  };
  const before = await busy();
  for (let i = 0; i < changes; i++) {
    listener.chamber.world.prices.fiyatYayinla({ CEYREK: { sell: ++price } });
    await listener.page.waitForTimeout(100);
  }
  await listener.page.waitForTimeout(300);
  return ((await busy()) - before) / changes;
}

async function redrawn(app: Listener): Promise<Figure> {
  await app.page.evaluate((row) => {
    const areas = { rows: new Set<Element>(), header: 0, tabs: 0 };
    const header = document.querySelector('[role=heading]')?.parentElement?.parentElement;
    Object.assign(window, { areas });
    window.watchDrawing((element) => {
      const inRow = element?.closest(row);
      if (inRow) areas.rows.add(inRow);
      if (element && header?.contains(element)) areas.header++;
      if (element?.closest('[role=tablist]')) areas.tabs++;
    });
  }, PRICE_ROW);
  await change(app);
  const { rows, header, tabs } = await app.page.evaluate(() => ({
    ...window.areas,
    rows: window.areas.rows.size,
  }));
  return {
    name: 'rows redrawn by a change of one price',
    app: `${rows} (header ${header}, tab bar ${tabs})`,
    floor: '1',
    goal: '1, header and tab bar 0',
    reached: rows === 1 && header + tabs === 0,
  };
}

/**
 * Measured without the engine's compiler, which phones don't have either: it keeps more and more compiled code of what
 * runs often, and that would count as the app's growth.
 */
async function memory(chamber: Chamber): Promise<Figure> {
  const browser = await launch('--jitless');
  const app = await openListener(browser, chamber, ROW);
  const usedAfter = async (changes: number) => {
    for (let i = 1; i < changes; i++) {
      chamber.world.prices.fiyatYayinla({ CEYREK: { sell: ++price } });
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
  return {
    name: 'memory after 1000 price changes, beside 10',
    app: `${(after / 1e6).toFixed(2)} MB`,
    floor: `${(before / 1e6).toFixed(2)} MB`,
    ratio: `${(1 + growth).toFixed(2)}`,
    goal: '≤ 1.05',
    reached: growth <= 0.05,
  };
}

export async function measureChanges(browser: Browser, appAt: Chamber, bareAt: Chamber): Promise<Figure[]> {
  const app = await openListener(browser, appAt, ROW);
  const bare = await openListener(browser, bareAt, '#root');
  const delays: [number[], number[]] = [[], []];
  for (let i = 0; i < CHANGES; i++) {
    delays[0].push(await change(app));
    delays[1].push(await change(bare));
  }
  const delay = compare('a published price until its row shows it', ...delays, 1.25);
  const more = median(delays[0]) - median(delays[1]);
  const works: [number[], number[]] = [[], []];
  for (const page of [app, bare]) await page.tools.send('Performance.enable');
  for (let i = 0; i < 10; i++) {
    works[0].push(await work(app));
    works[1].push(await work(bare));
  }
  for (const page of [app, bare]) await page.tools.send('Performance.disable');
  const figures = [
    {
      ...delay,
      goal: `${delay.goal}, ≤ 1 frame more`,
      ratio: `${delay.ratio}, ${ms(more)} more`,
      reached: delay.reached && more <= FRAME_MS,
    },
    await redrawn(app),
    compare('main-thread work for a price change', ...works, 3),
    await memory(appAt),
  ];
  await app.close();
  await bare.close();
  return figures;
}
