import { openBrowserAsync } from 'expo-web-browser';
import { Linking } from 'react-native';
import { showAlert } from '@/platform/alert';
import { baglantiAc, telefonAra, whatsappAc, yolTarifiAc } from './links';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn() }));

const open = jest.spyOn(Linking, 'openURL');
const browser = jest.mocked(openBrowserAsync);
const alert = jest.mocked(showAlert);

beforeEach(() => {
  jest.clearAllMocks();
  open.mockResolvedValue();
});

test('only known kinds of address are opened, exactly as given', async () => {
  for (const address of ['javascript:alert(1)', 'file:///a', 'intent://a', 'ornek.com', null])
    await baglantiAc(address);
  expect(open).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(5);
  expect(alert).toHaveBeenCalledWith('Bağlantı açılamadı', 'Bu adres güvenli değil ya da desteklenmiyor.');
  await baglantiAc(' HTTPS://ornek.com');
  expect(open).toHaveBeenCalledWith(' HTTPS://ornek.com');
});

test('a web page falls back to the in-app browser; what nothing can open is said', async () => {
  open.mockRejectedValue(new Error());
  await baglantiAc('https://ornek.com');
  expect(alert).not.toHaveBeenCalled();
  browser.mockRejectedValueOnce(new Error());
  await baglantiAc('https://ornek.com');
  await baglantiAc('market://a');
  expect(browser).toHaveBeenCalledTimes(2);
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([
    'Bu cihazda şu adresi açacak bir uygulama bulunamadı:\n\nhttps://ornek.com',
    'Bu cihazda şu adresi açacak bir uygulama bulunamadı:\n\nmarket://a',
  ]);
});

test('calls, chats and directions open the right address', async () => {
  await telefonAra('+90 (532) 123-45-67');
  await telefonAra('+49 (30) 1234');
  await whatsappAc('', '0532 123 45 67', 'Merhaba & selam\uD83D');
  await whatsappAc('0532 123 45 67', '');
  await yolTarifiAc('', 'Öz Kuyumcu, Tolvaz');
  await yolTarifiAc('https://harita.example/1', 'Öz Kuyumcu');
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    'tel:05321234567',
    'tel:+49301234',
    'https://wa.me/905321234567?text=Merhaba%20%26%20selam',
    'https://wa.me/905321234567',
    'https://www.google.com/maps/search/?api=1&query=%C3%96z%20Kuyumcu%2C%20Tolvaz',
    'https://harita.example/1',
  ]);
});

test('a shop with only a landline can be called instead', async () => {
  await whatsappAc('', '02121234567');
  expect(alert.mock.calls[0]?.[1]).toContain('telefonu (0212 123 45 67) sabit hat');
  const call = alert.mock.calls[0]?.[2]?.find(({ text }) => text === 'Ara');
  await call?.onPress?.();
  expect(open).toHaveBeenCalledWith('tel:02121234567');
  await whatsappAc(null, null);
  expect(alert.mock.calls[1]?.[1]).toBe('Bu işletmenin kayıtlı bir WhatsApp numarası yok.');
});
