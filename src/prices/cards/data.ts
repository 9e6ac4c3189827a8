import { gecerliTarih } from '@/core/base/clock';
import type { FiyatUrunu } from '@/core/feed/types';
import type { KuyumcuProfili } from '@/core/members/types';
import { tarihliZaman } from '@/core/text/times';
import { trBuyuk } from '@/core/text/turkish';
import { useToday } from '@/ui/use-now';
import { kimlik } from './rules';

export type SablonKimligi = 'orijinal' | 'mermer' | 'damga' | 'sertifika' | 'katalog';

export interface FiyatKartiVerisi {
  /** Anything but the id of a template stands for the first one. */
  sablon?: SablonKimligi | (string & {}) | null;
  products: FiyatUrunu[];
  /** The time text of the prices. */
  lastUpdate: string;
  updatedAtIso?: string | null;
  /** None for the chamber's own card. */
  jeweler?: KuyumcuProfili | null;
  /** Yesterday's closing sell price of each product. */
  dun?: Readonly<Record<string, number>> | null;
  /** What kind of price it is while publication is not open. */
  durumEtiketi?: string | null;
  /** The prices are the chamber's recommendation. */
  odaKaynakli?: boolean;
  /** Called when the jeweler's logo is drawn: a picture taken earlier lacks it. */
  logoYuklendi?: () => void;
}

/** The texts that the templates share. A card that stays mounted over midnight says the right day again. */
export function useKartMetinleri(veri: FiyatKartiVerisi) {
  const bugun = useToday();
  const { jeweler, odaKaynakli, durumEtiketi, updatedAtIso, lastUpdate } = veri;
  return {
    kimlik: kimlik(jeweler),
    /** A jeweler's card names the chamber when the prices are the chamber's. */
    odadan: Boolean(jeweler) && odaKaynakli === true,
    etiket: durumEtiketi ? trBuyuk(durumEtiketi) : null,
    tarih: tarihliZaman(updatedAtIso, lastUpdate, bugun),
    /** The same, except for a past day's board: its time text names the day itself. */
    zaman: gecerliTarih(updatedAtIso) ? tarihliZaman(updatedAtIso, lastUpdate, bugun) : lastUpdate,
  };
}
