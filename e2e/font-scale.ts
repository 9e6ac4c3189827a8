import type { Page } from '@playwright/test';

/**
 * Plays the phone's font scale, which a browser doesn't have. A likeness: a text's own padding and margin grow with it,
 * and on a phone they don't.
 */
export async function playFontScale(page: Page, scale: number) {
  // React Native for the web has the figure written into it.
  await page.route('**/_expo/static/js/**', async (route) => {
    const response = await route.fetch({ headers: { 'accept-encoding': 'identity' } });
    const body = (await response.text()).replaceAll('{fontScale:1,', `{fontScale:${scale},`);
    await route.fulfill({ contentType: 'text/javascript; charset=utf-8', body });
  });
  await page.addInitScript(growTexts, scale);
}

interface Fiber {
  type: unknown;
  return: Fiber | null;
  memoizedProps: { allowFontScaling?: boolean; maxFontSizeMultiplier?: number } | null;
}

function growTexts(scale: number) {
  /** A text's limits don't reach its element: they are read from the components that drew it. */
  const scaleOf = (text: Element) => {
    const own: Fiber | undefined = Object.entries(text).find(([key]) => key.startsWith('__reactFiber'))?.[1];
    for (let fiber = own?.return; fiber && typeof fiber.type !== 'string'; fiber = fiber.return) {
      const { allowFontScaling, maxFontSizeMultiplier } = fiber.memoizedProps ?? {};
      if (allowFontScaling === false) return 1;
      if (maxFontSizeMultiplier) return Math.min(scale, maxFontSizeMultiplier);
    }
    return scale;
  };
  new MutationObserver(() => {
    const fresh = Array.from(document.querySelectorAll<HTMLElement>('[dir=auto]:not([dir=auto] *)')).filter(
      (text) => !text.style.zoom,
    );
    for (const text of fresh) text.style.zoom = String(scaleOf(text));
    // Texts that shrink to fit measure again, as when a face arrives.
    if (fresh.length) document.fonts.dispatchEvent(new Event('loadingdone'));
  }).observe(document, { childList: true, subtree: true });
}
