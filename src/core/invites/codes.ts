// Invite codes, nicknames and the link at the end of whatever the app shares.

import { INDIRME_LINKI_KAMPANYADA, INDIRME_URL, UYGULAMA_ADI } from '@/core/settings';
import { type DavetDeposu, kampanyaSuruyorMu } from './state';

/** Without 0, 1, I, L and O, which people mix up. */
export const DAVET_ALFABE = '23456789ABCDEFGHJKMNPQRSTUVWXYZ';

const KOD = new RegExp(`^[${DAVET_ALFABE}]{6}$`);

export const kodTemizle = (metin: string): string => metin.toUpperCase().replace(/[\s-]/g, '');
export const kodGecerliMi = (kod: string): boolean => KOD.test(kod);
export const maskeliKod = (kod: string): string => `${kod.slice(0, 2)}****`;

/** The invite code in a pasted text: the whole text, a link's parameter, or the only word that is one. */
export function metindenDavetKodu(metin: string | null | undefined): string | null {
  const hepsi = (metin ?? '').trim();
  const cleaned = kodTemizle(hepsi);
  if (kodGecerliMi(cleaned)) return cleaned;
  for (const [, deger = ''] of hepsi.matchAll(/[?&]d=([A-Za-z\d]{6})(?![A-Za-z\d])/g)) {
    if (kodGecerliMi(deger.toUpperCase())) return deger.toUpperCase();
  }
  // Lower-case words stay as they are: any six letters of a sentence would make a code.
  const kodlar = new Set(hepsi.split(/[^A-Za-z\dÇĞİÖŞÜçğıöşü]+/).filter(kodGecerliMi));
  const [kod = null] = kodlar;
  return kodlar.size === 1 ? kod : null;
}

/** With room for a code in groups: "K7Q - M4A". */
const YAZILAN_SINIRI = 9;

/** What a code field holds of a typed or pasted text. No `maxLength` there: it would cut a pasted invitation before its code. */
export const kodGirdisi = (metin: string): string =>
  // Not the Turkish rule: a code has no İ.
  (metin.length > YAZILAN_SINIRI && metindenDavetKodu(metin)) || metin.toUpperCase().slice(0, YAZILAN_SINIRI);

export const PANODA_KOD_YOK = 'Panoda davet kodu bulunamadı. Kodu elle yazabilirsin.';

export const davetLinki = (kod: string): string => `${INDIRME_URL}?d=${kod}`;

export const davetMetni = (kod: string): string =>
  `Tolvaz'daki kuyumcu altın fiyatlarını ben buradan takip ediyorum. Sen de indir, kurulumda davet kodumu yaz: ${kod}\n${davetLinki(kod)}`;

export function takmaAdHatasi(metin: string): string | null {
  const ad = metin.trim();
  if (ad.length < 2 || ad.length > 20) return 'Takma ad 2–20 karakter olmalı.';
  return /^[A-Za-z\dÀ-ÖØ-öø-ÿĞğİıŞş .-]+$/.test(ad)
    ? null
    : 'Yalnız harf, rakam, boşluk, nokta ve tire kullanılabilir.';
}

/** The link for shared texts: only while a campaign runs, and with the own code only when asked for. */
export function indirmeBaglantisi(
  { durum, erisim }: DavetDeposu,
  withCode: boolean,
  simdi: Date | number = Date.now(),
): string | null {
  if (!INDIRME_LINKI_KAMPANYADA || erisim === 'yok') return null;
  if (!durum || durum.kapali || !kampanyaSuruyorMu(durum.kampanya, simdi)) return null;
  return withCode && kodGecerliMi(durum.kod) ? davetLinki(durum.kod) : INDIRME_URL;
}

export const imzaYaz = (baglanti: string | null): string =>
  baglanti ? `\n📲 ${UYGULAMA_ADI}\n${baglanti}` : '';
