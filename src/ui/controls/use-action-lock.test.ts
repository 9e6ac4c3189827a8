import { act, renderHook } from '@testing-library/react-native';
import { useIslemKilidi } from './use-action-lock';

test('a card that was closed while it saved, and opened again, sends no second save', async () => {
  let saved = () => {};
  const save = jest.fn(() => new Promise<void>((done) => (saved = done)));
  const first = await renderHook(() => useIslemKilidi('hours'));
  await act(() => void first.result.current.calistir(save));
  await first.unmount();

  const { result } = await renderHook(() => useIslemKilidi('hours'));
  expect(result.current.mesgul).toBe(true);
  await act(() => result.current.calistir(save));
  expect(save).toHaveBeenCalledTimes(1);
  await act(() => saved());
  expect(result.current.mesgul).toBe(false);
  await act(() => void result.current.calistir(save));
  expect(save).toHaveBeenCalledTimes(2);
});
