/** Whether the app opens on its first tab, as far as can be told at once. Whatever a link opens lies above that tab. */
export const opensOnFirstTab = true;

/** Does the app's first work. */
export const begin = (work: () => void): void => work();

const FRAMES_MS = 150;

/** A phone shows a screen of the router some frames after it was drawn. */
export function onceShown(work: () => void): () => void {
  const timer = setTimeout(work, FRAMES_MS);
  return () => clearTimeout(timer);
}
