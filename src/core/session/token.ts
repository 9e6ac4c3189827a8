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

const BICIM = /^[A-Za-z0-9_-]+\.[A-Za-z0-9_-]+\.[A-Za-z0-9_-]+$/;
const ALFABE = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';

export const jetonGecerliMi = (jeton: unknown): jeton is string =>
  typeof jeton === 'string' && jeton.length < 4096 && BICIM.test(jeton);

// The phones' engine has no decoder for either of the two, so they are here.

function base64urlCoz(metin: string): number[] | null {
  const duz = metin.replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
  if (/[^A-Za-z0-9_-]/.test(duz) || duz.length % 4 === 1) return null;
  const baytlar: number[] = [];
  let birikim = 0;
  let bit = 0;
  for (const harf of duz) {
    birikim = ((birikim << 6) | ALFABE.indexOf(harf)) & 0xffff;
    bit += 6;
    if (bit >= 8) {
      bit -= 8;
      baytlar.push((birikim >> bit) & 0xff);
    }
  }
  return baytlar;
}

function utf8Coz(baytlar: number[]): string | null {
  let metin = '';
  for (let i = 0; i < baytlar.length; ) {
    const ilk = baytlar[i++] as number;
    const devam = ilk < 0x80 ? 0 : ilk >= 0xc2 && ilk < 0xe0 ? 1 : ilk >= 0xe0 && ilk < 0xf0 ? 2 : 3;
    if (devam === 3 && (ilk < 0xf0 || ilk > 0xf4)) return null;
    let kod = devam === 0 ? ilk : ilk & (0x3f >> devam);
    for (let k = 0; k < devam; k++) {
      const bayt = baytlar[i++];
      if (bayt === undefined || (bayt & 0xc0) !== 0x80) return null;
      kod = (kod << 6) | (bayt & 0x3f);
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
  const parcalar = typeof jeton === 'string' && jeton.length <= 4096 ? jeton.split('.') : [];
  const baytlar = parcalar.length === 3 ? base64urlCoz(parcalar[1] as string) : null;
  const cozulen = baytlar && parseJson(utf8Coz(baytlar));
  const yuk = isRecord(cozulen) ? cozulen : {};
  return {
    kullaniciNo: noOku(yuk.id),
    kuyumcuNo: noOku(yuk.jewelerId),
    kullanici: typeof yuk.username === 'string' && yuk.username.length <= 80 ? yuk.username : null,
    vekil: yuk.vekil === true,
    iat: finiteNumber(yuk.iat) ?? 0,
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
