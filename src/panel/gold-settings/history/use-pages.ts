import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import type { AltinAyarBaglami } from '../provider/context';
import { messageOf } from '../provider/session/core';

const PAGE_SIZE = 30;

interface Pages {
  kayitlar: AltinAyarGecmisKaydi[];
  /** The filter that the list was read with: after a failed load it is not the switch's. */
  tum: boolean;
  dahaVar: boolean;
  loading: boolean;
  error: string | null;
}

const EMPTY: Pages = { kayitlar: [], tum: false, dahaVar: false, loading: false, error: null };

/** The history, page by page. Only the newest load has a say. */
export function usePages(api: AltinAyarBaglami['api'], open: boolean, tum: boolean) {
  const [pages, setPages] = useState(EMPTY);
  const newest = useRef(0);
  /** Counts up for a reload, which so uses the filter of its own moment and not that of a question asked earlier. */
  const [round, setRound] = useState(0);

  async function load(before: AltinAyarGecmisKaydi[]) {
    newest.current += 1;
    const turn = newest.current;
    setPages((old) => ({ ...old, loading: true, error: null }));
    const outcome = await api.gecmis({ limit: PAGE_SIZE, once: before.at(-1)?.id, tum }).then(
      ({ kayitlar, dahaVar }) => ({ kayitlar: [...before, ...kayitlar], dahaVar, tum }),
      (error) => ({ error: messageOf(error, 'Geçmiş okunamadı') }),
    );
    if (turn === newest.current) setPages((old) => ({ ...old, ...outcome, loading: false }));
  }

  const loadFirst = useEffectEvent(() => void load([]));
  useEffect(() => {
    if (open) loadFirst();
  }, [open, tum, api, round]);

  return {
    ...pages,
    reload: () => setRound((n) => n + 1),
    loadOlder: () => load(pages.tum === tum ? pages.kayitlar : []),
  };
}
