import { useEffect } from 'react';
import { getDunkuKapanis } from '@/core/api/public';
import { quietly } from '@/core/base/async';
import { ayniGun, gecerliTarih } from '@/core/base/clock';
import { createStore } from '@/core/base/store';
import { useApp } from '@/shell/state/use-app';
import { useToday } from '@/ui/use-now';
import { useStore } from '@/ui/use-store';
import { usePriceLabel } from './use-price-label';

/** Closing sell prices by product code. */
type Kapanislar = Readonly<Record<string, number>>;

interface Kayit {
  /** A moment of the day whose yesterday this is. */
  gun: number;
  kapanislar: Promise<Kapanislar>;
}

const gelen = createStore<{ gun: number; kapanislar: Kapanislar } | null>(null);
let istek: Kayit | null = null;

/** Yesterday's closings, asked for once a day. Fails like the request; the next call then asks again. */
export function dunkuKapanislar(simdi = Date.now()): Promise<Kapanislar> {
  if (istek && ayniGun(istek.gun, simdi)) return istek.kapanislar;
  const bu: Kayit = { gun: simdi, kapanislar: getDunkuKapanis(simdi) };
  istek = bu;
  bu.kapanislar.then(
    (kapanislar) => {
      if (istek === bu) gelen.set({ gun: bu.gun, kapanislar });
    },
    () => {
      if (istek === bu) istek = null;
    },
  );
  return bu.kapanislar;
}

/**
 * What today's prices are compared with: yesterday's closings, null until they are there, and while the board is only a
 * remembered one of another day. A screen that stays open over midnight gets the new day's.
 */
export function useDunkuKapanis(): Kapanislar | null {
  const bugun = useToday();
  const kayit = useStore(gelen);
  const written = gecerliTarih(useApp().updatedAtIso);
  const remembered = usePriceLabel()?.tur === 'son' && written !== null && !ayniGun(written, bugun);
  useEffect(() => quietly(dunkuKapanislar(bugun)), [bugun]);
  return kayit && !remembered && ayniGun(kayit.gun, bugun) ? kayit.kapanislar : null;
}
