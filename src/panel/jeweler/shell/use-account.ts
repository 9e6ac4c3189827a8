import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { getMe } from '@/core/api/jeweler';
import type { PanelHesapBilgisi } from '@/core/api/records';
import { quietly } from '@/core/base/async';
import { steadyNow } from '@/core/base/steady-clock';
import { hataMesaji } from '@/panel/kit/errors';
import { onReturn } from '@/platform/lifecycle/app-state';
import { uyelikHatirlatmaKaldir, uyelikHatirlatmaKur } from '@/shell/notifications/reminders';
import { useApp } from '@/shell/state/use-app';
import { type PanelHesabi, panelHesabiOku, panelHesabiTazele } from './account';

const REFRESH_MS = 30_000;

/** Only a shop's owner is reminded of its membership. */
function hatirlatmalariAyarla(me: PanelHesapBilgisi) {
  if (me.vekil === true) return;
  quietly(
    me.isMain === false || me.rehberdeGizli === true ? uyelikHatirlatmaKaldir() : uyelikHatirlatmaKur(me),
  );
}

/** Reads the login's own record. Unlike a card's data it outlasts a renewed token: the panel must stay on screen. */
export function usePanelHesabi() {
  const { jewelerToken, setJeweler } = useApp();
  const [hesap, setHesap] = useState<PanelHesabi | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [attempt, setAttempt] = useState(0);
  const lastRead = useRef(0);

  useEffect(() => {
    if (!jewelerToken) return;
    let current = true;
    setError(null);
    lastRead.current = steadyNow();
    getMe(jewelerToken).then(
      (me) => {
        if (!current) return;
        setHesap((onceki) => panelHesabiOku(me, onceki));
        if (me.jeweler) setJeweler({ ...me.jeweler, rehberdeGizli: me.rehberdeGizli === true }, jewelerToken);
        hatirlatmalariAyarla(me);
      },
      (failure) => current && setError(hataMesaji(failure)),
    );
    return () => {
      current = false;
    };
  }, [jewelerToken, attempt]);

  /** A renewed membership has another end to be reminded of. */
  function take(me: PanelHesapBilgisi) {
    setHesap((onceki) => onceki && panelHesabiTazele(onceki, me));
    hatirlatmalariAyarla(me);
  }

  useFocusEffect(
    useCallback(() => {
      let focused = true;
      async function refresh() {
        if (!jewelerToken || steadyNow() - lastRead.current < REFRESH_MS) return;
        lastRead.current = steadyNow();
        const me = await getMe(jewelerToken);
        if (focused) take(me);
      }
      quietly(refresh());
      const stop = onReturn(() => quietly(refresh()));
      return () => {
        focused = false;
        stop();
      };
    }, [jewelerToken]),
  );

  return {
    hesap,
    error,
    take,
    retry: () => setAttempt((count) => count + 1),
    change: (fields: Partial<PanelHesabi>) => setHesap((onceki) => onceki && { ...onceki, ...fields }),
  };
}
