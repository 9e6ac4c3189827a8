// A browser gives what the page has stored at once.

type Degerler<K extends string> = Record<K, string | null>;

export function firstRead<K extends string>(keys: readonly K[], use: (values: Degerler<K>) => void): void {
  let values: Degerler<K>;
  try {
    values = Object.fromEntries(keys.map((key) => [key, localStorage.getItem(key)])) as Degerler<K>;
  } catch {
    return;
  }
  use(values);
}

export const readAhead = (_keys: readonly string[]): void => undefined;
