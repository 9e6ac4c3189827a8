import { useEffect, useState } from 'react';
import { ayniGun } from '@/core/base/clock';
import { onReturn } from '@/platform/app-state';

/**
 * A moment of today on the phone's calendar, in ms. Redraws when the day turns, so that a screen that stays open over
 * midnight does not go on calling yesterday "today".
 */
export function useToday(): number {
  const [an, setAn] = useState(Date.now);
  useEffect(() => {
    const bak = () => setAn((eski) => (ayniGun(eski, Date.now()) ? eski : Date.now()));
    bak();
    const sayac = setInterval(bak, 30_000);
    const birak = onReturn(bak);
    return () => {
      clearInterval(sayac);
      birak();
    };
  }, []);
  return an;
}
