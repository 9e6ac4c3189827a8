import { useLayoutEffect, useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { gizliBolumYedegi } from '@/panel/access/permissions';
import { baslangicSekmesi, type PanelGorunumu, type Sekme, sekmeAcilirMi } from './tabs';
import { leaveForm } from './unsaved';

/** The open tab. `sec` is the only way to another one, and refuses what this login may not open. */
export function useSekme(gorunum: PanelGorunumu | null) {
  const [sekme, setSekme] = useState<Sekme>('ozet');
  const scroller = useRef<ScrollViewInstance>(null);
  const started = useRef(false);

  const basaDon = () => scroller.current?.scrollTo({ y: 0, animated: false });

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

  return { sekme, sec, scroller, basaDon };
}
