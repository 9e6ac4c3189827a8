/** The campaign card under the gold prices. Being built: it draws nothing yet. */
export function KampanyaKarti() {
  return null;
}
