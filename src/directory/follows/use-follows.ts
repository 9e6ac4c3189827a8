import { useCallback, useEffect, useState } from 'react';
import { quietly } from '@/core/base/async';
import { type TakipciSayilari, takipciSayilariniDinle } from './counts';
import { takipDegistir, takipDinle, takipleriOku, toggled } from './follows';

/** A screen's own copy of the follows. `degistir` flips it at once; the announcement then says what was stored. */
export function useTakipler(): { takipler: string[]; degistir: (id: string) => void } {
  const [takipler, setTakipler] = useState<string[]>([]);
  useEffect(() => {
    quietly(takipleriOku().then(setTakipler));
    return takipDinle(setTakipler);
  }, []);
  // Every card of the directory holds it: a new identity would redraw them all.
  const degistir = useCallback((id: string) => {
    setTakipler((current) => toggled(current, id));
    quietly(takipDegistir(id));
  }, []);
  return { takipler, degistir };
}

export function useTakipciSayilari(): TakipciSayilari {
  const [sayilar, setSayilar] = useState<TakipciSayilari>({});
  useEffect(() => takipciSayilariniDinle(setSayilar), []);
  return sayilar;
}
