// An answer of the server that several cards show: one copy of it, one load at a time.
import { useEffect } from 'react';
import { ucYokMu } from '@/core/api/client';
import { createStore } from '@/core/base/store';
import { hataMesaji } from '@/panel/kit/errors';
import { useStore } from '@/ui/use-store';

export interface Held<T> {
  cevap: T | null;
  yukleniyor: boolean;
  /** The server does not know the question. */
  tanimiyor: boolean;
  hata: string | null;
}

const EMPTY = { cevap: null, yukleniyor: false, tanimiyor: false, hata: null };

interface Question<T> {
  read(token: string): Promise<T>;
  /** The answer is for one login alone: the next one starts without it. */
  own?: boolean;
  /** When loads and writes must reach the server one after another. */
  turn?(load: () => Promise<void>): Promise<void>;
}

export function heldAnswer<T>({ read, own = false, turn = (load) => load() }: Question<T>) {
  const store = createStore<Held<T> & { token?: string }>(EMPTY);
  /** A write empties this: what a load began before it brings is dropped. */
  let inFlight: Promise<void> | null = null;
  const publish = (change: Partial<Held<T>>) => store.set((current) => ({ ...current, ...change }));
  const isOfAnother = (token: string) => own && store.get().token !== token;

  /** Starts a load or joins the one under way. Never fails. */
  function load(token: string): Promise<void> {
    if (isOfAnother(token)) store.set({ ...EMPTY, token });
    else if (inFlight) return inFlight;
    publish({ yukleniyor: true, hata: null });
    const started = turn(async () => {
      const outcome = await read(token).then(
        (cevap) => ({ cevap, tanimiyor: false }),
        (error) => (ucYokMu(error) ? { tanimiyor: true } : { hata: hataMesaji(error) }),
      );
      if (inFlight !== started) return;
      inFlight = null;
      publish({ ...outcome, yukleniyor: false });
    });
    inFlight = started;
    return started;
  }

  return {
    load,
    /** Takes over what a write has brought. */
    take(token: string, cevap: T) {
      if (isOfAnother(token)) return;
      inFlight = null;
      publish({ cevap, yukleniyor: false });
    },
    /** Loads only when nothing is held. Without a token it only listens. */
    useAnswer(token: string | null): Held<T> {
      const held = useStore(store);
      useEffect(() => {
        const { cevap, yukleniyor, tanimiyor } = store.get();
        if (token && (isOfAnother(token) || !(cevap || yukleniyor || tanimiyor))) void load(token);
      }, [token]);
      return token && isOfAnother(token) ? EMPTY : held;
    },
  };
}
