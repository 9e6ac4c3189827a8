// What the counter offers, and at which prices.
import { birimYuvarla } from '@/core/bill/amounts';
import { DOVIZ_GUMUS } from '@/core/bill/products';
import { type HesapAyarlari, hesapAyariTazeMi, isletmeFiyatiUygula } from '@/core/bill/quick-settings';
import type { FiyatUrunu, YayinDurumu } from '@/core/feed/types';
import { type DovizKurlari, type ElleHaritasi, hesapKurlari } from '@/core/rates/currencies';

/** The moment by which prices are judged. Ages on this phone go by `steady`; the server's times are compared with `wall`. */
export interface PollClock {
  steady: number;
  wall: number;
}

export interface PriceSources {
  products: readonly FiyatUrunu[];
  durum: YayinDurumu['durum'];
  ayar: HesapAyarlari | null;
  ayarZamani: number | null;
  kurlar: DovizKurlari | null;
  elle: ElleHaritasi;
  clock: PollClock;
  /** The moments of the board and of the rates, for prices that are not those of now. */
  tahtaAni: number | null;
  kurAni: number | null;
  /** The phone has not heard from the chamber for a while. */
  teyitsiz?: boolean;
}

export function fiyatListesi(sources: PriceSources): FiyatUrunu[] {
  const { products, durum, ayar, ayarZamani, clock, tahtaAni, kurAni, teyitsiz } = sources;
  const dated = (an: number | null) =>
    an === null ? {} : { sonAn: an, ...(teyitsiz && { teyitsiz: true as const }) };
  const known = hesapAyariTazeMi(ayarZamani, clock.steady);
  const fresh = known ? ayar : null;
  const belirsiz = !known && durum === 'kapali' && ayar?.fiyatTabani !== 'oda';
  const ondort = ayar?.ondortAlis.fiyat ?? null;
  // Business prices first: they apply only where the board still shows exactly its closing prices.
  const altin = isletmeFiyatiUygula(products, fresh, durum).map((urun): FiyatUrunu => {
    const marked = {
      ...urun,
      ...dated(tahtaAni),
      ...(belirsiz && { tabanBelirsiz: true as const }),
    };
    return urun.code === '14_AYAR' && urun.alis === null
      ? { ...marked, alis: ondort, odaAlisi: true }
      : marked;
  });
  const kurlar = hesapKurlari(sources.kurlar, sources.elle, clock.wall);
  const doviz = DOVIZ_GUMUS.flatMap(({ kod, ad, gumus }): FiyatUrunu[] => {
    const kur = kurlar?.[kod];
    if (!kur || !(kur.satis > 0)) return [];
    const alis = kur.alis > 0 ? birimYuvarla(kod, kur.alis) : null;
    const satis = birimYuvarla(kod, kur.satis);
    return [
      { code: kod, name: ad, satis, alis, unit: gumus ? 'gram' : 'adet', note: null, ...dated(kurAni) },
    ];
  });
  return [...altin, ...doviz];
}
