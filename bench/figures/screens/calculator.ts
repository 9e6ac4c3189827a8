import type { Page } from '@playwright/test';
import { bill } from '@/calculator/bills/fixtures';
import { ADISYON_ANAHTAR } from '@/calculator/bills/keys';
import { gosterMetin } from '@/calculator/texts';
import { button, press } from '../../../e2e/counter';
import { FAMILIAR, kuyumcuOturumu } from '../../../e2e/world';
import type { Measure } from '../../bench';
import { newPhone } from '../../phone';
import { compare } from '../../table';

const ROUNDS = 3;
const DIGITS = 9;
const LINES = 60;
const BILLS = 200;

/** Milliseconds from the press on the key until this text is drawn. */
async function timeKey(page: Page, text: string) {
  await page.waitForTimeout(300);
  await page.evaluate((what) => {
    const began = new Promise<number>((done) =>
      addEventListener('click', ({ timeStamp }) => done(performance.timeOrigin + timeStamp), true),
    );
    window.next = Promise.all([began, window.shown('[data-testid=entry]', what)]).then(
      ([from, to]) => to - from,
    );
  }, text);
  await page.click('[aria-label="7"]');
  return page.evaluate(() => window.next);
}

/** Many presses, without the waits of a played finger. */
const pressAll = (page: Page, labels: string[]) =>
  page.evaluate(async (all) => {
    for (const label of all) {
      document.querySelector<HTMLElement>(`[aria-label^="${label}"]`)!.click();
      await new Promise(requestAnimationFrame);
    }
  }, labels);

export const measure: Measure = async ({ browser, serve }) => {
  const [chamber, bare] = [await serve('app'), await serve('one-key')];
  const bills = Array.from({ length: BILLS }, (_, i) =>
    bill(BILLS - i, 1, { now: Date.now() - i * 3_600_000 }),
  );
  const { page } = await newPhone(browser, chamber.url, {
    ...FAMILIAR,
    [ADISYON_ANAHTAR]: JSON.stringify(bills),
  });
  await kuyumcuOturumu(page, chamber);
  await page.goto(`${chamber.url}/hesapla`);
  await button(page, 'Dolar $').waitFor();
  await press(page, 'Çeyrek');
  await pressAll(page, Array.from({ length: LINES }, () => ['7', 'Ekle']).flat());
  await page.getByText(`HESAPTAKİ KALEMLER (${LINES})`).waitFor();
  await pressAll(page, ['Bugünkü ciron']);
  await page.getByText('Gizle', { exact: true }).waitFor();

  const floor = (await newPhone(browser, bare.url)).page;
  const times = { app: [] as number[], floor: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    await floor.goto(bare.url);
    await pressAll(page, Array(DIGITS).fill('Sil'));
    for (let count = 1; count <= DIGITS; count++) {
      times.app.push(await timeKey(page, gosterMetin('7'.repeat(count))));
      times.floor.push(await timeKey(floor, '7'.repeat(count)));
    }
  }

  await page.evaluate(() => {
    window.areas = { rows: new Set(), header: 0, tabs: 0 };
    window.watchDrawing((element) => {
      const row = element?.closest('[aria-label$=" lira"]:not([data-testid=result])');
      if (row) window.areas.rows.add(row);
    });
  });
  await timeKey(page, gosterMetin('7'.repeat(DIGITS + 1)));
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: 12_345 } });
  await page.locator('[aria-label="birim fiyat: 12.345"]').waitFor();
  const rows = await page.evaluate(() => window.areas.rows.size);
  return [
    compare(`a calculator key, with ${LINES} lines and ${BILLS} bills`, times.app, times.floor, 1.5),
    {
      name: 'lines and bills redrawn by a key and a new price',
      app: `${rows}`,
      goal: '0',
      reached: rows === 0,
    },
  ];
};
