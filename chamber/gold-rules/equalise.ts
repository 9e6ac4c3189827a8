// Rules drawn from the chamber's list.

import { bagliMi, hasYuvarla, r4, uygula, yuv } from '@/core/gold/pricing';
import { isBindable, MILYEMLI, ODA_ADIM, VARSAYILAN_NOT14 } from '@/core/gold/products';
import type { FiyatKurali, FiyatTablosu, HasCifti, MilyemliId, UrunKurali } from '@/core/gold/types';
import { DEFAULT_STEP } from '../gold/has';

/** The rules with the milyems that give the list's buy prices, as nearly as their steps allow. */
export const equalised = (kural: FiyatKurali, list: FiyatTablosu, ham: HasCifti): FiyatKurali =>
  MILYEMLI.reduce((rules, id) => {
    const { alis } = list[id];
    if (alis === null || bagliMi(rules, id)) return rules;
    return uygula(rules, id, 'alis', yuv(alis, rules.u[id].adim), ham);
  }, kural);

/** What a migration begins with: the owner's fixed spreads and bound coins, the list's steps and coin spreads. */
export function migratedRules(list: FiyatTablosu, ham: HasCifti): FiyatKurali {
  const has = hasYuvarla(ham, DEFAULT_STEP);
  const rule = (id: MilyemliId): UrunKurali => {
    const { alis, satis } = list[id];
    return {
      milyem: r4((alis ?? 0) / has.satis),
      taban: 'satis',
      adim: id === 'a22' ? ODA_ADIM.a22.alis : ODA_ADIM[id],
      fark: id === 'a22' ? 0 : (satis ?? 0) - (alis ?? 0),
      bagli: isBindable(id),
    };
  };
  return {
    kaynakAdim: DEFAULT_STEP,
    sabit: { a24: 20, s24: 20, s22: 50, s14: 1000 },
    not14: VARSAYILAN_NOT14,
    u: Object.fromEntries(MILYEMLI.map((id) => [id, rule(id)])) as FiyatKurali['u'],
  };
}

export const MIGRATION_SUMMARY = [
  '24 Ayar ±20, 22 Ayar satış −50, 14 Ayar satış −1.000',
  'Yarım = Çeyrek × 2, Beşli = Ata × 5',
];
