import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';
import { steadyNow } from '@/core/base/steady-clock';
import { useCovered } from '@/ui/sheet/covered';

/** A screen that is still here after so long has not gone: what went was another that had just come over it. */
const GOES_WITHIN_MS = 1000;

/**
 * Leaves the screen by going back, or to `fallback` when nothing lies below it. An answer that comes late, or a second tap,
 * must not close another screen as well: under one it waits until that has gone.
 */
export function useLeave(fallback: Href): () => void {
  const covered = useCovered();
  const inFront = useRef(false);
  const due = useRef(false);
  const wentAt = useRef(Number.NEGATIVE_INFINITY);

  function leave() {
    due.current = !inFront.current;
    if (due.current || steadyNow() - wentAt.current < GOES_WITHIN_MS) return;
    wentAt.current = steadyNow();
    if (router.canGoBack()) router.back();
    else router.replace(fallback);
  }

  useEffect(() => {
    inFront.current = !covered;
    if (due.current) leave();
    return () => {
      inFront.current = false;
    };
  }, [covered]);
  return leave;
}
