import { useCallback, useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { toggled } from '@/core/base/lists';
import { type TakipciSayilari, takipciSayilariniDinle } from './counts';
import { takipDegistir, takipDinle, takipleriOku } from './follows';

/** A screen's own copy of the follows. `degistir` flips it at once; the announcement then says what was stored. */
export function useTakipler(): { takipler: string[]; degistir: (id: string) => void } {
  const [takipler, setTakipler] = useState<string[]>([]);
  const shown = useRef(takipler);
  const show = (next: string[]) => {
    shown.current = next;
    setTakipler(next);
  };
  useEffect(() => {
    quietly(takipleriOku().then(show));
    return takipDinle(show);
  }, []);
  // Every card of the directory holds it: a new identity would redraw them all.
  const degistir = useCallback((id: string) => {
    const next = toggled(shown.current, id);
    show(next);
    quietly(takipDegistir(id, next.includes(id)));
  }, []);
  return { takipler, degistir };
}

export function useTakipciSayilari(): TakipciSayilari {
  const [sayilar, setSayilar] = useState<TakipciSayilari>({});
  useEffect(() => takipciSayilariniDinle(setSayilar), []);
  return sayilar;
}
