// What is put in order after every action.

import { bagliMi } from '@/core/gold/pricing';
import { isMilyemli } from '@/core/gold/products';
import { gorunmezFark } from '@/core/gold/rule-set';
import type { HasCifti } from '@/core/gold/types';
import { ayniHas, duzenHasi, taslakTemiz, yuzeyAcik } from './derived';
import { differingPaths } from './drafts/merge';
import { discard, withBuy } from './steps';
import type { DuzenlemeDurumu } from './types';

/** Moves to a new has. A typed buy stays the number that was typed; every other price follows. */
export function hamaGec(
  st: DuzenlemeDurumu,
  ham: HasCifti,
  hamZamani: string | null,
  kaynakHam: HasCifti | null,
): DuzenlemeDurumu {
  const moved = { ...st, ham, hamZamani, kaynakHam, yazilan: {} };
  const has = duzenHasi(moved);
  if (ayniHas(has, duzenHasi(st))) return moved;

  let { taslak } = st;
  for (const [id, typed] of Object.entries(st.yazilan)) {
    if (!isMilyemli(id) || bagliMi(taslak, id)) continue;
    const { milyem, adim, taban } = taslak.u[id];
    const untouchedSince = milyem === typed.milyem && adim === typed.adim && taban === typed.taban;
    if (untouchedSince) taslak = withBuy(moved, taslak, id, typed.alis);
  }
  return { ...moved, taslak };
}

function catchUp(st: DuzenlemeDurumu): DuzenlemeDurumu {
  const { canliHam, canliHamZamani, canliKaynakHam } = st;
  const current =
    ayniHas(canliHam, st.ham) && canliHamZamani === st.hamZamani && ayniHas(canliKaynakHam, st.kaynakHam);
  if (canliHam && !current) return hamaGec(st, canliHam, canliHamZamani, canliKaynakHam);
  return Object.keys(st.yazilan).length > 0 ? { ...st, yazilan: {} } : st;
}

/** A conflict is over once the draft has the published value again. */
function dropSettledConflicts(st: DuzenlemeDurumu): DuzenlemeDurumu {
  if (st.cakisan.length === 0) return st;
  const differing = differingPaths(st.taslak, st.yayin);
  const cakisan = st.cakisan.filter((path) => differing.includes(path));
  return cakisan.length === st.cakisan.length ? st : { ...st, cakisan };
}

export function toparla(state: DuzenlemeDurumu): DuzenlemeDurumu {
  let st = state;
  if (!yuzeyAcik(st)) {
    st = catchUp(st);
    if (gorunmezFark(st.yayin, st.taslak)) st = discard(st);
  }
  st = dropSettledConflicts(st);
  return st.eskiTaslak !== null && taslakTemiz(st) ? { ...st, eskiTaslak: null } : st;
}
