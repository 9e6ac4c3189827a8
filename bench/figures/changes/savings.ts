import type { Measure } from '../../bench';
import { appAndBare, compareWork } from '../../changes';

const CODES = ['CEYREK', '22_AYAR', '18_AYAR', 'ATA', 'USDTRY'];
const HOLDINGS = Array.from({ length: 50 }, (_, i) => ({
  id: `${i}`,
  code: CODES[i % 5],
  miktar: i + 1,
  maliyet: 40,
}));

/** The savings tab stays mounted behind the prices; it must cost them nothing. */
export const measure: Measure = async (bench) => {
  const [app, bare] = await appAndBare(bench);
  const { page } = app;
  await page.evaluate((list) => localStorage.setItem('tavu_portfoy', list), JSON.stringify(HOLDINGS));
  await page.getByRole('tab', { name: /Birikimim/ }).click();
  await page.getByText('ALTINLARIM').waitFor();
  await page.getByRole('tab', { name: /Fiyatlar/ }).click();
  return [await compareWork('main-thread work for a price change, after 50 holdings', app, bare)];
};
