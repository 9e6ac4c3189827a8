export const BAGLANTI_YOK = 'Sunucuya ulaşılamadı — internet bağlantını kontrol et.';

/** The phone's storage has refused a write. What it says itself is in English, and a full phone is nearly always why. */
export const YAZILAMADI = 'Telefona kaydedilemedi. Yer kalmamış olabilir: biraz yer açıp tekrar dene.';

/** How Expo, React Native and the browsers say that a request could not be made. */
const NO_REQUEST =
  /^(fetch failed|Network request (failed|timed out)|Failed to fetch|Load failed|NetworkError)/;

/** What to tell the user about a failure. */
export function hataMetni(hata: unknown, yoksa: string): string {
  if (!(hata instanceof Error)) return yoksa;
  if (NO_REQUEST.test(hata.message)) return BAGLANTI_YOK;
  // Any other TypeError, a malformed row's say, has an English text of the engine's own.
  return (!(hata instanceof TypeError) && hata.message) || yoksa;
}
