import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { AppHeader } from './app-header';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 47, bottom: 34 }) }));

async function baslik(degerler: Partial<AppDegerleri> = {}) {
  const store = createAppStore(degerler);
  await render(
    <AppContext value={{ store, actions: {} as AppEylemleri }}>
      <AppHeader />
    </AppContext>,
  );
  return store;
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-05T12:00:00') });
  jest.mocked(router.navigate).mockClear();
});

test('the seal opens the panels by five taps within two and a half seconds, or by holding it', async () => {
  await baslik();
  const muhur = screen.getByTestId('muhur', { includeHiddenElements: true });
  const dokun = async (kere: number, ara: number) => {
    for (let i = 0; i < kere; i++) {
      await tap(muhur);
      await act(() => jest.advanceTimersByTime(ara));
    }
  };
  await dokun(5, 700);
  expect(router.navigate).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(2500));
  await dokun(5, 100);
  expect(router.navigate).toHaveBeenCalledTimes(1);
  await dokun(4, 100);
  expect(router.navigate).toHaveBeenCalledTimes(1);
  await fireEvent(muhur, 'longPress');
  expect(jest.mocked(router.navigate).mock.calls).toEqual([['/giris'], ['/giris']]);
});

test('shows the state of the feed, and the time moves on without a new board', async () => {
  const an = new Date('2026-03-05T11:58:00').toISOString();
  const store = await baslik({ mode: 'live', updatedAtIso: an, degisimAtIso: an, lastUpdate: '11:58' });
  expect(screen.getByText('CANLI')).toBeTruthy();
  expect(screen.getByText('Son güncelleme: 2 dk önce')).toBeTruthy();
  await act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('Son güncelleme: 3 dk önce')).toBeTruthy();

  // Nobody has confirmed the board since yesterday.
  await act(() => store.patch({ fiyatTeyidi: Date.now() - 86_400_000 }));
  expect(screen.getByText('SON FİYAT')).toBeTruthy();
  await act(() => store.patch({ fiyatTeyidi: Date.now(), fiyatEski: true }));
  expect(screen.getByText('SON FİYAT')).toBeTruthy();
  await act(() => store.patch({ priceError: 'x' }));
  expect(screen.getByText('Bağlantı yok — son bilinen fiyatlar')).toBeTruthy();
  expect(screen.queryByText('SON FİYAT')).toBeNull();
  await act(() => store.patch({ updatedAtIso: '' }));
  expect(screen.getByText('Bağlantı yok')).toBeTruthy();

  expect(screen.queryByLabelText('Panelim')).toBeNull();
  await act(() => store.patch({ role: 'kuyumcu' }));
  await tap(screen.getByLabelText('Panelim'));
  expect(router.navigate).toHaveBeenCalledWith('/giris');
});

test.each([
  ['live', 5, 'CANLI'],
  ['live', 15, 'SON FİYAT'],
  ['closed', 900, 'KAPALI'],
  ['manual', 900, 'MANUEL'],
])(
  'a remembered board, "%s" and %i minutes old, is called %s until the first answer',
  async (mode, minutes, badge) => {
    const store = await baslik({ mode, fiyatTeyidi: Date.now() - minutes * 60_000, fiyatHatirlanan: true });
    expect(screen.getByText(badge)).toBeTruthy();
    await act(() => store.patch({ fiyatHatirlanan: false, fiyatTeyidi: Date.now() - 900_000 }));
    expect(screen.getByText('SON FİYAT')).toBeTruthy();
  },
);
