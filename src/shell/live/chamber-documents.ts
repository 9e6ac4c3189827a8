import { getJewelers, kuyumculariDonustur, sakliKuyumculariOku } from '@/core/api/public';
import { quietly } from '@/core/base/async';
import { turkishDayNumber } from '@/core/base/clock';
import { keepIfEqual, keepUnchanged } from '@/core/base/equal';
import { filledText, isRecord, parseJson, readRecords } from '@/core/base/readers';
import type { Bildiri, OdaBilgisi, RehberKuyumcusu } from '@/core/members/types';
import { documents } from '@/platform/documents/documents';
import { firstRead } from '@/platform/lifecycle/first-reads';
import { storage } from '@/platform/storage';
import type { AppPart } from '@/shell/state/app-part';
import type { AppEylemleri, AppStore } from '@/shell/state/app-state';
import { cacheWriter } from '@/shell/state/cache-writer';
import { BILDIRI } from '@/shell/state/first-keys';

const DIRECTORY_CACHE = 'tavu_rehber_cache';
const CHAMBER_CACHE = 'tavu_oda_cache';

const today = () => turkishDayNumber(Date.now());

/** The directory of jewelers, the chamber's information and its notice. */
export function chamberDocuments(store: AppStore): AppPart<Pick<AppEylemleri, 'rehberYenile'>> {
  const directoryCache = cacheWriter<RehberKuyumcusu[]>(DIRECTORY_CACHE);
  const chamberCache = cacheWriter<OdaBilgisi>(CHAMBER_CACHE);
  const noticeCache = cacheWriter<(Bildiri & { gun: number }) | null>(BILDIRI);
  let rehberGeldi = false;
  let noticeArrived = false;
  let requestNo = 0;
  let appliedRequest = 0;

  // Drawn with the first prices: one that comes after them pushes them down under the finger. Yesterday's may be down by now.
  firstRead([BILDIRI], (stored) => {
    const kept = parseJson(stored[BILDIRI]);
    if (isRecord(kept) && kept.gun === today() && !noticeArrived) store.patch({ bildiri: readNotice(kept) });
  });

  function showNotice(gelen: Bildiri | null) {
    const eski = store.get().bildiri;
    const bildiri = keepIfEqual(eski, gelen);
    // The first one is always kept: what the phone remembers may not have been read yet.
    if (bildiri === eski && noticeArrived) return;
    noticeArrived = true;
    store.patch({ bildiri });
    noticeCache.yaz(bildiri && { ...bildiri, gun: today() });
  }

  function showDirectory(gelen: RehberKuyumcusu[]) {
    rehberGeldi = true;
    const eski = store.get().shops;
    const shops = keepUnchanged(eski, gelen, (kuyumcu) => kuyumcu.id);
    if (shops === eski) return;
    store.patch({ shops });
    // An empty directory is shown but not kept: after a restart the last full one serves better.
    if (shops.length > 0) directoryCache.yaz(shops);
  }

  function showChamber(gelen: OdaBilgisi) {
    const eski = store.get().odaInfo;
    const odaInfo = keepIfEqual<OdaBilgisi | null>(eski, gelen);
    if (odaInfo === eski) return;
    store.patch({ odaInfo });
    chamberCache.yaz(gelen);
  }

  async function rehberYenile() {
    const bu = ++requestNo;
    try {
      const gelen = await getJewelers();
      // An earlier request that answers late must not undo a change that a later one has shown.
      if (bu < appliedRequest) return;
      appliedRequest = bu;
      showDirectory(gelen);
    } catch {
      // The directory in hand stays.
    }
  }

  async function readCache() {
    const kayitli = await storage.getMany([DIRECTORY_CACHE, CHAMBER_CACHE]);
    const shops = sakliKuyumculariOku(parseJson(kayitli[DIRECTORY_CACHE]));
    if (shops.length > 0 && !rehberGeldi) store.patch({ shops });
    const oda = parseJson(kayitli[CHAMBER_CACHE]);
    if (isRecord(oda) && store.get().odaInfo === null) store.patch({ odaInfo: oda });
  }

  function listenToDocuments(): (() => void)[] {
    if (!documents) return [];
    const ignore = () => undefined;
    return [
      documents.listen(
        'app/rehber',
        (document) => {
          const kuyumcular = readRecords(document?.jewelers);
          if (!kuyumcular) return;
          // An answer that was asked for before this must not undo it: a shop may have closed meanwhile.
          appliedRequest = ++requestNo;
          showDirectory(kuyumculariDonustur(kuyumcular));
        },
        ignore,
      ),
      documents.listen(
        'app/oda',
        (document) => {
          if (isRecord(document?.info)) showChamber(document.info);
        },
        ignore,
      ),
      documents.listen('app/bildiri', (document) => showNotice(readNotice(document)), ignore),
    ];
  }

  return {
    actions: { rehberYenile },
    start() {
      void rehberYenile();
      const birak = listenToDocuments();
      quietly(readCache());
      return () => {
        for (const finish of birak) finish();
        directoryCache.bitir();
        chamberCache.bitir();
        noticeCache.bitir();
      };
    },
  };
}

function readNotice(document: Record<string, unknown> | undefined): Bildiri | null {
  const ham = document?.metin;
  const metin = filledText(typeof ham === 'number' ? String(ham) : ham);
  if (document?.acik !== true || metin === null) return null;
  return { acik: true, metin, tur: document.tur === 'uyari' ? 'uyari' : 'bilgi' };
}
