// What a token says about its owner. Only to tell accounts apart on the phone: whether a token is good, the server
// alone decides.
import { finiteNumber, isRecord, parseJson, sayiOku, wholeNumber } from '@/core/base/readers';

interface JetonKimligi {
  kullaniciNo: number | null;
  kuyumcuNo: number | null;
  kullanici: string | null;
  /** Issued to the admin for looking into a jeweler's panel. */
  vekil: boolean;
  /** Time of issue. */
  iat: number;
}

const FORMAT = /^[A-Za-z0-9_-]+\.[A-Za-z0-9_-]+\.[A-Za-z0-9_-]+$/;
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

export const jetonGecerliMi = (jeton: unknown): jeton is string =>
  typeof jeton === 'string' && jeton.length < 4096 && FORMAT.test(jeton);

// The phones' engine has no decoder for either of the two, so they are here.

function decodeBase64url(metin: string): number[] | null {
  const duz = metin.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
  if (/[^A-Za-z0-9_-]/.test(duz) || duz.length % 4 === 1) return null;
  const bytes: number[] = [];
  let birikim = 0;
  let bit = 0;
  for (const harf of duz) {
    birikim = ((birikim << 6) | ALPHABET.indexOf(harf)) & 0xffff;
    bit += 6;
    if (bit >= 8) {
      bit -= 8;
      bytes.push((birikim >> bit) & 0xff);
    }
  }
  return bytes;
}

function decodeUtf8(bytes: number[]): string | null {
  let metin = '';
  for (let i = 0; i < bytes.length; ) {
    const ilk = bytes[i++] as number;
    const devam = ilk < 0x80 ? 0 : ilk >= 0xc2 && ilk < 0xe0 ? 1 : ilk >= 0xe0 && ilk < 0xf0 ? 2 : 3;
    if (devam === 3 && (ilk < 0xf0 || ilk > 0xf4)) return null;
    let kod = devam === 0 ? ilk : ilk & (0x3f >> devam);
    for (let k = 0; k < devam; k++) {
      const byte = bytes[i++];
      if (byte === undefined || (byte & 0xc0) !== 0x80) return null;
      kod = (kod << 6) | (byte & 0x3f);
    }
    const enAz = [0, 0x80, 0x800, 0x10000][devam] as number;
    if (kod < enAz || kod > 0x10ffff || (kod >= 0xd800 && kod < 0xe000)) return null;
    metin += String.fromCodePoint(kod);
  }
  return metin;
}

const noOku = (deger: unknown) => wholeNumber(sayiOku(deger), 1);

/** Never fails; an unreadable token has no numbers and no name. */
export function jetonKimligi(jeton: string | null | undefined): JetonKimligi {
  const parts = typeof jeton === 'string' && jeton.length <= 4096 ? jeton.split('.') : [];
  const bytes = parts.length === 3 ? decodeBase64url(parts[1] as string) : null;
  const decoded = bytes && parseJson(decodeUtf8(bytes));
  const payload = isRecord(decoded) ? decoded : {};
  return {
    kullaniciNo: noOku(payload.id),
    kuyumcuNo: noOku(payload.jewelerId),
    kullanici:
      typeof payload.username === 'string' && payload.username.length <= 80 ? payload.username : null,
    vekil: payload.vekil === true,
    iat: finiteNumber(payload.iat) ?? 0,
  };
}

/** Names a token's account, and is no secret. Staff of one shop share the jeweler number, so both numbers count. */
export function accountId(jeton: string | null | undefined): string | null {
  const { kuyumcuNo, kullaniciNo } = jetonKimligi(jeton);
  return kuyumcuNo !== null && kullaniciNo !== null ? `${kuyumcuNo}_${kullaniciNo}` : null;
}

export function ayniHesap(a: string, b: string): boolean {
  const id = accountId(a);
  return a === b || (id !== null && id === accountId(b));
}
