// When the phone's draft is read, written and removed.

import { TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { taslakGorunurTemiz } from '../../state/derived';
import { type AltinAyarTaslagi, saklanacak } from '../../state/drafts/record';
import { taslakOku, taslakYaz, UNREADABLE } from '../../state/drafts/storage';
import { isStale } from '../../state/initial';
import type { DuzenlemeDurumu } from '../../state/types';
import type { Core } from './core';

const WRITE_DELAY_MS = 300;
/** A store that never answers must not keep the tool shut. */
const READ_LIMIT_MS = 5000;

const storesTheSame = (a: DuzenlemeDurumu, b: DuzenlemeDurumu | null) =>
  a.taslak === b?.taslak && a.onaylar === b.onaylar && a.surum === b.surum && a.yayin === b.yayin;

export function createDraftKeeper({ rol, kullanici, locked, store }: Core) {
  let reading: Promise<void> | null = locked ? Promise.resolve() : null;
  let restored: AltinAyarTaslagi | null = null;
  /** The read failed, so a draft may lie there that a clean state must not delete. */
  let unread = false;
  let waiting: DuzenlemeDurumu | null = null;
  /** When the user last changed the draft, in ms. */
  let changedAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function read() {
    const result = await withTimeLimit(taslakOku(rol, kullanici), READ_LIMIT_MS);
    if (result === UNREADABLE || result === TIMED_OUT) unread = true;
    else restored = result;
  }

  function cancel() {
    clearTimeout(timer);
    waiting = null;
  }

  function flush() {
    if (waiting) void taslakYaz(rol, kullanici, saklanacak(waiting, Date.now()));
    cancel();
  }

  return {
    /** One read for the session's life, which every status waits for. */
    ready(): Promise<void> {
      reading ??= read();
      return reading;
    },

    /** The stored draft, once: a state that is built again starts from the server's list. */
    take(): AltinAyarTaslagi | null {
      const draft = restored;
      restored = null;
      return draft;
    },

    /** Gives up the stored draft unread. */
    skip() {
      reading = Promise.resolve();
      restored = null;
    },

    remove() {
      cancel();
      if (!locked) void taslakYaz(rol, kullanici, null);
    },

    flush,

    /** When the draft was last changed, if the panel has stood open since long ago. */
    oldSince: (): number | null => (isStale(changedAt, Date.now()) ? changedAt : null),

    /** Follows the editing until the returned function is called, which writes at once what still waits. */
    watch(): () => void {
      let seen: DuzenlemeDurumu | null = null;
      const stop = store.subscribe(() => {
        const { st } = store.get();
        if (locked || !st || storesTheSame(st, seen)) return;
        // A colleague's list makes the draft over it no younger.
        if (!seen || st.yayin === seen.yayin) changedAt = Date.now();
        seen = st;
        unread &&= taslakGorunurTemiz(st);
        if (unread) return;
        cancel();
        waiting = st;
        timer = setTimeout(flush, WRITE_DELAY_MS);
      });
      return () => {
        stop();
        flush();
      };
    },
  };
}

export type DraftKeeper = ReturnType<typeof createDraftKeeper>;
