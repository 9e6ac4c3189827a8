import * as SecureStore from 'expo-secure-store';

// Short secrets, encrypted by the phone. A missing key reads as null; a store that fails rejects.

export const secureStorage = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
