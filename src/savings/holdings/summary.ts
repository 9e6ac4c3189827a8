import { kendi, positiveNumber } from '@/core/base/readers';
import { kurus } from '@/core/bill/amounts';
import type { Fiyatlar } from '../prices';
import { eksikSayilir, type PortfoyKalemi, varlikFiyati } from '../valuation';

export interface PortfoyOzeti {
  /** Null while none of them can be valued. */
  deger: number | null;
  /** Today's change of the gold that has yesterday's price. */
  gunlukFark: number | null;
  gunlukYuzde: number | null;
  /** Some valued holding is left out of the change. */
  gunlukKismi: boolean;
  /** Of the valued holdings that have a cost. */
  kar: number | null;
  karYuzde: number | null;
  degerlenemeyen: number;
  dovizDegerli: boolean;
  yaklasikVar: boolean;
}

/** `dunku`: yesterday's closing sell prices. Values are buy prices, so the change is carried over as a ratio. */
export function portfoyOzeti(
  kalemler: readonly PortfoyKalemi[],
  { products, kurlar }: Pick<Fiyatlar, 'products' | 'kurlar'>,
  dunku: Readonly<Record<string, number>> | null,
): PortfoyOzeti {
  const ozet = { gunlukKismi: false, degerlenemeyen: 0, dovizDegerli: false, yaklasikVar: false };
  let toplam: number | null = null;
  const sums = { dun: 0, bugun: 0, maliyet: 0, maliyetli: 0 };
  for (const { code, miktar, maliyet } of kalemler) {
    const fiyat = varlikFiyati(code, products, kurlar);
    if (!fiyat || fiyat.deger === null) {
      if (eksikSayilir(code, products)) ozet.degerlenemeyen += 1;
      continue;
    }
    const deger = fiyat.deger * miktar;
    toplam = (toplam ?? 0) + deger;
    ozet.dovizDegerli ||= fiyat.tur !== 'altin';
    ozet.yaklasikVar ||= fiyat.yaklasik;

    const { degisimKodu } = fiyat;
    const dunkuSatis = degisimKodu ? positiveNumber(kendi(dunku ?? {}, degisimKodu)) : null;
    const satis = degisimKodu ? varlikFiyati(degisimKodu, products, kurlar)?.satis : null;
    if (dunkuSatis && satis) {
      sums.dun += (deger * dunkuSatis) / satis;
      sums.bugun += deger;
    } else ozet.gunlukKismi = true;

    if (maliyet !== null) {
      sums.maliyet += maliyet * miktar;
      sums.maliyetli += deger;
    }
  }
  const [gunlukFark, gunlukYuzde] = difference(sums.dun, sums.bugun);
  const [kar, karYuzde] = difference(sums.maliyet, sums.maliyetli);
  return { ...ozet, deger: toplam, gunlukFark, gunlukYuzde, kar, karYuzde };
}

/** To the kuruş: a binary remainder would be called a loss of 0,00 ₺. */
const difference = (from: number, to: number): [number, number] | [null, null] =>
  from > 0 ? [kurus(to - from), ((to - from) / from) * 100] : [null, null];
