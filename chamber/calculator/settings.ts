import { positiveNumber, sayiOku } from '@/core/base/readers';
import { ondortAlisOnizle } from '@/core/bill/quick-settings';
import type { Ground } from '../base/ground';
import type { JewelerRecord } from '../members/record';
import { Prices } from '../prices/prices';
import { businessPrices, DEMO_SHOP, demoSpreads } from './spreads';
import { demoTreats, ONDORT_ADIM } from './treats';

/** What the jewelers' calculators price with, beside the board. */
export class CalculatorSettings {
  treats = demoTreats();
  /** By jeweler id; a shop that never saved any has no entry. */
  spreads = new Map([[DEMO_SHOP, demoSpreads()]]);
  readonly #ground: Ground;

  constructor(ground: Ground) {
    this.#ground = ground;
  }

  /** The part that is the same for all shops. */
  chamberView() {
    const { ikram, ondortAlisMilyem: milyem, surum, sonDegisiklik } = this.treats;
    const { prices, updatedAt } = this.#ground.use(Prices).board.document();
    const hasAlis = positiveNumber(sayiOku(prices.find(({ id }) => id === '24_AYAR')?.buy));
    const fiyat = milyem && hasAlis && ondortAlisOnizle(hasAlis, milyem, ONDORT_ADIM);
    const ondortAlis = { milyem, fiyat, hasAlis, adim: ONDORT_ADIM, guncelleme: updatedAt };
    return { ikram, ondortAlis, surum, sonDegisiklik };
  }

  shopView(jeweler: JewelerRecord) {
    const spreads = this.spreads.get(jeweler.id);
    if (!jeweler.yetkiler.kapaliMakas || !spreads?.acik) return { fiyatTabani: 'oda', kapaliFiyat: null };
    const { prices, updatedAt } = this.#ground.use(Prices).board.document();
    return {
      fiyatTabani: 'kapali-makas',
      kapaliFiyat: { kapanis: updatedAt, prices: businessPrices(prices, spreads.kurallar) },
    };
  }

  duzelt() {
    this.treats = demoTreats();
    this.spreads = new Map([[DEMO_SHOP, demoSpreads()]]);
  }
}
