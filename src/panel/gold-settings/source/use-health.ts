import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FiyatKaynakSagligi, GecisOnizlemesi } from '@/core/gold/replies/source';
import { useAltinAyar } from '../provider/context';
import { messageOf } from '../provider/session/core';

/** The sources' health: read on opening, and again whenever the own source is chosen, whose age decides. */
export function useHealth(open: boolean, ownChosen: boolean) {
  const { api, tazele } = useAltinAyar();
  const [saglik, setSaglik] = useState<FiyatKaynakSagligi | null>(null);
  const [error, setError] = useState<string | null>(null);
  const reads = useRef({ started: 0, shown: 0 });

  /** Gives the way to lose interest. */
  const read = useEffectEvent((report: boolean) => {
    reads.current.started += 1;
    const turn = reads.current.started;
    let wanted = true;
    const counts = () => wanted && turn > reads.current.shown;
    api.kaynakSagligi?.().then(
      (record) => {
        if (!counts()) return;
        reads.current.shown = turn;
        setSaglik(record);
        setError(null);
      },
      (cause) => {
        if (report && counts()) setError(messageOf(cause, 'Kaynak bilgisi okunamadı'));
      },
    );
    return () => {
      wanted = false;
    };
  });
  const refreshStatus = useEffectEvent(() => void tazele());

  useEffect(() => {
    if (!open) return;
    setError(null);
    return read(true);
  }, [open]);
  useEffect(() => {
    if (!open || !ownChosen) return;
    refreshStatus();
    return read(false);
  }, [open, ownChosen]);

  /** A refusal's preview is newer than any read that is still under way. */
  function takePreview(gecisOnizleme: GecisOnizlemesi) {
    reads.current.shown = reads.current.started;
    setSaglik((record) => record && { ...record, gecisOnizleme });
  }

  return { saglik, error, takePreview };
}
