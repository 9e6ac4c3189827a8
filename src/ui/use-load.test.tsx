import { act, renderHook } from '@testing-library/react-native';
import { useLoad } from './use-load';

async function mount(first: string | null = 'a') {
  const calls: { key: string; resolve(value: string): void; reject(error: unknown): void }[] = [];
  const shown: [string | null, string | undefined][] = [];
  const hook = await renderHook(
    (token: string | null) => {
      const load = useLoad(
        token,
        (key) => new Promise<string>((resolve, reject) => calls.push({ key, resolve, reject })),
      );
      shown.push([token, load.value]);
      return load;
    },
    { initialProps: first },
  );
  return {
    ...hook,
    calls,
    shown,
    answer: (n: number, value: string) => act(async () => calls[n]!.resolve(value)),
    fail: (n: number) => act(async () => calls[n]!.reject(new Error('offline'))),
    reload: () => act(async () => void hook.result.current.reload()),
  };
}

test('the last good value stays beside an error, until a retry succeeds', async () => {
  const { result, answer, fail, reload } = await mount();
  expect(result.current).toMatchObject({ value: undefined, error: null, loading: true });
  await answer(0, 'one');
  await reload();
  expect(result.current).toMatchObject({ value: 'one', loading: true });
  await fail(1);
  expect(result.current).toMatchObject({ value: 'one', error: { message: 'offline' }, loading: false });
  await reload();
  await answer(2, 'two');
  expect(result.current).toMatchObject({ value: 'two', error: null, loading: false });
});

test('the latest-started load wins, over an older answer and an older failure', async () => {
  const { result, answer, fail, reload } = await mount();
  await reload();
  await reload();
  await answer(2, 'new');
  await answer(0, 'old');
  await fail(1);
  expect(result.current).toMatchObject({ value: 'new', error: null, loading: false });
});

test('nothing of a former key shows: not its value, its late answer or its late save', async () => {
  const { result, answer, reload, rerender, calls, shown } = await mount();
  await answer(0, 'of a');
  await reload();
  const former = result.current;
  await rerender('b');
  await answer(1, 'late of a');
  await act(() => former.set('saved for a'));
  expect(shown.filter(([key, value]) => key === 'b' && value !== undefined)).toEqual([]);
  await answer(2, 'of b');
  expect([calls[2]!.key, result.current.value]).toEqual(['b', 'of b']);
});

test('a load begun before a change does not undo it, but is made again', async () => {
  const { result, answer, calls } = await mount();
  await answer(0, 'one');
  let reloaded: string | null | undefined;
  await act(async () => void result.current.reload().then((value) => (reloaded = value)));
  await act(() => result.current.set((value) => `${value}, marked`));
  await answer(1, 'one');
  expect([result.current.value, reloaded, calls.length]).toEqual(['one, marked', undefined, 3]);
  await answer(2, 'one, marked, and a new one');
  expect([result.current.value, reloaded]).toEqual(Array(2).fill('one, marked, and a new one'));
});

test('nothing loads without a key, or after unmounting', async () => {
  const { result, reload, rerender, unmount, calls } = await mount(null);
  await reload();
  expect([calls.length, result.current.loading]).toEqual([0, false]);
  await rerender('a');
  await unmount();
  await reload();
  expect(calls).toHaveLength(1);
});
