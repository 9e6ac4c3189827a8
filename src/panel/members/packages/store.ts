// The one copy of the package settings. Loads and writes reach the server one after another.
import { useEffect } from 'react';
import { getPaketAyarlari, setPaketAyarlari } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { ucYokMu } from '@/core/api/client';
import { serialQueue } from '@/core/base/async';
import { contains } from '@/core/base/equal';
import { createStore } from '@/core/base/store';
import { hataMesaji } from '@/panel/kit/errors';
import { useStore } from '@/ui/use-store';
import { cevapCoz, type PaketAyarCevabi } from './answer';

export interface PaketAyarDeposu {
  cevap: PaketAyarCevabi | null;
  yukleniyor: boolean;
  /** The server does not know package settings. */
  tanimiyor: boolean;
  hata: string | null;
}

const EMPTY: PaketAyarDeposu = { cevap: null, yukleniyor: false, tanimiyor: false, hata: null };

/** `token`: whose settings these are. */
const store = createStore<PaketAyarDeposu & { token: string | null }>({ ...EMPTY, token: null });
const enqueue = serialQueue();
let inFlight: Promise<void> | null = null;

/** An answer to a former session is dropped. */
const publish = (token: string, change: Partial<PaketAyarDeposu>) =>
  store.set((current) => (current.token === token ? { ...current, ...change } : current));

/** Starts a load or joins the one under way. Never fails. */
export function paketAyarlariYukle(token: string): Promise<void> {
  if (store.get().token !== token) store.set({ ...EMPTY, token });
  else if (inFlight) return inFlight;
  publish(token, { yukleniyor: true, hata: null });
  const load = enqueue(async () => {
    const outcome = await getPaketAyarlari(token).then(
      (cevap) => ({ cevap: cevapCoz(cevap), tanimiyor: false }),
      (error) => (ucYokMu(error) ? { tanimiyor: true } : { hata: hataMesaji(error) }),
    );
    if (inFlight === load) inFlight = null;
    publish(token, { ...outcome, yukleniyor: false });
  });
  inFlight = load;
  return load;
}

/** Writes. After a lost answer it finds out whether the settings hold what was sent. */
export const paketAyarYaz = (token: string, body: object) =>
  enqueue(async () => {
    const outcome = await certain({
      send: async () => cevapCoz(await setPaketAyarlari(token, body)),
      read: async () => cevapCoz(await getPaketAyarlari(token)),
      holds: ({ ayar }) => contains(ayar, body),
    });
    const cevap = outcome.now ?? (outcome.kind === 'done' ? outcome.reply : null);
    if (cevap) publish(token, { cevap });
    return outcome;
  });

/** What would follow from a change; nothing is stored, here or there. */
export const paketAyarDene = async (token: string, body: object): Promise<PaketAyarCevabi> =>
  cevapCoz(await setPaketAyarlari(token, body, true));

/** Loads only when nothing is held for this token. Without a token it only listens. */
export function usePaketAyarlari(token: string | null): PaketAyarDeposu {
  const held = useStore(store);
  useEffect(() => {
    const now = store.get();
    if (token && (now.token !== token || !(now.cevap || now.yukleniyor || now.tanimiyor)))
      void paketAyarlariYukle(token);
  }, [token]);
  return token && held.token !== token ? EMPTY : held;
}
