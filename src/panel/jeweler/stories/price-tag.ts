import { finiteNumber, positiveNumber, sayiOku } from '@/core/base/readers';
import type { FiyatUrunu } from '@/core/feed/types';
import type { HikayeEtiketi } from '@/core/stories/feed';
import { formatTL } from '@/core/text/numbers';
import type { YayinEtiketi } from '@/core/text/times';
import { tagTexts, workmanshipNote } from '@/stories/pages/texts';

export interface GorselEtiketi {
  ad: string;
  tutar: string;
  not: string | null;
  zaman: string;
}

/** A picture outlives its price, so there is no tag without the moment that the price belongs to. */
export function gorselFiyatEtiketi(
  etiket: HikayeEtiketi | null,
  products: readonly FiyatUrunu[],
  yayin: Pick<YayinEtiketi, 'ad'> | null,
  zaman: string | null,
): GorselEtiketi | null {
  if (!etiket || !zaman) return null;
  const miktar = positiveNumber(sayiOku(etiket.miktar));
  const urun = products.find(({ code }) => code === etiket.kod);
  const fark = finiteNumber(etiket.fark) ?? 0;
  if (miktar === null || !urun || positiveNumber(urun.satis) === null || urun.satis + fark <= 0) return null;
  const { name, note } = tagTexts({ kod: etiket.kod, miktar, fark }, urun, null);
  return {
    ad: name,
    tutar: formatTL(miktar * (urun.satis + fark)),
    not: fark !== 0 ? note : workmanshipNote(urun),
    zaman: yayin ? `${yayin.ad} · ${zaman}` : `${zaman} fiyatıyla`,
  };
}
