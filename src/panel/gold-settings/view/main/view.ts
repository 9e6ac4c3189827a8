// Everything that the tool's screens show, worked out at once: they compute no price and compose no wording.

import { KART_SIRA } from '@/core/gold/products';
import { tl } from '@/core/gold/texts';
import type { KarsilastirmaSatiri, UrunId } from '@/core/gold/types';
import { compared, taslakGorunurTemiz } from '@/panel/gold-settings/state/derived';
import type { DuzenlemeDurumu } from '@/panel/gold-settings/state/types';
import type { EkranBaglami } from '../pages/context';
import { ayrintiVerisi } from '../pages/detail';
import { sayfaVerisi } from '../pages/keypad';
import { gozdenVerisi } from '../pages/review';
import { cubukVerisi } from './bar';
import { kartYap } from './daily';
import { sabitVerisi } from './spreads';
import { durumVerisi } from './status';

export type AltinAyarGorunumu = ReturnType<typeof gorunum>;

export function gorunum(st: DuzenlemeDurumu, baglam: EkranBaglami) {
  const now = baglam.simdiMs ?? Date.now();
  const { yayinda, liste, satirlar, degisiklikSayisi } = compared(st);
  const byId = Object.fromEntries(satirlar.map((row) => [row.id, row])) as Record<
    UrunId,
    KarsilastirmaSatiri
  >;
  const taslakTemiz = taslakGorunurTemiz(st);
  const durum = durumVerisi(st, liste, yayinda, baglam, now);
  return {
    ...durum,
    gunlukAlt: `has satış ${tl(liste.has.satis)} ile`,
    kartlar: KART_SIRA.map((id) => kartYap(id, st.taslak, liste, yayinda, byId, baglam, st.cakisan)),
    ...sabitVerisi(st, liste),
    ...cubukVerisi(st, taslakTemiz, degisiklikSayisi, now),
    degisiklikSayisi,
    taslakTemiz,
    sayfaAcik: st.sayfa,
    sy: sayfaVerisi(st, liste, baglam),
    ayrintiAcik: st.sayfa && st.tabaka === 'ayrinti',
    ay: ayrintiVerisi(st, liste, byId),
    gozden: st.gozden,
    gg: gozdenVerisi(st, yayinda, liste, satirlar, degisiklikSayisi, durum.kaynakTaslak, baglam),
  };
}
