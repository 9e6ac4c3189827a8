import { readFile } from 'node:fs/promises';
import { type BrowserContext, test as base, expect, type Page } from '@playwright/test';
import { bosOturumVerisi, KAYIT_ANAHTARI, type OturumVerisi, yazilacaklar } from '@/core/session/record';
import { type Chamber, startChamber } from '../chamber/server';
import { type Login, logInAdmin, logInJeweler } from './logins';

/** Keys of a phone's storage; null takes one away. */
export type Stored = Record<string, string | null>;

/** What a phone remembers once its owner has seen the intro and what is new, and has let notifications come. */
export const FAMILIAR = {
  tavu_tanitim_gosterildi: '1',
  tavu_tanitim_bitti: '1',
  'tavu_yenilikler_2.0': '1',
  'telefon:izin': 'acik',
};

interface Fixtures {
  /** A chamber of the test's own, with the browser app on the same address. */
  chamber: Chamber;
  /** The chamber's port; 0 for any that is free. */
  chamberPort: number;
  /** How far the chamber's clock runs ahead of the real one. */
  chamberClock: { aheadMs: number };
  /** Whether the chamber answers as a server that others wrote; `STRANGER=1` does it for a whole run. */
  stranger: boolean | undefined;
  /** What the phone's storage holds before the first start. */
  storage: Stored;
  /** Somebody else's phone at the same chamber, with a storage of its own. The app is not started yet. */
  newPhone: (storage?: Stored) => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  chamberClock: ({ browserName: _ }, use) => use({ aheadMs: 0 }),
  chamberPort: ({ browserName: _ }, use) => use(0),
  stranger: [undefined, { option: true }],
  chamber: async ({ chamberClock, chamberPort, stranger }, use) => {
    const now = () => Date.now() + chamberClock.aheadMs;
    const webDir = process.env.DIST ?? 'dist';
    const chamber = await startChamber({ webDir, port: chamberPort, now, stranger });
    await use(chamber);
    await chamber.close();
  },
  storage: [FAMILIAR, { option: true }],
  baseURL: ({ chamber }, use) => use(chamber.url),
  page: async ({ page, storage }, use) => {
    await remember(page, storage);
    await use(page);
    // A file may still be on its way when a test is done.
    if (!page.isClosed()) await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
  newPhone: async ({ browser, baseURL }, use) => {
    const contexts: BrowserContext[] = [];
    await use(async (storage = FAMILIAR) => {
      const context = await browser.newContext({ baseURL });
      contexts.push(context);
      const page = await context.newPage();
      await remember(page, storage);
      return page;
    });
    for (const context of contexts) await context.close();
  },
});

let writes = 0;

/** Writes to the phone's storage just before the app's next start, and only then. */
export async function remember(page: Page, values: Stored) {
  await page.addInitScript(
    ({ mark, values }) => {
      if (!location.host || sessionStorage.getItem(mark)) return;
      sessionStorage.setItem(mark, '1');
      for (const [key, value] of Object.entries(values)) {
        if (value === null) localStorage.removeItem(key);
        else localStorage.setItem(key, value);
      }
    },
    { mark: `remembered-${++writes}`, values },
  );
}

/** Empties what the page's address has stored, but not the browser's cache. */
export async function forget(page: Page, origin: string) {
  const devtools = await page.context().newCDPSession(page);
  const storageTypes = 'cookies,local_storage,indexeddb,cache_storage,service_workers';
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes });
}

/** The phone's own bars over the app's edges: the status bar and Android's three navigation keys. */
export async function playPhoneBars(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 24, bottom: 48 } });
}

/** The price row of a product, by its name on the board. */
export const priceRow = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}: alış`) });

/** The picture that the app shares when `press` is done, and its size as its head says. */
export async function sharedPicture(page: Page, press: () => Promise<unknown>) {
  const [download] = await Promise.all([page.waitForEvent('download'), press()]);
  const png = await readFile(await download.path());
  expect(png.subarray(1, 4).toString()).toBe('PNG');
  return { png, width: png.readUInt32BE(16), height: png.readUInt32BE(20) };
}

// ---- Logins before the app's start. They add up on one phone, and the last one is in use.

const sessions = new WeakMap<Page, OturumVerisi>();

/** Puts the login in the phone's storage as the app keeps it. Gives its token. */
async function keep(page: Page, { token, addTo }: Login) {
  const after = addTo(sessions.get(page) ?? bosOturumVerisi);
  sessions.set(page, after);
  const { guvenli, kayit } = yazilacaklar(after);
  await remember(page, {
    [KAYIT_ANAHTARI]: JSON.stringify(kayit),
    ...Object.fromEntries(guvenli.map(([key, value]) => [`guvenli:${key}`, value])),
  });
  return token;
}

/** Logs a jeweler in. Gives the token. */
export async function kuyumcuOturumu(page: Page, chamber: Chamber, username = 'isiklar') {
  return keep(page, await logInJeweler(chamber, username));
}

/** The same for several. Gives their tokens. */
export async function kuyumcuOturumlari(page: Page, chamber: Chamber, ...usernames: string[]) {
  const tokens: string[] = [];
  for (const username of usernames) tokens.push(await kuyumcuOturumu(page, chamber, username));
  return tokens;
}

/** Logs an admin of the chamber in. Gives the token. */
export async function yoneticiOturumu(page: Page, chamber: Chamber, username = 'yonetici') {
  return keep(page, await logInAdmin(chamber, username));
}

export { expect };
