// Turkish letters, names of days and months, and alphabetical order, all independent of the phone's locale data.

export const GUNLER = ['Pazar', 'Pazartesi', 'Salı', 'Çarşamba', 'Perşembe', 'Cuma', 'Cumartesi'] as const;

export const AYLAR = [
  'Ocak',
  'Şubat',
  'Mart',
  'Nisan',
  'Mayıs',
  'Haziran',
  'Temmuz',
  'Ağustos',
  'Eylül',
  'Ekim',
  'Kasım',
  'Aralık',
] as const;

export const KISA_AYLAR = [
  'Oca',
  'Şub',
  'Mar',
  'Nis',
  'May',
  'Haz',
  'Tem',
  'Ağu',
  'Eyl',
  'Eki',
  'Kas',
  'Ara',
] as const;

export const trBuyuk = (metin: string): string => metin.replace(/i/g, 'İ').replace(/ı/g, 'I').toUpperCase();

export const trKucuk = (metin: string): string => metin.replace(/I/g, 'ı').replace(/İ/g, 'i').toLowerCase();

/** The short label of a day written YYYY-MM-DD ("7 Mar"); a text that names no such day comes back unchanged. */
export function trGunEtiketi(gun: string): string {
  const [, ay, gunNo] = gun.split('-').map(Number);
  const ad = ay ? KISA_AYLAR[ay - 1] : undefined;
  return gunNo && ad ? `${gunNo} ${ad}` : gun;
}

const ALFABE = 'abcçdefgğhıijklmnoöpqrsştuüvwxyz';
const SAPKALI: Record<string, string> = { â: 'a', î: 'i', û: 'u', ô: 'o', ê: 'e', é: 'e', á: 'a' };

/** Rank of a letter: other signs first, then digits, then the Turkish alphabet. */
function sira(harf: string): number {
  const yer = ALFABE.indexOf(SAPKALI[harf] ?? harf);
  if (yer >= 0) return 2_000_000 + yer;
  if (harf >= '0' && harf <= '9') return 1_000_000 + Number(harf);
  const kod = harf.codePointAt(0) ?? 0;
  return kod > 127 ? 3_000_000 + kod : kod;
}

/** Compares two names by the Turkish alphabet, without regard to case unless nothing else tells them apart. */
export function trKarsilastir(a: string, b: string): number {
  const x = trKucuk(a);
  const y = trKucuk(b);
  const boy = Math.min(x.length, y.length);
  for (let i = 0; i < boy; i++) {
    const fark = sira(x.charAt(i)) - sira(y.charAt(i));
    if (fark !== 0) return fark;
  }
  if (x.length !== y.length) return x.length - y.length;
  return a === b ? 0 : x === y ? (a > b ? -1 : 1) : x < y ? -1 : 1;
}
