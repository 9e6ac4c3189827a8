// Turkish phone numbers: reading whatever people type or stored once, one form to show, one for WhatsApp.

import { changedInside } from './typed';

export const TEL_ORNEK = '0532 123 45 67';
export const TEL_ORNEK_SABIT = '0212 123 45 67';

type TelSonucu = { ok: true; ulusal: string } | { ok: false; hata: 'bos' | 'hane' | 'yabanci' | 'gecersiz' };

type TelDogrulama = { ok: true; deger: string } | { ok: false; ileti: string };

interface TelAlani {
  /** The field's name in messages. */
  alan?: string;
  /** Only mobile numbers will do. */
  cep?: boolean;
}

/** The text without the invisible marks that copying brings along. */
export function gorunmezsiz(deger: unknown): string {
  if (typeof deger === 'number' && Number.isFinite(deger)) return String(deger);
  if (typeof deger !== 'string') return '';
  return deger.replace(/[\u200B-\u200F\u202A-\u202E\u2060-\u2069\uFEFF]/g, '').trim();
}

const rakamlar = (metin: string): string => metin.replace(/\D/g, '');

const gruplu = (ulusal: string): string =>
  `0${[ulusal.slice(0, 3), ulusal.slice(3, 6), ulusal.slice(6, 8), ulusal.slice(8, 10)].filter(Boolean).join(' ')}`;

/** Splits off an international prefix, written "+" or "00"; digits that start with 9 carry their country code too. */
function onEkiAyir(cleaned: string): { onEk: string; no: string; uluslararasi: boolean } {
  const no = rakamlar(cleaned);
  if (cleaned.startsWith('+')) return { onEk: '+', no, uluslararasi: true };
  if (no.startsWith('00')) return { onEk: '00', no: no.slice(2), uluslararasi: true };
  return { onEk: '', no, uluslararasi: no.startsWith('9') };
}

export function telCozumle(deger: unknown): TelSonucu {
  const cleaned = gorunmezsiz(deger);
  if (!cleaned) return { ok: false, hata: 'bos' };
  if (!rakamlar(cleaned)) return { ok: false, hata: 'hane' };
  const { no, uluslararasi } = onEkiAyir(cleaned);
  if (uluslararasi && !no.startsWith('90')) return { ok: false, hata: 'yabanci' };
  const ulusal = (uluslararasi ? no.slice(2) : no).replace(/^0/, '');
  if (ulusal.length !== 10) return { ok: false, hata: 'hane' };
  return /^[23458]/.test(ulusal) ? { ok: true, ulusal } : { ok: false, hata: 'gecersiz' };
}

const ulusalNo = (deger: unknown): string | null => {
  const sonuc = telCozumle(deger);
  return sonuc.ok ? sonuc.ulusal : null;
};

/** The form to show and to store, 0XXX XXX XX XX; null for no valid number. */
export function telKanonik(deger: unknown): string | null {
  const ulusal = ulusalNo(deger);
  return ulusal && gruplu(ulusal);
}

/** Like `telKanonik`, but what is no valid number stays readable as it was written. */
export const telBicimle = (deger: unknown): string => telKanonik(deger) ?? gorunmezsiz(deger);

/** A member may save an empty phone: without a digit there is nothing to dial. */
export const telVarMi = (tel: string): boolean => /\d/.test(tel);

export const telGecerliMi = (deger: unknown): boolean => ulusalNo(deger) !== null;
export const telCepMi = (deger: unknown): boolean => ulusalNo(deger)?.startsWith('5') ?? false;

export function telWaNo(deger: unknown): string | null {
  const ulusal = ulusalNo(deger);
  return ulusal && `90${ulusal}`;
}

/** The WhatsApp form of numbers stored before numbers were checked: never refuses, only guesses the country. */
export function eskiWaNo(deger: unknown): string {
  const hepsi = rakamlar(gorunmezsiz(deger));
  if (!hepsi || (hepsi.length === 12 && hepsi.startsWith('90'))) return hepsi;
  const no = hepsi.replace(/^0/, '');
  return no.length !== 10 && no.startsWith('90') ? no : `90${no}`;
}

export const trWhatsappNumara = (metin: string): string => eskiWaNo(metin) || '90';

/** Whom to write to: the shop's WhatsApp number, else its phone when that is a mobile. */
export function waHedef(whatsapp: unknown, telefon: unknown): string | null {
  if (rakamlar(gorunmezsiz(whatsapp))) return telWaNo(whatsapp) ?? eskiWaNo(whatsapp);
  return telCepMi(telefon) ? telWaNo(telefon) : null;
}

/** What a phone field shows while somebody types. */
export function telMaske(girdi: string): string {
  const cleaned = gorunmezsiz(girdi);
  if (!rakamlar(cleaned)) return cleaned.startsWith('+') ? '+' : '';
  const { onEk, no, uluslararasi } = onEkiAyir(cleaned);
  if (uluslararasi && !no.startsWith('90')) return (onEk + no).slice(0, 17);
  return gruplu((uluslararasi ? no.slice(2) : no).replace(/^0/, ''));
}

/**
 * What a phone field holds after a change. A digit too many falls off behind a whole number, but not where one is corrected
 * in its middle: without its last digit that would be somebody else's.
 */
export function telDuzelt(once: string, girdi: string): string {
  const maske = telMaske(girdi);
  const kesildi = telGecerliMi(maske) && !telGecerliMi(girdi);
  return kesildi && (telMaske(once) !== once || changedInside(once, girdi)) ? girdi : maske;
}

export function telDogrula(deger: unknown, { alan = 'Telefon', cep = false }: TelAlani = {}): TelDogrulama {
  const sonuc = telCozumle(deger);
  if (sonuc.ok) {
    return cep && !sonuc.ulusal.startsWith('5')
      ? { ok: false, ileti: 'WhatsApp için cep numarası girin (05XX ile başlar).' }
      : { ok: true, deger: gruplu(sonuc.ulusal) };
  }
  switch (sonuc.hata) {
    case 'bos':
      return { ok: true, deger: '' };
    case 'yabanci':
      return { ok: false, ileti: `${alan} Türkiye numarası olmalı (ör. ${TEL_ORNEK}).` };
    case 'hane':
      return {
        ok: false,
        ileti: `${alan} alan koduyla birlikte 10 haneli olmalı (ör. ${TEL_ORNEK} ya da ${TEL_ORNEK_SABIT}).`,
      };
    case 'gecersiz':
      return { ok: false, ileti: `${alan} geçerli bir Türkiye numarası değil (ör. ${TEL_ORNEK}).` };
  }
}

/** Like `telDogrula`, but a number stored earlier passes as long as the field still holds it. */
export function telAlanDogrula(deger: unknown, kayitli: unknown, option?: TelAlani): TelDogrulama {
  const sonuc = telDogrula(deger, option);
  const cleaned = gorunmezsiz(deger);
  if (sonuc.ok || !cleaned || cleaned !== gorunmezsiz(kayitli)) return sonuc;
  return { ok: true, deger: typeof kayitli === 'string' ? kayitli : cleaned };
}

/** For a field that shows the stored number in display form: untouched, it always passes. */
export function telFormDogrula(deger: unknown, kayitli: unknown, option?: TelAlani): TelDogrulama {
  const sonuc = telAlanDogrula(deger, kayitli, option);
  if (sonuc.ok || gorunmezsiz(deger) !== telBicimle(kayitli)) return sonuc;
  return telAlanDogrula(kayitli, kayitli, option);
}
