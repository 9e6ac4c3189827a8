import AsyncStorage from '@react-native-async-storage/async-storage';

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
  setMany: (values: Record<string, string>): Promise<void> => AsyncStorage.multiSet(Object.entries(values)),
  /** All or nothing. */
  removeMany: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove(keys),
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
};
