import { useRef } from 'react';
import { useLoad } from '@/ui/use-load';

/** A card's list. `yenile` also gives what it read, or null when it failed, for whoever must say so. */
export function useListe<T>(token: string | null, read: (token: string) => Promise<T[]>) {
  const started = useRef<Promise<T[]> | null>(null);
  const list = useLoad(token, (key) => {
    started.current = read(key);
    return started.current;
  });

  async function yenile(): Promise<T[] | null> {
    if (!token) return null;
    started.current = null;
    const shown = list.reload();
    // A card that has left the screen loads nothing, but its running action still needs the answer.
    const answer = (started.current ?? read(token)).catch(() => null);
    await shown;
    return answer;
  }

  return { ...list, yenile };
}
