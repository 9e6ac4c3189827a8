import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { AppHeader } from './app-header';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
jest.mock('@expo/vector-icons/Ionicons', () => () => null);
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 47, bottom: 34 }) }));

function baslik(degerler: Partial<AppDegerleri> = {}) {
  const store = createAppStore(degerler);
  render(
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

test('the seal opens the panels by five taps within two and a half seconds, or by holding it', () => {
  baslik();
  const muhur = screen.getByTestId('muhur', { includeHiddenElements: true });
  const dokun = (kere: number, ara: number) => {
    for (let i = 0; i < kere; i++) {
      fireEvent.press(muhur);
      act(() => jest.advanceTimersByTime(ara));
    }
  };
  dokun(5, 700);
  expect(router.navigate).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(2500));
  dokun(5, 100);
  expect(router.navigate).toHaveBeenCalledTimes(1);
  dokun(4, 100);
  expect(router.navigate).toHaveBeenCalledTimes(1);
  fireEvent(muhur, 'longPress');
  expect(jest.mocked(router.navigate).mock.calls).toEqual([['/giris'], ['/giris']]);
});

test('shows the state of the feed, and the time moves on without a new board', () => {
  const an = new Date('2026-03-05T11:58:00').toISOString();
  const store = baslik({ mode: 'live', updatedAtIso: an, degisimAtIso: an, lastUpdate: '11:58' });
  expect(screen.getByText('CANLI')).toBeTruthy();
  expect(screen.getByText('Son güncelleme: 2 dk önce')).toBeTruthy();
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('Son güncelleme: 3 dk önce')).toBeTruthy();

  // Nobody has confirmed the board since yesterday.
  act(() => store.patch({ fiyatTeyidi: Date.now() - 86_400_000 }));
  expect(screen.getByText('SON FİYAT')).toBeTruthy();
  act(() => store.patch({ fiyatTeyidi: Date.now(), fiyatEski: true }));
  expect(screen.getByText('SON FİYAT')).toBeTruthy();
  act(() => store.patch({ priceError: 'x' }));
  expect(screen.getByText('Bağlantı yok — son bilinen fiyatlar')).toBeTruthy();
  expect(screen.queryByText('SON FİYAT')).toBeNull();
  act(() => store.patch({ updatedAtIso: '' }));
  expect(screen.getByText('Bağlantı yok')).toBeTruthy();

  expect(screen.queryByLabelText('Panelim')).toBeNull();
  act(() => store.patch({ role: 'kuyumcu' }));
  fireEvent.press(screen.getByLabelText('Panelim'));
  expect(router.navigate).toHaveBeenCalledWith('/giris');
});
