import { mkdirSync, rmSync } from 'node:fs';
import { type Browser, chromium } from '@playwright/test';
import { startChamber } from '../chamber/server';
import { SCREENS, type Screen } from './screen-list';
import { FAMILIAR } from './world';

const FOLDER = 'shots';
const LOOKS = [
  { name: 'acik', colorScheme: 'light', large: '0' },
  { name: 'koyu', colorScheme: 'dark', large: '0' },
  { name: 'buyuk', colorScheme: 'light', large: '1' },
] as const;

async function shoot(browser: Browser, screen: Screen, { name, colorScheme, large }: (typeof LOOKS)[number]) {
  const chamber = await startChamber({ webDir: process.env.DIST ?? 'dist' });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    colorScheme,
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
    reducedMotion: 'reduce',
  });
  try {
    const page = await context.newPage();
    const storage = { ...FAMILIAR, tavu_buyuk_yazi: large, ...screen.storage };
    await page.addInitScript((values) => {
      for (const [key, value] of Object.entries(values)) {
        if (value !== null) localStorage.setItem(key, value);
      }
    }, storage);
    await screen.before?.({ page, chamber });
    await page.goto(chamber.url + screen.path);
    await page.getByText(screen.shows).filter({ visible: true }).first().waitFor({ timeout: 20_000 });
    await page.waitForTimeout(500);
    await screen.after?.({ page, chamber });
    await page.waitForTimeout(500);
    await page.screenshot({ path: `${FOLDER}/${screen.name}-${name}.png` });
  } catch (error) {
    console.error(`✗ ${screen.name}-${name}: ${(error as Error).message.split('\n')[0]}`);
    process.exitCode = 1;
  } finally {
    await context.close();
    await chamber.close();
  }
}

async function main() {
  const wanted = process.argv.slice(2);
  const screens = SCREENS.filter(({ name }) => !wanted.length || wanted.some((s) => name.startsWith(s)));
  if (!wanted.length) rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const jobs = screens.flatMap((screen) => LOOKS.map((look) => [screen, look] as const));
  await Promise.all(
    Array.from({ length: 6 }, async () => {
      for (let job = jobs.shift(); job; job = jobs.shift()) await shoot(browser, ...job);
    }),
  );
  await browser.close();
  console.log(`${screens.length} screens in ${FOLDER}/`);
}

main();
