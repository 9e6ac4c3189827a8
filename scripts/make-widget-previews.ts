// Draws the pictures that Android's widget picker shows. They are committed; run this again after changing the layout:
// npx tsx scripts/make-widget-previews.ts
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { homeScreen, widgetHtml } from '../e2e/widget/likeness';
import { currencies, gold } from '../e2e/widget/samples';
import { needChromium } from './tools.mjs';

async function main() {
  const browser = await chromium.launch({ executablePath: needChromium() });
  const page = await browser.newPage({ deviceScaleFactor: 2 });
  const pictures = {
    gold: widgetHtml('altin', gold(), { width: 300, height: 180 }, false),
    currencies: widgetHtml('doviz', currencies(), { width: 300, height: 156 }, false),
  };
  for (const [name, html] of Object.entries(pictures)) {
    await page.setContent(homeScreen([html], 'transparent'));
    await page.evaluate(() => document.fonts.ready);
    await page
      .locator('.widget')
      .screenshot({ path: join(__dirname, `../assets/widgets/${name}.png`), omitBackground: true });
  }
  await browser.close();
}

void main();
