import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { KaynakModu } from '@/core/gold/replies/parts';
import type { FiyatKaynakSagligi, GecisOnizlemesi } from '@/core/gold/replies/source';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import { useAltinAyar } from '../provider/context';
import { LIVE_MS } from '../provider/screen-context';
import { messageOf } from '../provider/session/core';
import { newestWins } from './rules/sources';

interface Health {
  record: FiyatKaynakSagligi | null;
  at: number;
  error: string | null;
}

const UNREAD: Health = { record: null, at: 0, error: null };

/**
 * What is known of the sources. The status and the health record are read on opening, for every choice and each minute;
 * `waiting` until both have answered, or failed, for the present choice.
 */
export function useSources(open: boolean, chosen: KaynakModu | null) {
  const { api, durum, durumZamani, tazele } = useAltinAyar();
  const minute = useDakika();
  const [health, setHealth] = useState(UNREAD);
  /** The last choice whose reads have ended. What is from before the first of them, at `since`, no longer counts. */
  const [read, setRead] = useState<{ choice: KaynakModu | null; since: number; last: number } | null>(null);
  const [attempt, setAttempt] = useState(0);
  const newest = useRef(0);

  const readAll = useEffectEvent(async (choice: KaynakModu | null) => {
    newest.current += 1;
    const turn = newest.current;
    const counts = () => turn === newest.current;
    const since = Date.now();
    const healthRead = api.kaynakSagligi?.().then(
      (record) => {
        if (counts()) setHealth({ record, at: Date.now(), error: null });
      },
      (cause) => {
        const error = messageOf(cause, 'Kaynak bilgisi okunamadı');
        if (counts()) setHealth((old) => ({ ...old, error }));
      },
    );
    await Promise.all([healthRead, tazele()]);
    if (counts())
      setRead((old) => ({ choice, since: old?.choice === choice ? old.since : since, last: since }));
  });

  useEffect(() => {
    // An earlier opening's record would call an old has live.
    if (open) return;
    newest.current += 1;
    setHealth(UNREAD);
    setRead(null);
  }, [open]);
  useEffect(() => {
    if (open) void readAll(chosen);
  }, [open, chosen, minute, attempt]);

  /** A refusal's preview is newer than any read that is still under way. */
  function takePreview(gecisOnizleme: GecisOnizlemesi) {
    newest.current += 1;
    setHealth((old) => ({ ...old, record: old.record && { ...old.record, gecisOnizleme } }));
  }

  /** It says nothing of what customers get now. */
  const longAgo = (at: number) => minute * MINUTE_MS - at > LIVE_MS;
  const waiting = read === null || read.choice !== chosen || longAgo(read.last);
  const outdated = (at: number) => !waiting && (at < read.since || longAgo(at));
  const durumAt = durumZamani ?? 0;
  const record = outdated(health.at) ? null : health.record;
  return {
    known: newestWins({
      durum: outdated(durumAt) ? null : durum,
      durumAt,
      saglik: record,
      saglikAt: health.at,
      saglikHatasi: health.error !== null && record === null,
    }),
    error: health.error,
    waiting,
    /** The starting has rests on the health record. */
    healthAnswered: health.record !== null || health.error !== null,
    readAgain() {
      setRead(null);
      setAttempt((n) => n + 1);
    },
    takePreview,
  };
}
