import { act, render, screen } from '@testing-library/react-native';
import { alarmOlustur } from '@/core/alarms/record';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { AlarmGecmisi } from './alarm-history';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('@/ui/icon', () => ({ Icon: () => null }));

test('an alarm that rang today is yesterday’s after midnight', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 23, 59) });
  const rung = {
    ...alarmOlustur('ATA', 'ATA LİRA', 'ust', 50_000, 'satis'),
    gorulen: 50_100,
    at: Date.now(),
  };
  await render(
    <AppContext value={{ store: createAppStore({}), actions: {} as AppEylemleri }}>
      <AlarmGecmisi gecmis={[rung]} />
    </AppContext>,
  );
  screen.getByText('Bugün, yaklaşık 23:59');
  await act(() => jest.advanceTimersByTimeAsync(90_000));
  screen.getByText('Dün, yaklaşık 23:59');
});
