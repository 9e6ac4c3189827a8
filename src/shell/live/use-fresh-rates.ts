import { useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import { kurlariOku } from '@/core/rates/document';
import { onReturn } from '@/platform/lifecycle/app-state';
import { cek, dovizTaze, dunkuCek } from './rates-store';

const RENEWAL_MS = 60_000;

/**
 * Keeps the currency rates fresh for as long as a screen shows them: every minute, and when the app comes back. On a
 * clock of its own, or every phone of the town would ask in the same second.
 */
export function useFreshRates() {
  /** The last try brought no rates. There may be some from before. */
  const [unavailable, setUnavailable] = useState(false);
  async function load(force?: boolean) {
    try {
      setUnavailable(!kurlariOku(await cek(force)));
    } catch {
      setUnavailable(true);
    }
  }
  useEffect(() => {
    const renew = () => {
      if (!dovizTaze()) void load();
      quietly(dunkuCek());
    };
    renew();
    const timer = setInterval(renew, RENEWAL_MS);
    const stop = onReturn(renew);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
  return { unavailable, load };
}
