import type { TextInputChangeEvent } from 'react-native';

/** Where the cursor stands in a field after a key. Some kinds of fields don't say. */
export const cursorAfter = ({ target }: TextInputChangeEvent): number | undefined =>
  (target as unknown as HTMLInputElement).selectionEnd ?? undefined;
