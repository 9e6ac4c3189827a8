// Opening addresses outside the app: web pages, calls, WhatsApp, maps. Nothing here fails; the user is told instead.
import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { whatsappUrl, yolTarifiUrl } from '@/core/text/addresses';
import { telKanonik, waHedef } from '@/core/text/phone';
import { showAlert } from '@/platform/alert';

const OPENABLE = /^(?:https?|tel|mailto|whatsapp|maps|geo|comgooglemaps|itms-apps|market):/i;

async function opens(open: () => Promise<unknown>): Promise<boolean> {
  try {
    await open();
    return true;
  } catch {
    return false;
  }
}

export async function baglantiAc(address: unknown): Promise<void> {
  if (typeof address !== 'string' || !OPENABLE.test(address.trim())) {
    showAlert('Bağlantı açılamadı', 'Bu adres güvenli değil ya da desteklenmiyor.');
    return;
  }
  if (await opens(() => Linking.openURL(address))) return;
  if (/^https?:/i.test(address.trim()) && (await opens(() => openBrowserAsync(address)))) return;
  showAlert('Bağlantı açılamadı', `Bu cihazda şu adresi açacak bir uygulama bulunamadı:\n\n${address}`);
}

export const telefonAra = (phone: string): Promise<void> =>
  baglantiAc(`tel:${(telKanonik(phone) ?? phone).replace(/[^\d+]/g, '')}`);

/** Opens a chat with a shop; one that has only a landline can be called instead. */
export async function whatsappAc(
  whatsapp: string | null | undefined,
  phone: string | null | undefined,
  text = '',
): Promise<void> {
  const target = waHedef(whatsapp, phone);
  if (target) return baglantiAc(whatsappUrl(target, text));

  const landline = telKanonik(phone);
  if (!landline) {
    showAlert('WhatsApp numarası yok', 'Bu işletmenin kayıtlı bir WhatsApp numarası yok.', [
      { text: 'Tamam' },
    ]);
    return;
  }
  showAlert(
    'WhatsApp numarası yok',
    `Bu işletmenin kayıtlı WhatsApp numarası yok; telefonu (${landline}) sabit hat olduğu için WhatsApp'tan yazılamıyor. Telefonla arayabilirsiniz.`,
    [
      { text: 'Vazgeç', style: 'cancel' },
      { text: 'Ara', onPress: () => telefonAra(landline) },
    ],
  );
}

/** Directions to a shop: by its own map address, else by a search for its name or coordinates. */
export const yolTarifiAc = (mapAddress: string | null | undefined, address: string): Promise<void> =>
  baglantiAc(yolTarifiUrl(mapAddress, address));
