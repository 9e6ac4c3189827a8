import { davetDeposu } from '@/shell/invites/store';
import { useStore } from '@/ui/use-store';
import { Teaser } from './teaser';

/**
 * The line under the gold prices: a prize that waits, or the running campaign. It is drawn with the very first prices,
 * so it only listens to the store, which the start-up jobs fill after them; all else loads when there is a state.
 */
export function KampanyaKarti() {
  const { durum, erisim, kartKapali } = useStore(davetDeposu);
  if (!durum || kartKapali || erisim === 'yok') return null;
  return <Teaser durum={durum} />;
}
