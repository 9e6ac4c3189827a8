import { odaKaynakliMi } from '@/core/feed/feed';
import type { FiyatKartiVerisi } from '@/prices/cards/data';
import { FiyatKarti } from '@/prices/cards/price-card';
import { useApp } from '@/shell/state/use-app';
import { useNow } from '@/ui/use-now';
import { panoAni } from './texts';

/** What the current board looks like on a card; a jeweler's own card carries the shop. */
export function useBoardCard() {
  const app = useApp();
  const { iso, saat, etiket } = panoAni(app, useNow());
  return {
    products: app.products,
    lastUpdate: saat,
    updatedAtIso: iso,
    durumEtiketi: etiket,
    jeweler: app.kuyumcuMu ? app.jeweler : null,
    odaKaynakli: odaKaynakliMi({ kaynak: app.fiyatKaynagi, mode: app.mode }),
  } satisfies FiyatKartiVerisi;
}

export function BoardCard(secim: Pick<FiyatKartiVerisi, 'sablon' | 'dun'>) {
  return <FiyatKarti {...useBoardCard()} {...secim} />;
}
