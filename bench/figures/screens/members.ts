import type { Browser } from '@playwright/test';
import { fillerJeweler } from '../../../chamber/members/demo';
import type { Chamber } from '../../../chamber/server';
import { yoneticiOturumu } from '../../../e2e/world';
import type { Measure } from '../../bench';
import { newPhone } from '../../phone';
import { compare } from '../../table';

const RUNS = 5;

/** So many members, with the demo's premiums and upcoming renewals whatever the number. */
function resize({ world }: Chamber, size: number) {
  const { jewelers } = world.members;
  for (const { id } of jewelers.all().slice(20)) jewelers.remove(id);
  for (let n = 20; n < size; n++) jewelers.add({ ...fillerJeweler(n), membership: 'standart' });
  world.directory.publish();
}

/** Milliseconds from the tap on the tab until a letter, typed as soon as the box stands, has filtered the cards. */
async function openAndType(browser: Browser, chamber: Chamber) {
  const { page, close } = await newPhone(browser, chamber.url);
  await yoneticiOturumu(page, chamber);
  await page.goto(`${chamber.url}/giris`);
  await page.getByText('Rapor gönder').first().waitFor();
  // The work of the home tab is over.
  await page.waitForTimeout(2000);
  await page.evaluate(() => {
    const began = new Promise<number>((done) =>
      addEventListener('click', ({ timeStamp }) => done(performance.timeOrigin + timeStamp), true),
    );
    // The first card of the whole list has no "n".
    window.next = Promise.all([began, window.shown('[data-testid^=uye-]', 'Çınaraltı')]).then(
      ([from, to]) => to - from,
    );
  });
  await page.click('[role=tab][aria-label^=Üyeler]');
  await page.locator('input[placeholder="Kuyumcu ara…"]').press('n');
  const time = await page.evaluate(() => window.next);
  await close();
  return time;
}

export const measure: Measure = async ({ browser, serve }) => {
  const [large, small] = [await serve('app'), await serve('app')];
  resize(large, 500);
  resize(small, 20);
  const times = { large: [] as number[], small: [] as number[] };
  for (let run = 0; run < RUNS; run++) {
    times.large.push(await openAndType(browser, large));
    times.small.push(await openAndType(browser, small));
  }
  return [compare('opening and searching the members, 500 against 20', times.large, times.small, 1.5)];
};
