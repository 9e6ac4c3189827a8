import type { TextStyle } from 'react-native';
import { Yazi } from './card-text';
import { FittingText } from './fitting-text';

interface Props {
  ad: string;
  style: TextStyle;
  /** The smallest share of its size that the name may shrink to. */
  enKucuk: number;
  /** About how many letters of that size one line holds. */
  sigan: number;
}

/** A shop's name: one line that shrinks to fit. Nobody posts a card that cuts the name, so a longer one takes two. */
export function ShopName({ ad, style, enKucuk, sigan }: Props) {
  if (ad.length <= sigan) {
    return (
      <FittingText enKucuk={enKucuk} style={style}>
        {ad}
      </FittingText>
    );
  }
  const { fontSize = 14, letterSpacing = 0 } = style;
  return (
    <Yazi
      numberOfLines={2}
      style={[style, { fontSize: fontSize * enKucuk, letterSpacing: letterSpacing * enKucuk }]}
    >
      {ad}
    </Yazi>
  );
}
