import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { steadyNow } from '@/core/base/steady-clock';
import { piyasaDurdu, piyasaYaniti } from '@/core/market/state';
import { inBackground, onForegroundChange } from '@/platform/lifecycle/app-state';
import { hatirlananPiyasa, piyasaDinle, piyasaYokla } from './store';

/** Keeps the market of this token up to date while it is looked at, and tells the time by which it is judged. */
export function usePiyasa(jeton: string) {
  const [durum, setDurum] = useState(() => hatirlananPiyasa(jeton));
  const [now, setNow] = useState(steadyNow);
  const [focused, setFocused] = useState(true);
  const [inFront, setInFront] = useState(() => !inBackground());
  const active = focused && inFront;
  const asks = active && !piyasaDurdu(durum);

  // The time moves on together with the return, or old quotes would stand under "Canlı" for a moment.
  useFocusEffect(
    useCallback(() => {
      setFocused(true);
      setNow(steadyNow());
      return () => setFocused(false);
    }, []),
  );
  useEffect(
    () =>
      onForegroundChange((foreground) => {
        setInFront(foreground);
        if (foreground) setNow(steadyNow());
      }),
    [],
  );

  useEffect(
    () =>
      piyasaDinle(jeton, (answer, at) => {
        setDurum((before) => piyasaYaniti(before, answer, at));
        setNow(at);
      }),
    [jeton],
  );
  useEffect(() => (asks ? piyasaYokla(jeton) : undefined), [asks, jeton]);
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => setNow(steadyNow()), 1000);
    return () => clearInterval(timer);
  }, [active]);

  return { durum, now, active };
}
