// The changes that are made with a single press.

import { denetle } from '@/core/gold/checks';
import { bagliMi, hasHesapla, kilitli, milyemBul, tabanDegeri, uygula } from '@/core/gold/pricing';
import { isBindable } from '@/core/gold/products';
import { kuralEsit } from '@/core/gold/rule-set';
import type { FiyatKurali, MilyemliId, SabitFarklar, UrunKurali } from '@/core/gold/types';
import { duzenHasi } from './derived';
import {
  asDraft,
  buyOf,
  changed,
  isInvalid,
  KEYPAD_CLOSED,
  NO_ENTRY,
  rememberBuy,
  spreadOf,
  take,
  takeIfValid,
} from './steps';
import type { DuzenlemeDurumu, Yon } from './types';

const SPREAD_STEP = 10;

const withRule = (kural: FiyatKurali, id: MilyemliId, rule: Partial<UrunKurali>) =>
  changed(kural, (copy) => Object.assign(copy.u[id], rule));

const keypadShows = (st: DuzenlemeDurumu, id: MilyemliId) => st.sayfa && st.secili === id;

/** The keypad's + and −. In the milyem field they step the buy too. */
export function stepSelected(st: DuzenlemeDurumu, yon: Yon): DuzenlemeDurumu {
  const { taslak, secili } = st;
  if (kilitli(taslak, secili, st.alan)) return st;
  const has = duzenHasi(st);
  const step = yon * taslak.u[secili].adim;
  const alan = st.alan === 'fark' ? 'fark' : 'alis';
  // 22 Ayar's spread lies below the has, so it shrinks when the price rises.
  const spread = spreadOf(taslak, secili) + (secili === 'a22' ? -step : step);
  if (alan === 'fark' && spread < 0) return st;

  const value = alan === 'fark' ? spread : buyOf(taslak, secili, has) + step;
  const next = uygula(taslak, secili, alan, value, has, st.yayin);
  const check = denetle(taslak, next, secili, has);
  if (check.tur === 'hata' && !isInvalid(st)) return { ...st, bekleyen: { tur: 'hata', metin: check.metin } };
  return alan === 'fark' ? take(st, next) : rememberBuy(take(st, next));
}

/** A card's + and −. They know no limit: the review asks. */
export function stepProduct(st: DuzenlemeDurumu, id: MilyemliId, yon: Yon): DuzenlemeDurumu {
  const has = duzenHasi(st);
  const alis = buyOf(st.taslak, id, has) + yon * st.taslak.u[id].adim;
  return alis > 0 ? takeIfValid(st, uygula(st.taslak, id, 'alis', alis, has, st.yayin)) : st;
}

/** `yon` is the price's direction, and only `s24` lies above the has. */
export function stepSpread(st: DuzenlemeDurumu, key: keyof SabitFarklar, yon: Yon): DuzenlemeDurumu {
  const spread = st.taslak.sabit[key] + (key === 's24' ? yon : -yon) * SPREAD_STEP;
  return spread < 0 ? st : takeIfValid(st, { ...st.taslak, sabit: { ...st.taslak.sabit, [key]: spread } });
}

/** Sets the selected product's step or base, which a bound coin doesn't use. */
export function setRule(st: DuzenlemeDurumu, rule: Partial<UrunKurali>): DuzenlemeDurumu {
  if (bagliMi(st.taslak, st.secili)) return st;
  const next = takeIfValid(st, withRule(st.taslak, st.secili, rule));
  return next === st ? st : { ...next, ...NO_ENTRY };
}

/** The coin gets the milyem that keeps its buy where it is. */
export function unbind(st: DuzenlemeDurumu, id: MilyemliId): DuzenlemeDurumu {
  const { taslak } = st;
  if (!bagliMi(taslak, id)) return st;
  const has = duzenHasi(st);
  const base = tabanDegeri(taslak, id, hasHesapla(taslak, has));
  const known = [taslak.u[id].milyem, st.yayin.u[id].milyem];
  const milyem = milyemBul(buyOf(taslak, id, has), base, taslak.u[id].adim, known);
  const next = take(st, withRule(taslak, id, { bagli: false, milyem }));
  return keypadShows(st, id) ? { ...next, ...NO_ENTRY, alan: 'alis' } : next;
}

export function bind(st: DuzenlemeDurumu, id: MilyemliId): DuzenlemeDurumu {
  if (!isBindable(id)) return st;
  const next = { ...take(st, withRule(st.taslak, id, { bagli: true })), tabaka: null };
  return keypadShows(st, id) ? { ...next, ...NO_ENTRY } : next;
}

export function revertSelected(st: DuzenlemeDurumu): DuzenlemeDurumu {
  const { secili, yayin } = st;
  const taslak = withRule(st.taslak, secili, yayin.u[secili]);
  if (secili === 'a22') taslak.sabit.s22 = yayin.sabit.s22;
  return { ...st, ...NO_ENTRY, taslak, tabaka: null };
}

/** Rules from the history become the draft, and go straight to the review. */
export const loadRules = (st: DuzenlemeDurumu, kural: FiyatKurali): DuzenlemeDurumu => ({
  ...take(st, asDraft(kural)),
  ...KEYPAD_CLOSED,
  gozden: !kuralEsit(kural, st.yayin),
  onaylar: {},
  cakisan: [],
  eskiTaslak: null,
  kayitHata: null,
  gunlukSinir: null,
  yazilan: {},
});
