/** The currency page of the prices tab; it has no rates to show yet. */
export function DovizListesi() {
  return null;
}
