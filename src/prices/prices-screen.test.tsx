import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { TestNode } from 'test-renderer';
import { type FiyatUrunu, YAYIN_ACIK, type YayinDurumu } from '@/core/feed/types';
import { tlOkunan } from '@/core/text/spoken';
import { GUNLER } from '@/core/text/turkish';
import { dovizTazele } from '@/shell/live/rates-store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { onlyPiece, tap } from '@/ui/test-screen';
import { PricesScreen } from './prices-screen';

let mockParams: { sekme?: string | string[] } = {};
const mockSetParams = jest.fn((params) => {
  mockParams = { ...mockParams, ...params };
});
jest.mock('expo-router', () => ({
  router: { navigate: jest.fn() },
  useLocalSearchParams: () =>
    Array.isArray(mockParams.sekme) ? { sekme: [...mockParams.sekme] } : mockParams,
  useNavigation: () => ({ setParams: mockSetParams }),
}));
jest.mock('@/shell/frame/tab-bar', () => ({ useAltBarPayi: () => 66 }));
jest.mock('./currencies/list', () => ({ DovizListesi: () => null }));
jest.mock('./market/list', () => ({ PiyasaListesi: () => null }));
jest.mock('./sharing/sharing', () => ({ PriceSharing: () => null }));
jest.mock('./market/store', () => ({ piyasaTazele: jest.fn() }));
jest.mock('@/shell/live/rates-store', () => ({ dovizOnYukle: jest.fn(), dovizTazele: jest.fn() }));
jest.mock('@/core/text/spoken', () => {
  const { tlOkunan: asil } = jest.requireActual('@/core/text/spoken');
  return { tlOkunan: jest.fn(asil) };
});
jest.mock('@/stories/strip/strip', () => {
  const { useEffect } = require('react');
  return { HikayeHalkalari: () => useEffect(() => mockHikayeTakildi(), []) };
});
const mockHikayeTakildi = jest.fn();

const urun = (code: string, name: string, alis: number | null, satis: number, note: string | null = null) =>
  ({ code, name, alis, satis, unit: 'gram', note }) as FiyatUrunu;
const has = urun('24_AYAR', '24 AYAR', 5821.4, 5934.9);
const ayar14 = urun('14_AYAR', '14 AYAR', null, 4466, 'İşçilik dahil');
const KAPALI: YayinDurumu = {
  durum: 'kapali',
  tabela: true,
  kapanis: '2025-03-08T15:00:00Z',
  acilis: { gun: GUNLER[(new Date().getDay() + 1) % 7] ?? '', saat: '09:30', ne: 'yarin' },
};
const DURDU: YayinDurumu = {
  durum: 'durduruldu',
  tabela: true,
  neden: 'oynak',
  otomatikAc: null,
  siteTv: true,
  alarmDurdur: false,
};

async function ac(ilk: Partial<AppDegerleri> = {}) {
  const store = createAppStore({ products: [has, ayar14], ...ilk });
  const refresh = jest.fn(async () => undefined);
  const ekran = () => (
    <AppContext value={{ store, actions: { refresh } as unknown as AppEylemleri }}>
      <PricesScreen />
    </AppContext>
  );
  const { rerender } = await render(ekran());
  return { store, refresh, yenidenCiz: () => rerender(ekran()) };
}

const metni = (dugum: TestNode): string =>
  typeof dugum === 'string' ? dugum : dugum.children.map(metni).join('');
/** The texts stand on the screen in this order, from top to bottom. */
const sirali = (...metinler: string[]) => {
  const ekran = screen.getAllByText(/./).map(metni).join('\n');
  const yerler = metinler.map((metin) => ekran.indexOf(metin));
  expect(yerler).not.toContain(-1);
  expect(yerler).toEqual([...yerler].sort((a, b) => a - b));
};
const sekme = (ad: string) => screen.getByRole('tab', { name: ad });

beforeEach(() => {
  mockParams = {};
  jest.clearAllMocks();
});

test('a new price redraws its own row; the story strip stays where it is', async () => {
  const { store } = await ac();
  expect(screen.getByText('5.935 ₺')).toBeTruthy();
  jest.mocked(tlOkunan).mockClear();
  await act(() => store.patch({ products: [{ ...has, satis: 6001 }, ayar14], lastUpdate: '14:06' }));
  expect(screen.getByText('6.001 ₺')).toBeTruthy();
  expect(jest.mocked(tlOkunan).mock.calls.flat()).toEqual([5821.4, 6001]);
  await act(() => store.patch({ yayin: DURDU }));
  expect(mockHikayeTakildi).toHaveBeenCalledTimes(1);
});

test('a row speaks its prices and opens the product on a long press only', async () => {
  await ac();
  const satir = screen.getByRole('button', { name: '14 AYAR: alış İşçilik dahil, satış 4.466 lira' });
  expect(screen.getByRole('button', { name: '24 AYAR: alış 5.821 lira, satış 5.935 lira' })).toBeTruthy();
  await tap(satir);
  expect(router.navigate).not.toHaveBeenCalled();
  await fireEvent(satir, 'longPress');
  await fireEvent(satir, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  expect(jest.mocked(router.navigate).mock.calls).toEqual(
    Array(2).fill([{ pathname: '/urun/[code]', params: { code: '14_AYAR' } }]),
  );
});

test('stopped: the short break stands in place of prices and of all that belongs to them', async () => {
  await ac({ yayin: DURDU, bildiri: { acik: true, tur: 'bilgi', metin: 'Genel kurul yarın.' } });
  sirali(
    'Altın',
    'Genel kurul yarın.',
    'Kısa Bir Ara',
    'Fiyatlar şu an güncellenmiyor',
    'Kuyumculara göz at',
  );
  for (const yok of [
    /₺/,
    /Geçmiş Fiyatlar/,
    /uzun basarak/,
    /yatırım tavsiyesi/,
    /Son doğru fiyat/,
    /Alarmlar/,
  ])
    expect(screen.queryByText(yok)).toBeNull();
  await tap(screen.getByRole('button', { name: 'Kuyumculara göz at' }));
  expect(router.navigate).toHaveBeenCalledWith('/(tabs)/rehber');
});

test('closed: the sign and the closing line stand above the prices; without the sign only the line', async () => {
  const { store } = await ac({ yayin: KAPALI });
  expect(screen.getByLabelText('Kapalıyız. Açılış: Yarın 09:30.')).toBeTruthy();
  sirali('Kapalıyız', 'KAPANIŞ FİYATLARI', '5.935 ₺', 'Geçmiş Fiyatlar', 'uzun basarak', 'yatırım tavsiyesi');
  const renk = () => screen.getByText('5.935 ₺').props.style.flat().at(-1).color;
  expect(renk()).toBe(store.get().colors.inkDim);
  await act(() => store.patch({ yayin: { ...KAPALI, tabela: false } }));
  expect(screen.queryByText('Kapalıyız')).toBeNull();
  expect(screen.getByText(/KAPANIŞ FİYATLARI/)).toBeTruthy();
  expect(renk()).toBe(store.get().colors.num);
});

test('an empty board says that it loads, or why it is empty, and can be asked for again', async () => {
  const { store, refresh } = await ac({ products: [] });
  expect(screen.getByText('Fiyatlar yükleniyor…')).toBeTruthy();
  expect(screen.queryByText('Tekrar dene')).toBeNull();
  await act(() => store.patch({ priceError: 'Sunucu yok.' }));
  expect(screen.getByText('Fiyatlar alınamadı: Sunucu yok.')).toBeTruthy();
  await tap(screen.getByRole('button', { name: 'Tekrar dene' }));
  expect(refresh).toHaveBeenCalledTimes(1);
  await act(() => store.patch({ refreshing: true }));
  const dugme = screen.getByRole('button', { name: 'Tekrar dene', busy: true, disabled: true });
  await tap(dugme);
  expect(refresh).toHaveBeenCalledTimes(1);
  await act(() => store.patch({ products: [has] }));
  expect(screen.queryByText(/alınamadı/)).toBeNull();
});

test('the same link to the currency page works twice', async () => {
  mockParams = { sekme: 'doviz' };
  const { yenidenCiz } = await ac({ yayin: KAPALI });
  expect(sekme('Döviz')).toBeSelected();
  expect(screen.getByText('Kapalıyız')).toBeTruthy();
  expect(screen.queryByText(/KAPANIŞ FİYATLARI|₺/)).toBeNull();
  expect(screen.getByText(/bankanız ya da döviz bürosuyla teyit ediniz\.$/)).toBeTruthy();
  expect(mockParams.sekme).toBeUndefined();
  await tap(sekme('Altın'));
  expect(sekme('Altın')).toBeSelected();
  mockParams = { sekme: 'doviz' };
  await yenidenCiz();
  expect(sekme('Döviz')).toBeSelected();
});

test('a link that names the page twice opens the tab as usual', async () => {
  mockParams = { sekme: ['doviz', 'doviz'] };
  await ac();
  expect(sekme('Altın')).toBeSelected();
  expect(mockParams.sekme).toBeUndefined();
});

test('the market is for jewelers: a customer’s link leaves the page, a jeweler who signs out lands on gold', async () => {
  mockParams = { sekme: 'piyasa' };
  const { store } = await ac({ oturumYuklendi: true });
  expect(sekme('Altın')).toBeSelected();
  expect(mockParams.sekme).toBeUndefined();
  expect(screen.getAllByRole('tab')).toHaveLength(2);
  await act(() => store.patch({ jewelerToken: 'a.b.c' }));
  await tap(sekme('Canlı piyasa, yalnız kuyumcular'));
  expect(within(sekme('Canlı piyasa, yalnız kuyumcular')).getByText('Piyasa')).toBeTruthy();
  expect(screen.queryByText(/₺|yatırım tavsiyesi/)).toBeNull();
  await act(() => store.patch({ yonetimHesabi: true }));
  expect(sekme('Altın')).toBeSelected();
  await act(() => store.patch({ yonetimHesabi: false, yayin: YAYIN_ACIK }));
  expect(sekme('Altın')).toBeSelected();
});

test('a link to the market that starts the app waits for the jeweler’s session', async () => {
  mockParams = { sekme: 'piyasa' };
  const { store } = await ac();
  expect(sekme('Altın')).toBeSelected();
  await act(() => store.patch({ jewelerToken: 'a.b.c', oturumYuklendi: true }));
  expect(sekme('Canlı piyasa, yalnız kuyumcular')).toBeSelected();
  expect(mockParams.sekme).toBeUndefined();
});

test('pulling refreshes the shown page, and its indicator waits for that page alone', async () => {
  const { refresh } = await ac();
  const cek = () => onlyPiece('RCTRefreshControl').props;
  await act(() => void cek().onRefresh());
  expect(refresh).toHaveBeenCalledTimes(1);
  await tap(sekme('Döviz'));
  let bitir = () => {};
  jest.mocked(dovizTazele).mockReturnValue(new Promise((coz) => (bitir = () => coz())));
  await act(() => void cek().onRefresh());
  expect(cek().refreshing).toBe(true);
  await tap(sekme('Altın'));
  expect(cek().refreshing).toBe(false);
  await tap(sekme('Döviz'));
  await act(async () => bitir());
  expect(cek().refreshing).toBe(false);
  expect(refresh).toHaveBeenCalledTimes(1);
});
