// The client of the chamber's server. Every call is one exchange and one judgement; the request kinds differ only
// in what they make of the verdict. Nothing here logs a body, a token or a header.

import { doluMetin, jsonCoz, type Kayit, kayitMi, kayitOku } from '@/core/base/readers';
import {
  jetonYenilemeBasladi,
  jetonYenilemeBitti,
  oturumDususuYoksayilsinMi,
  yeniJetonOku,
} from '@/core/session/token-renewal';
import { API_BASE, YONETIM_URL } from '@/core/settings';
import { type Exchange, exchange } from './exchange';

const ZAMAN_METNI = 'Sunucu yanıt vermedi, tekrar dene.';
const BAGLANTI_METNI = 'Sunucuya ulaşılamadı — internet bağlantını kontrol et.';
const OTURUM_METNI = 'Oturum süresi doldu — lütfen tekrar giriş yap.';

const OTURUM_MESAJLARI = [
  'Token yok',
  'Geçersiz token',
  'Oturum geçersiz',
  'Vekalet geçersiz',
  'Kullanıcı bulunamadı',
];

// ---- Failures

/** Whoever logs or reports an error must not write down the server's reply along with it. */
const kayitlardanGizle = (hata: Error, alan: string) =>
  Object.defineProperty(hata, alan, { enumerable: false });

/** A refusal by the server. */
export class ApiHatasi extends Error {
  name = 'ApiHatasi';
  /** The reply's `code`. */
  readonly kod: string | null;
  constructor(
    mesaj: string,
    /** HTTP status */
    readonly durum: number,
    /** The reply's body; empty when it was no JSON record. */
    readonly govde: Kayit = {},
  ) {
    super(mesaj);
    kayitlardanGizle(this, 'govde');
    this.kod = typeof govde.code === 'string' ? govde.code : null;
  }
}

/** Any failure of a detailed call: also no reply (`durum` 0) and a revoked session (`code` "OTURUM"). */
export class ApiHata extends Error {
  name = 'ApiHata';
  constructor(
    mesaj: string,
    readonly code: string | null,
    readonly durum: number,
    readonly veri: Kayit = {},
  ) {
    super(mesaj);
    kayitlardanGizle(this, 'veri');
  }
}

const metinliHata = (hata: unknown, ...metinler: string[]) =>
  hata instanceof Error && metinler.includes(hata.message);

/** True when no answer came, so that the server may have done the work all the same. */
export const yanitBelirsizMi = (hata: unknown): boolean => metinliHata(hata, ZAMAN_METNI, BAGLANTI_METNI);

/** True when the server doesn't offer this feature (yet). */
export const ucYokMu = (hata: unknown): boolean => hata instanceof ApiHatasi && hata.durum === 404;

/** The value of a call to an optional feature: null where the server lacks it. */
export async function yoksaNull<T>(istek: Promise<T>): Promise<T | null> {
  try {
    return await istek;
  } catch (hata) {
    if (ucYokMu(hata)) return null;
    throw hata;
  }
}

// ---- Revoked sessions

type OturumDustu = (jeton: string) => void;
let oturumDustu: OturumDustu | null = null;

export function setOturumDustuHandler(isleyici: OturumDustu | null): void {
  oturumDustu = isleyici;
}

/** Tells the app state that the server has ended this token's session. */
export function oturumDustuBildir(jeton: string): void {
  if (!oturumDususuYoksayilsinMi(jeton)) oturumDustu?.(jeton);
}

function oturumHatasiMi(veri: Kayit): boolean {
  if (veri.code === 'SESSION_REVOKED') return true;
  const mesaj = typeof veri.message === 'string' ? veri.message.trim() : '';
  return mesaj === '' || OTURUM_MESAJLARI.includes(mesaj);
}

// ---- Shape of replies

/**
 * The fields a reader can't do without, each with its test: `{ jewelers: Array.isArray }`. Without a field, any reply
 * will do that says something.
 */
export type Sekil = Readonly<Record<string, (deger: unknown) => boolean>>;

export const varMi = (deger: unknown): boolean => (deger ?? null) !== null;

/**
 * A 2xx reply may still hold nothing of use (a hotel's login page reads as an empty record). Look at its shape
 * before storing or showing it, here or by the `sekil` option of a call.
 */
export const sekliTutar = (veri: unknown, sekil: Sekil): boolean =>
  kayitMi(veri) &&
  Object.keys(veri).length > 0 &&
  Object.entries(sekil).every(([alan, uygun]) => uygun(veri[alan]));

// ---- Requests

/** Puts values into a path: always percent-encoded, and never one that would lead elsewhere. */
export const yol = (parcalar: TemplateStringsArray, ...degerler: (string | number)[]): string =>
  parcalar.reduce((bas, parca, i) => {
    const deger = String(degerler[i - 1] ?? '');
    if (['', '.', '..'].includes(deger)) throw new Error('Geçersiz kayıt numarası.');
    return bas + encodeURIComponent(deger) + parca;
  });

export interface IstekSecenekleri {
  token?: string | null;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  body?: unknown;
  /** A successful reply without these fields fails with the call's fallback text. */
  sekil?: Sekil;
}

function istekKur({ token, method = 'GET', body }: IstekSecenekleri): RequestInit {
  const headers: Record<string, string> = {};
  if (token) headers.Authorization = `Bearer ${token}`;
  if (body === undefined) return { method, headers };
  headers['Content-Type'] = 'application/json';
  return { method, headers, body: JSON.stringify(body) };
}

type Yanit = Extract<Exchange, { tur: 'yanit' }>;

/** One request with a limit over head and body. Fails only with the time-out or the no-connection text. */
export async function sureliIstek<T>(
  adres: string,
  istek: RequestInit,
  oku: (govde: string) => T,
  ms: number,
): Promise<{ res: Yanit; veri: T }> {
  const res = await exchange(adres, istek, { ms });
  if (res.tur === 'yanit') return { res, veri: oku(res.body) };
  const doldu = res.tur === 'zaman' || (res.tur === 'kesik' && res.zamanAsimi);
  throw new Error(doldu ? ZAMAN_METNI : BAGLANTI_METNI);
}

export const jsonOku = (govde: string): Kayit => kayitOku(jsonCoz(govde));

type Hukum = 'tamam' | 'oturum' | 'ret';

/** The one judge of replies. Given the token that was sent, it also reports a revoked session. */
export function yargila({ ok, status }: { ok: boolean; status: number }, veri: Kayit, token?: string | null) {
  let hukum: Hukum = ok && veri.status !== false ? 'tamam' : 'ret';
  if (status === 401 && token && oturumHatasiMi(veri)) {
    hukum = 'oturum';
    oturumDustuBildir(token);
  }
  return hukum;
}

async function apiIste(adres: string, secenekler: IstekSecenekleri) {
  const ms = (secenekler.method ?? 'GET') === 'GET' ? 15_000 : 30_000;
  const { res, veri } = await sureliIstek(API_BASE + adres, istekKur(secenekler), jsonOku, ms);
  const hukum = yargila(res, veri, secenekler.token);
  const sekilsiz = hukum === 'tamam' && secenekler.sekil && !sekliTutar(veri, secenekler.sekil);
  return { hukum: sekilsiz ? 'sekilsiz' : hukum, durum: res.status, veri } as const;
}

/** The server's message to the user: a text, or a number as text. */
export const mesajOku = ({ message }: Kayit): string | null =>
  typeof message === 'number' && message ? String(message) : doluMetin(message);

/** The ordinary call: gives the whole reply, or fails with an error whose message can be shown. */
export async function api<T = Kayit>(adres: string, yoksa: string, secenekler: IstekSecenekleri = {}) {
  const { hukum, durum, veri } = await apiIste(adres, secenekler);
  if (hukum === 'tamam') return veri as T;
  if (hukum === 'oturum') throw new Error(OTURUM_METNI);
  throw new ApiHatasi((hukum === 'ret' && mesajOku(veri)) || yoksa, durum, veri);
}

/** As `api`, but every failure is an `ApiHata`, for screens that branch on the server's codes. */
export async function apiAyrinti<T = Kayit>(adres: string, yoksa: string, secenekler: IstekSecenekleri = {}) {
  const yanit = await apiIste(adres, secenekler).catch((hata: Error) => {
    throw new ApiHata(hata.message, null, 0);
  });
  const { hukum, durum, veri } = yanit;
  if (hukum === 'tamam') return veri as T;
  if (hukum === 'oturum') throw new ApiHata(OTURUM_METNI, 'OTURUM', durum, veri);
  const code = typeof veri.code === 'string' ? veri.code : null;
  throw new ApiHata((hukum === 'ret' && doluMetin(veri.message)) || yoksa, code, durum, veri);
}

/**
 * A call after which the server knows a new token for the same account. Null means the old one stays in force.
 * Until it ends, 401 answers to the old token are no news.
 */
export async function jetonYenileyenIstek(
  adres: string,
  yoksa: string,
  token: string,
  secenekler: IstekSecenekleri,
): Promise<{ token: string | null }> {
  jetonYenilemeBasladi(token);
  try {
    const yeni = yeniJetonOku(await api(adres, yoksa, { ...secenekler, token }));
    jetonYenilemeBitti(token, yeni);
    return { token: yeni };
  } catch (hata) {
    jetonYenilemeBitti(token);
    // The report made inside the call was held back by the mark; this time it counts.
    if (metinliHata(hata, OTURUM_METNI)) oturumDustuBildir(token);
    throw hata;
  }
}

/** An operation of the admin-operations endpoint; `body.islem` names it. */
export async function yonetimIstek<T = Kayit>(token: string, body: Kayit): Promise<T> {
  const istek = istekKur({ token, method: 'POST', body });
  const { res, veri } = await sureliIstek(YONETIM_URL, istek, jsonOku, 75_000);
  if (yargila(res, veri) === 'tamam') return veri as T;
  throw new Error(mesajOku(veri) ?? 'İşlem yapılamadı');
}

// ---- Invites and campaigns: a feature the server may lack

export type DavetYaniti<T = Kayit> =
  | { tur: 'tamam'; veri: T }
  | { tur: 'hata'; mesaj: string; httpDurum?: number; kapali?: boolean }
  /** The server doesn't know this feature. */
  | { tur: 'yok' }
  /** No usable reply; what is known stays as it is. */
  | { tur: 'ag'; mesaj?: string };

/** Never fails. Only a reply that arrived whole can say that the feature is absent. */
export async function davetIstek<T = Kayit>(
  adres: string,
  secenekler: IstekSecenekleri = {},
): Promise<DavetYaniti<T>> {
  const res = await exchange(API_BASE + adres, istekKur(secenekler), { ms: 12_000, govdeMs: 12_000 });
  if (res.tur === 'zaman' || res.tur === 'baglanti') return { tur: 'ag' };
  const { ok, status } = res;
  const json = /json/i.test(res.headers.get('content-type') ?? '');
  if (json && res.tur === 'kesik') return { tur: 'ag' };
  const cozulen = json && res.tur === 'yanit' ? jsonCoz(res.body) : null;
  // A connection can also end in the middle of a body without an error.
  if (ok && cozulen === undefined) return { tur: 'ag' };
  const govde = kayitOku(cozulen);

  const hukum = yargila(res, govde, secenekler.token);
  if (hukum === 'tamam' && govde.status === true) return { tur: 'tamam', veri: govde as T };
  if (hukum === 'oturum') return { tur: 'hata', mesaj: OTURUM_METNI };
  const mesaj = doluMetin(govde.message);
  if (status === 429 || status >= 500) return mesaj ? { tur: 'ag', mesaj } : { tur: 'ag' };
  if (govde.status === false && mesaj)
    return { tur: 'hata', mesaj, httpDurum: status, kapali: govde.kapali === true };
  return { tur: status === 404 || ok ? 'yok' : 'ag' };
}

/** The admin's campaign tools: the same answers, as a reply or a failure whose message can be shown. */
export async function davetAdmin<T = Kayit>(adres: string, ne: string, secenekler: IstekSecenekleri) {
  const yanit = await davetIstek<T>(adres, secenekler);
  if (yanit.tur === 'tamam') return yanit.veri;
  if (yanit.tur === 'yok') {
    const hata = new Error('Sunucu kampanya özelliğini henüz tanımıyor (sunucu güncellemesi bekleniyor).');
    hata.name = 'OzellikYok';
    throw hata;
  }
  throw new Error(yanit.mesaj ?? `${ne} — sunucuya ulaşılamadı.`);
}
