import { updates } from '@/platform/lifecycle/updates';

jest.mock('@/platform/lifecycle/updates', () => ({
  updates: { available: jest.fn(), download: jest.fn(), reload: jest.fn() },
}));
const { available, download, reload } = jest.mocked(updates);

let ota: typeof import('./ota');
beforeEach(() => {
  jest.useFakeTimers();
  jest.isolateModules(() => {
    ota = require('./ota');
  });
  available.mockReset().mockResolvedValue(true);
  download.mockReset().mockResolvedValue(true);
  reload.mockReset().mockRejectedValue(new Error('ignored'));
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
