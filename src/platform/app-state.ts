import { AppState } from 'react-native';

// Whether the app is in front. "inactive", the moment under a system sheet, still counts as being in front.

export const inBackground = (): boolean => AppState.currentState === 'background';

/** Hears of each change between front (true) and background (false). */
export function onForegroundChange(listener: (foreground: boolean) => void): () => void {
  let onde = !inBackground();
  const abonelik = AppState.addEventListener('change', (durum) => {
    const yeni = durum !== 'background';
    if (yeni === onde) return;
    onde = yeni;
    listener(yeni);
  });
  return () => abonelik.remove();
}

/** Each time the app comes back from the background. */
export const onReturn = (listener: () => void): (() => void) =>
  onForegroundChange((foreground) => {
    if (foreground) listener();
  });
