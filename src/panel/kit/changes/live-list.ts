import { useEffect } from 'react';
import { certain } from '@/core/api/certain';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { inForce } from './outcome';

/** A list that is read again after every change to it. A change may outlive the card that it began on. */
export function liveList<T>(read: (token: string) => Promise<T[]>) {
  const reloads = new Set<() => Promise<T[] | null>>();

  /** Renews the list on the cards that show it now, and gives it; null when it can't be read. */
  async function reread(token: string): Promise<T[] | null> {
    if (reloads.size === 0) return read(token).catch(() => null);
    const lists = await Promise.all([...reloads].map((reload) => reload()));
    return lists.find((list) => list !== null) ?? null;
  }

  return {
    reread,
    /** Whether a card shows it now: where none does, the user must hear by an alert how things ended. */
    shown: () => reloads.size > 0,

    useList(token: string | null) {
      const list = useLoad(token, read);
      const { reload } = list;
      useEffect(() => {
        reloads.add(reload);
        return () => void reloads.delete(reload);
      }, [reload]);
      useInSight(reload, false);
      return list;
    },

    /** Sends a change. Tells of a failure itself, and says, once the list is renewed, whether the change is in force. */
    async change(
      token: string,
      send: () => Promise<unknown>,
      holds?: (now: T[]) => boolean,
    ): Promise<boolean> {
      const outcome = await certain({ send, read: () => reread(token), holds });
      // After a lost answer the list has been read, or can't be.
      const renewed = outcome.now || outcome.kind === 'unknown' ? null : reread(token);
      const done = inForce(outcome, outcome.now !== null);
      await renewed;
      return done;
    },
  };
}
