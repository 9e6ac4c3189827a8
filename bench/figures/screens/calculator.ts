import { bill } from '@/calculator/bills/fixtures';
import { ADISYON_ANAHTAR } from '@/calculator/bills/keys';
import { gosterMetin } from '@/calculator/numbers';
import { button, press } from '../../../e2e/steps/counter';
import { FAMILIAR, kuyumcuOturumu } from '../../../e2e/world';
import type { Measure } from '../../bench';
import { ENTRY, pressAll, timeKey, timeTyping } from '../../keys';
import { newPhone } from '../../phone';
import { compare } from '../../table';

const DIGITS = 9;
const LINES = 60;
const BILLS = 200;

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
  const times = await timeTyping(page, floor, bare.url, { entry: ENTRY, digits: DIGITS, write: gosterMetin });

  await page.evaluate(() => {
    window.areas = { rows: new Set(), header: 0, tabs: 0 };
    window.watchDrawing((element) => {
      const row = element?.closest('[aria-label$=" lira"]:not([data-testid=result])');
      if (row) window.areas.rows.add(row);
    });
  });
  await timeKey(page, ENTRY, gosterMetin('7'.repeat(DIGITS + 1)));
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: 12_345 } });
  await page.locator('[aria-label="birim fiyat: 12.345"]').waitFor();
  const rows = await page.evaluate(() => window.areas.rows.size);
  return [
    compare(`a calculator key, with ${LINES} lines and ${BILLS} bills`, times.app, times.floor),
    {
      name: 'lines and bills redrawn by a key and a new price',
      app: `${rows}`,
      goal: '0',
      reached: rows === 0,
    },
  ];
};
