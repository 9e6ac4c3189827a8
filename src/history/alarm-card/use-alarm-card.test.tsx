import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { showAlert } from '@/platform/alert';
import { alarmKur, type KurmaSonucu } from '@/shell/alarms/changes';
import { AlarmKarti } from './alarm-card';
import { useAlarmCard } from './use-alarm-card';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/shell/alarms/changes', () => ({ alarmIzniAl: async () => true, alarmKur: jest.fn() }));
jest.mock('@/shell/alarms/use-alarms', () => ({ useAlarms: () => ({ alarmlar: [], gecmis: [] }) }));
jest.mock('@/shell/notifications/use-permission', () => ({
  useBildirimIzni: () => ({ izin: 'acik', oku: async () => {}, ac: async () => {} }),
}));

test.each([
  ['kurulamadi', true, 1],
  ['kurulamadi', false, 0],
  ['bekliyor', true, 0],
] as const)('an alarm that ends as "%s", with the page left: %s', async (outcome, left, alerts) => {
  jest.mocked(showAlert).mockClear();
  let end = (_: KurmaSonucu) => {};
  jest.mocked(alarmKur).mockImplementation(
    (_, onKept) =>
      new Promise((resolve) => {
        onKept?.();
        end = resolve;
      }),
  );
  const { result, unmount } = await renderHook(() =>
    useAlarmCard({ kod: 'ATA', ad: 'Ata Lira', satis: 49_500, alis: 49_000 }),
  );
  await act(() => result.current.setTyped('50000'));
  await act(async () => result.current.setAlarm());
  // The phone has it: the next one can be typed and set, while the server may take its time.
  expect([result.current.typed, result.current.busy]).toEqual(['', false]);
  if (left) await unmount();
  await act(async () => end(outcome));
  expect(showAlert).toHaveBeenCalledTimes(alerts);
  if (!left)
    expect([result.current.typed, result.current.message.slice(0, 16)]).toEqual([
      '50000',
      'Alarm kurulamadı',
    ]);
});

test('VoiceOver says once what is missing', async () => {
  const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  await render(<AlarmKarti kod="ATA" ad="Ata Lira" satis={49_500} alis={49_000} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Alarm kur' }));
  await screen.findByText('Bir fiyat gir');
  expect(announced.mock.calls).toEqual([['Bir fiyat gir']]);
});
