import type { Browser } from '@playwright/test';
import { PANO } from '@/shell/state/first-keys';
import type { Chamber } from '../chamber/server';
import { FAMILIAR, kuyumcuOturumu, yoneticiOturumu } from '../e2e/world';
import { newPhone } from './phone';

/** A jeweler has the calculator's tab; an admin those of a customer. */
export type Login = 'jeweler' | 'admin';

const CODES = ['CEYREK', '22_AYAR', '18_AYAR', 'ATA', 'USDTRY'];
const HOLDINGS = Array.from({ length: 50 }, (_, i) => ({
  id: `${i}`,
  code: CODES[i % 5],
  miktar: i + 1,
  maliyet: 40,
}));

/** What its owner has put into a phone. */
export const OWN_RECORDS = {
  tavu_portfoy: JSON.stringify(HOLDINGS),
  tavu_takipler: JSON.stringify(['1', '2', '3']),
};

/** The storage of a phone in use: savings, follows and a login, and the board, stories and campaign that it has seen. */
export async function usedStorage(browser: Browser, chamber: Chamber, login: Login) {
  const { page, tools, close } = await newPhone(browser, chamber.url, { ...FAMILIAR, ...OWN_RECORDS });
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await (login === 'jeweler' ? kuyumcuOturumu : yoneticiOturumu)(page, chamber);
  await page.goto(chamber.url);
  await page.waitForFunction(
    (keys) => keys.every((key) => localStorage.getItem(key)),
    [PANO, 'tavu_hikaye_onbellek', 'tavu_davet_durum'],
  );
  const storage = await page.evaluate<Record<string, string>>('({ ...localStorage })');
  await close();
  return storage;
}
