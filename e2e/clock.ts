import type { Page } from '@playwright/test';

/** From now on the page's time stands still unless the test moves it. */
export async function stopClock(page: Page) {
  // A running clock may be past any moment by the time it is told to pause there.
  const now = await page.evaluate(() => Date.now());
  await page.clock.setFixedTime(now);
  await page.clock.pauseAt(now);
  await page.clock.setSystemTime(now);
}
