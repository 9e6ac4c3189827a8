import type { CSSProperties } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { Apart } from './apart';

const styles: Record<keyof Apart, CSSProperties> = {
  stretch: {
    // As items of a flex column, all its rows would be laid out again whenever a neighbour's text changes.
    display: 'block',
    // A layer of its own, which is not put together again with the neighbours'.
    willChange: 'transform',
    contain: 'layout',
    // A touch is looked for from front to back: one on a neighbour is found before these rows are asked.
    zIndex: -1,
  },
  // Layout starts here, not at the top of the page.
  slot: { contain: 'size layout' },
};

export const apart: Apart = StyleSheet.create(styles as Record<keyof Apart, ViewStyle>);
