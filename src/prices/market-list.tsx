/** The live market page of the prices tab; it has no quotes to show yet. */
export function PiyasaListesi() {
  return null;
}
