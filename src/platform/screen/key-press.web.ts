import type { GestureResponderEvent } from 'react-native';

/** A browser knows neither a long press by key nor named actions: there the Enter key, or a reader's click, does it. */
export const pressByKey = (open: () => void) => ({
  // A click that no pointer made.
  onPress: ({ nativeEvent }: GestureResponderEvent) => {
    if ((nativeEvent as unknown as MouseEvent).detail === 0) open();
  },
});
