import type { Sayfa } from './use-page';

interface Props {
  sayfa: Sayfa;
  /** The user has begun to scroll through the list. */
  kaydi: boolean;
}

/** The floating share button over the prices tab; nothing is drawn while sharing is not available. */
export function PriceSharing(_: Props) {
  return null;
}
