import type { Browser } from '@playwright/test';
import { PANO } from '@/shell/state/first-keys';
import type { Chamber } from '../chamber/server';
import type { Bench } from './bench';
import { newPhone, type Phone } from './phone';
import { compare, type Figure } from './table';
import { usedStorage } from './used-phone';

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

/** A used phone's cold start to its first price, beside an empty app's to its one text. With a cached board the network is slow. */
export async function coldStart(
  { browser, serve }: Bench,
  name: string,
  { cached, limit }: { cached: boolean; limit: number },
): Promise<Figure[]> {
  const app = await serve('app');
  const empty = await serve('empty-app');
  const storage = await usedStorage(browser, app, 'jeweler');
  if (!cached) delete storage[PANO];
  const appStart = {
    chamber: app,
    texts: [[PRICE_ROW, '₺'], TABS] satisfies Start['texts'],
    storage,
    slow: cached,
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
  return [compare(name, ...first, limit), compare('  and until the tabs can be used', whole, first[1])];
}
