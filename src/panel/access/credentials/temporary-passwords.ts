import type { KimlikBilgisi } from '@/core/api/records';

/** What the server generates for a first login. It alone knows whether one still holds. */
export const GECICI_SIFRE_RE = /^k\d{6}$/;

/** The server's refusals of one that has expired or was withdrawn. */
export const GECICI_SIFRE_KODLARI = ['GECICI_SIFRE_SURESI_DOLDU', 'GECICI_SIFRE_IPTAL'];

export const GECICI_SIFRE_NOTU = 'İlk girişte değiştirilir · 7 gün geçerli';

export const GECICI_GIRIS_IPUCU =
  "Geçici şifrenle giremiyorsan başka bir bağlantıdan (ör. mobil veri) dene ya da Oda'dan (çalışansan mağaza sahibinden) yeni şifre iste.";

export const geciciSifreMi = (sifre: string): boolean => GECICI_SIFRE_RE.test(sifre);

/** For the eye only: whatever is copied or sent stays ungrouped. */
export const sifreGoster = (sifre: string): string =>
  geciciSifreMi(sifre) ? `k ${sifre.slice(1, 4)} ${sifre.slice(4)}` : sifre;

/** What goes out for a typed password: one typed just as it is shown above goes without the blanks. */
export function gidenSifre(yazilan: string): string {
  const duz = yazilan.replaceAll(' ', '');
  return sifreGoster(duz) === yazilan ? duz : yazilan;
}

export const sifreOkunusu = (sifre: string): string => [...sifre].join(' ');

/** Judges what a user typed: blanks, dots and hyphens between the digits don't matter. */
export const geciciSifreYazimiMi = (yazilan: unknown): boolean =>
  /^[kK]\d{6}$/.test(String(yazilan).replace(/[\s.-]/g, ''));

export const geciciSifreHatasiMi = (kod: string | null | undefined): boolean =>
  !!kod && GECICI_SIFRE_KODLARI.includes(kod);

export const kimlikMesaji = (
  uygulama: string,
  { username, password }: KimlikBilgisi,
  ek?: string | null,
): string =>
  `${uygulama} giriş bilgileri:\nKullanıcı adı: ${username}\nŞifre: ${password}` +
  (geciciSifreMi(password) ? '\n(Geçici şifre: ilk girişte değiştirilir, 7 gün geçerlidir.)' : '') +
  (ek ? `\n\n${ek}` : '');
