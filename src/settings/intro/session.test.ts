import { sleep } from '@/core/base/async';
import { updates } from '@/platform/lifecycle/updates';
import { storage } from '@/platform/storage';
import { tanitimGosterilmeli } from '@/shell/device/intro-flags';
import { pushBaslat } from '@/shell/notifications/push';
import { guncellemeyiUygula } from '@/shell/updates/ota';
import { gateShut } from '@/shell/updates/shut';
import { tanitimAcildi } from './session';

jest.mock('@/shell/notifications/push', () => ({ pushBaslat: jest.fn(async () => undefined) }));
jest.mock('@/platform/lifecycle/updates', () => ({
  updates: {
    available: jest.fn(),
    download: jest.fn(async () => true),
    reload: jest.fn(async () => undefined),
  },
}));

const gec = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('the question for notifications comes after the first intro, once the search for updates is over', async () => {
  jest.mocked(updates.available).mockImplementation(() => sleep(2000).then(() => false));
  const kapat = tanitimAcildi(true);
  void guncellemeyiUygula();
  await gec(500);
  expect(await storage.get('tavu_tanitim_gosterildi')).toBe('1');
  expect(await storage.get('tavu_tanitim_bitti')).toBeNull();
  kapat(true);
  await gec(1400);
  expect(await storage.get('tavu_tanitim_bitti')).toBe('1');
  expect(pushBaslat).not.toHaveBeenCalled();
  await gec(200);
  expect(pushBaslat).toHaveBeenCalledTimes(1);
});

test('a downloaded update waits for the intro to close, and restarts the app in place of the question', async () => {
  jest.mocked(updates.available).mockResolvedValue(true);
  const kapat = tanitimAcildi(true);
  await guncellemeyiUygula();
  await gec(5000);
  expect(updates.reload).not.toHaveBeenCalled();
  kapat(true);
  await gec(0);
  expect(updates.reload).toHaveBeenCalledTimes(1);
  expect(pushBaslat).not.toHaveBeenCalled();
});

test('an intro that the gate closes is not finished: it asks nothing, and opens again after the update', async () => {
  const close = tanitimAcildi(true);
  gateShut.set(true);
  close(true);
  gateShut.set(false);
  await gec(5000);
  expect(pushBaslat).not.toHaveBeenCalled();
  expect(await tanitimGosterilmeli()).toBe(true);
});

test.each([
  ['was opened from the settings', false, true],
  ['nobody has left', true, false],
])('an intro that %s asks nothing when it closes', async (_, first, left) => {
  tanitimAcildi(first)(left);
  await gec(5000);
  expect(pushBaslat).not.toHaveBeenCalled();
});
