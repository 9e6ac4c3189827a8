import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { steadyNow } from '@/core/base/steady-clock';
import { piyasaDurdu, piyasaYaniti } from '@/core/market/state';
import { inBackground, onForegroundChange } from '@/platform/lifecycle/app-state';
import { hatirlananPiyasa, piyasaDinle, piyasaYokla } from './store';

/** Keeps the market of this token up to date while it is looked at, and tells the time by which it is judged. */
export function usePiyasa(jeton: string) {
  const [durum, setDurum] = useState(() => hatirlananPiyasa(jeton));
  const [simdi, setSimdi] = useState(steadyNow);
  const [odakta, setOdakta] = useState(true);
  const [onde, setOnde] = useState(() => !inBackground());
  const etkin = odakta && onde;
  const sorulur = etkin && !piyasaDurdu(durum);

  // The time moves on together with the return, or old quotes would stand under "Canlı" for a moment.
  useFocusEffect(
    useCallback(() => {
      setOdakta(true);
      setSimdi(steadyNow());
      return () => setOdakta(false);
    }, []),
  );
  useEffect(
    () =>
      onForegroundChange((foreground) => {
        setOnde(foreground);
        if (foreground) setSimdi(steadyNow());
      }),
    [],
  );

  useEffect(
    () =>
      piyasaDinle(jeton, (sonuc, an) => {
        setDurum((eski) => piyasaYaniti(eski, sonuc, an));
        setSimdi(an);
      }),
    [jeton],
  );
  useEffect(() => (sorulur ? piyasaYokla(jeton) : undefined), [sorulur, jeton]);
  useEffect(() => {
    if (!etkin) return;
    const saniye = setInterval(() => setSimdi(steadyNow()), 1000);
    return () => clearInterval(saniye);
  }, [etkin]);

  return { durum, simdi, etkin };
}
