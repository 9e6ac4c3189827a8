import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { hataMesaji } from '@/panel/kit/errors';
import { useStore } from '@/ui/use-store';
import type { IstatistikOlcumu } from './history';
import { measure } from './measure';
import { storedHistory } from './stored-history';

/** Counting takes up to a minute and outlives the tab: a card that comes back meanwhile waits for the same reply. */
const running = createStore<Promise<IstatistikOlcumu[]> | null>(null);

export function useMeasurements(token: string | null) {
  const [gecmis, setGecmis] = useState<IstatistikOlcumu[]>([]);
  const [error, setError] = useState<string | null>(null);
  const latest = useRef(gecmis);
  const busy = useStore(running) !== null;

  useEffect(() => {
    let mounted = true;
    const show = (list: IstatistikOlcumu[]) => {
      latest.current = list;
      if (mounted) setGecmis(list);
    };
    const read = () =>
      quietly(storedHistory.read().then((list) => latest.current.length === 0 && show(list)));
    const follow = () =>
      running.get()?.then(show, (failure) => {
        if (!mounted) return;
        setError(hataMesaji(failure));
        // The message may speak of an earlier measurement that could not be read at first.
        if (latest.current.length === 0) read();
      });
    read();
    follow();
    const stop = running.subscribe(follow);
    return () => {
      mounted = false;
      stop();
    };
  }, []);

  const olc = () => {
    if (!token || running.get()) return;
    setError(null);
    const work = measure(token, () => latest.current);
    running.set(work);
    quietly(work.finally(() => running.set(null)));
  };

  return { gecmis, busy, error, olc };
}
