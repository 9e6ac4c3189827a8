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
interface Liste {
  jeton: string;
  yanitla: (sonuc: PiyasaSonucu, an: number) => void;
}

let sonPiyasa: (AlinanPiyasa & { jeton: string }) | null = null;
let sinir: { jeton: string; bitis: number } | null = null;
let sonIstek: { jeton: string; an: number } | null = null;
let ucusta: Promise<void> | null = null;
let liste: Liste | null = null;

/** Whether the group of miscellaneous items is open; holds until the app restarts. */
export const digerGrupAcik = createStore(false);
export const digerGrubuCevir = (): void => digerGrupAcik.set((acik) => !acik);

/** End of a wait that still runs, else 0. */
const sinirBitisi = (jeton: string, simdi: number): number =>
  sinir?.jeton === jeton && sinir.bitis > simdi ? sinir.bitis : 0;

export const hatirlananPiyasa = (jeton: string): PiyasaDurumu =>
  piyasaBaslangici(sonPiyasa?.jeton === jeton ? sonPiyasa : null, sinirBitisi(jeton, steadyNow()));

/** Hands the answers for this token to the list on screen, also that of a request which an earlier list began. */
export function piyasaDinle(jeton: string, yanitla: Liste['yanitla']): () => void {
  const bu = { jeton, yanitla };
  liste = bu;
  return () => {
    if (liste === bu) liste = null;
  };
}

async function gonder(jeton: string): Promise<void> {
  const sonuc = await piyasaGetir(jeton);
  // Somebody else uses the app by now.
  if (liste && liste.jeton !== jeton) return;
  const an = steadyNow();
  if (sonuc.tur === 'tamam') {
    sonuc.veri = yasiyla(sonuc.veri, Date.now());
    sonPiyasa = { jeton, veri: sonuc.veri, alindi: an };
  } else if (sonuc.tur === 'sinir') {
    sinir = { jeton, bitis: an + sonuc.bekleSn * 1000 };
  } else if (sonuc.tur === 'oturum' || sonuc.tur === 'yetki') {
    sonPiyasa = null;
  }
  liste?.yanitla(sonuc, an);
}

/** Asks now, unless a request is under way (then it is joined) or the server wants to be left alone. */
function piyasaIste(jeton: string): Promise<void> {
  if (ucusta) return ucusta;
  const simdi = steadyNow();
  if (sinirBitisi(jeton, simdi) > 0) return Promise.resolve();
  sonIstek = { jeton, an: simdi };
  ucusta = gonder(jeton).finally(() => {
    ucusta = null;
  });
  return ucusta;
}

function sonrakineMs(jeton: string): number {
  const simdi = steadyNow();
  const aralik = sonIstek?.jeton === jeton ? sonIstek.an + PIYASA_ARALIK_MS : 0;
  return Math.max(0, Math.ceil(Math.max(aralik, sinirBitisi(jeton, simdi)) - simdi));
}

/** Asks again and again, as soon as it may, until it is stopped. A request under way then still ends. */
export function piyasaYokla(jeton: string): () => void {
  let zamanlayici: ReturnType<typeof setTimeout>;
  let durdu = false;
  const kur = () => {
    if (!durdu) zamanlayici = setTimeout(sor, sonrakineMs(jeton));
  };
  // The user may have asked by hand meanwhile: then this one is due later.
  const sor = () => (sonrakineMs(jeton) > 0 ? kur() : piyasaIste(jeton).then(kur, kur));
  kur();
  return () => {
    durdu = true;
    clearTimeout(zamanlayici);
  };
}

/** For pulling to refresh; settles with the answer. */
export const piyasaTazele = (): Promise<void> => (liste ? piyasaIste(liste.jeton) : Promise.resolve());
