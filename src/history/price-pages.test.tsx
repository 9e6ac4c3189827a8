import { act, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import type { FiyatUrunu, YayinDurumu } from '@/core/feed/types';
import { dovizBelgesi } from '@/prices/currencies/rates-store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { DovizGecmisi } from './currency-history-screen';
import { ProductDetail } from './product-screen';

jest.mock('expo-router', () => ({
  useLocalSearchParams: () => ({ code: 'ATA', kod: 'USDTRY' }),
  useNavigation: () => ({ getState: () => undefined }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@expo/vector-icons/Ionicons', () => () => null);
jest.mock('@/shell/alarm-card/alarm-card', () => ({ AlarmKarti: () => null }));

const ata = { code: 'ATA', name: 'ATA LİRA', alis: 49_000, satis: 49_500 } as FiyatUrunu;
const GUN = 86_400_000;

function ac(sayfa: ReactNode, degerler: Partial<AppDegerleri> = {}) {
  const store = createAppStore({ products: [ata], ...degerler });
  render(<AppContext value={{ store, actions: {} as AppEylemleri }}>{sayfa}</AppContext>);
  return store;
}

beforeEach(() => {
  jest.useFakeTimers();
  globalThis.fetch = jest.fn(() => new Promise<Response>(() => undefined));
});
afterEach(() => jest.useRealTimers());

test('a price that the chamber has withdrawn does not pass for a current one', () => {
  const store = ac(<ProductDetail />);
  expect(screen.getByText('49.500 ₺')).toBeTruthy();
  expect(screen.queryByText(/^Son fiyat/)).toBeNull();
  act(() => store.patch({ yayin: { durum: 'durduruldu', tabela: true } as YayinDurumu }));
  expect(screen.getByText(/^Son fiyat/)).toBeTruthy();
});

test('a rate says that it is stale, and one entered by hand long ago is not shown', () => {
  const belge = {
    kurlar: { USDTRY: { alis: 46, satis: 46.5 } },
    elle: {},
    updatedAt: '2020-01-01T09:00:00Z',
  };
  dovizBelgesi.set(belge);
  ac(<DovizGecmisi />);
  expect(screen.getByText('46,500 ₺')).toBeTruthy();
  expect(screen.getByText('Döviz fiyatları bir süredir güncellenemedi.')).toBeTruthy();
  const at = new Date(Date.now() - 11 * GUN).toISOString();
  act(() => dovizBelgesi.set({ ...belge, elle: { USDTRY: { at, bayat: true } } }));
  expect(screen.queryByText('46,500 ₺')).toBeNull();
});
