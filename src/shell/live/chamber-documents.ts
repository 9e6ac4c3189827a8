import { getJewelers, kuyumculariDonustur, sakliKuyumculariOku } from '@/core/api/public';
import { quietly } from '@/core/base/async';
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

const REHBER_ONBELLEGI = 'tavu_rehber_cache';
const ODA_ONBELLEGI = 'tavu_oda_cache';

/** The directory of jewelers, the chamber's information and its notice. */
export function chamberDocuments(store: AppStore): AppPart<Pick<AppEylemleri, 'rehberYenile'>> {
  const rehberOnbellegi = cacheWriter<RehberKuyumcusu[]>(REHBER_ONBELLEGI);
  const odaOnbellegi = cacheWriter<OdaBilgisi>(ODA_ONBELLEGI);
  const bildiriOnbellegi = cacheWriter<Bildiri | null>(BILDIRI);
  let rehberGeldi = false;
  let bildiriGeldi = false;
  let istekNo = 0;
  let uygulananIstek = 0;

  // Drawn with the first prices: one that comes after them pushes them down under the finger.
  firstRead([BILDIRI], (saklanan) => {
    const belge = parseJson(saklanan[BILDIRI]);
    if (isRecord(belge) && !bildiriGeldi) store.patch({ bildiri: bildiriOku(belge) });
  });

  function bildiriyiKoy(gelen: Bildiri | null) {
    const eski = store.get().bildiri;
    const bildiri = keepIfEqual(eski, gelen);
    // The first one is always kept: what the phone remembers may not have been read yet.
    if (bildiri === eski && bildiriGeldi) return;
    bildiriGeldi = true;
    store.patch({ bildiri });
    bildiriOnbellegi.yaz(bildiri);
  }

  function rehberiKoy(gelen: RehberKuyumcusu[]) {
    rehberGeldi = true;
    const eski = store.get().shops;
    const shops = keepUnchanged(eski, gelen, (kuyumcu) => kuyumcu.id);
    if (shops === eski) return;
    store.patch({ shops });
    // An empty directory is shown but not kept: after a restart the last full one serves better.
    if (shops.length > 0) rehberOnbellegi.yaz(shops);
  }

  function odayiKoy(gelen: OdaBilgisi) {
    const eski = store.get().odaInfo;
    const odaInfo = keepIfEqual<OdaBilgisi | null>(eski, gelen);
    if (odaInfo === eski) return;
    store.patch({ odaInfo });
    odaOnbellegi.yaz(gelen);
  }

  async function rehberYenile() {
    const bu = ++istekNo;
    try {
      const gelen = await getJewelers();
      // An earlier request that answers late must not undo a change that a later one has shown.
      if (bu < uygulananIstek) return;
      uygulananIstek = bu;
      rehberiKoy(gelen);
    } catch {
      // The directory in hand stays.
    }
  }

  async function onbellektenOku() {
    const kayitli = await storage.getMany([REHBER_ONBELLEGI, ODA_ONBELLEGI]);
    const shops = sakliKuyumculariOku(parseJson(kayitli[REHBER_ONBELLEGI]));
    if (shops.length > 0 && !rehberGeldi) store.patch({ shops });
    const oda = parseJson(kayitli[ODA_ONBELLEGI]);
    if (isRecord(oda) && store.get().odaInfo === null) store.patch({ odaInfo: oda });
  }

  function belgeleriDinle(): (() => void)[] {
    if (!documents) return [];
    const onemsiz = () => undefined;
    return [
      documents.listen(
        'app/rehber',
        (belge) => {
          const kuyumcular = readRecords(belge?.jewelers);
          if (!kuyumcular) return;
          // An answer that was asked for before this must not undo it: a shop may have closed meanwhile.
          uygulananIstek = ++istekNo;
          rehberiKoy(kuyumculariDonustur(kuyumcular));
        },
        onemsiz,
      ),
      documents.listen(
        'app/oda',
        (belge) => {
          if (isRecord(belge?.info)) odayiKoy(belge.info);
        },
        onemsiz,
      ),
      documents.listen('app/bildiri', (belge) => bildiriyiKoy(bildiriOku(belge)), onemsiz),
    ];
  }

  return {
    actions: { rehberYenile },
    start() {
      void rehberYenile();
      const birak = belgeleriDinle();
      quietly(onbellektenOku());
      return () => {
        for (const bitir of birak) bitir();
        rehberOnbellegi.bitir();
        odaOnbellegi.bitir();
        bildiriOnbellegi.bitir();
      };
    },
  };
}

function bildiriOku(belge: Record<string, unknown> | undefined): Bildiri | null {
  const ham = belge?.metin;
  const metin = filledText(typeof ham === 'number' ? String(ham) : ham);
  if (belge?.acik !== true || metin === null) return null;
  return { acik: true, metin, tur: belge.tur === 'uyari' ? 'uyari' : 'bilgi' };
}
