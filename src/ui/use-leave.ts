import { type Href, router } from 'expo-router';
import { useEffect, useRef } from 'react';

/**
 * Leaves the screen by going back, or to `yoksa` when nothing lies below it. Only once: an answer that comes late, or a
 * second tap, must not close the next screen as well.
 */
export function useAyril(yoksa: Href): () => void {
  const ayrildi = useRef(false);
  useEffect(() => {
    ayrildi.current = false;
    return () => {
      ayrildi.current = true;
    };
  }, []);
  return () => {
    if (ayrildi.current) return;
    ayrildi.current = true;
    if (router.canGoBack()) router.back();
    else router.replace(yoksa);
  };
}
