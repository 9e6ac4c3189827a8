import { useEffect, useState } from 'react';
import { getJewelerStats } from '@/core/api/jeweler';
import { quietly } from '@/core/base/async';
import { takipciSayisi } from '@/core/members/directory-order';
import { ulasanSayisi } from '@/core/members/statistics';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { useApp } from '@/shell/state/use-app';
import { type HaftaOzeti, haftaTrendi } from './week';

/** Asked once for the whole panel, not for each visit of its home tab. A failure keeps what is known. */
export function useHaftaOzeti({ hazir, gizli }: { hazir: boolean; gizli: boolean }): HaftaOzeti {
  const { jewelerToken, jeweler } = useApp();
  const [ozet, setOzet] = useState<HaftaOzeti>({ gor: null, ulasan: null, trend: null, takipci: null });
  const wanted = hazir && !gizli;
  const id = jeweler?.id;

  useEffect(() => {
    if (!wanted || !jewelerToken) return;
    let current = true;
    quietly(
      getJewelerStats(jewelerToken).then(({ week, gunluk30 }) => {
        const figures = { gor: week.view, ulasan: ulasanSayisi(week), trend: haftaTrendi(gunluk30) };
        if (current) setOzet((known) => ({ ...known, ...figures }));
      }),
    );
    return () => {
      current = false;
    };
  }, [wanted, jewelerToken]);

  useEffect(() => {
    if (!wanted || id === undefined) return;
    return takipciSayilariniDinle(
      (sayilar) => {
        const takipci = takipciSayisi(sayilar, id);
        // Any shop's new follower is told to all of them.
        setOzet((known) => (known.takipci === takipci ? known : { ...known, takipci }));
      },
      // A listener that has failed knows nothing: it must not read as "no followers".
      () => undefined,
    );
  }, [wanted, id]);

  return ozet;
}
