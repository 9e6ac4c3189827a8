import { useEffect, useRef } from 'react';
import { type MagazaOlayi, trackJeweler } from '@/core/api/public';
import type { VitrinUrunu } from '@/core/members/showcase';
import { useAppValue } from '@/shell/state/use-app';

/** What one store page tells the chamber. Members pay for these counts: the owner's own looks and taps are none. */
export interface Ziyaret {
  kendiMagazam: boolean;
  /** Counts a tap. Call it before the link opens: the app may not run for a while afterwards. */
  say(action: Exclude<MagazaOlayi, 'view' | 'urun'>): void;
  /** Counts a product once, however often it is shown. */
  urunBakildi(urun: VitrinUrunu): void;
}

/** Counts the visit itself once, as soon as the directory holds the shop. */
export function useZiyaret(id: string, rehberde: boolean): Ziyaret {
  const kendiMagazam = useAppValue(({ jeweler }) => jeweler?.id !== undefined && String(jeweler.id) === id);
  // Opened by a link, the page stands before anybody knows whose phone this is.
  const oturumYuklendi = useAppValue((app) => app.oturumYuklendi);
  const viewedId = useRef<string | null>(null);
  const viewedProducts = useRef(new Set<string>());
  const waiting = useRef<Parameters<typeof trackJeweler>[]>([]);

  useEffect(() => {
    if (!oturumYuklendi || !rehberde || kendiMagazam || !/^\d+$/.test(id) || viewedId.current === id) return;
    viewedId.current = id;
    trackJeweler(id, 'view');
  }, [id, rehberde, kendiMagazam, oturumYuklendi]);

  useEffect(() => {
    if (!oturumYuklendi) return;
    for (const event of waiting.current.splice(0)) if (!kendiMagazam) trackJeweler(...event);
  }, [kendiMagazam, oturumYuklendi]);

  function count(...event: Parameters<typeof trackJeweler>) {
    if (!oturumYuklendi) waiting.current.push(event);
    else if (!kendiMagazam) trackJeweler(...event);
  }

  return {
    kendiMagazam,
    say: (action) => count(id, action),
    urunBakildi(urun) {
      const key = `${id}:${urun.id}`;
      if (viewedProducts.current.has(key)) return;
      viewedProducts.current.add(key);
      count(id, 'urun', urun.id);
    },
  };
}
