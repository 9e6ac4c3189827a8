// For tests: the editing state over the example's rules, and actions to play on it.
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapla } from '@/core/gold/pricing';
import type { FiyatKurali, HasCifti, KuralAlani, MilyemliId, UrunId } from '@/core/gold/types';
import { duzenHasi } from './derived';
import { ilkDurum } from './initial';
import { duzenle } from './reducer';
import type { DuzenlemeDurumu, DuzenlemeEylemi } from './types';

type Steps = (DuzenlemeEylemi | DuzenlemeEylemi[])[];

/** Frozen, so that an action that writes into the old state fails. */
function frozen<T>(value: T): T {
  if (typeof value === 'object' && value !== null) Object.values(Object.freeze(value)).forEach(frozen);
  return value;
}

export const start = (kural = ornekKural()) => ilkDurum(kural, 's1', { ...ORNEK_HAM });

export const play = (st: DuzenlemeDurumu, ...steps: Steps) =>
  steps.flat().reduce((before, action) => duzenle(frozen(before), action), st);

export const played = (...steps: Steps) => play(start(), ...steps);

/** "<" is the delete key. */
export const keys = (text: string): DuzenlemeEylemi[] =>
  [...text].map((k) => ({ tur: 'tus', k: k === '<' ? 'sil' : k }));

export const typed = (id: MilyemliId, text: string, alan?: KuralAlani): DuzenlemeEylemi[] => [
  { tur: 'sayfaAc', id, alan },
  ...keys(text),
];

export const status = (kural: FiyatKurali, surum: string, ham?: HasCifti): DuzenlemeEylemi => ({
  tur: 'durumGeldi',
  kural,
  surum,
  ham,
});

/** The draft's buy and sell. */
export function prices(st: DuzenlemeDurumu, id: UrunId) {
  const { alis, satis } = hesapla(st.taslak, duzenHasi(st)).r[id];
  return [alis, satis];
}

/** The example's rules with other spreads. */
export const withSpreads = (spreads: Partial<Record<MilyemliId, number>>) =>
  ornekKural((kural) => {
    for (const [id, fark] of Object.entries(spreads)) kural.u[id as MilyemliId].fark = fark;
  });
