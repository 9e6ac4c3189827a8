import { quietly } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { fetchPrices, fiyatBelgesiMi, parseFeed } from '@/core/feed/feed';
import { NABIZ_YOKLAMA_MS, NABIZ_YOL, nabizIsle, nabizMs, yedekYoneticisi } from '@/core/feed/heartbeat';
import type { FiyatAkisi } from '@/core/feed/types';
import { YEREL_TEST } from '@/core/settings';
import { hataMetni } from '@/core/text/errors';
import { tahtaTeyitli } from '@/core/text/times';
import { type Documents, documents } from '@/platform/documents/documents';
import { inBackground, onReturn } from '@/platform/lifecycle/app-state';
import type { AppPart } from '@/shell/state/app-part';
import type { AppEylemleri, AppStore } from '@/shell/state/app-state';
import { ilkPano } from './first-board';
import { priceBoard } from './price-board';

const FIYAT_YOLU = 'app/prices';
const YOKLAMA_MS = 120_000;
const YEREL_YOKLAMA_MS = 15_000;
/**
 * After a failed fetch, twice as long after each further one: a quiet night brings no new price that would show that
 * the connection is back, and a server in trouble must not be asked ever again by every phone.
 */
const YENIDEN_MS = 30_000;

/** Keeps the price board up to date: by the live document, and by fetching whenever that cannot be trusted. */
export function priceFeed(store: AppStore): AppPart<Pick<AppEylemleri, 'refresh'>> {
  const board = priceBoard(store);
  let calisiyor = false;
  let gorunenCekim = 0;
  let yeniden: ReturnType<typeof setTimeout> | undefined;
  let yenidenMs = YENIDEN_MS;
  /** The update time of the last live document; empty while none can be trusted. */
  let canliGuncelleme = '';

  async function fiyatCek() {
    const once = board.gelenPano();
    const arada = () => board.gelenPano() !== once;
    try {
      const pano = await (ilkPano() ?? fetchPrices());
      if (!calisiyor) return;
      yenidenMs = YENIDEN_MS;
      // A slow answer, or one that was kept on the way, must not put an older price over a newer one.
      if (dahaEski(pano, arada() ? store.get().updatedAtIso : canliGuncelleme))
        store.patch({ priceError: null });
      else board.uygula(pano);
    } catch (hata) {
      if (!calisiyor || arada()) return;
      store.patch({ priceError: hataMetni(hata, 'Fiyat servisine ulaşılamadı') });
      clearTimeout(yeniden);
      yeniden = setTimeout(hataVarsaCek, yenidenMs);
      yenidenMs = Math.min(2 * yenidenMs, YOKLAMA_MS);
    }
  }
  const sessizCek = () => void fiyatCek();
  const hataVarsaCek = () => {
    if (store.get().priceError !== null) sessizCek();
  };

  /** The board that was asked for while the app was loading. The live document's is at least as new. */
  async function ilkPanoyuAl() {
    const pano = await ilkPano();
    if (!pano || !calisiyor || board.gelenPano() > 0) return;
    if (!dahaEski(pano, store.get().updatedAtIso)) board.uygula(pano);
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
      // After a night in the pocket the live document may take long to catch up: only a new board tells.
      if (board.gelenPano() > 0 && !tahtaTeyitli(store.get(), Date.now())) sessizCek();
      const sonuc = await belgeler.get(NABIZ_YOL).then(
        (belge) => ({ kontrolMs: nabizMs(belge?.kontrol) }),
        () => ({ hata: true as const }),
      );
      if (bitti) return;
      const karar = nabizIsle(yedek, sonuc, Date.now());
      if (karar === 'hata' || karar === 'bayat') return;
      if (tahtaTeyitli(store.get(), Date.now())) board.teyitEt();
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
    const donusuBirak = onReturn(nabizYokla);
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
      const birak = akisiBaslat();
      quietly(ilkPanoyuAl());
      return () => {
        calisiyor = false;
        clearTimeout(yeniden);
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
