// What the showcase says about a product: on its card, in the gallery, and to others.
import { urunCanliFiyat } from '@/core/api/public';
import type { FiyatUrunu } from '@/core/feed/types';
import { miktarYazisi, type VitrinUrunu } from '@/core/members/showcase';
import { UYGULAMA_ADI } from '@/core/settings';
import { formatTL } from '@/core/text/numbers';
import type { YayinEtiketi } from '@/core/text/times';
import { trKucuk } from '@/core/text/turkish';

/** The board that live prices come from, and its label while it is not current. */
interface VitrinTahtasi {
  products: readonly FiyatUrunu[];
  etiket: YayinEtiketi | null;
}

const joined = (parts: (string | null | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator);

export function urunMetinleri(urun: VitrinUrunu, { products, etiket }: VitrinTahtasi) {
  const tutar = urunCanliFiyat(urun, products);
  const canli = tutar !== null;
  const miktar = miktarYazisi(urun);
  const taban = products.find(({ code }) => code === urun.baseCode)?.name;
  return {
    fiyat: canli ? formatTL(tutar) : urun.price || null,
    /** The small word after a live price; null for the jeweler's own text. */
    fiyatTuru: canli ? trKucuk(etiket?.kisa ?? 'Güncel fiyat') : null,
    fiyatNotu: canli && etiket ? etiket.metin : null,
    agirlik: miktar ? joined([miktar, taban], ' · ') : null,
    detay: joined([miktar, taban, urun.description], ' · '),
  };
}

export const bilgiMesaji = (name: string): string =>
  `Merhaba, ${UYGULAMA_ADI} uygulamasındaki mağazanızda gördüğüm "${name}" ürünü hakkında bilgi alabilir miyim?`;

export const begeniEtiketi = (begendim: boolean, sayi: number): string =>
  `${begendim ? 'Beğeniyi geri al' : 'Beğen'}, ${sayi} beğeni`;

export function urunPaylasimMetni(
  urun: VitrinUrunu,
  { products, etiket }: VitrinTahtasi,
  { magaza, zaman, imza }: { magaza: string; zaman: string; imza: string },
): string {
  const tutar = urunCanliFiyat(urun, products);
  return joined(
    [
      `💍 ${urun.name}`,
      tutar === null ? urun.price : `${etiket?.ad ?? 'Güncel fiyat'}: ${formatTL(tutar)}`,
      miktarYazisi(urun),
      `${magaza} — ${UYGULAMA_ADI} vitrininden`,
      `\n${zaman} fiyatıdır, anlık değişebilir.`,
      imza,
    ],
    '\n',
  );
}
