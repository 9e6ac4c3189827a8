import { act, renderHook } from '@testing-library/react-native';
import { readFeed } from '@/core/stories/feed';
import { gorulduIsaretle } from '@/stories/store';
import { hikayeliKuyumcular, useHikayeliKuyumcular } from './use-rings';

let mockReturn: () => void;
jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/platform/lifecycle/app-state', () => ({
  onReturn: (work: () => void) => {
    mockReturn = work;
    return () => {};
  },
}));

const DAY = 86_400_000;
const group = (tur: string, jewelerId: number | undefined, ...ages: number[]) => ({
  anahtar: `${tur}-${jewelerId}`,
  tur,
  jewelerId,
  hikayeler: ages.map((age, i) => ({
    id: `${jewelerId}-${i}`,
    tarih: new Date(Date.now() - age).toISOString(),
  })),
});
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a ring needs a jeweler’s story younger than a day', () => {
  const gruplar = [
    group('kuyumcu', 1, DAY),
    group('kuyumcu', 2, DAY - 1),
    group('kuyumcu', 3, -1000),
    { ...group('kuyumcu', 4), hikayeler: [{ id: 'x', tarih: 'dün' }] },
    group('kuyumcu', undefined, 0),
    group('oda', 5, 0),
  ];
  expect(Object.fromEntries(hikayeliKuyumcular(readFeed({ gruplar }), Date.now()))).toEqual({
    2: false,
    3: false,
  });
});

test('all screens share one refresh a minute; rings follow the seen marks, and end without the server', async () => {
  const gruplar = [group('kuyumcu', 12, 0, 0), group('kuyumcu', 7, DAY - 45_000)];
  const fetched = jest.fn().mockResolvedValueOnce(new Response(JSON.stringify({ gruplar })));
  globalThis.fetch = fetched.mockRejectedValue(new TypeError('offline'));
  await renderHook(useHikayeliKuyumcular);
  await pass(30_000);
  const { result } = await renderHook(useHikayeliKuyumcular);
  await act(() => gorulduIsaretle('12-0'));
  expect(Object.fromEntries(result.current)).toEqual({ 12: false, 7: false });
  await act(() => gorulduIsaretle('12-1'));
  expect(result.current.get('12')).toBe(true);
  expect(fetched).toHaveBeenCalledTimes(1);

  await pass(30_000);
  await act(async () => mockReturn());
  expect(fetched).toHaveBeenCalledTimes(2);
  expect(Object.fromEntries(result.current)).toEqual({ 12: true });
});
