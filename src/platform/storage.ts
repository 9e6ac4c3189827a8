import AsyncStorage from '@react-native-async-storage/async-storage';
import { RUNNING_PLATFORM } from './running-platform';

/**
 * A full iPhone reports a write that failed, and goes on with the new values until the app ends: a bill that is then saved
 * once more would be there twice. So what was stored is put back. Android does that by itself.
 */
async function allOrNothing(keys: readonly string[], work: () => Promise<void>) {
  if (RUNNING_PLATFORM === 'android') return work();
  // A value that can't be read may still be replaced.
  const before = await AsyncStorage.multiGet(keys).catch(() => []);
  try {
    await work();
  } catch (error) {
    // The disk may refuse this too. What the app reads from now on is right all the same.
    for (const [key, value] of before)
      await (value === null ? storage.remove(key) : storage.set(key, value)).catch(() => {});
    throw error;
  }
}

// The phone's key-value store. A missing key reads as null; a store that fails rejects. The two are never mixed up:
// whoever treats a failed read as an empty list loses people's savings with the next write.

export const storage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  async getMany<K extends string>(keys: readonly K[]): Promise<Record<K, string | null>> {
    return Object.fromEntries(await AsyncStorage.multiGet(keys)) as Record<K, string | null>;
  },
  /** All or nothing. */
  setMany: (values: Record<string, string>): Promise<void> =>
    allOrNothing(Object.keys(values), () => AsyncStorage.multiSet(Object.entries(values))),
  /** All or nothing. */
  removeMany: (keys: readonly string[]): Promise<void> =>
    allOrNothing(keys, () => AsyncStorage.multiRemove(keys)),
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
};
