import { useEffect } from 'react';
import { certain } from '@/core/api/certain';
import { getShop, updateProfile } from '@/core/api/jeweler';
import { esit } from '@/core/base/equal';
import type { PlainRecord } from '@/core/base/readers';
import { hataMesaji } from '@/panel/kit/errors';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';

/** The shop's entry as the server holds it: read again whenever the app comes back, and written field by field. */
export function useShop() {
  const { jewelerToken, rehberYenile, setJeweler } = useApp();
  const { value: me, loading, reload, set } = useLoad(jewelerToken, getShop);
  const token = jewelerToken ?? '';
  /** What was read stands on the screen too: the words that follow may be about it, and the next reading may fail. */
  async function read() {
    const now = await getShop(token);
    set(now);
    return now;
  }
  useInSight(reload, false);
  // The member card and shared pictures show the logo, too.
  useEffect(() => {
    if (me && jewelerToken)
      setJeweler({ ...me.jeweler, rehberdeGizli: me.rehberdeGizli === true }, jewelerToken);
  }, [me]);

  /** Rejects with what went wrong. `send` gives the fields as they were stored. */
  async function write(
    fields: PlainRecord,
    send: (token: string) => Promise<PlainRecord> = () => updateProfile(token, fields).then(() => fields),
  ): Promise<void> {
    const outcome = await certain({
      send: () => send(token),
      read,
      // An empty text, a place of 0 and nothing at all are the same to the server.
      holds: ({ jeweler }) =>
        Object.entries(fields).every(([key, value]) => esit(jeweler[key] || null, value || null)),
    });
    const { now } = outcome;
    if (outcome.kind !== 'refused') rehberYenile();
    // Perhaps because something else stands there by now.
    else if (!now) void reload();
    // The entry was read after it, and is as it was: that leaves nothing open.
    if (outcome.kind === 'refused' && now) throw new Error(hataMesaji(outcome.error));
    if (outcome.kind !== 'done') throw outcome.error;
    if (now) return;
    set((current) => ({ ...current, jeweler: { ...current?.jeweler, ...outcome.reply } }));
    void reload();
  }

  return { me, loading, reload, read, write };
}

export type Shop = ReturnType<typeof useShop>;
export type WriteShop = Shop['write'];
