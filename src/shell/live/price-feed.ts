import { TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { fetchPrices, fiyatBelgesiMi, parseFeed } from '@/core/feed/feed';
import { NABIZ_YOKLAMA_MS, NABIZ_YOL, nabizIsle, nabizMs, yedekYoneticisi } from '@/core/feed/heartbeat';
import type { FiyatAkisi } from '@/core/feed/types';
import { YEREL_TEST } from '@/core/settings';
import { hataMetni } from '@/core/text/errors';
import { tahtaTeyitli } from '@/core/text/times';
import { type Documents, documents } from '@/platform/documents/documents';
import { inBackground, onReturn } from '@/platform/lifecycle/app-state';
import { retrying } from '@/platform/lifecycle/retry';
import type { AppPart } from '@/shell/state/app-part';
import type { AppEylemleri, AppStore } from '@/shell/state/app-state';
import { ilkPano } from './first-board';
import { priceBoard } from './price-board';

const FIYAT_YOLU = 'app/prices';
const YOKLAMA_MS = 120_000;
const YEREL_YOKLAMA_MS = 15_000;
/** On a return, a board that was confirmed this recently is not asked for again. */
const TAZE_MS = 30_000;
/** A connection that has died unnoticed answers never. */
const NABIZ_SURESI_MS = 15_000;

/** Keeps the price board up to date: by the live document, and by fetching whenever that cannot be trusted. */
export function priceFeed(store: AppStore): AppPart<Pick<AppEylemleri, 'refresh'>> {
  const board = priceBoard(store);
  let calisiyor = false;
  let gorunenCekim = 0;
  let yeniden: ReturnType<typeof retrying> | undefined;
  /** The update time of the last live document; empty while none can be trusted. */
  let canliGuncelleme = '';

  async function fiyatCek() {
    const once = board.gelenPano();
    const arada = () => board.gelenPano() !== once;
    try {
      const pano = await (ilkPano() ?? fetchPrices());
      if (!calisiyor) return;
      yeniden?.worked();
      // A slow answer, or one that was kept on the way, must not put an older price over a newer one.
      if (dahaEski(pano, arada() ? store.get().updatedAtIso : canliGuncelleme))
        store.patch({ priceError: null });
      else board.uygula(pano);
    } catch (hata) {
      if (calisiyor && !arada()) alinamadi(hata);
    }
  }
  function alinamadi(hata: unknown) {
    store.patch({ priceError: hataMetni(hata, 'Fiyat servisine ulaşılamadı') });
    yeniden?.failed();
  }
  const sessizCek = () => void fiyatCek();
  const hataVarsaCek = () => {
    if (store.get().priceError !== null) sessizCek();
  };

  /** The board that was asked for while the app was loading. The live document's is at least as new. */
  async function ilkPanoyuAl() {
    const bekleniyor = () => calisiyor && board.gelenPano() === 0;
    try {
      const pano = await ilkPano();
      if (pano && bekleniyor() && !dahaEski(pano, store.get().updatedAtIso)) board.uygula(pano);
    } catch (hata) {
      if (bekleniyor()) alinamadi(hata);
    }
  }

  async function refresh() {
    gorunenCekim++;
    store.patch({ refreshing: true });
    await fiyatCek();
    gorunenCekim--;
    store.patch({ refreshing: gorunenCekim > 0 });
  }

  function yoklayarak(ms: number) {
    const zamanlayici = setInterval(sessizCek, ms);
    return () => clearInterval(zamanlayici);
  }

  function canli(belgeler: Documents) {
    let bitti = false;
    const yedek = yedekYoneticisi(sessizCek, YOKLAMA_MS);

    async function nabizYokla() {
      if (inBackground()) return;
      const sonuc = await withTimeLimit(belgeler.get(NABIZ_YOL), NABIZ_SURESI_MS).then(
        (belge) => (belge === TIMED_OUT ? { hata: true as const } : { kontrolMs: nabizMs(belge?.kontrol) }),
        () => ({ hata: true as const }),
      );
      if (bitti) return;
      const karar = nabizIsle(yedek, sonuc, Date.now());
      if (karar === 'hata' || karar === 'bayat') return;
      if (board.gelenPano() > 0 && tahtaTeyitli(store.get(), Date.now())) board.teyitEt();
      // A fresh heartbeat ends the polling, which would otherwise have cleared the error.
      if (karar === 'taze') hataVarsaCek();
    }

    const dinlemeyiBirak = belgeler.listen(
      FIYAT_YOLU,
      (belge) => {
        const pano = panoyuOku(belge);
        canliGuncelleme = pano?.updatedAtIso ?? '';
        if (pano) board.uygula(pano);
        else sessizCek();
      },
      () => {
        canliGuncelleme = '';
        yedek.baslat('hata');
      },
    );
    void nabizYokla();
    const zamanlayici = setInterval(nabizYokla, NABIZ_YOKLAMA_MS);
    const donusuBirak = onReturn(() => {
      // The live document takes its time to catch up, and the old price would pass for that of now meanwhile.
      const { fiyatTeyidi, priceError } = store.get();
      if (priceError !== null || Date.now() - (fiyatTeyidi ?? 0) > TAZE_MS) sessizCek();
      void nabizYokla();
    });
    return () => {
      bitti = true;
      dinlemeyiBirak();
      clearInterval(zamanlayici);
      donusuBirak();
      yedek.kapat();
    };
  }

  function akisiBaslat() {
    if (YEREL_TEST) {
      void refresh();
      return yoklayarak(YEREL_YOKLAMA_MS);
    }
    if (documents) return canli(documents);
    sessizCek();
    return yoklayarak(YOKLAMA_MS);
  }

  return {
    actions: { refresh },
    start() {
      calisiyor = true;
      // A quiet night brings no new price that would show that the connection is back.
      yeniden = retrying(hataVarsaCek);
      const birak = akisiBaslat();
      void ilkPanoyuAl();
      return () => {
        calisiyor = false;
        yeniden?.stop();
        birak();
        board.bitir();
      };
    },
  };
}

/** The board in a live document, or null when there is none to be read. */
function panoyuOku(belge: unknown): FiyatAkisi | null {
  try {
    return fiyatBelgesiMi(belge) ? parseFeed(belge) : null;
  } catch {
    return null;
  }
}

function dahaEski(pano: FiyatAkisi, guncelleme: string): boolean {
  const gelen = gecerliTarih(pano.updatedAtIso);
  const eldeki = gecerliTarih(guncelleme);
  return gelen !== null && eldeki !== null && gelen < eldeki;
}
