import type { Locator, Page } from '@playwright/test';

/** From now on the page's time stands still unless the test moves it. */
export async function stopClock(page: Page) {
  // A running clock may be past any moment by the time it is told to pause there.
  const now = await page.evaluate(() => Date.now());
  await page.clock.setFixedTime(now);
  await page.clock.pauseAt(now);
  await page.clock.setSystemTime(now);
}

/**
 * At `part` of the control's width. The second tap follows at once for the app, however long a busy machine takes between the
 * two: its time stands still meanwhile. The test has called `page.clock.install()` before the page.
 */
export async function doubleTap(page: Page, control: Locator, part = 1 / 2) {
  await control.click({ trial: true }); // what the last press has moved takes touches again
  const { x, y, width, height } = (await control.boundingBox())!;
  await stopClock(page);
  for (const _ of ['first', 'second']) await page.touchscreen.tap(x + width * part, y + height / 2);
  await page.clock.resume();
}
