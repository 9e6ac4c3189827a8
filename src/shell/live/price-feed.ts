import { TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { esit } from '@/core/base/equal';
import { fetchPrices, fiyatBelgesiMi, parseFeed } from '@/core/feed/feed';
import { NABIZ_YOKLAMA_MS, NABIZ_YOL, nabizIsle, nabizMs, yedekYoneticisi } from '@/core/feed/heartbeat';
import type { FiyatAkisi } from '@/core/feed/types';
import { YEREL_TEST } from '@/core/settings';
import { hataMetni } from '@/core/text/errors';
import { tahtaTeyitli } from '@/core/text/times';
import { type Documents, documents } from '@/platform/documents/documents';
import { inBackground, onForegroundChange } from '@/platform/lifecycle/app-state';
import { retrying } from '@/platform/lifecycle/retry';
import type { AppPart } from '@/shell/state/app-part';
import type { AppEylemleri, AppStore } from '@/shell/state/app-state';
import { ilkPano } from './first-board';
import { priceBoard } from './price-board';

const FIYAT_YOLU = 'app/prices';
const POLL_MS = 120_000;
const LOCAL_POLL_MS = 15_000;
/** On a return, a board that was confirmed this recently is not asked for again. */
const TAZE_MS = 30_000;
/** A phone that wakes up may have no network yet: what fails so soon is tried once more before anybody is told. */
const WAKING_MS = 3000;
/** A connection that has died unnoticed answers never. */
const NABIZ_SURESI_MS = 15_000;

/** Keeps the price board up to date: by the live document, and by fetching whenever that cannot be trusted. */
export function priceFeed(store: AppStore): AppPart<Pick<AppEylemleri, 'refresh'>> {
  const board = priceBoard(store);
  let running = false;
  let visibleFetch = 0;
  let yeniden: ReturnType<typeof retrying> | undefined;
  let wakingUntil = 0;
  /** A fetch has failed of which nobody was told: the next try, which is due soon, tells. */
  let untold = false;
  /** The update time of the last live document; empty while none can be trusted. */
  let liveUpdate = '';

  /**
   * Takes this answer, unless one that is newer than it is `known`. Gives whether it did. Some servers stamp the live document
   * and their answer some moments apart: an answer that says the same as the board in hand confirms it.
   */
  function take(pano: FiyatAkisi, known: string): boolean {
    const { products, yayin, fiyatEski, updatedAtIso, lastUpdate } = store.get();
    if (!dahaEski(pano, known)) board.uygula(pano);
    else if (esit([pano.products, pano.yayin, pano.eski], [products, yayin, fiyatEski]))
      board.uygula({ ...pano, updatedAtIso, lastUpdate });
    else return false;
    return true;
  }

  async function fiyatCek() {
    const once = board.gelenPano();
    const arada = () => board.gelenPano() !== once;
    try {
      const pano = await (ilkPano() ?? fetchPrices());
      if (!running) return;
      untold = false;
      yeniden?.worked();
      // A slow answer, or one that was kept on the way, must not put an older price over a newer one.
      if (!take(pano, arada() ? board.stamp() : liveUpdate)) store.patch({ priceError: null });
    } catch (hata) {
      if (running && !arada()) fetchFailed(hata);
    }
  }
  function fetchFailed(hata: unknown) {
    const waking = Date.now() < wakingUntil;
    // The heartbeat failed too, and its fetch must not put the next try off.
    if (waking && untold) return;
    untold = waking;
    if (!waking) store.patch({ priceError: hataMetni(hata, 'Fiyat servisine ulaşılamadı') });
    yeniden?.failed();
  }
  const sessizCek = () => void fiyatCek();
  const fetchAfterFailure = () => {
    if (untold || store.get().priceError !== null) sessizCek();
  };

  /** The board that was asked for while the app was loading. The live document's is at least as new. */
  async function takeFirstBoard() {
    const bekleniyor = () => running && board.gelenPano() === 0;
    try {
      const pano = await ilkPano();
      if (pano && bekleniyor()) take(pano, board.stamp());
    } catch (hata) {
      if (bekleniyor()) fetchFailed(hata);
    }
  }

  async function refresh() {
    visibleFetch++;
    wakingUntil = 0;
    store.patch({ refreshing: true });
    await fiyatCek();
    visibleFetch--;
    store.patch({ refreshing: visibleFetch > 0 });
  }

  function polling(ms: number) {
    const timer = setInterval(sessizCek, ms);
    return () => clearInterval(timer);
  }

  function canli(belgeler: Documents) {
    let bitti = false;
    const yedek = yedekYoneticisi(sessizCek, POLL_MS);

    async function nabizYokla() {
      if (inBackground()) return;
      const sonuc = await withTimeLimit(belgeler.get(NABIZ_YOL), NABIZ_SURESI_MS).then(
        (document) =>
          document === TIMED_OUT ? { hata: true as const } : { kontrolMs: nabizMs(document?.kontrol) },
        () => ({ hata: true as const }),
      );
      if (bitti) return;
      const karar = nabizIsle(yedek, sonuc, Date.now());
      if (karar === 'hata' || karar === 'bayat') return;
      if (board.gelenPano() > 0 && tahtaTeyitli(store.get(), Date.now())) board.teyitEt();
      // A fresh heartbeat ends the polling, which would otherwise have cleared the error.
      if (karar === 'taze') fetchAfterFailure();
    }

    const stopListening = belgeler.listen(
      FIYAT_YOLU,
      (document) => {
        const pano = readBoard(document);
        liveUpdate = pano?.updatedAtIso ?? '';
        // Older than the board in hand: either the server has stopped writing it, or its clock was set back. It knows.
        if (!pano || dahaEski(pano, board.stamp())) sessizCek();
        else board.uygula(pano);
      },
      () => {
        liveUpdate = '';
        yedek.baslat('hata');
      },
    );
    void nabizYokla();
    const timer = setInterval(nabizYokla, NABIZ_YOKLAMA_MS);
    /**
     * When the board was last confirmed before the app was left: what is heard at the waking up may be of then too.
     * An iPhone's app comes to the front at its start as well, and that board has just been asked for.
     */
    let confirmed = Date.now();
    const stopReturns = onForegroundChange((foreground) => {
      const { fiyatTeyidi, priceError } = store.get();
      if (!foreground) {
        confirmed = fiyatTeyidi ?? 0;
        return;
      }
      // The live document takes its time to catch up, and the old price would pass for that of now meanwhile.
      // A board from the future is old too: the phone's clock was set back.
      if (priceError !== null || Math.abs(Date.now() - confirmed) > TAZE_MS) {
        wakingUntil = Date.now() + WAKING_MS;
        untold = false;
        sessizCek();
      }
      void nabizYokla();
    });
    return () => {
      bitti = true;
      stopListening();
      clearInterval(timer);
      stopReturns();
      yedek.kapat();
    };
  }

  function startFeed() {
    if (YEREL_TEST) {
      void refresh();
      return polling(LOCAL_POLL_MS);
    }
    if (documents) return canli(documents);
    sessizCek();
    return polling(POLL_MS);
  }

  return {
    actions: { refresh },
    start() {
      running = true;
      // A quiet night brings no new price that would show that the connection is back.
      yeniden = retrying(() => {
        // A try that was due since before the return is not the second one after it.
        if (untold) wakingUntil = 0;
        fetchAfterFailure();
      });
      const birak = startFeed();
      void takeFirstBoard();
      return () => {
        running = false;
        yeniden?.stop();
        birak();
        board.bitir();
      };
    },
  };
}

/** The board in a live document, or null when there is none to be read. */
function readBoard(document: unknown): FiyatAkisi | null {
  try {
    return fiyatBelgesiMi(document) ? parseFeed(document) : null;
  } catch {
    return null;
  }
}

function dahaEski(pano: FiyatAkisi, guncelleme: string): boolean {
  const gelen = gecerliTarih(pano.updatedAtIso);
  const held = gecerliTarih(guncelleme);
  return gelen !== null && held !== null && gelen < held;
}
