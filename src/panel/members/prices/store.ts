// The one copy of the list prices. They are the same for every admin, so a new token does not empty it.
import { useEffect } from 'react';
import { getListeFiyat, setListeFiyat } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import { ucYokMu } from '@/core/api/client';
import type { ListeFiyat } from '@/core/api/records';
import { contains } from '@/core/base/equal';
import { createStore } from '@/core/base/store';
import { hataMesaji } from '@/panel/kit/errors';
import { useStore } from '@/ui/use-store';

export interface ListeFiyatDeposu {
  cevap: ListeFiyat | null;
  yukleniyor: boolean;
  /** The server does not know list prices. */
  tanimiyor: boolean;
  hata: string | null;
}

const store = createStore<ListeFiyatDeposu>({ cevap: null, yukleniyor: false, tanimiyor: false, hata: null });
/** A save empties this: the load that began before it is dropped. */
let inFlight: Promise<void> | null = null;

const publish = (change: Partial<ListeFiyatDeposu>) => store.set((current) => ({ ...current, ...change }));

/** Starts a load or joins the one under way. Never fails. */
export function listeFiyatYukle(token: string): Promise<void> {
  if (inFlight) return inFlight;
  publish({ yukleniyor: true, hata: null });
  const load = getListeFiyat(token)
    .then(
      (cevap) => ({ cevap, tanimiyor: false }),
      (error) => (ucYokMu(error) ? { tanimiyor: true } : { hata: hataMesaji(error) }),
    )
    .then((outcome) => {
      if (inFlight !== load) return;
      inFlight = null;
      publish({ ...outcome, yukleniyor: false });
    });
  inFlight = load;
  return load;
}

/** Writes. After a lost answer it finds out whether the prices are what was sent. */
export async function listeFiyatYaz(token: string, body: object) {
  const outcome = await certain({
    send: () => setListeFiyat(token, body),
    read: () => getListeFiyat(token),
    holds: ({ listeFiyat }) => contains(listeFiyat, body),
  });
  const answer = outcome.now ?? (outcome.kind === 'done' ? outcome.reply : null);
  if (answer) {
    inFlight = null;
    publish({ cevap: { listeFiyat: answer.listeFiyat, tavan: answer.tavan }, yukleniyor: false });
  }
  return outcome;
}

/** Loads only when nothing is held. Without a token it only listens. */
export function useListeFiyat(token: string | null): ListeFiyatDeposu {
  useEffect(() => {
    const { cevap, yukleniyor, tanimiyor } = store.get();
    if (token && !(cevap || yukleniyor || tanimiyor)) void listeFiyatYukle(token);
  }, [token]);
  return useStore(store);
}
