import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { onForegroundChange, onReturn } from '@/platform/lifecycle/app-state';
import { MINUTE_MS, useDakika } from '@/ui/use-now';
import type { Session } from './session/session';

const POLL_MS = 60_000;
const PAST_THE_END_MS = 50;
/** A longer delay overflows, and fires at once. */
const LONGEST_DELAY_MS = 2_147_000_000;

/** Runs the session, and keeps its status current while the tool is in sight. */
export function useSessionLife(session: Session, aktif: boolean): void {
  const focused = useIsFocused();

  useEffect(() => session.start(), [session]);

  // An app in the background may be ended without another word.
  useEffect(() => onForegroundChange(session.storeDraftNow), [session]);

  useEffect(() => {
    if (!aktif) return;
    void session.look();
    return onReturn(session.look);
  }, [session, aktif]);

  useEffect(() => {
    if (!aktif || !focused) return;
    void session.look();
    const timer = setInterval(session.operations.tazele, POLL_MS);
    return () => clearInterval(timer);
  }, [session, aktif, focused]);
}

/** The tool's clock. It also ticks when the undo offer ends, so that its button goes on time. */
export function useClock(aktif: boolean, undoEnd: number | null): number {
  const minute = useDakika(aktif);
  const [ended, setEnded] = useState(0);

  useEffect(() => {
    if (!aktif || undoEnd === null) return;
    const delay = Math.min(undoEnd + PAST_THE_END_MS - Date.now(), LONGEST_DELAY_MS);
    const timer = setTimeout(() => setEnded(Date.now()), Math.max(0, delay));
    return () => clearTimeout(timer);
  }, [aktif, undoEnd]);

  return Math.max(minute * MINUTE_MS, ended);
}
