import type { TextStyle } from 'react-native';
import { FittingYazi, Yazi } from '@/ui/picture/text';

interface Props {
  ad: string;
  style: TextStyle;
  /** The smallest share of its size that the name may shrink to. */
  enKucuk: number;
  /** The same in two lines. */
  ikiSatirda?: number;
  /** About how many small letters of the smallest size one line holds. */
  sigan: number;
}

/** Capitals take about a third more room than small letters. */
const uzunluk = (ad: string) => ad.length + 0.35 * (ad.match(/\p{Lu}/gu)?.length ?? 0);

/** A name on one line that shrinks to fit. Nobody posts a card that cuts it, so a longer one takes two lines. */
export function WholeName({ ad, style, enKucuk, ikiSatirda = enKucuk, sigan }: Props) {
  if (uzunluk(ad) <= sigan) {
    return (
      <FittingYazi minScale={enKucuk} style={style}>
        {ad}
      </FittingYazi>
    );
  }
  const { fontSize = 14, letterSpacing = 0 } = style;
  return (
    <Yazi
      numberOfLines={2}
      style={[style, { fontSize: fontSize * ikiSatirda, letterSpacing: letterSpacing * ikiSatirda }]}
    >
      {ad}
    </Yazi>
  );
}
