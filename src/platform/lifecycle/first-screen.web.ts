/** Whether the page's address is that of the first tab. */
export const opensOnFirstTab = location.pathname === '/' && location.search === '';

/**
 * Does the app's first work once the file that holds it has been read to its end. An error that comes up before then, and
 * the style library begins with one, makes a browser go through the whole file a second time.
 */
export const begin: (work: () => void) => void = queueMicrotask;

/** A browser shows what was drawn in the same frame. */
export function onceShown(work: () => void): () => void {
  work();
  return () => undefined;
}
