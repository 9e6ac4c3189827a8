// A draft and a changed server list, brought together field by field.

import { MILYEMLI } from '@/core/gold/products';
import type { FiyatKurali } from '@/core/gold/types';
import { asDraft } from '../steps';

interface Field {
  path: string;
  get(kural: FiyatKurali): unknown;
  copy(from: FiyatKurali, to: FiyatKurali): void;
}

const fieldsOf = <T>(prefix: string, owner: (kural: FiyatKurali) => T, keys: (keyof T & string)[]): Field[] =>
  keys.map((key) => ({
    path: prefix + key,
    get: (kural) => owner(kural)[key],
    copy(from, to) {
      owner(to)[key] = owner(from)[key];
    },
  }));

const FIELDS = [
  ...fieldsOf('', (kural) => kural, ['kaynakAdim']),
  ...fieldsOf('sabit.', (kural) => kural.sabit, ['a24', 's24', 's22', 's14']),
  ...fieldsOf('', (kural) => kural, ['not14']),
  ...MILYEMLI.flatMap((id) =>
    fieldsOf(`u.${id}.`, (kural) => kural.u[id], ['milyem', 'taban', 'adim', 'fark', 'bagli']),
  ),
];

export const differingPaths = (a: FiyatKurali, b: FiyatKurali): string[] =>
  FIELDS.filter(({ get }) => get(a) !== get(b)).map(({ path }) => path);

/** The user's value always wins; `cakisan` names the fields in which it overrules somebody else's. */
export function kuralBirlestir(taban: FiyatKurali, taslak: FiyatKurali, sunucu: FiyatKurali) {
  const kural = asDraft(sunucu);
  const cakisan: string[] = [];
  for (const { path, get, copy } of FIELDS) {
    if (get(taslak) === get(taban)) continue;
    copy(taslak, kural);
    if (get(sunucu) !== get(taban) && get(sunucu) !== get(taslak)) cakisan.push(path);
  }
  return { kural, cakisan };
}
