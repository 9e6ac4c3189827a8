// The views that the provider hands out, made so that a change redraws only what shows it.
import { type ReactNode, useState } from 'react';
import { keepEqualParts, keepIfEqual } from '@/core/base/equal';
import { hesapla } from '@/core/gold/pricing';
import { duzenHasi } from '../state/derived';
import type { DuzenlemeDurumu } from '../state/types';
import { gorunum } from '../view/main/view';
import type { EkranBaglami } from '../view/pages/context';
import { type SayfaVerisi, sayfaVerisi } from '../view/pages/keypad';
import { TusSayfasiContext } from './context';

function statesWithoutEntry() {
  let last: DuzenlemeDurumu | null = null;
  return (st: DuzenlemeDurumu | null) => {
    last = st && keepIfEqual(last, { ...st, tampon: '' });
    return last;
  };
}

/** The editing state without the keypad's entry: the same object for as long as only that changes. */
export function useWithoutEntry(st: DuzenlemeDurumu | null) {
  const [withoutEntry] = useState(statesWithoutEntry);
  return withoutEntry(st);
}

/** Gives views whose unchanged parts keep their identity. */
export function steadyViews() {
  let last: unknown;
  return (st: DuzenlemeDurumu, baglam: EkranBaglami) => {
    // The clock only says when to look again; ages are told from the present moment.
    const view = keepEqualParts(last, gorunum(st, { ...baglam, simdiMs: Date.now() }));
    last = view;
    return view;
  };
}

interface TypedPageProps {
  st: DuzenlemeDurumu | null;
  /** The page without an entry. */
  idle: SayfaVerisi | null;
  baglam: EkranBaglami | null;
  children: ReactNode;
}

/** Hands the keypad its page, with what has been typed in `st`. */
export function TypedPage({ st, idle, baglam, children }: TypedPageProps) {
  const sy =
    idle && baglam && st?.tampon
      ? keepEqualParts(idle, sayfaVerisi(st, hesapla(st.taslak, duzenHasi(st)), baglam))
      : idle;
  return <TusSayfasiContext value={sy}>{children}</TusSayfasiContext>;
}
