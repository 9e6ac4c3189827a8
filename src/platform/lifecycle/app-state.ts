import { AppState } from 'react-native';

// Whether the app is in front. "inactive", the moment under a system sheet, still counts as being in front.

export const inBackground = (): boolean => AppState.currentState === 'background';

/** Hears of each change between front (true) and background (false). */
export function onForegroundChange(listener: (foreground: boolean) => void): () => void {
  let inFront = !inBackground();
  const subscription = AppState.addEventListener('change', (state) => {
    const next = state !== 'background';
    if (next === inFront) return;
    inFront = next;
    listener(next);
  });
  return () => subscription.remove();
}

/** Each time the app comes back from the background. */
export const onReturn = (listener: () => void): (() => void) =>
  onForegroundChange((foreground) => {
    if (foreground) listener();
  });
