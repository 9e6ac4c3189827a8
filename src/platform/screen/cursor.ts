import type { TextInputChangeEvent } from 'react-native';

/** Where the cursor stands in a field after a key. */
export const cursorAfter = ({ nativeEvent }: TextInputChangeEvent): number | undefined =>
  nativeEvent.selection?.end;
