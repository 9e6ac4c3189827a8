import { isList } from '@/core/api/client';
import { kuyumcuHikayeleri } from '@/core/api/jeweler';
import type { KuyumcuHikayeCevabi, ListedStory } from '@/core/stories/lists';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';

export type HikayeHakki = Pick<KuyumcuHikayeCevabi, 'sinir' | 'kalanHak' | 'sonrakiHak'>;

/** All null until the first answer. */
export interface HikayelerimVerisi {
  liste: ListedStory[] | null;
  sayac: { yayinda: number; bitti: number } | null;
  hak: HikayeHakki | null;
}

const UNREAD: HikayelerimVerisi = { liste: null, sayac: null, hak: null };
const MOST_SHOWN = 10;

async function readStories(token: string): Promise<HikayelerimVerisi> {
  const reply = await kuyumcuHikayeleri(token, { hikayeler: isList });
  const { hikayeler, sinir, kalanHak, sonrakiHak } = reply;
  const kept = hikayeler.filter(({ durum }) => durum === 'yayinda' || durum === 'bitti');
  const yayinda = kept.filter(({ durum }) => durum === 'yayinda').length;
  return {
    liste: kept.slice(0, MOST_SHOWN),
    sayac: { yayinda, bitti: kept.length - yayinda },
    hak: { sinir, kalanHak, sonrakiHak },
  };
}

/** The shop's own stories and quota, read again whenever the panel comes into view: a story may have been published. */
export function useHikayelerim(acik: boolean) {
  const { jewelerToken } = useApp();
  const { value = UNREAD, error, loading, reload } = useLoad(acik ? jewelerToken : null, readStories);
  useInSight(reload, false);
  return { ...value, okunamadi: value === UNREAD && error !== null && !loading, yenile: reload };
}
