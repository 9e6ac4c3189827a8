// The small steps that the actions share.

import { gecerlilik } from '@/core/gold/checks';
import { adimda, bagliMi, hesapla, kopya, uygula } from '@/core/gold/pricing';
import type { FiyatKurali, HasCifti, MilyemliId } from '@/core/gold/types';
import { duzenHasi } from './derived';
import type { DuzenlemeDurumu } from './types';

export const NO_ENTRY = { tampon: '', bekleyen: null } as const;
export const KEYPAD_CLOSED = { ...NO_ENTRY, sayfa: false, tabaka: null } as const;

/** A copy without the server's stamp. */
export function asDraft(kural: FiyatKurali): FiyatKurali {
  const { guncelleme: _, ...draft } = kopya(kural);
  return draft;
}

export function changed(kural: FiyatKurali, change: (copy: FiyatKurali) => void): FiyatKurali {
  const copy = kopya(kural);
  change(copy);
  return copy;
}

/** Only 14 Ayar has no buy, and it has no milyem either. */
export const buyOf = (kural: FiyatKurali, id: MilyemliId, ham: HasCifti): number =>
  hesapla(kural, ham).r[id].alis ?? 0;

/** The rules with exactly this buy, where the product's step and the other prices allow it. */
export function withBuy(st: DuzenlemeDurumu, kural: FiyatKurali, id: MilyemliId, alis: number): FiyatKurali {
  if (bagliMi(kural, id) || !adimda(alis, kural.u[id].adim)) return kural;
  const has = duzenHasi({ ...st, taslak: kural });
  const next = uygula(kural, id, 'alis', alis, has, st.yayin);
  return buyOf(next, id, has) === alis && !gecerlilik(next, has) ? next : kural;
}

export const spreadOf = (kural: FiyatKurali, id: MilyemliId): number =>
  id === 'a22' ? kural.sabit.s22 : kural.u[id].fark;

/** A new draft ends the last save's notice and the question whether to discard. */
export const take = (st: DuzenlemeDurumu, taslak: FiyatKurali): DuzenlemeDurumu => ({
  ...st,
  taslak,
  bildirim: null,
  vazgecSor: false,
});

export const isInvalid = (st: DuzenlemeDurumu) => gecerlilik(st.taslak, duzenHasi(st)) !== null;

/** The very same state when the draft would no longer be a valid list. One that the has has turned over may take several steps. */
export const takeIfValid = (st: DuzenlemeDurumu, taslak: FiyatKurali): DuzenlemeDurumu =>
  isInvalid({ ...st, taslak }) && !isInvalid(st) ? st : take(st, taslak);

/** Notes the selected product's buy, so that it stays what the user saw if the has has moved meanwhile. */
export function rememberBuy(st: DuzenlemeDurumu): DuzenlemeDurumu {
  const { taslak, secili } = st;
  if (!st.sayfa || bagliMi(taslak, secili)) return st;
  const { milyem, adim, taban } = taslak.u[secili];
  const alis = buyOf(taslak, secili, duzenHasi(st));
  return { ...st, yazilan: { ...st.yazilan, [secili]: { alis, milyem, adim, taban } } };
}

export const discard = (st: DuzenlemeDurumu): DuzenlemeDurumu => ({
  ...st,
  taslak: asDraft(st.yayin),
  vazgecSor: false,
  onaylar: {},
  cakisan: [],
});
