import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { useStore } from '@/ui/use-store';
import type { Rol } from '../state/types';
import { altinAyarApi } from './api';
import { type AltinAyarBaglami, AltinAyarContext, type BuyukSayfa } from './context';
import { duzenlemeEngeli, ekranBaglami, LIVE_MS } from './screen-context';
import { createSession } from './session/session';
import { useClock, useSessionLife } from './use-timers';
import { steadyViews, TypedPage, useWithoutEntry } from './views';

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

function OneEditor({ rol, token, kullanici, aktif, kilit = null, children }: SaglayiciProps) {
  // The sheets load again whenever this is another object.
  const api = useMemo(() => altinAyarApi(rol, token), [rol, token]);
  const [session] = useState(() => createSession({ rol, kullanici, locked: !!kilit }, api));
  useLayoutEffect(() => session.setApi(api), [session, api]);
  useSessionLife(session, aktif);

  const {
    durum,
    durumZamani,
    ulasilamiyor,
    firstLoad,
    yukHata,
    st: typing,
    esikBekleyen,
  } = useStore(session.store);
  const st = useWithoutEntry(typing);
  const simdiMs = useClock(aktif, st?.bildirim?.son ?? null);
  const [acikSayfa, setAcikSayfa] = useState<BuyukSayfa>(null);

  const [viewNow] = useState(steadyViews);
  const isOld = durumZamani !== null && simdiMs - durumZamani > LIVE_MS;
  const baglam = durum && st && ekranBaglami(durum, st, rol, simdiMs, isOld);
  const duzenlenemez = durum && duzenlemeEngeli(durum);
  const v = st && baglam && !duzenlenemez ? viewNow(st, baglam) : null;
  const context: AltinAyarBaglami = {
    ...session.operations,
    rol,
    kilit,
    api,
    durum,
    durumZamani,
    sessiz: isOld && ulasilamiyor,
    yukleniyor: firstLoad === 'running' || (firstLoad === 'due' && aktif),
    yukHata,
    st,
    baglam,
    v,
    duzenlenemez,
    esikBekleyen,
    acikSayfa,
    setAcikSayfa,
  };
  return (
    <AltinAyarContext value={context}>
      <TypedPage st={typing} idle={v?.sy ?? null} baglam={baglam}>
        {children}
      </TypedPage>
    </AltinAyarContext>
  );
}
