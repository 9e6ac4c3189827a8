import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';

/**
 * Leaves the screen by going back, or to `fallback` when nothing lies below it. Only once: an answer that comes late, or a
 * second tap, must not close the next screen as well.
 */
export function useLeave(fallback: Href): () => void {
  const left = useRef(false);
  useEffect(() => {
    left.current = false;
    return () => {
      left.current = true;
    };
  }, []);
  return () => {
    if (left.current) return;
    left.current = true;
    if (router.canGoBack()) router.back();
    else router.replace(fallback);
  };
}
