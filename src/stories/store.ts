// The one copy of the public story feed, and what this phone has seen and liked of it.
import { getHikayeler } from '@/core/api/public';
import { quietly, singleFlight } from '@/core/base/async';
import { finiteNumber, parseJson, readRecord } from '@/core/base/readers';
import { steadyNow } from '@/core/base/steady-clock';
import { createStore } from '@/core/base/store';
import { bitenleriAt, type HikayeAkisi, type HikayeTuru, readFeed } from '@/core/stories/feed';
import { storage } from '@/platform/storage';
import { cihazIdAl } from '@/shell/device/device';
import { createMarks } from './marks';

const CACHE_KEY = 'tavu_hikaye_onbellek';
const CACHE_AGE_MS = 86_400_000;

type StoryId = string | number;

const seen = createMarks('tavu_gorulen_hikayeler', () => notify());
const liked = createMarks('tavu_begenilen_hikayeler');

/** False until the marks are loaded. */
export const goruldu = (id: StoryId): boolean => seen.has(String(id));

/**
 * What a component draws from, with `useStore`. Its `isSeen` is a new function after every notification: the compiler
 * keeps a result until an argument changes, and would never call `goruldu` again.
 */
export const storyState = createStore({ feed: null as HikayeAkisi | null, isSeen: goruldu });

export const hikayeDinle = storyState.subscribe;
export const hikayeOnbellek = (): HikayeAkisi | null => storyState.get().feed;

function notify(feed = hikayeOnbellek()) {
  storyState.set({ feed, isSeen: (id) => goruldu(id) });
}

async function readCache() {
  const text = await storage.get(CACHE_KEY).catch(() => null);
  if (hikayeOnbellek()) return;
  const now = Date.now();
  const { t, v } = readRecord(parseJson(text));
  const savedAt = finiteNumber(t);
  const cached = readRecord(v);
  if (!savedAt || now - savedAt > CACHE_AGE_MS || !Array.isArray(cached.gruplar)) return;
  const feed = readFeed(cached);
  if (feed) notify({ ozet: feed.ozet, gruplar: bitenleriAt(feed.gruplar, now) });
}

let cacheRead: Promise<void> | undefined;

/** Reads the cache once in a run; it never replaces a fresher feed. */
export function hikayeOnbellekYukle(): Promise<void> {
  cacheRead ??= readCache();
  return cacheRead;
}

/** By `steadyNow`, since when the feed in memory is the server's. */
let fetchedAt = Number.NEGATIVE_INFINITY;
export const feedAge = (): number => steadyNow() - fetchedAt;

/** Gives the feed in memory after the attempt. A failure changes nothing and tells nobody. */
export const hikayeleriYenile = singleFlight(async () => {
  const feed = await getHikayeler().catch(() => null);
  if (feed) {
    fetchedAt = steadyNow();
    notify(feed);
    quietly(storage.set(CACHE_KEY, JSON.stringify({ t: Date.now(), v: feed })));
  }
  return hikayeOnbellek();
});

export const gorulenYukle = seen.load;

export async function gorulenleriHazirla(): Promise<void> {
  await gorulenYukle();
  notify();
}

export async function gorulduIsaretle(id: StoryId): Promise<void> {
  await gorulenYukle();
  if (goruldu(id)) return;
  seen.set(String(id), true);
  notify();
}

export const begenileriYukle: () => Promise<ReadonlySet<string>> = liked.load;

/** True when the story is liked now. */
export async function begeniDegistir(id: StoryId): Promise<boolean> {
  await begenileriYukle();
  const likes = !liked.has(String(id));
  liked.set(String(id), likes);
  return likes;
}

export const cihazKimligi = (): Promise<string> => cihazIdAl();

export interface HalkaOgesi {
  anahtar: string;
  ad: string;
  tur: HikayeTuru | 'ozet';
  logo?: string;
  idler: string[];
}

/** The summary, then the groups with an unseen story, then the seen ones. */
export function halkalar(feed: HikayeAkisi | null, isSeen = goruldu): HalkaOgesi[] {
  if (!feed) return [];
  const summary: HalkaOgesi[] = feed.ozet
    ? [{ anahtar: 'ozet', ad: 'Günün Özeti', tur: 'ozet', idler: [feed.ozet.id] }]
    : [];
  const rings = feed.gruplar.map(({ anahtar, ad, tur, logo, hikayeler }) => ({
    anahtar,
    ad,
    tur,
    logo,
    idler: hikayeler.map(({ id }) => id),
  }));
  const allSeen = ({ idler }: HalkaOgesi) => idler.every((id) => isSeen(id));
  return [...summary, ...rings.filter((ring) => !allSeen(ring)), ...rings.filter(allSeen)];
}
