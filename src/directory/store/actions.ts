import type { RehberKuyumcusu } from '@/core/members/types';
import { instagramUrl } from '@/core/text/addresses';
import { baglantiAc, telefonAra, whatsappAc, yolTarifiAc } from '@/platform/links/links';
import type { Ziyaret } from './use-visit';

/** The ways from a store page to its shop. Each is counted first, and opened then. */
export function iletisim(shop: RehberKuyumcusu, say: Ziyaret['say']) {
  const counted = (action: Parameters<typeof say>[0], open: () => Promise<void>) => {
    say(action);
    void open();
  };
  return {
    ara: () => counted('call', () => telefonAra(shop.tel)),
    yaz: (mesaj?: string) => counted('wa', () => whatsappAc(shop.whatsapp, shop.tel, mesaj)),
    yolTarifi: () => counted('yol', () => yolTarifiAc(shop.mapUrl, `${shop.name} Tolvaz`)),
    site: () => counted('web', () => baglantiAc(shop.website)),
    instagram: () => counted('ig', () => baglantiAc(instagramUrl(shop.instagram ?? ''))),
  };
}
