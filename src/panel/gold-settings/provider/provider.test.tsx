import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import { lastAlert } from '@/panel/access/test-panel';
import { altinAyarApi } from './api';
import { useAltinAyar } from './context';
import { createSession } from './session/session';
import { ornekDurum, testTool } from './test-tool';
import { useClock, useSessionLife } from './use-timers';

let mockFocused = true;
const mockListeners = new Set<(foreground: boolean) => void>();

jest.mock('expo-router', () => ({ useIsFocused: () => mockFocused }));
jest.mock('@/platform/alert');
jest.mock('@/core/base/steady-clock', () => ({ steadyNow: () => Date.now() }));
jest.mock('@/platform/lifecycle/app-state', () => {
  const onForegroundChange = (listener: (foreground: boolean) => void) => {
    mockListeners.add(listener);
    return () => void mockListeners.delete(listener);
  };
  return {
    onForegroundChange,
    onReturn: (listener: () => void) => onForegroundChange((foreground) => foreground && listener()),
  };
});

const { open, redraw, tool, dispatch, requests, answer, answerStatus, agree } = testTool();
const NOTE = { tur: 'notDegisti', metin: 'benim' } as const;

const setForeground = (foreground: boolean) =>
  act(async () => {
    for (const listener of mockListeners) listener(foreground);
  });

test('outside the provider the hook says so', async () => {
  const quiet = jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(renderHook(useAltinAyar)).rejects.toThrow('AltinAyarSaglayici yok');
  quiet.mockRestore();
});

test('nothing loads before the tool is shown, and its editing outlives a change of tab and of token', async () => {
  await open(null, { aktif: false, durum: null });
  expect([requests.length, tool().yukleniyor]).toEqual([0, false]);
  await redraw({ aktif: true });
  expect([requests.length, tool().yukleniyor]).toEqual([1, true]);
  const oda = { var: true, liste: hesapTablosu(ornekKural(), ORNEK_HAM) };
  await answerStatus(ornekDurum({ mod: 'oda', oda }));
  expect(tool()).toMatchObject({
    yukleniyor: false,
    esikCipli: true,
    baglam: { odaGoster: true, esitleme: null },
  });

  const { api } = tool();
  await dispatch(NOTE);
  await redraw({ aktif: false });
  expect(tool().api).toBe(api);
  await redraw({ token: 'yeni' });
  await act(async () => void tool().yayinla());
  expect(requests.at(-1)).toMatchObject({ token: 'yeni', body: { kural: { not14: 'benim' } } });
});

test("another account starts afresh, and the first one's last change is kept under its own name", async () => {
  await open(null, { rol: 'kuyumcu', kullanici: 7 });
  expect([tool().esikCipli, tool().api.gecis, tool().api.kaynakGec]).toEqual([false, undefined, undefined]);
  await dispatch(NOTE);
  await redraw({ kullanici: 8, token: 'öteki' });
  expect(tool().st).toBeNull();
  expect((await answerStatus()).token).toBe('öteki');
  expect(tool().v?.taslakTemiz).toBe(true);
  expect(await AsyncStorage.getAllKeys()).toEqual(['tavu_altin_taslak_v1:kuyumcu:7']);

  await redraw({ kullanici: 7, kilit: 'Vekalet' });
  await answerStatus();
  expect(tool().v?.taslakTemiz).toBe(true);
  await redraw({ kilit: null });
  await answerStatus();
  expect(tool().st?.taslak.not14).toBe('benim');
});

test('an app that goes to the background stores the draft at once', async () => {
  await open(null);
  await dispatch(NOTE);
  await setForeground(false);
  expect(await AsyncStorage.getItem('tavu_altin_taslak_v1:super:1')).toContain('benim');
});

test('answers that say nothing neither drop the editing nor read as a save', async () => {
  await open(null);
  await dispatch(NOTE, { tur: 'gozdenAc' });
  await agree();
  await act(async () => void tool().yayinla());
  await answer('POST /api/admin/altin-ayar', {});
  await answerStatus({});
  expect(lastAlert()).toMatch(/^Kayıt: .* kaydedilmiş olabilir/);
  expect(tool().st).toMatchObject({ denetim: 'tamam', bildirim: null, taslak: { not14: 'benim' } });
});

describe('time', () => {
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  beforeEach(() => void jest.useFakeTimers());
  afterEach(() => {
    jest.useRealTimers();
    mockFocused = true;
  });

  test('the status is read each minute in sight, and on every return but a very quick one', async () => {
    const durum = jest.fn(async () => ({}));
    const session = createSession(
      { rol: 'super', kullanici: 1, locked: false },
      { ...altinAyarApi('super', ''), durum },
    );
    const { rerender, unmount } = await renderHook((aktif: boolean) => useSessionLife(session, aktif), {
      initialProps: true,
    });
    async function readsDuring(step: () => unknown) {
      durum.mockClear();
      await step();
      return durum.mock.calls.length;
    }

    expect(durum).toHaveBeenCalledTimes(1);
    expect(await readsDuring(() => wait(123_000))).toBe(2);
    expect(await readsDuring(() => setForeground(true))).toBe(0);
    await wait(1);
    expect(await readsDuring(() => setForeground(true))).toBe(1);

    await rerender(false);
    expect(await readsDuring(() => wait(120_000))).toBe(0);
    expect(await readsDuring(() => setForeground(true))).toBe(0);
    expect(await readsDuring(() => rerender(true))).toBe(1);

    mockFocused = false;
    await rerender(true);
    expect(await readsDuring(() => wait(120_000))).toBe(0);
    mockFocused = true;
    expect(await readsDuring(() => rerender(true))).toBe(1);

    await unmount();
    expect(await readsDuring(() => wait(120_000))).toBe(0);
  });

  test('the clock ticks just after the undo offer has ended', async () => {
    const start = Date.now();
    const end = start + 40_000;
    const { result } = await renderHook(() => useClock(true, end));
    await wait(40_000);
    expect(result.current).toBeLessThanOrEqual(end);
    await wait(50);
    expect(result.current).toBe(end + 50);
  });
});
