import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { KaynakModu } from '@/core/gold/replies/parts';
import type { FiyatKaynakSagligi, GecisOnizlemesi } from '@/core/gold/replies/source';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { useAltinAyar } from '../provider/context';
import { messageOf } from '../provider/session/core';
import type { Known } from './rules/sources';

/** The sources' health: read on opening, and again whenever the own source is chosen, whose age decides. */
export function useHealth(open: boolean, ownChosen: boolean) {
  const { api, durum, tazele } = useAltinAyar();
  const [saglik, setSaglik] = useState<FiyatKaynakSagligi | null>(null);
  const [error, setError] = useState<string | null>(null);
  /** A status that a later health record has shown to be from before a switch. It stays while no other loads. */
  const [outdated, setOutdated] = useState<{ status: AltinAyarDurumu; mod: KaynakModu } | null>(null);
  const reads = useRef({ started: 0, shown: 0 });

  /** Gives the way to lose interest. */
  const read = useEffectEvent((report: boolean) => {
    reads.current.started += 1;
    const turn = reads.current.started;
    const status = durum;
    let wanted = true;
    const counts = () => wanted && turn > reads.current.shown;
    api.kaynakSagligi?.().then(
      (record) => {
        if (!counts()) return;
        reads.current.shown = turn;
        setSaglik(record);
        setError(null);
        const { mod } = record;
        const switched = mod && status?.mod && mod !== status.mod;
        setOutdated(switched ? { status, mod } : null);
        if (switched) void tazele();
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
    // An earlier opening's record would call an old has live.
    setSaglik(null);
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

  const known: Known = {
    saglik,
    durum:
      durum === outdated?.status
        ? { ...durum, mod: outdated.mod, kaynak: undefined, yayinda: undefined }
        : durum,
  };
  return { known, error, takePreview };
}
