// Everything here holds a password: it is shown, and never logged, thrown or stored.

import type { KimlikBilgisi } from '@/core/api/records';
import { UYGULAMA_ADI } from '@/core/settings';
import { whatsappUrl } from '@/core/text/addresses';
import { waHedef } from '@/core/text/phone';
import { showAlert } from '@/platform/alert';
import { baglantiAc } from '@/platform/links/links';
import { kimlikMesaji, sifreGoster } from './temporary-passwords';

export interface KimlikIcerigi extends KimlikBilgisi {
  baslik: string;
  waUrl: string;
  bilgi?: string | null;
}

interface KimlikSecenekleri {
  /** The recipient's numbers, as stored. */
  wa?: string | null;
  tel?: string | null;
  /** For the sender's eyes; never sent. */
  bilgi?: string | null;
  ekMesaj?: string | null;
}

let openWindow: ((icerik: KimlikIcerigi) => void) | null = null;

/** The window mounted last gets every call, and an older one that leaves doesn't cut it off. */
export function registerWindow(open: (icerik: KimlikIcerigi) => void): () => void {
  openWindow = open;
  return () => {
    if (openWindow === open) openWindow = null;
  };
}

/** False when no window is mounted. */
export function kimlikPenceresiAc(icerik: KimlikIcerigi): boolean {
  openWindow?.(icerik);
  return openWindow !== null;
}

/** Shows generated credentials, this once. Call it also when the card that asked for them has gone. */
export function kimlikGoster(
  baslik: string,
  kimlik: KimlikBilgisi,
  secenekler: KimlikSecenekleri = {},
): void {
  const { username, password } = kimlik;
  const { wa, tel, bilgi, ekMesaj } = secenekler;
  const waUrl = whatsappUrl(waHedef(wa ?? '', tel ?? ''), kimlikMesaji(UYGULAMA_ADI, kimlik, ekMesaj));
  if (kimlikPenceresiAc({ baslik, username, password, waUrl, bilgi })) return;
  showAlert(
    baslik,
    `Kullanıcı adı: ${username}\nŞifre: ${sifreGoster(password)}${bilgi ? `\n\n${bilgi}` : ''}`,
    [
      { text: 'Kapat', style: 'cancel' },
      { text: "📲 WhatsApp'tan Gönder", onPress: () => baglantiAc(waUrl) },
    ],
  );
}
