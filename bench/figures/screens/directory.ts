import type { Browser } from '@playwright/test';
import type { Chamber } from '../../../chamber/server';
import type { Measure } from '../../bench';
import { change, openListener, ROW } from '../../changes';
import { newPhone } from '../../phone';
import { compare, type Figure } from '../../table';

const RUNS = 7;
const TAB = '[role=tab][aria-label=Kuyumcular]';
const CARD = '[data-testid=shop-card]';
/** Most names hold it, but nothing on the first card of the whole list does. */
const LETTER = 'n';

/** Milliseconds from the press on the tab to its first cards, and from a key to the cards that it finds. */
async function openAndType(browser: Browser, { url }: Chamber) {
  const { page, close } = await newPhone(browser, url);
  const time = async (event: string, text: string, act: () => Promise<void>) => {
    // The work of the step before is over.
    await page.waitForTimeout(1500);
    await page.evaluate(
      ([type, where, what]) => {
        const began = new Promise<number>((done) =>
          addEventListener(type, ({ timeStamp }) => done(performance.timeOrigin + timeStamp), true),
        );
        window.next = Promise.all([began, window.shown(where, what)]).then(([from, to]) => to - from);
      },
      [event, CARD, text] as const,
    );
    await act();
    return page.evaluate(() => window.next);
  };
  await page.goto(url);
  await page.waitForFunction(() => localStorage.getItem('tavu_rehber_cache'));
  const open = await time('click', 'PREMIUM', () => page.click(TAB));
  await page.getByPlaceholder('Kuyumcu veya semt ara…').focus();
  const type = await time('keydown', LETTER, () => page.keyboard.press(LETTER));
  await close();
  return { open, type };
}

async function redrawnByPrice(browser: Browser, chamber: Chamber): Promise<Figure> {
  const app = await openListener(browser, chamber, ROW);
  await app.page.click(TAB);
  await app.page.getByText('takipçi').first().waitFor();
  await app.page.waitForTimeout(3000);
  await app.page.evaluate((card) => {
    window.areas = { rows: new Set(), header: 0, tabs: 0 };
    window.watchDrawing((element) => {
      const inCard = element?.closest(card);
      if (inCard) window.areas.rows.add(inCard);
    });
  }, CARD);
  await change(app);
  const cards = await app.page.evaluate(() => window.areas.rows.size);
  return {
    name: 'directory cards redrawn by a change of price',
    app: `${cards}`,
    goal: '0',
    reached: cards === 0,
  };
}

export const measure: Measure = async ({ browser, serve }) => {
  const [large, small] = [await serve('app'), await serve('app')];
  large.world.directory.resize(500);
  small.world.directory.resize(20);
  const runs = [];
  for (let run = 0; run < RUNS; run++)
    runs.push({ large: await openAndType(browser, large), small: await openAndType(browser, small) });
  const steps = [
    ['open', 'opening the directory, 500 jewelers against 20', 1.5],
    ['type', 'a search letter, 500 jewelers against 20', 2],
  ] as const;
  const figures: Figure[] = [];
  for (const [step, name, limit] of steps)
    figures.push(
      compare(
        name,
        runs.map((run) => run.large[step]),
        runs.map((run) => run.small[step]),
        limit,
      ),
    );
  return [...figures, await redrawnByPrice(browser, small)];
};
