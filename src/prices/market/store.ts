// The live market's requests, and what outlives the list: the last good answer, the wait that the server asked for, the
// start of the last request. All of it belongs to a token; another account begins afresh.
import { type PiyasaSonucu, piyasaGetir } from '@/core/api/market';
import { steadyNow } from '@/core/base/steady-clock';
import { createStore } from '@/core/base/store';
import { yasiyla } from '@/core/market/freshness';
import { type AlinanPiyasa, type PiyasaDurumu, piyasaBaslangici } from '@/core/market/state';

/** The least time between the starts of two requests. */
export const PIYASA_ARALIK_MS = 5000;

/** The list on screen. */
interface List {
  jeton: string;
  onAnswer: (answer: PiyasaSonucu, at: number) => void;
}

let sonPiyasa: (AlinanPiyasa & { jeton: string }) | null = null;
let limit: { jeton: string; end: number } | null = null;
let lastRequest: { jeton: string; at: number } | null = null;
let inFlight: Promise<void> | null = null;
let shown: List | null = null;

/** Whether the group of miscellaneous items is open; holds until the app restarts. */
export const digerGrupAcik = createStore(false);
export const digerGrubuCevir = (): void => digerGrupAcik.set((acik) => !acik);

/** End of a wait that still runs, else 0. */
const sinirBitisi = (jeton: string, now: number): number =>
  limit?.jeton === jeton && limit.end > now ? limit.end : 0;

export const hatirlananPiyasa = (jeton: string): PiyasaDurumu =>
  piyasaBaslangici(sonPiyasa?.jeton === jeton ? sonPiyasa : null, sinirBitisi(jeton, steadyNow()));

/** Hands the answers for this token to the list on screen, also that of a request which an earlier list began. */
export function piyasaDinle(jeton: string, onAnswer: List['onAnswer']): () => void {
  const own = { jeton, onAnswer };
  shown = own;
  return () => {
    if (shown === own) shown = null;
  };
}

async function send(jeton: string): Promise<void> {
  const answer = await piyasaGetir(jeton);
  // Somebody else uses the app by now.
  if (shown && shown.jeton !== jeton) return;
  const at = steadyNow();
  if (answer.tur === 'tamam') {
    answer.veri = yasiyla(answer.veri, Date.now());
    sonPiyasa = { jeton, veri: answer.veri, alindi: at };
  } else if (answer.tur === 'sinir') {
    limit = { jeton, end: at + answer.bekleSn * 1000 };
  } else if (answer.tur === 'oturum' || answer.tur === 'yetki') {
    sonPiyasa = null;
  }
  shown?.onAnswer(answer, at);
}

/** Asks now, unless a request is under way (then it is joined) or the server wants to be left alone. */
function piyasaIste(jeton: string): Promise<void> {
  if (inFlight) return inFlight;
  const now = steadyNow();
  if (sinirBitisi(jeton, now) > 0) return Promise.resolve();
  lastRequest = { jeton, at: now };
  inFlight = send(jeton).finally(() => {
    inFlight = null;
  });
  return inFlight;
}

function msToNext(jeton: string): number {
  const now = steadyNow();
  const interval = lastRequest?.jeton === jeton ? lastRequest.at + PIYASA_ARALIK_MS : 0;
  return Math.max(0, Math.ceil(Math.max(interval, sinirBitisi(jeton, now)) - now));
}

/** Asks again and again, as soon as it may, until it is stopped. A request under way then still ends. */
export function piyasaYokla(jeton: string): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let stopped = false;
  const plan = () => {
    if (!stopped) timer = setTimeout(ask, msToNext(jeton));
  };
  // The user may have asked by hand meanwhile: then this one is due later.
  const ask = () => (msToNext(jeton) > 0 ? plan() : piyasaIste(jeton).then(plan, plan));
  plan();
  return () => {
    stopped = true;
    clearTimeout(timer);
  };
}

/** For pulling to refresh; settles with the answer. */
export const piyasaTazele = (): Promise<void> => (shown ? piyasaIste(shown.jeton) : Promise.resolve());
