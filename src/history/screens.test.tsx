import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewInstance } from 'react-native';
import { type FiyatUrunu, YAYIN_ACIK, type YayinDurumu } from '@/core/feed/types';
import type { KuyumcuProfili } from '@/core/members/types';
import { captureView } from '@/platform/media/capture';
import { canShareFiles, shareFile, shareText } from '@/platform/share';
import { degerliEylem } from '@/shell/device/review-prompt';
import { dovizBelgesi, dovizTazele } from '@/shell/live/rates-store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { pieces, tap } from '@/ui/test-screen';
import { DovizGecmisi } from './currency/screen';
import { GecmisScreen } from './past/screen';
import { ProductDetail } from './product/screen';

let mockParams = {};
jest.mock('expo-router', () => ({ useLocalSearchParams: () => mockParams }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('./alarm-card/alarm-card', () => ({ AlarmKarti: () => null }));
jest.mock('@/shell/device/review-prompt', () => ({ degerliEylem: jest.fn() }));
jest.mock('@/platform/media/capture');
jest.mock('@/platform/share');

const ata = { code: 'ATA', name: 'ATA LİRA', alis: 49_000, satis: 49_500 } as FiyatUrunu;
const HERKESE = { odaInfo: { mobil: { paylasimHerkese: true } } };
const DURDU = { durum: 'durduruldu', tabela: true } as YayinDurumu;
const HIDDEN = { includeHiddenElements: true };

const prices = (sell: number) => [{ id: 'ATA', title: 'Ata Lira', sell }];
/** So many days up to 9 March. */
const range = (count: number) => ({
  data: Array.from({ length: count }, (_, i) => ({
    date: `2025-03-0${10 - count + i}`,
    time: '18:30',
    prices: prices(48_000),
  })),
});

let waiting: { url: string; resolve(response: Response): void }[] = [];
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

/** Answers the oldest open request whose address holds this text. */
async function answer(text: string, body: object, status = 200) {
  const request = waiting.find(({ url }) => url.includes(text))!;
  waiting = waiting.filter((other) => other !== request);
  request.resolve({ ok: status === 200, status, text: async () => JSON.stringify(body) } as Response);
  await settle();
}

async function open(page: ReactNode, values: Partial<AppDegerleri> = {}) {
  const store = createAppStore({ products: [ata], ...values });
  await render(<AppContext value={{ store, actions: {} as AppEylemleri }}>{page}</AppContext>);
  await settle();
  return (next: Partial<AppDegerleri>) => act(async () => store.patch(next));
}

async function press(name: string | RegExp) {
  await tap(screen.getByLabelText(name));
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2025, 2, 10, 15, 0) });
  jest.clearAllMocks();
  mockParams = { code: 'ATA', kod: 'USDTRY' };
  waiting = [];
  globalThis.fetch = jest.fn(
    (url) => new Promise<Response>((resolve) => waiting.push({ url: String(url), resolve })),
  );
  jest.mocked(canShareFiles).mockResolvedValue(true);
  jest.mocked(captureView).mockResolvedValue('file:///kart.png');
});
afterEach(() => jest.useRealTimers());

describe('past prices', () => {
  test('a session that loads after the start keeps its list from the customer’s late answer', async () => {
    const change = await open(<GecmisScreen />, { updatedAtIso: new Date(2025, 2, 9, 18).toISOString() });
    await change({ role: 'kuyumcu' });
    await answer('days=90', range(2));
    await answer('days=31', range(5));
    expect(screen.queryByText('Daha eski')).toBeNull();
    // Today has no board yet.
    expect(screen.getByRole('tab', { name: 'Dün, 9 Mart' })).toBeSelected();
    // Closed since yesterday, though the board is written anew.
    const kapanis = new Date(2025, 2, 9, 18).toISOString();
    const yayin = { durum: 'kapali', tabela: true, acilis: null, kapanis } as const;
    await change({ updatedAtIso: new Date().toISOString(), yayin });
    expect(screen.getByRole('tab', { name: 'Dün, 9 Mart' })).toBeSelected();
    await change({ yayin: YAYIN_ACIK });
    expect(screen.getByRole('tab', { name: 'Bugün, 10 Mart' })).toBeSelected();

    await answer('date=2025-03-10', { entries: [{ time: '10:00', prices: prices(1) }] });
    await answer('date=2025-03-09', { entries: [{ time: '18:30', prices: prices(2) }] });
    expect(screen.getByLabelText('Saat 10:00, son')).toBeSelected();
    expect(screen.getByText('Bu gün fiyat hiç değişmedi.')).toBeTruthy();
    await press('Cumartesi, 8 Mart');
    expect(screen.queryByText('Saat 10:00 fiyatları')).toBeNull();
    await answer('date=2025-03-08', {}, 500);
    expect(screen.getByText('Günün fiyatları alınamadı')).toBeTruthy();
  });

  test('a chosen day that a reload takes away leaves nothing selected', async () => {
    const change = await open(<GecmisScreen />, { role: 'admin' });
    await answer('days=90', range(6));
    await press('Daha eski bir tarih seç');
    await press('5 Mart Çarşamba');
    expect(screen.getByLabelText('5 Mart Çarşamba, başka tarih seç')).toBeSelected();
    await change({ role: null });
    expect(screen.getByText('5 Mart Çarşamba kapanışı')).toBeTruthy();
    await answer('days=31', range(4));
    expect(screen.getByLabelText('Daha eski bir tarih seç')).toBeTruthy();
    expect(screen.getByText('Henüz geçmiş kayıt yok.')).toBeTruthy();
  });

  test('a price that is only remembered says nothing of today', async () => {
    const change = await open(<GecmisScreen />, { priceError: 'yok' });
    await answer('days=31', range(1));
    expect(screen.getByLabelText('ATA LİRA: alış yok, satış 48.000 lira')).toBeTruthy();
    await change({ priceError: null });
    expect(screen.getByText(/^Bugün ▲/)).toBeTruthy();
  });

  test('today follows the board while its last hour is chosen, and the calendar at midnight', async () => {
    const change = await open(<GecmisScreen />, { role: 'admin' });
    const entries = ['10:00', '11:00'].map((time, i) => ({ time, prices: prices(i + 1) }));
    await answer('days=90', range(1));
    await answer('date=2025-03-10', { entries: entries.slice(0, 1) });
    await change({ updatedAtIso: new Date().toISOString() });
    await answer('date=2025-03-10', { entries });
    expect(screen.getByLabelText('Saat 11:00, son')).toBeSelected();
    const scrollToEnd = jest.spyOn(ScrollView.prototype as ScrollViewInstance, 'scrollToEnd').mockClear();
    const strip = pieces('RCTScrollView').find(({ props }) => props.horizontal)!;
    for (const hour of ['Saat 11:00, son', 'Saat 10:00, açılış']) {
      await press(hour);
      await fireEvent(strip, 'contentSizeChange');
    }
    // Whoever looks at an earlier hour is not pulled away from it.
    expect(scrollToEnd).toHaveBeenCalledTimes(1);
    await act(() => jest.advanceTimersByTimeAsync(9 * 3_600_000));
    expect(screen.getByRole('tab', { name: 'Bugün, 11 Mart' })).toBeTruthy();
    expect(waiting.filter(({ url }) => url.includes('days=90'))).toHaveLength(1);
  });

  test('a failed picture gives the text, which is no valuable action', async () => {
    await open(<GecmisScreen />, HERKESE);
    await answer('days=31', range(1));
    expect(
      screen.getByLabelText('ATA LİRA: alış yok, satış 48.000 lira, bugün 1.500 lira daha yüksek'),
    ).toBeTruthy();
    jest.mocked(captureView).mockRejectedValueOnce(new Error('no picture'));
    await press('9 Mart kapanış fiyatlarını paylaş');
    expect(shareText).toHaveBeenCalledWith(
      'Tolvaz Altın Fiyatları — 9 Mart kapanış fiyatları (9 Mart 2025 Pazar · 18:30)\nATA LİRA: Alış — / Satış 48.000 ₺',
    );
    expect(degerliEylem).not.toHaveBeenCalled();
    await press('9 Mart kapanış fiyatlarını paylaş');
    expect(shareFile).toHaveBeenCalledWith('file:///kart.png', {
      type: 'image/png',
      title: 'Geçmiş fiyatları paylaş',
    });
    expect(degerliEylem).toHaveBeenCalledTimes(1);
  });

  test('only the closing of a past day is shared as one, and a management account has the chamber’s card', async () => {
    const jeweler = { name: 'Işıklar' } as KuyumcuProfili;
    const change = await open(<GecmisScreen />, { role: 'kuyumcu', kuyumcuMu: true, jeweler });
    await answer('days=90', range(1));
    await press('Dün, 9 Mart');
    await answer('date=2025-03-09', {
      entries: [1, 2].map((n) => ({ time: `1${n}:05`, prices: prices(n) })),
    });
    expect(screen.getByText('9 Mart kapanış fiyatları', HIDDEN)).toBeTruthy();
    await press('Saat 11:05, açılış');
    expect(screen.getByLabelText('9 Mart 11:05 fiyatlarını paylaş')).toBeTruthy();
    expect(screen.getByText('9 Mart 2025 Pazar · 11:05', HIDDEN)).toBeTruthy();
    expect(screen.getByText('Işıklar', HIDDEN)).toBeTruthy();
    await change({ kuyumcuMu: false });
    expect(screen.queryByText('Işıklar', HIDDEN)).toBeNull();
  });
});

test.each([
  ['a past board', GecmisScreen],
  ['a product', ProductDetail],
])('a stop while %s is captured lets nothing out', async (_, Page) => {
  const change = await open(<Page />, HERKESE);
  await answer('days=3', range(2));
  let finish = (_uri: string) => {};
  jest.mocked(captureView).mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  await press(/ paylaş$/);
  expect(screen.getByLabelText(/ paylaş$/)).toBeDisabled();
  await change({ yayin: DURDU });
  finish('file:///kart.png');
  await settle();
  expect(screen.queryByLabelText(/ paylaş$/)).toBeNull();
  expect(shareFile).not.toHaveBeenCalled();
  expect(shareText).not.toHaveBeenCalled();
});

test.each([
  ['a product', ProductDetail],
  ['a currency', DovizGecmisi],
])('the chart of %s that stays open over midnight gets the day that has closed', async (_, Page) => {
  const closings = (...days: string[]) => ({
    data: days.map((day) => ({ date: `2025-03-${day}`, alis: 1, satis: 2, prices: prices(2) })),
  });
  await open(<Page />);
  await answer('days=30', closings('08', '09'));
  await act(() => jest.advanceTimersByTimeAsync(15 * 3_600_000));
  await answer('days=30', closings('08', '09', '10'));
  expect(screen.getByText(/^Son 3 günün kapanış fiyatları/)).toBeTruthy();
});

describe('a product’s sheet', () => {
  test('follows the board without reading again, and drops a former range’s answer', async () => {
    const change = await open(<ProductDetail />, { products: [] });
    expect(screen.getByText('Fiyatlar yükleniyor…')).toBeTruthy();
    await change({ products: [ata] });
    await press('7 Gün');
    await answer('days=7', range(2));
    await answer('days=30', range(5));
    await change({ products: [{ ...ata, satis: 50_000 }], yayin: DURDU });
    expect(screen.getByText('Son 2 günün kapanış fiyatları + son fiyat')).toBeTruthy();
    expect(screen.getByText(/^Son fiyat/)).toBeTruthy();
    expect(
      screen.getByLabelText('ATA LİRA fiyat grafiği: en düşük 48.000 lira, en yüksek 50.000 lira'),
    ).toBeTruthy();
    expect(fetch).toHaveBeenCalledTimes(2);
  });

  test('names a last price as one, and takes 0 for none', async () => {
    const change = await open(<ProductDetail />, { ...HERKESE, fiyatEski: true });
    await answer('days=30', range(2));
    expect(screen.getByText('Son 2 günün kapanış fiyatları + son fiyat')).toBeTruthy();
    expect(screen.getByText('SON FİYAT', HIDDEN)).toBeTruthy();
    await change({ products: [{ ...ata, satis: 0 }] });
    expect(screen.getByLabelText(/en düşük 48.000 lira/)).toBeTruthy();
    expect(screen.queryByLabelText(/ paylaş$/)).toBeNull();
  });

  test('waits with sharing for its history, and shares no chart without one', async () => {
    jest.mocked(canShareFiles).mockResolvedValue(false);
    await open(<ProductDetail />, { ...HERKESE, lastUpdate: '14:07' });
    expect(screen.getByLabelText(/ paylaş$/)).toBeDisabled();
    await answer('days=30', {}, 500);
    expect(screen.getByText('Fiyat geçmişi alınamadı — bağlantını kontrol et')).toBeTruthy();
    expect(screen.queryByText('Günlük kapanış fiyatları', HIDDEN)).toBeNull();
    await press('ATA LİRA fiyatını ve grafiğini paylaş');
    const text = 'Tolvaz Altın Fiyatları — 10 Mart 2025 · 14:07\nATA LİRA: Satış 49.500 ₺';
    expect(shareText).toHaveBeenLastCalledWith(text);

    await press('1 Yıl');
    await answer('days=365', range(3));
    expect(screen.getByText('Haftalık kapanış fiyatları', HIDDEN)).toBeTruthy();
    await press(/ paylaş$/);
    expect(shareText).toHaveBeenLastCalledWith(`${text}\n7 Mart kapanışından bu yana: ▲ 1.500 ₺ (%3,1)`);
  });
});

describe('a currency’s sheet', () => {
  test('sends nothing for an unknown code', async () => {
    mockParams = { kod: 'XYZ' };
    await open(<DovizGecmisi />);
    expect(screen.getByText('Bu kur listede yok')).toBeTruthy();
    expect(fetch).not.toHaveBeenCalled();
  });

  test('tries again after a failure, and keeps its chart while new spreads are read', async () => {
    const history = (satis: number) => ({ data: [{ date: '2025-03-09', alis: 1, satis }] });
    dovizBelgesi.set({ kurlar: { USDTRY: { alis: 46, satis: 46.5 } }, elle: {} });
    await open(<DovizGecmisi />);
    await answer('history', {}, 500);
    expect(screen.getByText('Fiyat geçmişi şu an alınamadı.')).toBeTruthy();
    await tap(screen.getByText('Tekrar dene'));
    expect(screen.getByText('Fiyat geçmişi yükleniyor…')).toBeTruthy();
    await answer('history', history(45));
    await act(async () => void dovizTazele());
    expect(screen.getByText('▲ 1,500 ₺ (%3,33) 9 Mart kapanışından bu yana')).toBeTruthy();
    await answer('days=30&t=', history(47));
    expect(
      screen.getByLabelText('USD satış grafiği: en düşük 46,500 lira, en yüksek 47,000 lira'),
    ).toBeTruthy();
  });
});
