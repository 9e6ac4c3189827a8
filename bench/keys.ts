// How long a key takes to show, on a keypad of the app and in the app of one key.
import type { Page } from '@playwright/test';

const ROUNDS = 3;
export const ENTRY = '[data-testid=entry]';

/** Milliseconds from the press on the key until this text is drawn. */
export async function timeKey(page: Page, entry: string, text: string) {
  await page.waitForTimeout(300);
  await page.evaluate(
    ([where, what]) => {
      const began = new Promise<number>((done) =>
        addEventListener('click', ({ timeStamp }) => done(performance.timeOrigin + timeStamp), true),
      );
      window.next = Promise.all([began, window.shown(where, what)]).then(([from, to]) => to - from);
    },
    [entry, text] as const,
  );
  await page.click('[aria-label="7"]');
  return page.evaluate(() => window.next);
}

/** Many presses, without the waits of a played finger. */
export const pressAll = (page: Page, labels: string[]) =>
  page.evaluate(async (all) => {
    for (const label of all) {
      document.querySelector<HTMLElement>(`[aria-label^="${label}"]`)!.click();
      await new Promise(requestAnimationFrame);
    }
  }, labels);

interface Keypad {
  /** Where the digits show. */
  entry: string;
  digits: number;
  write: (digits: string) => string;
}

/** Types sevens on both pages in turn, so that whatever else the machine does slows them alike. */
export async function timeTyping(
  page: Page,
  floor: Page,
  floorUrl: string,
  { entry, digits, write }: Keypad,
) {
  const times = { app: [] as number[], floor: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    await floor.goto(floorUrl);
    await pressAll(page, Array(digits).fill('Sil'));
    for (let count = 1; count <= digits; count++) {
      times.app.push(await timeKey(page, entry, write('7'.repeat(count))));
      times.floor.push(await timeKey(floor, ENTRY, '7'.repeat(count)));
    }
  }
  return times;
}
