import type { Browser } from '@playwright/test';
import type { Chamber } from '../chamber/server';
import { compare, type Figure } from './figures';
import { KNOWN_APP, newPhone, type Phone } from './phone';

const RUNS = 15;
const SLOW_NETWORK_MS = 2000;

export const PRICE_ROW = '[aria-label*=": alış "]';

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
  selector: string;
  text: string;
  storage: Record<string, string>;
  slow: boolean;
}

/** Milliseconds from opening the address until the text is on screen. */
async function timeToText(browser: Browser, { chamber, selector, text, storage, slow }: Start) {
  const phone = await newPhone(browser, chamber.url, storage);
  if (slow) await slowNetwork(phone);
  await phone.page.addInitScript(
    `window.first = shown(${JSON.stringify(selector)}, ${JSON.stringify(text)})`,
  );
  await phone.page.goto(chamber.url, { waitUntil: 'commit' });
  const time = await phone.page.evaluate<number>('first.then((moment) => moment - performance.timeOrigin)');
  await phone.close();
  return time;
}

/** The storage of a phone on which the app has shown the prices once. */
async function storageWithBoard(browser: Browser, { url }: Chamber) {
  const phone = await newPhone(browser, url);
  await phone.page.goto(url);
  await phone.page.waitForFunction(() => localStorage.getItem('tavu_fiyat_cache'));
  const storage = await phone.page.evaluate<Record<string, string>>('({ ...localStorage })');
  await phone.close();
  return storage;
}

export async function measureStarts(browser: Browser, app: Chamber, empty: Chamber): Promise<Figure[]> {
  const measure = async (name: string, limit: number, storage: Record<string, string>, slow: boolean) => {
    const appStart = { chamber: app, selector: PRICE_ROW, text: '₺', storage, slow };
    const emptyStart = { chamber: empty, selector: '#root', text: 'Merhaba', storage, slow };
    const times: [number[], number[]] = [[], []];
    for (let run = -1; run < RUNS; run++) {
      const pair = [await timeToText(browser, appStart), await timeToText(browser, emptyStart)] as const;
      // The first pair only warms the server up.
      if (run >= 0) for (const i of [0, 1] as const) times[i].push(pair[i]);
    }
    return compare(name, ...times, limit);
  };
  const board = await storageWithBoard(browser, app);
  return [
    await measure('cold start to the first price, cached board, slow network', 1.4, board, true),
    await measure('cold start to the first price, empty cache', 1.7, KNOWN_APP, false),
  ];
}
