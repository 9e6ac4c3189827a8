// A typed value on its way into the draft, and the three questions that can hold it up.

import { denetle } from '@/core/gold/checks';
import { adimda, hesapla, kilitli, uygula } from '@/core/gold/pricing';
import { kuralEsit } from '@/core/gold/rule-set';
import type { KuralAlani } from '@/core/gold/types';
import { duzenHasi, onayAnahtari } from '../derived';
import { KEYPAD_CLOSED, NO_ENTRY, rememberBuy, take } from '../steps';
import type { DuzenlemeDurumu } from '../types';
import { afterKey, tamponDeger } from './buffer';
import { goster, stepsAround } from './preview';
import { boundTo, uyariMetni } from './question';

/** Takes the value, or leaves a question in `bekleyen` and the buffer as typed. */
function yazPatch(
  st: DuzenlemeDurumu,
  alan: KuralAlani,
  deger: number,
  { confirmed = false, partial = false } = {},
): DuzenlemeDurumu {
  if (!(deger > 0)) return { ...st, ...NO_ENTRY };
  const { taslak, secili } = st;
  // A colleague's list may have bound the coin while its buy was being typed.
  if (kilitli(taslak, secili, alan)) return { ...st, ...NO_ENTRY };

  const { adim } = taslak.u[secili];
  if (alan === 'alis' && !adimda(deger, adim)) {
    const secenekler = stepsAround(deger, adim).filter((price) => price > 0);
    return { ...st, bekleyen: { tur: 'adim', deger, adim, secenekler } };
  }

  const has = duzenHasi(st);
  const next = uygula(taslak, secili, alan, deger, has, st.yayin);
  const check = denetle(taslak, next, secili, has);
  if (check.tur === 'hata') return { ...st, bekleyen: { tur: 'hata', metin: check.metin } };

  const doubtful = check.tur === 'uyari' || (partial && (check.da !== 0 || check.ds !== 0));
  if (doubtful && !confirmed)
    return {
      ...st,
      bekleyen: { tur: 'uyari', alan, deger, ...uyariMetni(taslak, next, secili, check, has) },
    };

  const taken = { ...take(st, next), ...NO_ENTRY };
  return alan === 'alis' ? rememberBuy(taken) : taken;
}

export function pressKey(st: DuzenlemeDurumu, key: string): DuzenlemeDurumu {
  if (st.bekleyen || kilitli(st.taslak, st.secili, st.alan)) return st;
  const tampon = afterKey(st.tampon, st.alan, key);
  return tampon === st.tampon ? st : { ...st, tampon };
}

/** "Tamam". The sheet closes only after the commit, which remembers a typed buy only in an open sheet. */
export function finish(st: DuzenlemeDurumu): DuzenlemeDurumu {
  if (st.bekleyen) return st;
  const committed = yazPatch(st, st.alan, tamponDeger(st.tampon, st.alan));
  return committed.bekleyen ? committed : { ...committed, ...KEYPAD_CLOSED };
}

/** Whatever leaves the field first commits what is typed in it. A new question stops the move; an old one is dropped. */
export function move(st: DuzenlemeDurumu, then: (st: DuzenlemeDurumu) => DuzenlemeDurumu): DuzenlemeDurumu {
  if (st.bekleyen) return then({ ...st, ...NO_ENTRY });
  const committed = yazPatch(st, st.alan, tamponDeger(st.tampon, st.alan), { partial: goster(st).kismi });
  return committed.bekleyen ? committed : then(committed);
}

export function confirm(st: DuzenlemeDurumu): DuzenlemeDurumu {
  if (st.bekleyen?.tur !== 'uyari') return st;
  const next = yazPatch(st, st.bekleyen.alan, st.bekleyen.deger, { confirmed: true });
  if (kuralEsit(next.taslak, st.taslak)) return next;
  const { r } = hesapla(next.taslak, duzenHasi(next));
  const onaylar = { ...next.onaylar };
  for (const id of [st.secili, ...boundTo(next.taslak, st.secili)]) onaylar[id] = onayAnahtari(r[id]);
  return { ...next, onaylar };
}

/** One of the prices that the step question offered. */
export const chooseStep = (st: DuzenlemeDurumu, alis: number): DuzenlemeDurumu => yazPatch(st, 'alis', alis);
