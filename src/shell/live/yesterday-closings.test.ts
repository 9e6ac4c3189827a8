import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { getDunkuKapanis } from '@/core/api/public';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { useDunkuKapanis } from './yesterday-closings';

jest.mock('@/core/api/public');
const getir = jest.mocked(getDunkuKapanis);

const store = createAppStore();
const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(AppContext, { value: { store, actions: {} as AppEylemleri } }, children);

afterEach(() => jest.useRealTimers());

test('closings are read once a day, again after a failure, and anew after midnight', async () => {
  jest.useFakeTimers({ now: new Date(2025, 2, 5, 23, 58) });
  const ac = async () => {
    const { result, unmount } = await renderHook(useDunkuKapanis, { wrapper });
    await act(async () => undefined);
    return { result, unmount };
  };
  getir.mockRejectedValueOnce(new Error('ağ yok'));
  const ilk = await ac();
  expect(ilk.result.current).toBeNull();
  await ilk.unmount();

  getir.mockResolvedValueOnce({ ATA: 49_000 });
  const { unmount } = await ac();
  await unmount();
  const acik = await ac();
  expect(acik.result.current).toEqual({ ATA: 49_000 });
  expect(getir).toHaveBeenCalledTimes(2);

  let gelsin: (kapanislar: Record<string, number>) => void = () => undefined;
  getir.mockReturnValueOnce(
    new Promise((bitti) => {
      gelsin = bitti;
    }),
  );
  await act(() => jest.advanceTimersByTimeAsync(3 * 60_000));
  expect(acik.result.current).toBeNull();
  await act(async () => gelsin({ ATA: 49_500 }));
  expect(acik.result.current).toEqual({ ATA: 49_500 });
  expect(getir).toHaveBeenCalledTimes(3);

  // A board that could not be renewed since the day before yesterday says nothing of today.
  const written = (day: number) => new Date(2025, 2, day, 12).toISOString();
  await act(async () => store.patch({ fiyatEski: true, updatedAtIso: written(4) }));
  expect(acik.result.current).toBeNull();
  await act(async () => store.patch({ updatedAtIso: written(6) }));
  expect(acik.result.current).toEqual({ ATA: 49_500 });
});
