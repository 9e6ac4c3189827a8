import { useEffect, useState } from 'react';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { certain } from '@/core/api/certain';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { quietly } from '@/core/base/async';
import { cihazAni } from '@/core/base/clock';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { adminOzetTazele } from '@/panel/kit/summary-events';
import { inForce } from '@/panel/messages/outcome';
import { useApp } from '@/shell/state/use-app';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import type { Islem } from '../changes';
import type { TakipciVerisi } from '../order/followers';

const LOG_LINES = 10;

/** Of the lists on screen now. A change may outlive the list it began in. */
const reloads = new Set<() => Promise<AdminKuyumcuKaydi[] | null>>();
const reread = async () => (await Promise.all([...reloads].map((reload) => reload()))).find(Boolean) ?? null;

/** The members as the chamber holds them, and the one way to change them. */
export function useMembers() {
  const { adminToken, rehberYenile } = useApp();
  const { value: liste, error, reload } = useLoad(adminToken, getAdminJewelers);
  const [log, setLog] = useState<{ key: number; text: string }[]>([]);
  useEffect(() => {
    reloads.add(reload);
    return () => void reloads.delete(reload);
  }, [reload]);
  useInSight(reload, false);

  const islem: Islem = async (etiket, eylem, holds) => {
    const outcome = await certain({ send: eylem, read: reread, holds });
    const read = outcome.now ? null : reread();
    adminOzetTazele();
    const done = inForce(outcome, outcome.now !== null);
    if (done) {
      const text = `${cihazAni(Date.now()).saat} · ${etiket}`;
      setLog((lines) => [{ key: (lines[0]?.key ?? 0) + 1, text }, ...lines].slice(0, LOG_LINES));
      quietly(rehberYenile());
    }
    await read;
    return done;
  };

  return { liste, error, reload, log, islem };
}

export function useTakipciler(wanted: boolean): TakipciVerisi {
  const [veri, setVeri] = useState<TakipciVerisi>(null);
  useEffect(() => {
    if (wanted) return takipciSayilariniDinle(setVeri, () => setVeri((last) => last ?? 'okunamadi'));
  }, [wanted]);
  return veri;
}
