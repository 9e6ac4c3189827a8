// Whether this phone is a jeweler's, and the key with which the chamber lets a jeweler's phone hear of its shop.
import { chamberEndsSession, chamberSpoke, oturumDustuBildir } from '@/core/api/client';
import { exchange } from '@/core/api/exchange';
import { type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import {
  type OlayAnahtariDurumu,
  olayAnahtariOnbellegi,
  olayAnahtariYanitiSinifla,
  olayDususuEtkinHesabinMi,
} from '@/core/session/event-key';
import { ETKIN_ANAHTARI } from '@/core/session/record';
import { jetonKimligi } from '@/core/session/token';
import { oturumDususuYoksayilsinMi } from '@/core/session/token-renewal';
import { API_BASE } from '@/core/settings';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';

const MARK = 'tavu_push_kuyumcu';
const EVENT_KEY = 'tavu_kuyumcu_olay_anahtari';

const FORM = /^[0-9a-f]{32}$/;
const LIMITS = { yoklama: 3_600_000, gecerlilik: 86_400_000, yok: 21_600_000 };
const LIMIT_MS = 8000;

/** Null until it is read. */
let mark: boolean | null = null;
/** The token that the app state handed over last; undefined before it has. */
let given: string | null | undefined;
/** The login got a new token. The chamber may have ended the shop's other logins, and then its old key is dead. */
let askAgain = false;

export async function kuyumcuIsaretli(): Promise<boolean> {
  if (mark !== null) return mark;
  const stored = await storage.get(MARK).catch(() => null);
  // The mark may have been set in the meantime.
  mark ??= stored === '1';
  return mark;
}

const writeMark = (next: boolean) => storage.set(MARK, next ? '1' : '0').catch(() => undefined);

/** A phone may still hold the key where older versions kept it: in plain storage. */
async function removeKey(): Promise<void> {
  await Promise.allSettled([secureStorage.remove(EVENT_KEY), storage.remove(EVENT_KEY)]);
}

async function storeKey(jid: number | null, anahtar: string | null): Promise<void> {
  const record = JSON.stringify({ jid, anahtar, at: Date.now() });
  await Promise.allSettled([secureStorage.set(EVENT_KEY, record), storage.remove(EVENT_KEY)]);
}

/** The jeweler's number in a token; a session by proxy has none. */
function kuyumcuNo(jeton: string | null | undefined): number | null {
  const identity = jetonKimligi(jeton);
  return identity.vekil ? null : identity.kuyumcuNo;
}

/** Takes over a new mark and its token. Gives what stood before, for whoever decides what follows from it. */
export async function isaretiDegistir(next: boolean, jeton: string | null) {
  const before = { isaretli: await kuyumcuIsaretli(), no: kuyumcuNo(given) };
  const no = next ? kuyumcuNo(jeton) : null;
  const renewed = next && before.isaretli && Boolean(given) && given !== jeton && no === before.no;
  if (renewed) askAgain = true;
  given = next ? jeton : null;
  mark = next;
  if (before.isaretli !== next) await writeMark(next);
  if (before.isaretli && !next) await removeKey();
  return { before, no, renewed };
}

async function cached(jid: number | null): Promise<OlayAnahtariDurumu> {
  const record = parseJson(await secureStorage.get(EVENT_KEY).catch(() => null));
  return olayAnahtariOnbellegi(record, jid, Date.now(), FORM, LIMITS);
}

/** The server says that the session of this token is over: the phone is no longer its jeweler's. */
async function sessionEnded(jeton: string): Promise<void> {
  if (olayDususuEtkinHesabinMi(jeton, given)) {
    mark = false;
    await Promise.all([writeMark(false), removeKey()]);
  }
  oturumDustuBildir(jeton);
}

/**
 * Nobody has asked for the key, so whoever answers in the chamber's place neither ends the session nor says that there is
 * none. Only an older server's 404 may come without a word, where no key was ever given.
 */
function isChambers(status: number, answer: PlainRecord, hadKey: boolean): boolean {
  if (status === 401) return chamberEndsSession(answer);
  return chamberSpoke(answer) || (status === 404 && !hadKey);
}

/** The event key of the jeweler who uses this phone, or null. Never fails. */
export async function kuyumcuOlayAnahtari(): Promise<string | null> {
  const jeton = given === undefined ? await secureStorage.get(ETKIN_ANAHTARI).catch(() => null) : given;
  if (!jeton) return null;
  const jid = kuyumcuNo(jeton);
  const { taze, anahtar, yedek } = await cached(jid);
  if (taze && !askAgain) return anahtar;

  const headers = { Authorization: `Bearer ${jeton}` };
  const reply = await exchange(`${API_BASE}/api/jeweler/olay-anahtari`, { headers }, { ms: LIMIT_MS });
  const { status, body } = reply.kind === 'whole' ? reply : { status: 0, body: '' };
  const answer = readRecord(parseJson(body));
  const outcome = isChambers(status, answer, yedek !== null)
    ? olayAnahtariYanitiSinifla(status, answer, FORM)
    : 'unheard';
  if (outcome === 'oturumDustu' && !oturumDususuYoksayilsinMi(jeton)) {
    await sessionEnded(jeton);
    return null;
  }
  // Another account may use the phone by now, or none: the old one's key is not for it.
  if (given !== undefined && kuyumcuNo(given) !== jid) return null;
  if (outcome === 'gecici' && status === 403) return null;
  if (outcome !== 'anahtar' && outcome !== 'yok') return yedek;
  const next = outcome === 'anahtar' ? String(answer.anahtar) : null;
  askAgain = false;
  await storeKey(jid, next);
  return next;
}
