import type { ScrollViewProps } from 'react-native';

/** Props for a sideways list, by which `onStart` hears that the user has begun to drag it. */
export const dragStartProps = (onStart: () => void): ScrollViewProps => ({ onScrollBeginDrag: onStart });
