/** Whether the page's address is that of the first tab. */
export const opensOnFirstTab = location.pathname === '/' && location.search === '';

/** A browser shows what was drawn in the same frame. */
export function onceShown(work: () => void): () => void {
  work();
  return () => undefined;
}
