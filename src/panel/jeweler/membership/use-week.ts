import { useEffect, useState } from 'react';
import { getJewelerStats } from '@/core/api/jeweler';
import { takipciSayisi } from '@/core/members/directory-order';
import { ulasanSayisi } from '@/core/members/statistics';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { useApp } from '@/shell/state/use-app';
import { useLoad } from '@/ui/use-load';
import { type HaftaOzeti, haftaTrendi } from './week';

/** Asked once for the whole panel, not for each visit of its home tab. A failure keeps what is known. */
export function useHaftaOzeti({ hazir, gizli }: { hazir: boolean; gizli: boolean }): HaftaOzeti {
  const { jewelerToken, jeweler } = useApp();
  const wanted = hazir && !gizli;
  const stats = useLoad(wanted ? jewelerToken : null, getJewelerStats).value;
  const [takipci, setTakipci] = useState<number | null>(null);
  const id = jeweler?.id;

  useEffect(() => {
    if (!wanted || id === undefined) return;
    return takipciSayilariniDinle(
      (sayilar) => setTakipci(takipciSayisi(sayilar, id)),
      // A listener that has failed knows nothing: it must not read as "no followers".
      () => undefined,
    );
  }, [wanted, id]);

  return {
    gor: stats?.week.view ?? null,
    ulasan: stats ? ulasanSayisi(stats.week) : null,
    trend: haftaTrendi(stats?.gunluk30),
    takipci,
  };
}
