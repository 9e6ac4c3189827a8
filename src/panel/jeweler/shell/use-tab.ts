import { useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { gizliBolumYedegi } from '@/panel/access/permissions';
import { leaveForm } from '@/panel/kit/unsaved';
import { baslangicSekmesi, type PanelGorunumu, type Sekme, sekmeAcilirMi } from './tabs';

/** The open tab. `sec` is the only way to another one, and refuses what this login may not open. */
export function useSekme(gorunum: PanelGorunumu | null) {
  const [sekme, setSekme] = useState<Sekme>('ozet');
  const scroller = useRef<ScrollViewInstance>(null);
  const started = useRef(false);

  const offset = useRef(0);

  const scrollTo = (y: number) => scroller.current?.scrollTo({ y, animated: false });
  /** Gives the way back to where it was. */
  function basaDon() {
    const y = offset.current;
    scrollTo(0);
    // Android scrolls before it mounts what was drawn together with the call: there would be nothing to scroll in yet.
    return () => requestAnimationFrame(() => requestAnimationFrame(() => scrollTo(y)));
  }

  function open(key: Sekme) {
    setSekme(key);
    basaDon();
  }

  function sec(key: Sekme) {
    if (!gorunum || !sekmeAcilirMi(key, gorunum)) return;
    if (key === sekme) basaDon();
    else leaveForm(() => open(key));
  }

  useLayoutEffect(() => {
    if (!gorunum) return;
    const hedef = (started.current ? null : baslangicSekmesi(gorunum)) ?? gizliBolumYedegi(sekme, gorunum);
    started.current = true;
    if (hedef && sekmeAcilirMi(hedef, gorunum)) open(hedef);
  });

  const scrolling = {
    ref: scroller,
    scrollEventThrottle: 32,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
  };
  return { sekme, sec, scrolling, basaDon };
}
