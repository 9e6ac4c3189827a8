import type { Browser } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import type { Bench } from './bench';
import { newPhone, type Phone } from './phone';
import { compare, type Figure } from './table';

const RUNS = 15;
const SLOW_NETWORK_MS = 2000;

export const PRICE_ROW = '[aria-label*=": alış "]';
const TABS: [string, string] = ['[role=tab][aria-label=Ayarlar]', 'Ayarlar'];

/** Everything but the built files answers late. */
async function slowNetwork({ tools }: Phone) {
  tools.on('Fetch.requestPaused', ({ requestId }) => {
    setTimeout(() => tools.send('Fetch.continueRequest', { requestId }).catch(() => {}), SLOW_NETWORK_MS);
  });
  await tools.send('Fetch.enable', {
    patterns: ['*/api/*', '*/google.firestore.*'].map((urlPattern) => ({ urlPattern })),
  });
}

interface Start {
  chamber: Chamber;
  /** Elements, and what is to stand in them. */
  texts: [string, string][];
  storage: Record<string, string>;
  slow: boolean;
}

/** Milliseconds from opening the address until the first text is on screen, and until the last one is too. */
export async function timeToTexts(browser: Browser, { chamber, texts, storage, slow }: Start) {
  const phone = await newPhone(browser, chamber.url, storage);
  if (slow) await slowNetwork(phone);
  await phone.page.addInitScript(
    `window.texts = ${JSON.stringify(texts)}.map(([selector, text]) => shown(selector, text))`,
  );
  await phone.page.goto(chamber.url, { waitUntil: 'commit' });
  const times = await phone.page.evaluate<number[]>(
    'Promise.all(texts).then((moments) => moments.map((moment) => moment - performance.timeOrigin))',
  );
  await phone.close();
  return [times[0]!, times.at(-1)!] as const;
}

/** The storage of a phone on which the app has shown the prices once. */
export async function storageWithBoard(browser: Browser, { url }: Chamber) {
  const phone = await newPhone(browser, url);
  await phone.page.goto(url);
  await phone.page.waitForFunction(() => localStorage.getItem('tavu_fiyat_cache'));
  const storage = await phone.page.evaluate<Record<string, string>>('({ ...localStorage })');
  await phone.close();
  return storage;
}

/** The app's cold start to its first price, beside an empty app's to its one text. */
export async function coldStart(
  { browser, serve }: Bench,
  name: string,
  limit: number,
  { storage, slow }: Pick<Start, 'storage' | 'slow'>,
): Promise<Figure[]> {
  const app = await serve('app');
  const empty = await serve('empty-app');
  const appStart = {
    chamber: app,
    texts: [[PRICE_ROW, '₺'], TABS] satisfies Start['texts'],
    storage,
    slow,
  };
  const emptyStart = {
    ...appStart,
    chamber: empty,
    texts: [['#root', 'Merhaba']] satisfies Start['texts'],
  };
  const first: [number[], number[]] = [[], []];
  const whole: number[] = [];
  for (let run = -1; run < RUNS; run++) {
    const [price, tabs] = await timeToTexts(browser, appStart);
    const [text] = await timeToTexts(browser, emptyStart);
    // The first pair only warms the server up.
    if (run < 0) continue;
    first[0].push(price);
    first[1].push(text);
    whole.push(tabs);
  }
  const { goal: _, reached: __, ...rest } = compare('  and until the tabs can be used', whole, first[1], 0);
  return [compare(name, ...first, limit), rest];
}
