import { tahtaEtiketi, type YayinEtiketi } from '@/core/text/times';
import { useApp } from '@/shell/state/use-app';
import { useNow } from '@/ui/use-now';

/**
 * Whether the board's prices are current, and since when they are not; null while they are. The one answer for every
 * screen, shared picture and text; outside a screen it is `tahtaEtiketi`.
 */
export const usePriceLabel = (): YayinEtiketi | null => tahtaEtiketi(useApp(), useNow());
