import { join } from 'node:path';
import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test';
import { FAMILIAR } from '../e2e/world';
import config from '../playwright.config';

/** So many times slower the processor is made, as a stand-in for a cheap phone. */
const SLOWER = 4;

export const launch = (...flags: string[]) =>
  chromium.launch({
    executablePath: process.env.CHROMIUM,
    args: [...config.use!.launchOptions!.args!, ...(flags.length ? [`--js-flags=${flags.join(' ')}`] : [])],
  });

export interface Phone {
  page: Page;
  tools: CDPSession;
  close(): Promise<void>;
}

/** A browser profile that has seen nothing yet but this storage: no cached files, no compiled code. */
export async function newPhone(browser: Browser, url: string, storage: Record<string, string> = FAMILIAR) {
  const localStorage = Object.entries(storage).map(([name, value]) => ({ name, value }));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'tr-TR',
    timezoneId: 'Europe/Istanbul',
    storageState: { cookies: [], origins: [{ origin: url, localStorage }] },
  });
  const page = await context.newPage();
  await page.addInitScript({ path: join(__dirname, 'in-page.js') });
  const tools = await context.newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  return { page, tools, close: () => context.close() } satisfies Phone;
}
