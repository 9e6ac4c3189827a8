import { act, render, screen } from '@testing-library/react-native';
import { tap } from '@/ui/test-screen';
import { BenKimim } from './member-sheet';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
  initialWindowMetrics: null,
}));

test('while a joining is on its way nobody else is picked, and it cannot be called off unheard', async () => {
  let joined = () => {};
  const sec = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        joined = resolve;
      }),
  );
  const vazgec = jest.fn();
  const uyeler = [
    { id: 'a', ad: 'Ayşe' },
    { id: 'b', ad: 'Fatma' },
  ];
  await render(
    <BenKimim baslik="Katıl" uyeler={uyeler} sec={sec} vazgec={vazgec} vazgecYazi="Vazgeç, katılma" />,
  );
  for (const text of ['Ayşe', 'Fatma', 'Vazgeç, katılma']) await tap(screen.getByText(text));
  expect([sec.mock.calls, vazgec.mock.calls]).toEqual([[['a']], []]);

  await act(async () => joined());
  await tap(screen.getByText('Vazgeç, katılma'));
  expect(vazgec).toHaveBeenCalledTimes(1);
});
