// A browser gives what the page has stored at once.

type Values<K extends string> = Record<K, string | null>;

export function firstRead<K extends string>(keys: readonly K[], use: (values: Values<K>) => void): void {
  let values: Values<K>;
  try {
    values = Object.fromEntries(keys.map((key) => [key, localStorage.getItem(key)])) as Values<K>;
  } catch {
    return;
  }
  use(values);
}

export const readAhead = (_keys: readonly string[]): void => undefined;
