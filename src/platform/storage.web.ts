// The browser's twin: the same promises over the page's local storage, with its many-key writes undone when one fails.

const restore = (before: [string, string | null][]) => {
  for (const [key, value] of before) {
    try {
      if (value === null) localStorage.removeItem(key);
      else localStorage.setItem(key, value);
    } catch {
      // Nothing more can be done; the caller hears of the first failure.
    }
  }
};

function allOrNothing(keys: readonly string[], work: (key: string) => void) {
  const before: [string, string | null][] = [];
  try {
    for (const key of keys) {
      before.push([key, localStorage.getItem(key)]);
      work(key);
    }
  } catch (error) {
    restore(before);
    throw error;
  }
}

export const storage = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(key),
  set: async (key: string, value: string): Promise<void> => localStorage.setItem(key, value),
  remove: async (key: string): Promise<void> => localStorage.removeItem(key),
  async getMany<K extends string>(keys: readonly K[]): Promise<Record<K, string | null>> {
    return Object.fromEntries(keys.map((key) => [key, localStorage.getItem(key)])) as Record<
      K,
      string | null
    >;
  },
  setMany: async (values: Record<string, string>): Promise<void> =>
    allOrNothing(Object.keys(values), (key) => localStorage.setItem(key, values[key] as string)),
  removeMany: async (keys: readonly string[]): Promise<void> =>
    allOrNothing(keys, (key) => localStorage.removeItem(key)),
  keys: async (): Promise<readonly string[]> => Object.keys(localStorage),
};
