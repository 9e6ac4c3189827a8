import { Text, type TextProps } from 'react-native';

export interface FittingTextProps extends TextProps {
  /** The smallest share of its size that the text may shrink to. */
  minScale?: number;
}

/**
 * A text that shrinks until it fits its lines: one, unless `numberOfLines` says more. It follows the phone's font scale,
 * up to `maxFontSizeMultiplier`.
 */
export function FittingText({ minScale, ...props }: FittingTextProps) {
  return <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={minScale} {...props} />;
}
