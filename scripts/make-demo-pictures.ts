// Draws the local chamber's demo pictures into chamber/pictures/demo/. The results are committed; after changing a
// drawing run: npx tsx scripts/make-demo-pictures.ts [beginnings of file names]
// Every file in demo-pictures/ that exports `drawings` takes part.

import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { DEFS, type Drawing } from './demo-pictures/kit';
import { needChromium } from './tools.mjs';

const SOURCES = join(__dirname, 'demo-pictures');
const TARGET = join(__dirname, '../chamber/pictures/demo');

async function draw(prefixes: string[]) {
  const all = readdirSync(SOURCES).flatMap((file): Drawing[] => require(join(SOURCES, file)).drawings ?? []);
  const browser = await chromium.launch({ executablePath: needChromium() });
  const page = await browser.newPage();
  for (const { file, width, height, svg } of all) {
    if (prefixes.length > 0 && !prefixes.some((prefix) => file.startsWith(prefix))) continue;
    await page.setViewportSize({ width, height });
    await page.setContent(
      `<body style="margin:0"><svg width="${width}" height="${height}" style="display:block">${DEFS}${svg}</svg>`,
    );
    const format = file.endsWith('.png') ? { omitBackground: true } : { quality: 76 };
    await page.screenshot({ path: join(TARGET, file), ...format });
  }
  await browser.close();
}

void draw(process.argv.slice(2));
