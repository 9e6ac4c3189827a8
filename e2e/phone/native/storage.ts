import { byCallback, type Play } from '../engine/modules';

export class Storage {
  readonly plain: Record<string, string> = {};
  readonly secure: Record<string, string> = {};
}

export const play: Play = ({ device }) => {
  const { plain, secure } = device.use(Storage);
  return {
    turbo: {
      PlatformLocalStorage: null,
      RNC_AsyncSQLiteDBStorage: null,
      RNCAsyncStorage: {
        multiGet: byCallback(async (keys: string[]) => keys.map((key) => [key, plain[key] ?? null])),
        multiSet: byCallback(async (pairs: [string, unknown][]) => {
          if (pairs.some(([, value]) => typeof value !== 'string')) throw new Error('Invalid Value');
          Object.assign(plain, Object.fromEntries(pairs));
        }),
        multiRemove: byCallback(async (keys: string[]) => {
          for (const key of keys) delete plain[key];
        }),
        getAllKeys: byCallback(async () => Object.keys(plain)),
      },
    },
    expo: {
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secure[key] ?? null,
        async setValueWithKeyAsync(value: string, key: string) {
          secure[key] = value;
        },
        async deleteValueWithKeyAsync(key: string) {
          delete secure[key];
        },
      },
    },
  };
};
