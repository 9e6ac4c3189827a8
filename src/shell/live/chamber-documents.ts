import { getJewelers, kuyumculariDonustur } from '@/core/api/public';
import { sessizce } from '@/core/base/async';
import { ayniysaEski, listeyiKoru } from '@/core/base/equal';
import { doluMetin, jsonCoz, kayitListesi, kayitMi } from '@/core/base/readers';
import type { Bildiri, OdaBilgisi, RehberKuyumcusu } from '@/core/members/types';
import { documents } from '@/platform/documents';
import { storage } from '@/platform/storage';
import type { AppPart } from '@/shell/start/app-provider';
import type { AppEylemleri, AppStore } from '@/shell/state/app-state';
import { cacheWriter } from '@/shell/state/cache-writer';

const REHBER_ONBELLEGI = 'tavu_rehber_cache';
const ODA_ONBELLEGI = 'tavu_oda_cache';

/** The directory of jewelers, the chamber's information and its notice. */
export function chamberDocuments(store: AppStore): AppPart<Pick<AppEylemleri, 'rehberYenile'>> {
  const rehberOnbellegi = cacheWriter<RehberKuyumcusu[]>(REHBER_ONBELLEGI);
  const odaOnbellegi = cacheWriter<OdaBilgisi>(ODA_ONBELLEGI);
  let rehberGeldi = false;
  let istekNo = 0;
  let uygulananIstek = 0;

  function rehberiKoy(gelen: RehberKuyumcusu[]) {
    rehberGeldi = true;
    const eski = store.get().shops;
    const shops = listeyiKoru(eski, gelen, (kuyumcu) => kuyumcu.id);
    if (shops === eski) return;
    store.patch({ shops });
    // An empty directory is shown but not kept: after a restart the last full one serves better.
    if (shops.length > 0) rehberOnbellegi.yaz(shops);
  }

  function odayiKoy(gelen: OdaBilgisi) {
    const eski = store.get().odaInfo;
    const odaInfo = ayniysaEski<OdaBilgisi | null>(eski, gelen);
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
    const shops = kayitListesi(jsonCoz(kayitli[REHBER_ONBELLEGI])) as RehberKuyumcusu[] | null;
    if (shops && !rehberGeldi) store.patch({ shops });
    const oda = jsonCoz(kayitli[ODA_ONBELLEGI]);
    if (kayitMi(oda) && store.get().odaInfo === null) store.patch({ odaInfo: oda });
  }

  function belgeleriDinle(): (() => void)[] {
    if (!documents) return [];
    const onemsiz = () => undefined;
    return [
      documents.listen(
        'app/rehber',
        (belge) => {
          const kuyumcular = kayitListesi(belge?.jewelers);
          if (kuyumcular) rehberiKoy(kuyumculariDonustur(kuyumcular));
        },
        onemsiz,
      ),
      documents.listen(
        'app/oda',
        (belge) => {
          if (kayitMi(belge?.info)) odayiKoy(belge.info);
        },
        onemsiz,
      ),
      documents.listen(
        'app/bildiri',
        (belge) => store.patch({ bildiri: ayniysaEski(store.get().bildiri, bildiriOku(belge)) }),
        onemsiz,
      ),
    ];
  }

  return {
    eylemler: { rehberYenile },
    start() {
      void rehberYenile();
      const birak = belgeleriDinle();
      sessizce(onbellektenOku());
      return () => {
        for (const bitir of birak) bitir();
        rehberOnbellegi.bitir();
        odaOnbellegi.bitir();
      };
    },
  };
}

function bildiriOku(belge: Record<string, unknown> | undefined): Bildiri | null {
  const ham = belge?.metin;
  const metin = doluMetin(typeof ham === 'number' ? String(ham) : ham);
  if (belge?.acik !== true || metin === null) return null;
  return { acik: true, metin, tur: belge.tur === 'uyari' ? 'uyari' : 'bilgi' };
}
