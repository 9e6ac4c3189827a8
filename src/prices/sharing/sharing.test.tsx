import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { getDunkuKapanis } from '@/core/api/public';
import { type FiyatUrunu, YAYIN_ACIK, type YayinDurumu } from '@/core/feed/types';
import type { KuyumcuProfili } from '@/core/members/types';
import { captureView, pictureSize } from '@/platform/media/capture';
import { canShareFiles, shareFile, shareText } from '@/platform/share';
import { storage } from '@/platform/storage';
import type { Sayfa } from '@/prices/use-page';
import { dovizBelgesi } from '@/shell/live/rates-store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { pieces, tap } from '@/ui/test-screen';
import { PriceSharing } from './sharing';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('@/shell/frame/tab-bar', () => ({ useAltBarPayi: () => 66 }));
jest.mock('@/shell/device/review-prompt', () => ({ degerliEylem: jest.fn() }));
jest.mock('@/ui/picture/fonts', () => ({ useKartFontlari: () => true }));
jest.mock('@/core/api/public');
jest.mock('@/platform/media/capture');
jest.mock('@/platform/share');

const cek = jest.mocked(captureView);
const dosya = jest.mocked(shareFile);
const yazi = jest.mocked(shareText);

const ata = {
  code: 'ATA',
  name: 'ATA LİRA',
  alis: 49_000,
  satis: 49_500,
  unit: 'adet',
  note: null,
} as FiyatUrunu;
const HERKESE = { odaInfo: { mobil: { paylasimHerkese: true } } };
const KUYUMCU = {
  role: 'kuyumcu',
  kuyumcuMu: true,
  jeweler: { name: 'Işıklar Kuyumculuk', logo: 'https://x/logo.png' } as KuyumcuProfili,
} as const;
const DURDU = { durum: 'durduruldu', tabela: true } as YayinDurumu;

const sure = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function ac(ilk: Partial<AppDegerleri>, sayfa: Sayfa = 'altin') {
  const store = createAppStore({ products: [ata], ...ilk });
  const ciz = (kaydi: boolean, sayfa: Sayfa) => (
    <AppContext value={{ store, actions: {} as AppEylemleri }}>
      <PriceSharing sayfa={sayfa} kaydi={kaydi} />
    </AppContext>
  );
  const { rerender } = await render(ciz(false, sayfa));
  await sure(0);
  return {
    degisir: (alanlar: Partial<AppDegerleri>) => act(async () => store.patch(alanlar)),
    yenidenCiz: (kaydi: boolean, yeni = sayfa) => rerender(ciz(kaydi, yeni)),
  };
}
const dugme = (ad = 'Fiyat listesini paylaş') => screen.queryByRole('button', { name: ad });
const bas = (ad?: string) => tap(dugme(ad)!);
const onizleme = () => screen.queryByLabelText(/^Paylaşılacak kartın önizlemesi/);
const sablon = (ad: string) => screen.getByRole('radio', { name: ad });

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2025, 2, 5, 15, 0) });
  jest.clearAllMocks();
  await storage.remove('tavu_kart_sablon');
  let sira = 0;
  cek.mockImplementation(async () => `file:///kart-${++sira}.png`);
  jest.mocked(pictureSize).mockResolvedValue({ width: 1260, height: 1800 });
  jest.mocked(canShareFiles).mockResolvedValue(true);
  jest.mocked(getDunkuKapanis).mockResolvedValue({});
  dovizBelgesi.set(null);
});
afterEach(() => jest.useRealTimers());

test('a customer shares the chamber’s card at once, if the chamber lets everybody', async () => {
  const { degisir } = await ac({});
  expect(dugme()).toBeNull();
  await degisir(HERKESE);
  await bas();
  await bas();
  await sure(200);
  expect(dosya.mock.calls).toEqual([
    ['file:///kart-1.png', { type: 'image/png', title: 'Fiyat listesini paylaş' }],
  ]);
  expect(getDunkuKapanis).not.toHaveBeenCalled();

  await degisir({ yayin: DURDU });
  expect(dugme()).toBeNull();
});

test('a jeweler chooses a template, which is remembered, and shares the picture of that card', async () => {
  await storage.set('tavu_kart_sablon', 'damga');
  await ac(KUYUMCU);
  await bas();
  await sure(50);
  expect(sablon('Ayar Damgası')).toBeChecked();
  expect(dugme('Paylaş')).toBeDisabled();

  // The first picture is still being taken when another template is chosen: it must not appear under its name.
  let gec: (adres: string) => void = () => undefined;
  cek.mockReturnValueOnce(
    new Promise((bitti) => {
      gec = bitti;
    }),
  );
  await sure(100);
  await tap(sablon('Katalog'));
  await act(async () => gec('file:///damga.png'));
  expect(onizleme()).toBeNull();
  await sure(120);
  expect(onizleme()).toHaveProp('source', { uri: 'file:///kart-1.png' });
  expect(screen.getByLabelText('Paylaşılacak kartın önizlemesi, Katalog şablonu')).toBeVisible();
  expect(StyleSheet.flatten(onizleme()?.props.style).aspectRatio).toBe(0.7);
  expect(await storage.get('tavu_kart_sablon')).toBe('katalog');

  await bas('Paylaş');
  expect(onizleme()).toBeNull();
  await sure(690);
  expect(dosya).not.toHaveBeenCalled();
  await sure(20);
  expect(dosya).toHaveBeenCalledWith('file:///kart-1.png', expect.anything());
  expect(yazi).not.toHaveBeenCalled();
});

test('a preview that never comes leaves the text to be shared', async () => {
  await ac(KUYUMCU);
  cek.mockReturnValue(new Promise(() => undefined));
  await bas();
  await sure(1000);
  expect(dugme('Paylaş')).toBeDisabled();
  await sure(15_000);
  await bas('Paylaş');
  await sure(1000);
  expect(yazi).toHaveBeenCalledTimes(1);
  expect(dosya).not.toHaveBeenCalled();
});

test('the card is captured again once the shop’s logo is on it', async () => {
  await storage.set('tavu_kart_sablon', 'artık-yok');
  await ac(KUYUMCU);
  await bas();
  await sure(130);
  expect(sablon('Orijinal')).toBeChecked();
  expect(onizleme()).toHaveProp('source', { uri: 'file:///kart-1.png' });
  const logo = pieces('Image').find((resim) => resim.props.source.uri === KUYUMCU.jeweler.logo);
  await fireEvent(logo!, 'load');
  expect(onizleme()).toBeNull();
  await sure(130);
  expect(onizleme()).toHaveProp('source', { uri: 'file:///kart-2.png' });
});

test('a publication that stops closes the sheet, and stops a share that has begun', async () => {
  const { degisir } = await ac(KUYUMCU);
  await bas();
  await sure(130);
  await degisir({ yayin: DURDU });
  expect(screen.queryByText('Fiyatları paylaş')).toBeNull();
  await degisir({ yayin: YAYIN_ACIK });
  expect(screen.queryByText('Fiyatları paylaş')).toBeNull();

  await bas();
  await sure(130);
  await bas('Paylaş');
  await sure(300);
  await degisir({ yayin: DURDU });
  await sure(1000);
  expect(dosya).not.toHaveBeenCalled();
  expect(yazi).not.toHaveBeenCalled();
});

test('when the card can’t be captured, the sheet shares the prices as a text', async () => {
  cek.mockRejectedValue(new Error('olmadı'));
  await ac(KUYUMCU);
  await bas();
  await sure(130);
  await bas('Paylaş');
  await sure(710);
  expect(yazi).toHaveBeenCalledWith(expect.stringContaining('ATA LİRA: Alış 49.000 ₺ / Satış 49.500 ₺'));
});

test('the currency page shares its own card while it has rates, also when the gold prices are stopped', async () => {
  const ad = 'Döviz fiyatlarını paylaş';
  await ac({ ...KUYUMCU, yayin: DURDU }, 'doviz');
  expect(dugme(ad)).toBeNull();
  await act(async () => dovizBelgesi.set({ kurlar: { USDTRY: { alis: 36.4, satis: 36.5 } }, elle: {} }));
  await bas(ad);
  await sure(130);
  expect(dosya).toHaveBeenCalledWith('file:///kart-1.png', { type: 'image/png', title: ad });
});

test('rates that grew stale since the button was drawn are shared as such', async () => {
  const updatedAt = new Date().toISOString();
  dovizBelgesi.set({ kurlar: { USDTRY: { alis: 36.4, satis: 36.5 } }, elle: {}, updatedAt });
  await ac(KUYUMCU, 'doviz');
  await sure(5000); // the button has made itself small: nothing draws it again
  await sure(30 * 60_000);
  cek.mockRejectedValue(new Error('olmadı'));
  await bas('Döviz fiyatlarını paylaş');
  await sure(130);
  expect(yazi).toHaveBeenCalledWith(
    expect.stringContaining('Döviz fiyatları bir süredir güncellenemedi.\nUSD: Alış 36,400 ₺'),
  );
});

test('the button makes itself small once, after four seconds or when the list is read', async () => {
  const genislik = () => {
    let dugum = dugme();
    while (dugum && !StyleSheet.flatten(dugum.props.style)?.width) dugum = dugum.parent;
    return StyleSheet.flatten(dugum?.props.style).width;
  };
  const phone = (width: number) =>
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 844, scale: 3, fontScale: 1 });
  phone(390);
  const { yenidenCiz } = await ac(HERKESE);
  await sure(3900);
  expect(genislik()).toBe(186);
  await sure(100);
  await sure(300);
  expect(genislik()).toBe(48);
  await yenidenCiz(false, 'piyasa');
  expect(dugme()).toBeNull();
  await yenidenCiz(false, 'altin');
  expect(genislik()).toBe(48);

  await screen.unmount();
  const ikinci = await ac(HERKESE);
  await ikinci.yenidenCiz(true);
  await sure(300);
  expect(genislik()).toBe(48);

  await screen.unmount();
  // There its words would lie on the buy prices.
  phone(360);
  await ac(HERKESE);
  expect(genislik()).toBe(48);
});
