import type { Bench, Measure } from '../../bench';
import { afterAllTabs, change } from '../../changes';
import { PRICE_ROW } from '../../start';
import type { Login } from '../../used-phone';

async function redrawn(bench: Bench, login: Login) {
  const app = await afterAllTabs(bench, login);
  await app.page.evaluate((row) => {
    const areas = { rows: new Set<Element>(), header: 0, tabs: 0, hidden: 0 };
    const header = document.querySelector('[role=heading]')?.parentElement?.parentElement;
    Object.assign(window, { areas });
    window.watchDrawing((element) => {
      if (!element) return;
      const inRow = element.closest(row);
      // A list's own element is that of its first row: what is drawn again inside a row tells.
      if (inRow && inRow !== element) areas.rows.add(inRow);
      if (header?.contains(element)) areas.header++;
      if (element.closest('[role=tablist]')) areas.tabs++;
      if (getComputedStyle(element).visibility === 'hidden') areas.hidden++;
    });
  }, PRICE_ROW);
  await change(app);
  await app.page.waitForTimeout(500);
  const { rows, header, tabs, hidden } = await app.page.evaluate(() => ({
    ...window.areas,
    rows: window.areas.rows.size,
  }));
  await app.close();
  return {
    name: `rows redrawn by one price, all tabs mounted, ${login}`,
    app: `${rows} (header ${header}, tab bar ${tabs}, other tabs ${hidden})`,
    floor: '1',
    goal: '1, all else 0',
    reached: rows === 1 && header + tabs + (hidden ?? 0) === 0,
  };
}

export const measure: Measure = async (bench) => [
  await redrawn(bench, 'admin'),
  await redrawn(bench, 'jeweler'),
];
