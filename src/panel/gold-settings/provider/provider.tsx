import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { keepEqualParts } from '@/core/base/equal';
import { useStore } from '@/ui/use-store';
import type { DuzenlemeDurumu, Rol } from '../state/types';
import { gorunum } from '../view/main/view';
import type { EkranBaglami } from '../view/pages/context';
import { altinAyarApi } from './api';
import { type AltinAyarBaglami, AltinAyarContext, type BuyukSayfa } from './context';
import { duzenlemeEngeli, ekranBaglami } from './screen-context';
import { createSession } from './session/session';
import { useClock, useSessionLife } from './use-timers';

export const VEKALET_ALTIN_METNI =
  'Vekaleten kayıt yapılamaz — süper admin değişikliği kendi ekranından (Fiyat › Altın) yapar.';

export interface SaglayiciProps {
  rol: Rol;
  token: string;
  /** Names the stored draft. */
  kullanici: string | number;
  /** Loading, polling and the clock run only while this holds. The editing stays. */
  aktif: boolean;
  /** A text makes the tool read-only. */
  kilit?: string | null;
  children: ReactNode;
}

/** Holds the gold price tool for a panel's whole life. */
export function AltinAyarSaglayici(props: SaglayiciProps) {
  // The key keeps one account's draft from being stored and published under another's login.
  return <OneEditor key={`${props.rol}:${props.kullanici}:${!props.kilit}`} {...props} />;
}

/** Views whose unchanged parts keep their identity: a key of the keypad must not redraw the cards behind it. */
function steadyViews() {
  let last: unknown;
  return (st: DuzenlemeDurumu, baglam: EkranBaglami) => {
    // The clock only says when to look again; ages are told from the present moment.
    const view = keepEqualParts(last, gorunum(st, { ...baglam, simdiMs: Date.now() }));
    last = view;
    return view;
  };
}

function OneEditor({ rol, token, kullanici, aktif, kilit = null, children }: SaglayiciProps) {
  // The sheets load again whenever this is another object.
  const api = useMemo(() => altinAyarApi(rol, token), [rol, token]);
  const [session] = useState(() => createSession({ rol, kullanici, locked: !!kilit }, api));
  useLayoutEffect(() => session.setApi(api), [session, api]);
  useSessionLife(session, aktif);

  const { durum, firstLoad, yukHata, st, esikBekleyen } = useStore(session.store);
  const simdiMs = useClock(aktif, st?.bildirim?.son ?? null);
  const [acikSayfa, setAcikSayfa] = useState<BuyukSayfa>(null);

  const [viewNow] = useState(steadyViews);
  const baglam = durum && st && ekranBaglami(durum, st, rol, simdiMs);
  const duzenlenemez = durum && duzenlemeEngeli(durum);
  const context: AltinAyarBaglami = {
    ...session.operations,
    rol,
    kilit,
    api,
    durum,
    yukleniyor: firstLoad === 'running' || (firstLoad === 'due' && aktif),
    yukHata,
    st,
    baglam,
    v: st && baglam && !duzenlenemez ? viewNow(st, baglam) : null,
    duzenlenemez,
    esikBekleyen,
    acikSayfa,
    setAcikSayfa,
  };
  return <AltinAyarContext value={context}>{children}</AltinAyarContext>;
}
