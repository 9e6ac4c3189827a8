import type { Measure } from '../../bench';
import { change, openListener, ROW } from '../../changes';
import { PRICE_ROW } from '../../start';

export const measure: Measure = async ({ browser, serve }) => {
  const app = await openListener(browser, await serve('app'), ROW);
  await app.page.evaluate((row) => {
    const areas = { rows: new Set<Element>(), header: 0, tabs: 0 };
    const header = document.querySelector('[role=heading]')?.parentElement?.parentElement;
    Object.assign(window, { areas });
    window.watchDrawing((element) => {
      const inRow = element?.closest(row);
      if (inRow) areas.rows.add(inRow);
      if (element && header?.contains(element)) areas.header++;
      if (element?.closest('[role=tablist]')) areas.tabs++;
    });
  }, PRICE_ROW);
  await change(app);
  const { rows, header, tabs } = await app.page.evaluate(() => ({
    ...window.areas,
    rows: window.areas.rows.size,
  }));
  return [
    {
      name: 'rows redrawn by a change of one price',
      app: `${rows} (header ${header}, tab bar ${tabs})`,
      floor: '1',
      goal: '1, header and tab bar 0',
      reached: rows === 1 && header + tabs === 0,
    },
  ];
};
