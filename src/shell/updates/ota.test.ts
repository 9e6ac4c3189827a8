import { updates } from '@/platform/lifecycle/updates';

jest.mock('@/platform/lifecycle/updates', () => ({
  updates: { available: jest.fn(), download: jest.fn(), reload: jest.fn() },
}));
jest.mock('@/platform/lifecycle/app-state', () => ({
  onForegroundChange: (tell: (foreground: boolean) => void) => (mockTell = tell),
}));
jest.mock('@/shell/navigation/stacked-screens', () => ({
  screensNow: () => mockScreens,
  ustteEkranVar: () => mockScreens.includes(' '),
}));
const { available, download, reload } = jest.mocked(updates);
let mockTell: (foreground: boolean) => void;
let mockScreens = 'prices';

let ota: typeof import('./ota');
let unfinished: typeof import('@/core/base/unfinished').unfinished;
beforeEach(() => {
  jest.useFakeTimers();
  jest.isolateModules(() => {
    ota = require('./ota');
    ({ unfinished } = require('@/core/base/unfinished'));
  });
  available.mockReset().mockResolvedValue(true);
  download.mockReset().mockResolvedValue(true);
  reload.mockReset().mockRejectedValue(new Error('ignored'));
  mockScreens = 'prices';
});
afterEach(() => jest.useRealTimers());

test('an update takes effect soon after its download', async () => {
  await ota.guncellemeyiUygula();
  jest.advanceTimersByTime(1199);
  expect(reload).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(ota.bekleyenGuncellemeyiUygula()).toBe(false);
});

test('held back by two screens, it waits until both are gone and one of them applies it', async () => {
  const ilk = ota.guncellemeyiErtele();
  const ikinci = ota.guncellemeyiErtele();
  await ota.guncellemeyiUygula();
  jest.runAllTimers();
  ilk();
  ilk();
  expect(ota.bekleyenGuncellemeyiUygula()).toBe(false);
  ikinci();
  jest.runAllTimers();
  expect(reload).not.toHaveBeenCalled();
  expect(ota.bekleyenGuncellemeyiUygula()).toBe(true);
  expect(reload).toHaveBeenCalledTimes(1);
});

describe('in an app that somebody uses', () => {
  const minutesAway = (minutes: number, comesBack = () => {}) => {
    mockTell(false);
    jest.setSystemTime(Date.now() + minutes * 60_000);
    comesBack();
    mockTell(true);
    jest.advanceTimersByTime(1200);
  };

  test('an update waits for a return after a long absence', async () => {
    ota.kullanildi();
    await ota.guncellemeyiUygula();
    jest.runAllTimers();
    minutesAway(4);
    expect(reload).not.toHaveBeenCalled();
    minutesAway(5);
    expect(reload).toHaveBeenCalledTimes(1);
  });

  test('neither does it come over who was away for a moment while it was downloaded', async () => {
    ota.kullanildi();
    await ota.guncellemeyiUygula();
    mockTell(true);
    jest.advanceTimersByTime(1200);
    expect(reload).not.toHaveBeenCalled();
  });

  test('what nobody has gone on with for its time holds it back no longer', async () => {
    unfinished(3_600_000);
    await ota.guncellemeyiUygula();
    minutesAway(59);
    expect(reload).not.toHaveBeenCalled();
    minutesAway(5);
    expect(reload).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['something is unfinished', () => unfinished()],
    ['he has touched it again', () => setTimeout(ota.kullanildi, 1000)],
    ['a notification has opened a tab', () => setTimeout(() => (mockScreens = 'directory'), 1000)],
    ['a page is open', () => (mockScreens = 'prices zakat')],
  ])('not even then while %s', async (_, happens) => {
    ota.kullanildi();
    await ota.guncellemeyiUygula();
    jest.runAllTimers();
    happens();
    minutesAway(60);
    expect(reload).not.toHaveBeenCalled();
  });

  test('nor when a link or a notification has brought him back, which opens its tab first', async () => {
    ota.kullanildi();
    await ota.guncellemeyiUygula();
    jest.runAllTimers();
    minutesAway(60, () => (mockScreens = 'directory'));
    expect(reload).not.toHaveBeenCalled();
    minutesAway(60);
    expect(reload).toHaveBeenCalledTimes(1);
  });

  test('what is touched on a screen that holds an update back does not count', async () => {
    const release = ota.guncellemeyiErtele();
    ota.kullanildi();
    await ota.guncellemeyiUygula();
    release();
    expect(ota.bekleyenGuncellemeyiUygula()).toBe(true);
  });
});

test.each([
  ['no update', () => available.mockResolvedValue(false)],
  ['nothing new downloaded', () => download.mockResolvedValue(false)],
  ['a failed download', () => download.mockRejectedValue(new Error('offline'))],
])('%s: nothing happens', async (_, kur) => {
  kur();
  await ota.guncellemeyiUygula();
  jest.runAllTimers();
  expect(ota.bekleyenGuncellemeyiUygula()).toBe(false);
  expect(reload).not.toHaveBeenCalled();
});

test('a closing screen waits for the check, but not for ever, and not for one that never began', async () => {
  await ota.guncellemeKontroluBitsin(3000);
  download.mockReturnValue(new Promise(() => undefined));
  void ota.guncellemeyiUygula();
  const bitti = jest.fn();
  void ota.guncellemeKontroluBitsin(3000).then(bitti);
  await jest.advanceTimersByTimeAsync(2999);
  expect(bitti).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(bitti).toHaveBeenCalled();
});
