import { panoFiyatlari } from '@/core/alarms/record';
import { quietly } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { keepIfEqual, keepUnchanged } from '@/core/base/equal';
import {
  filledText,
  finiteNumber,
  isRecord,
  type PlainRecord,
  parseJson,
  readRecords,
  readText,
} from '@/core/base/readers';
import { onbellekDegisimi, yayinCoz } from '@/core/feed/feed';
import type { FiyatAkisi, FiyatUrunu } from '@/core/feed/types';
import { firstRead } from '@/platform/lifecycle/first-reads';
import type { AppDegerleri, AppStore } from '@/shell/state/app-state';
import { cacheWriter } from '@/shell/state/cache-writer';
import { PANO } from '@/shell/state/first-keys';

const SAKLANANLAR = [
  'products',
  'lastUpdate',
  'updatedAtIso',
  'degisimAtIso',
  'mode',
  'modeText',
  'yayin',
] as const;

/** The board as it is kept for the next start. */
export type FiyatOnbellegi = Pick<AppDegerleri, (typeof SAKLANANLAR)[number]>;

/** The price board inside the app state: it takes new boards whole, and shows the last one until the first arrives. */
export function priceBoard(store: AppStore) {
  const onbellek = cacheWriter<FiyatOnbellegi>(PANO);
  let gelenPano = 0;
  let stamp: string | null = null;

  firstRead([PANO], (saklanan) => {
    if (gelenPano === 0) store.patch(onbellektenOku(parseJson(saklanan[PANO])));
  });

  return {
    uygula(pano: FiyatAkisi) {
      const eski = store.get();
      // Some servers take the prices away during a stop. Whatever is computed goes on with the last right ones, and their time.
      const withoutPrices = pano.yayin.durum === 'durduruldu' && pano.products.length === 0;
      const priced = withoutPrices && eski.products.length > 0 ? eski : pano;
      const yeni: FiyatOnbellegi = {
        products: keepUnchanged(eski.products, priced.products, (urun) => urun.code),
        lastUpdate: priced.lastUpdate,
        updatedAtIso: priced.updatedAtIso ?? '',
        degisimAtIso: priced.degisimAtIso,
        mode: pano.mode,
        modeText: pano.modeText,
        yayin: keepIfEqual(eski.yayin, pano.yayin),
      };
      // The first board is always kept: the stored one may differ in what a restart does not take over.
      const degisti = gelenPano === 0 || SAKLANANLAR.some((alan) => !Object.is(yeni[alan], eski[alan]));
      gelenPano++;
      stamp = pano.updatedAtIso ?? '';
      store.patch({
        ...yeni,
        fiyatKaynagi: pano.kaynak,
        fiyatEski: pano.eski,
        fiyatTeyidi: Date.now(),
        fiyatHatirlanan: false,
        priceError: null,
      });
      if (degisti && yeni.products.length > 0) onbellek.yaz(yeni);
      quietly(alarmAyikla(pano));
    },
    /** Nothing newer is there. */
    teyitEt: () => store.patch({ fiyatTeyidi: Date.now() }),
    /** The update time of the board in hand. Its prices may be older: those that a stop without any has left. */
    stamp: () => stamp ?? store.get().updatedAtIso,
    /** How many boards have arrived so far. */
    gelenPano: () => gelenPano,
    bitir: onbellek.bitir,
  };
}

const urunMu = (urun: PlainRecord): urun is PlainRecord & FiyatUrunu =>
  typeof urun.code === 'string' && typeof urun.name === 'string' && finiteNumber(urun.satis) !== null;

/** What a restart takes over. A kept "closed" is not: the day may have begun since. */
function onbellektenOku(kayit: unknown): Partial<AppDegerleri> {
  if (!isRecord(kayit)) return {};
  const mode = filledText(kayit.mode);
  const yayin = yayinCoz(kayit.yayin);
  const updatedAtIso = readText(kayit.updatedAtIso);
  return {
    products: (readRecords(kayit.products) ?? []).filter(urunMu),
    lastUpdate: filledText(kayit.lastUpdate) ?? '—',
    updatedAtIso,
    degisimAtIso: onbellekDegisimi(kayit),
    modeText: readText(kayit.modeText),
    // It was the newest when it was written; what has come since, nobody knows yet.
    fiyatTeyidi: gecerliTarih(updatedAtIso)?.getTime() ?? 0,
    fiyatHatirlanan: true,
    ...(mode && { mode }),
    ...(yayin.durum === 'durduruldu' && { yayin }),
  };
}

/** Takes the alarms that these prices have reached off the phone's list. */
async function alarmAyikla(pano: FiyatAkisi) {
  const fiyat = panoFiyatlari(pano);
  if (fiyat) await (await import('@/shell/alarms/alarms')).tetiklenenAlarmlariAyikla(fiyat);
}
