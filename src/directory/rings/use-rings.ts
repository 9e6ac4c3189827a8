// Which jewelers carry a story ring.
import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import { steadyNow } from '@/core/base/steady-clock';
import { HIKAYE_OMRU, type HikayeAkisi } from '@/core/stories/feed';
import {
  goruldu,
  gorulenleriHazirla,
  hikayeDinle,
  hikayeleriYenile,
  hikayeOnbellek,
  hikayeOnbellekYukle,
} from '@/stories/store';
import { useInSight } from '@/ui/use-in-sight';

/** By jeweler id: true when all its recent stories are seen, false when one is new. No entry, no ring. */
export type HalkaHaritasi = ReadonlyMap<string, boolean>;

export function hikayeliKuyumcular(feed: HikayeAkisi | null, now: number): HalkaHaritasi {
  const rings = new Map<string, boolean>();
  for (const { tur, jewelerId, hikayeler } of feed?.gruplar ?? []) {
    if (tur !== 'kuyumcu' || jewelerId === undefined) continue;
    const recent = hikayeler.filter(({ tarih }) => now - Date.parse(tarih) < HIKAYE_OMRU);
    const allSeen = recent.every(({ id }) => goruldu(id));
    if (recent.length > 0) rings.set(String(jewelerId), allSeen);
  }
  return rings;
}

const REFRESH_MS = 60_000;
/** One for all screens. The steady clock starts at 0, and the first focus must refresh too. */
let refreshedAt = Number.NEGATIVE_INFINITY;

function refreshIfDue() {
  const now = steadyNow();
  if (now - refreshedAt < REFRESH_MS) return;
  refreshedAt = now;
  quietly(hikayeleriYenile());
}

const measure = () => hikayeliKuyumcular(hikayeOnbellek(), Date.now());

/** Held as state: neither a seen mark nor the time is an argument for which the compiler would work it out again. */
export function useHikayeliKuyumcular(): HalkaHaritasi {
  const [rings, setRings] = useState(measure);
  useEffect(() => {
    const stop = hikayeDinle(() => setRings(measure()));
    quietly(gorulenleriHazirla());
    quietly(hikayeOnbellekYukle());
    return stop;
  }, []);
  useInSight(() => {
    setRings(measure());
    refreshIfDue();
  });
  return rings;
}
