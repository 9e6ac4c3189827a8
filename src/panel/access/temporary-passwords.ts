const KODLAR = ['GECICI_SIFRE_SURESI_DOLDU', 'GECICI_SIFRE_IPTAL'];

export const GECICI_GIRIS_IPUCU =
  "Geçici şifrenle giremiyorsan başka bir bağlantıdan (ör. mobil veri) dene ya da Oda'dan (çalışansan mağaza sahibinden) yeni şifre iste.";

export const geciciSifreHatasiMi = (kod: string | null | undefined): boolean => !!kod && KODLAR.includes(kod);

/** Judges what a user typed: blanks, dots and hyphens between the digits don't matter. */
export const geciciSifreYazimiMi = (yazilan: string): boolean =>
  /^k\d{6}$/i.test(yazilan.replace(/[\s\u00a0.-]/g, ''));
