import { useEffect, useState } from 'react';
import { getAdminJewelers } from '@/core/api/admin/accounts';
import { quietly } from '@/core/base/async';
import { cihazAni } from '@/core/base/clock';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { olmadi } from '@/panel/kit/dialogs';
import { adminOzetTazele } from '@/panel/kit/summary-events';
import { useApp } from '@/shell/state/use-app';
import { useLoad } from '@/ui/use-load';
import type { Islem } from '../changes';
import type { TakipciVerisi } from '../order/followers';

const LOG_LINES = 10;

/** Of the lists on screen now. A change may outlive the list it began in. */
const reloads = new Set<() => Promise<unknown>>();
const reread = () => Promise.all([...reloads].map((reload) => reload()));

/** The members as the chamber holds them, and the one way to change them. */
export function useMembers() {
  const { adminToken, rehberYenile } = useApp();
  const { value: liste, error, reload } = useLoad(adminToken, getAdminJewelers);
  const [log, setLog] = useState<{ key: number; text: string }[]>([]);
  useEffect(() => {
    reloads.add(reload);
    return () => void reloads.delete(reload);
  }, [reload]);

  const islem: Islem = async (etiket, eylem) => {
    const failure = await eylem().then(
      () => null,
      (cause: unknown) => ({ cause }),
    );
    const read = reread();
    adminOzetTazele();
    if (failure) olmadi(failure.cause);
    else {
      const text = `${cihazAni(Date.now()).saat} · ${etiket}`;
      setLog((lines) => [{ key: (lines[0]?.key ?? 0) + 1, text }, ...lines].slice(0, LOG_LINES));
      quietly(rehberYenile());
    }
    await read;
    return !failure;
  };

  return { liste, error, log, islem };
}

export function useTakipciler(wanted: boolean): TakipciVerisi {
  const [veri, setVeri] = useState<TakipciVerisi>(null);
  useEffect(() => {
    if (wanted) return takipciSayilariniDinle(setVeri, () => setVeri((last) => last ?? 'okunamadi'));
  }, [wanted]);
  return veri;
}
