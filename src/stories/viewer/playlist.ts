// What the viewer plays, in which order, and what it may say and follow.
import type { GununOzeti, Hikaye, HikayeAkisi, HikayeGrubu } from '@/core/stories/feed';

export type OynatmaSayfasi =
  { tur: 'ozet'; id: string; ozet: GununOzeti } | { tur: 'hikaye'; id: string; h: Hikaye; g: HikayeGrubu };

export interface OynatmaHalkasi {
  anahtar: string;
  sayfalar: OynatmaSayfasi[];
}

export interface Position {
  ring: number;
  page: number;
}

/** A page's photo; "" for one without. */
export const photoOf = (page: OynatmaSayfasi | undefined): string =>
  page?.tur === 'hikaye' ? page.h.gorsel : '';

/** The pages of the rings in `order`. A ring without pages is left out. */
export function playlist(feed: HikayeAkisi, order: { anahtar: string; tur: string }[]): OynatmaHalkasi[] {
  const pagesOf = (anahtar: string, tur: string): OynatmaSayfasi[] => {
    if (tur === 'ozet') return feed.ozet ? [{ tur: 'ozet', id: feed.ozet.id, ozet: feed.ozet }] : [];
    const g = feed.gruplar.find((group) => group.anahtar === anahtar);
    return g ? g.hikayeler.map((h) => ({ tur: 'hikaye', id: h.id, h, g })) : [];
  };
  return order
    .map(({ anahtar, tur }) => ({ anahtar, sayfalar: pagesOf(anahtar, tur) }))
    .filter(({ sayfalar }) => sayfalar.length > 0);
}

/** The first unseen page of the ring asked for; for want of either, the first. */
export function startPosition(
  rings: OynatmaHalkasi[],
  bas: string | undefined,
  isSeen: (id: string) => boolean,
): Position {
  const ring = Math.max(
    0,
    rings.findIndex(({ anahtar }) => anahtar === bas),
  );
  return { ring, page: Math.max(0, rings[ring]?.sayfalar.findIndex(({ id }) => !isSeen(id)) ?? 0) };
}

/** A story's age; null when its time can't be read. */
export function neZaman(tarih: string, now = Date.now()): string | null {
  const minutes = Math.max(1, Math.round((now - Date.parse(tarih)) / 60_000));
  if (Number.isNaN(minutes)) return null;
  return minutes < 60 ? `${minutes} dk` : `${Math.round(minutes / 60)} sa`;
}

const IN_APP = /^\/(?!\/)[\w\-/[\]?=&]*$/;
const TAB = /^\/(rehber|ayarlar|hesapla|gunler)?\/?(\?|$)/;

/** Where a story's link leads; null for one that must not be followed. */
export const linkKind = (yol: string): 'tab' | 'screen' | null =>
  IN_APP.test(yol) ? (TAB.test(yol) ? 'tab' : 'screen') : null;
