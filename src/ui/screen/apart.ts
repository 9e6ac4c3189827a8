import type { ViewStyle } from 'react-native';

/**
 * Styles that keep a change in one place from costing work all over a page. A phone leaves untouched views alone by
 * itself; the browser has to be told.
 */
export interface Apart {
  /** A long part of a scrolling page, beside something that changes often. */
  stretch: ViewStyle;
  /** A box whose content changes often. It must be placed absolutely, with a size of its own. */
  slot: ViewStyle;
}

export const apart: Apart = { stretch: {}, slot: {} };
