// Whether this phone is a jeweler's, and the key with which the chamber lets a jeweler's phone hear of its shop.
import { oturumDustuBildir } from '@/core/api/client';
import { exchange } from '@/core/api/exchange';
import { parseJson, readRecord } from '@/core/base/readers';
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

const ISARET = 'tavu_push_kuyumcu';
const OLAY_ANAHTARI = 'tavu_kuyumcu_olay_anahtari';

const BICIM = /^[0-9a-f]{32}$/;
const SINIRLAR = { yoklama: 3_600_000, gecerlilik: 86_400_000, yok: 21_600_000 };
const SINIR_MS = 8000;

/** Null until it is read. */
let isaret: boolean | null = null;
/** The token that the app state handed over last; undefined before it has. */
let verilen: string | null | undefined;

export async function kuyumcuIsaretli(): Promise<boolean> {
  if (isaret !== null) return isaret;
  const sakli = await storage.get(ISARET).catch(() => null);
  // The mark may have been set in the meantime.
  isaret ??= sakli === '1';
  return isaret;
}

const isaretYaz = (yeni: boolean) => storage.set(ISARET, yeni ? '1' : '0').catch(() => undefined);

/** A phone may still hold the key where older versions kept it: in plain storage. */
async function anahtariSil(): Promise<void> {
  await Promise.allSettled([secureStorage.remove(OLAY_ANAHTARI), storage.remove(OLAY_ANAHTARI)]);
}

async function anahtariSakla(jid: number | null, anahtar: string | null): Promise<void> {
  const kayit = JSON.stringify({ jid, anahtar, at: Date.now() });
  await Promise.allSettled([secureStorage.set(OLAY_ANAHTARI, kayit), storage.remove(OLAY_ANAHTARI)]);
}

/** The jeweler's number in a token; a session by proxy has none. */
function kuyumcuNo(jeton: string | null | undefined): number | null {
  const kimlik = jetonKimligi(jeton);
  return kimlik.vekil ? null : kimlik.kuyumcuNo;
}

/** Takes over a new mark and its token. Gives what stood before, for whoever decides what follows from it. */
export async function isaretiDegistir(yeni: boolean, jeton: string | null) {
  const eski = { isaretli: await kuyumcuIsaretli(), no: kuyumcuNo(verilen) };
  verilen = yeni ? jeton : null;
  isaret = yeni;
  if (eski.isaretli !== yeni) await isaretYaz(yeni);
  if (eski.isaretli && !yeni) await anahtariSil();
  return { eski, no: kuyumcuNo(verilen) };
}

async function onbellek(jid: number | null): Promise<OlayAnahtariDurumu> {
  const kayit = parseJson(await secureStorage.get(OLAY_ANAHTARI).catch(() => null));
  return olayAnahtariOnbellegi(kayit, jid, Date.now(), BICIM, SINIRLAR);
}

/** The server says that the session of this token is over: the phone is no longer its jeweler's. */
async function oturumBitti(jeton: string): Promise<void> {
  if (olayDususuEtkinHesabinMi(jeton, verilen)) {
    isaret = false;
    await Promise.all([isaretYaz(false), anahtariSil()]);
  }
  oturumDustuBildir(jeton);
}

/** The event key of the jeweler who uses this phone, or null. Never fails. */
export async function kuyumcuOlayAnahtari(): Promise<string | null> {
  const jeton = verilen === undefined ? await secureStorage.get(ETKIN_ANAHTARI).catch(() => null) : verilen;
  if (!jeton) return null;
  const jid = kuyumcuNo(jeton);
  const { taze, anahtar, yedek } = await onbellek(jid);
  if (taze) return anahtar;

  const headers = { Authorization: `Bearer ${jeton}` };
  const yanit = await exchange(`${API_BASE}/api/jeweler/olay-anahtari`, { headers }, { ms: SINIR_MS });
  const { status, body } = yanit.kind === 'whole' ? yanit : { status: 0, body: '' };
  const govde = parseJson(body);
  const sonuc = olayAnahtariYanitiSinifla(status, govde, BICIM);
  if (sonuc === 'oturumDustu' && !oturumDususuYoksayilsinMi(jeton)) {
    await oturumBitti(jeton);
    return null;
  }
  // Another account may use the phone by now, or none: the old one's key is not for it.
  if (verilen !== undefined && kuyumcuNo(verilen) !== jid) return null;
  if (sonuc === 'gecici' || sonuc === 'oturumDustu') return status === 403 ? null : yedek;
  const yeni = sonuc === 'anahtar' ? String(readRecord(govde).anahtar) : null;
  await anahtariSakla(jid, yeni);
  return yeni;
}
