import { act, render, screen } from '@testing-library/react-native';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { OzetSayfa } from './summary';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));

test('a summary that stays open over midnight is no longer called today’s', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 23, 59) });
  await render(
    <AppContext value={{ store: createAppStore({}), actions: {} as AppEylemleri }}>
      <OzetSayfa ozet={{ id: 'ozet-1', tarih: '2026-03-10', seri: [], urunler: [] }} ust={0} />
    </AppContext>,
  );
  screen.getByText('BUGÜN · ŞU AN');
  await act(() => jest.advanceTimersByTimeAsync(90_000));
  screen.getByText('10 MART SALI · KAPANIŞ');
});
