// For tests: an empty phone before each, with secure storage and the permission for notifications.
import AsyncStorage from '@react-native-async-storage/async-storage';
import { type FakeReply, fakeServer } from '@/core/api/fake-server';
import { sleep } from '@/core/base/async';
import { type OrtakDurum, sunucuGrubu } from '@/core/goldday/group';
import { sample } from '@/core/goldday/sample';
import { STAND_IN_KEYS } from '@/platform/notifications/notification-stand-in';
import { notifications } from '@/platform/notifications/notifications';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';
import { gunKaydet } from './groups';
import { GUNLER_ANAHTARI, gunleriOku, sirala } from './list';

export const { telefon, cevap } = jest.requireMock<
  typeof import('@/platform/notifications/__mocks__/notifications')
>('@/platform/notifications/notifications');

export const secrets = new Map<string, string>();

export const storedText = async () => (await AsyncStorage.getItem(GUNLER_ANAHTARI)) ?? '';
export const putGroups = (...groups: object[]) =>
  AsyncStorage.setItem(GUNLER_ANAHTARI, JSON.stringify(groups));
export const scheduledIds = async () => (await notifications.scheduled()).map(({ id }) => id).sort();

const facilities = { storage, secureStorage, notifications };
const whole = { storage: { ...storage }, notifications: { ...notifications } };

/** Every call of the phone that the store makes. */
export const CALLS = [
  ...['storage.getMany', 'storage.setMany', 'secureStorage.get', 'secureStorage.set', 'secureStorage.remove'],
  ...['permission', 'schedule', 'cancel', 'scheduled'].map((name) => `notifications.${name}`),
];

/** Makes the n-th call from now fail, or every one. Gives a way to ask whether it came to that. */
export function breakCall(name: string, nth?: number): () => boolean {
  const [facility, method] = name.split('.') as [keyof typeof facilities, string];
  const calls = facilities[facility] as unknown as Record<string, (...args: unknown[]) => unknown>;
  const real = calls[method]!;
  let count = 0;
  calls[method] = (...args) => {
    count += 1;
    return count === (nth ?? count) ? Promise.reject(new Error('broken')) : real(...args);
  };
  return () => count >= (nth ?? 1);
}

export function mend() {
  Object.assign(storage, whole.storage);
  Object.assign(notifications, whole.notifications);
  secureStorage.get = async (key) => secrets.get(key) ?? null;
  secureStorage.set = async (key, value) => void secrets.set(key, value);
  secureStorage.remove = async (key) => void secrets.delete(key);
}

export async function emptyPhone() {
  await sirala(() => undefined);
  mend();
  await AsyncStorage.clear();
  secrets.clear();
  telefon.clear();
  telefon.setItem(STAND_IN_KEYS.permission, 'acik');
  cevap.mockClear();
}

/** Until the store has also done what nobody waits for. */
export async function atRest() {
  await sleep(0);
  await sirala(() => undefined);
}

/** The phone goes on while its requests wait; `answer` ends that. */
export function slowServer(...replies: FakeReply[]) {
  const asked = fakeServer(...replies);
  const quick = globalThis.fetch;
  let answer = () => {};
  const gate = new Promise<void>((open) => {
    answer = open;
  });
  globalThis.fetch = jest.fn((...request: Parameters<typeof fetch>) => gate.then(() => quick(...request)));
  return { asked, answer };
}

// ---- What the server says, and a shared group of the phone's own

export const OFFLINE = new Error('Network request failed');
export const PAGE = { body: '<html>Otel</html>' };
/** A proxy, while the chamber behind it is away. */
export const NO_SUCH_PAGE = { status: 404, body: '404 page not found' };
export const refused = (status: number) => ({ status, body: { status: false, message: 'Hayır' } });
export const copy = (more = {}, guncelleme = 2) => ({
  body: { grup: { ...sunucuGrubu(sample()), ...more }, guncelleme },
});
export const CREATED = { body: { kod: 'yenikodd', anahtar: 'yeni-anahtar', guncelleme: 9 } };

export const own = (ortak: Partial<OrtakDurum> = {}) =>
  gunKaydet(
    sample({
      getirenler: { a: ['b'] },
      ortak: { kod: 'abcdefgh', anahtar: 'gizli', guncelleme: 1, ...ortak },
    }),
  );
export const IN_STEP = { kod: 'abcdefgh', anahtar: 'gizli', guncelleme: 2 };
export const stored = async () => (await gunleriOku())[0]!;
