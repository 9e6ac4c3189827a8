import { byCallback, type Play } from '../engine/modules';

/** Longer values have a file of their own (RNCAsyncStorage.mm, `RCTInlineValueThreshold`). */
const INLINE = 1024;

export class Storage {
  readonly plain: Record<string, string> = {};
  readonly secure: Record<string, string> = {};
  /** What an iPhone's disk still holds of the keys that it could not write. Null stands for a missing one. */
  readonly unwritten: Record<string, string | null> = {};
}

export const play: Play = ({ device }) => {
  const { plain, secure, unwritten } = device.use(Storage);
  const put = (key: string, value: string | null) => {
    if (value === null) delete plain[key];
    else plain[key] = value;
  };
  // What was only in memory went with the app.
  for (const [key, value] of Object.entries(unwritten)) put(key, value);
  const written = (keys: string[]) => {
    for (const key of keys) delete unwritten[key];
  };
  written(Object.keys(unwritten));

  /**
   * Android takes a failed write back. An iPhone reports it, and goes on with the new value: RNCAsyncStorage.mm,
   * `_writeEntry` (line 611). Only a long value in place of none or of a short one stays out.
   */
  const failing = (pairs: [string, string | null][]) => {
    if (device.os === 'android') return;
    for (const [key, value] of pairs) {
      const before = plain[key] ?? null;
      if (value && value.length > INLINE && (before?.length ?? 0) <= INLINE) continue;
      if (!(key in unwritten)) unwritten[key] = before;
      put(key, value);
    }
  };

  return {
    turbo: {
      PlatformLocalStorage: null,
      RNC_AsyncSQLiteDBStorage: null,
      RNCAsyncStorage: {
        multiGet: byCallback(async (keys: string[]) => keys.map((key) => [key, plain[key] ?? null])),
        multiSet: byCallback(async (pairs: [string, string][]) => {
          if (pairs.some(([, value]) => typeof value !== 'string')) throw new Error('Invalid Value');
          Object.assign(plain, Object.fromEntries(pairs));
          written(pairs.map(([key]) => key));
        }, failing),
        multiRemove: byCallback(
          async (keys: string[]) => {
            for (const key of keys) delete plain[key];
            written(keys);
          },
          (keys) => failing(keys.map((key) => [key, null])),
        ),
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
