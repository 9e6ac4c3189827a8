/** A request that could not be made at all, made outside the server's client. */
const agHatasiMi = (hata: unknown): boolean =>
  hata instanceof TypeError && /network|failed to fetch|load failed/i.test(hata.message);

/** What the user is told of any failure in the panels. */
export function hataMesaji(hata: unknown): string {
  if (agHatasiMi(hata)) return 'Bağlantı kurulamadı — internetini kontrol edip tekrar dene.';
  return hata instanceof Error ? hata.message : 'Bilinmeyen hata';
}

/** The server was not reached, or did not answer: nothing was said about the account. */
export const baglantiHatasiMi = (hata: unknown): boolean =>
  agHatasiMi(hata) || /sunucuya ulaşılamadı|sunucu yanıt vermedi|bağlantı kurulamadı/i.test(hataMesaji(hata));
