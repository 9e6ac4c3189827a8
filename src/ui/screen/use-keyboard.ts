import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RUNNING_PLATFORM } from '@/platform/running-platform';

/** The height that the system reports; null without a keyboard, and always in a browser. */
function useReportedHeight(): number | null {
  const [height, setHeight] = useState(() =>
    Keyboard.isVisible() ? (Keyboard.metrics()?.height ?? 0) : null,
  );
  useEffect(() => {
    const show = (event: KeyboardEvent) => setHeight(event.endCoordinates?.height ?? 0);
    const hide = () => setHeight(null);
    // iOS tells beforehand, Android only afterwards.
    const listeners = [
      Keyboard.addListener('keyboardWillShow', show),
      Keyboard.addListener('keyboardDidShow', show),
      Keyboard.addListener('keyboardWillHide', hide),
      Keyboard.addListener('keyboardDidHide', hide),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return height;
}

/** Whether the keyboard covers part of the screen. */
export function useKeyboard(): boolean {
  return useReportedHeight() !== null;
}

/** How much the keyboard covers, counted from the screen's lower edge; 0 without one. */
export function useKeyboardHeight(): number {
  const height = useReportedHeight();
  const { bottom } = useSafeAreaInsets();
  if (height === null) return 0;
  // Android leaves out the navigation bar, under which the app is drawn too.
  return RUNNING_PLATFORM === 'android' ? height + bottom : height;
}

/** Props for a screen's scrolling form, which keep its fields above the keyboard. Only iOS can do that by itself. */
export function useKeyboardRoom() {
  const height = useKeyboardHeight();
  const marginBottom = RUNNING_PLATFORM === 'android' ? height : 0;
  return { automaticallyAdjustKeyboardInsets: true, style: { marginBottom } };
}
