import type { TextProps } from 'react-native';
import { BoundedText } from './bounded-text';

export interface FittingTextProps extends TextProps {
  /** The smallest share of its size that the text may shrink to. Browsers alone heed it: phones shrink it until it fits. */
  minScale?: number;
}

/**
 * A text that shrinks until it fits its lines: one, unless `numberOfLines` says more. It follows the phone's font scale,
 * up to `maxFontSizeMultiplier`.
 */
export function FittingText({ minScale, ...props }: FittingTextProps) {
  return <BoundedText numberOfLines={1} adjustsFontSizeToFit minimumFontScale={minScale} {...props} />;
}
