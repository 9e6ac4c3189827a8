import { useEffect, useState } from 'react';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { quietly } from '@/core/base/async';
import { phoneClock } from '@/core/base/clock';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { liveList } from '@/panel/kit/changes/live-list';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { useApp } from '@/shell/state/use-app';
import type { Islem } from '../changes';
import type { TakipciVerisi } from '../order/followers';

const LOG_LINES = 10;

const members = liveList(getAdminJewelers);

/** The members as the chamber holds them, and the one way to change them. */
export function useMembers() {
  const { adminToken, rehberYenile } = useApp();
  const { value: liste, error, reload } = members.useList(adminToken);
  const [log, setLog] = useState<{ key: number; text: string }[]>([]);

  const islem: Islem = async (etiket, eylem, holds) => {
    const done = await members.change(adminToken ?? '', eylem, holds);
    adminOzetTazele();
    if (done) {
      const text = `${phoneClock(Date.now()).saat} · ${etiket}`;
      setLog((lines) => [{ key: (lines[0]?.key ?? 0) + 1, text }, ...lines].slice(0, LOG_LINES));
      quietly(rehberYenile());
    }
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
