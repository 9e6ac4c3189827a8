import type { TextProps } from 'react-native';
import { Yazi } from '@/ui/card/text';

export interface FittingTextProps extends TextProps {
  /** The smallest share of its size that the text may shrink to. */
  enKucuk: number;
}

/** One line that shrinks until it fits its width. */
export function FittingText({ enKucuk, ...metin }: FittingTextProps) {
  return <Yazi numberOfLines={1} adjustsFontSizeToFit minimumFontScale={enKucuk} {...metin} />;
}
