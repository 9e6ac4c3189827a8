import type { BrowserContext } from '@playwright/test';
import { startChamber } from '../chamber/server';
import { findFlaws } from './flaws';
import { CHECKED, openScreen } from './screen-list';
import { test as base, expect, forget, playPhoneBars, remember } from './world';

// Every screen, once, on the narrowest phone. All tests of a worker share a browser context and an address, so that the
// app's code stays compiled; each still has a chamber of its own and an empty phone.

let shared: BrowserContext | undefined;
let spoiled = false;

const test = base.extend<object, { port: number }>({
  port: [
    async ({ browserName: _ }, use) => {
      const free = await startChamber();
      await free.close();
      await use(Number(new URL(free.url).port));
    },
    { scope: 'worker' },
  ],
  chamberPort: ({ port }, use) => use(port),
  context: async ({ browser }, use) => {
    shared ??= await browser.newContext();
    await use(shared);
  },
  page: async ({ context, storage, baseURL }, use) => {
    const page = await context.newPage();
    await forget(page, baseURL ?? '');
    await playPhoneBars(page);
    await remember(page, storage);
    await use(page);
    await page.close();
    if (!spoiled) return;
    spoiled = false;
    await context.close();
    shared = undefined;
  },
});

test.use({ viewport: { width: 320, height: 640 }, contextOptions: { reducedMotion: 'reduce' } });

for (const screen of CHECKED) {
  test(`screen ${screen.name}`, async ({ page, chamber }) => {
    spoiled = screen.spoilsBrowser === true;
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
    try {
      await openScreen(screen, { page, chamber });
      // What is still sliding into its place gets there.
      await expect.poll(() => page.evaluate(findFlaws)).toEqual([]);
    } finally {
      expect.soft(errors, 'uncaught errors').toEqual([]);
    }
  });
}

test('each kind of flaw is found, and what is sound is left alone', async ({ page }) => {
  const wide = '<div dir="auto" style="width: 400px">Geniş</div>';
  const cases: [html: string, ...flaws: string[]][] = [
    ['<button><span aria-hidden="true">Kapat</span></button>', 'no spoken name'],
    ['<div role="button">✕</div>', 'no spoken name'],
    ['<div tabindex="0"></div>', 'no spoken name'],
    ['<input value="5">', 'no spoken name'],
    ['<button aria-label="Kapat">✕</button><input placeholder="Ad"><button hidden></button>'],
    [
      '<div style="overflow: hidden auto"><p style="width: 400px"></p><hr style="width: 400px"></div>',
      'scrolls sideways',
    ],
    ['<hr style="width: 400px">', 'scrolls sideways', 'scrolls sideways'],
    [`<div style="overflow: hidden">${wide}</div>`, 'over the edge'],
    [`<div style="overflow: auto hidden">${wide}</div>`],
    ['NaN ₺<p>[object Object]</p>', 'raw value', 'raw value'],
    ['<input aria-label="Alış undefined" value="null">', 'raw value', 'raw value'],
  ];
  for (const [html, ...flaws] of cases) {
    await page.setContent(`<!DOCTYPE html>${html}`);
    expect(await page.evaluate(findFlaws), html).toEqual(flaws.map((flaw) => expect.stringContaining(flaw)));
  }
});
