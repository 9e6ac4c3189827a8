import type { ScrollViewProps } from 'react-native';

/** Props for a sideways list, by which `onStart` hears that the user has begun to drag it. */
export const dragStartProps = (onStart: () => void): ScrollViewProps => ({ onScrollBeginDrag: onStart });

/** How many of a paged list's `count` pages must be drawn before it can jump to any of them. */
export const pagesToDraw = (_count: number): number => 1;
