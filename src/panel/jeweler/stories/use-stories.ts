import { useIsFocused } from 'expo-router';
import { useEffect, useReducer, useState } from 'react';
import { kuyumcuHikayeleri } from '@/core/api/jeweler';
import type { KuyumcuHikayeCevabi, ListedStory } from '@/core/stories/lists';
import { onReturn } from '@/platform/lifecycle/app-state';
import { useApp } from '@/shell/state/use-app';

export type HikayeHakki = Pick<KuyumcuHikayeCevabi, 'sinir' | 'kalanHak' | 'sonrakiHak'>;

/** All null until the first answer. */
export interface HikayelerimVerisi {
  liste: ListedStory[] | null;
  sayac: { yayinda: number; bitti: number } | null;
  hak: HikayeHakki | null;
  /** Nothing could be read so far. */
  okunamadi?: boolean;
}

const MOST_SHOWN = 10;

function hikayelerimOku({ hikayeler, sinir, kalanHak, sonrakiHak }: KuyumcuHikayeCevabi): HikayelerimVerisi {
  const kept = hikayeler.filter(({ durum }) => durum === 'yayinda' || durum === 'bitti');
  const yayinda = kept.filter(({ durum }) => durum === 'yayinda').length;
  return {
    liste: kept.slice(0, MOST_SHOWN),
    sayac: { yayinda, bitti: kept.length - yayinda },
    hak: { sinir, kalanHak, sonrakiHak },
  };
}

/** The shop's own stories and quota, read again whenever the panel comes into view: a story may have been published. */
export function useHikayelerim(acik: boolean): HikayelerimVerisi & { yenile: () => void } {
  const { jewelerToken } = useApp();
  const focused = useIsFocused();
  const [reads, readAgain] = useReducer((count: number) => count + 1, 0);
  const [veri, setVeri] = useState<HikayelerimVerisi>({ liste: null, sayac: null, hak: null });

  useEffect(() => onReturn(readAgain), []);
  useEffect(() => {
    if (!acik || !jewelerToken || !focused) return;
    let current = true;
    kuyumcuHikayeleri(jewelerToken, { hikayeler: Array.isArray }).then(
      (reply) => current && setVeri(hikayelerimOku(reply)),
      () => current && setVeri((known) => (known.liste ? known : { ...known, okunamadi: true })),
    );
    return () => {
      current = false;
    };
  }, [acik, jewelerToken, focused, reads]);

  const yenile = () => {
    setVeri((known) => ({ ...known, okunamadi: false }));
    readAgain();
  };
  return { ...veri, yenile };
}
