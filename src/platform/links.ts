// Opening addresses outside the app: web pages, calls, WhatsApp, maps. Nothing here fails; the user is told instead.
import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { filledText } from '@/core/base/readers';
import { telKanonik, waHedef } from '@/core/text/phone';
import { showAlert } from './alert';

const ACILIR = /^(?:https?|tel|mailto|whatsapp|maps|geo|comgooglemaps|itms-apps|market):/i;
const WHATSAPP_SOHBET = 'https://wa.me/';
const HARITA_ARAMA = 'https://www.google.com/maps/search/?api=1&query=';

/** A text cut in the middle of an emoji must not stop the address. */
const kodla = (metin: string): string => encodeURIComponent(metin.replace(/[\uD800-\uDFFF]/gu, ''));

async function acilirMi(ac: () => Promise<unknown>): Promise<boolean> {
  try {
    await ac();
    return true;
  } catch {
    return false;
  }
}

export async function baglantiAc(adres: unknown): Promise<void> {
  if (typeof adres !== 'string' || !ACILIR.test(adres.trim())) {
    showAlert('Bağlantı açılamadı', 'Bu adres güvenli değil ya da desteklenmiyor.');
    return;
  }
  if (await acilirMi(() => Linking.openURL(adres))) return;
  if (/^https?:/i.test(adres.trim()) && (await acilirMi(() => openBrowserAsync(adres)))) return;
  showAlert('Bağlantı açılamadı', `Bu cihazda şu adresi açacak bir uygulama bulunamadı:\n\n${adres}`);
}

export const telefonAra = (telefon: string): Promise<void> =>
  baglantiAc(`tel:${(telKanonik(telefon) ?? telefon).replace(/[^\d+]/g, '')}`);

/** Opens a chat with a shop; one that has only a landline can be called instead. */
export async function whatsappAc(
  whatsapp: string | null | undefined,
  telefon: string | null | undefined,
  metin = '',
): Promise<void> {
  const hedef = waHedef(whatsapp, telefon);
  if (hedef) return baglantiAc(`${WHATSAPP_SOHBET}${hedef}${metin && `?text=${kodla(metin)}`}`);

  const sabitHat = telKanonik(telefon);
  if (!sabitHat) {
    showAlert('WhatsApp numarası yok', 'Bu işletmenin kayıtlı bir WhatsApp numarası yok.', [
      { text: 'Tamam' },
    ]);
    return;
  }
  showAlert(
    'WhatsApp numarası yok',
    `Bu işletmenin kayıtlı WhatsApp numarası yok; telefonu (${sabitHat}) sabit hat olduğu için WhatsApp'tan yazılamıyor. Telefonla arayabilirsiniz.`,
    [
      { text: 'Vazgeç', style: 'cancel' },
      { text: 'Ara', onPress: () => telefonAra(sabitHat) },
    ],
  );
}

/** Directions to a shop: by its own map address, else by a search for its name or coordinates. */
export const yolTarifiAc = (haritaAdresi: string | null | undefined, adres: string): Promise<void> =>
  baglantiAc(filledText(haritaAdresi) ?? `${HARITA_ARAMA}${kodla(adres)}`);
