import { useEffect, useRef, useState } from 'react';
import { certain } from '@/core/api/certain';
import { ApiHata } from '@/core/api/client';
import type { GecisFarki, GecisOnizlemesi, KaynakGecisIstegi } from '@/core/gold/replies/source';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { adminOzetTazele } from '@/panel/kit/summary-events';
import { afterSheetLeft } from '../kit/sheet';
import { useAltinAyar } from '../provider/context';
import { messageOf } from '../provider/session/core';
import { gecisSonucMetni, gecisSorusu } from './rules/exchange';
import { KAYNAKLAR } from './rules/sources';

const UNTRACED =
  'Sunucudan yanıt alınamadı; kaynak değişmiş olabilir. Ekran sunucuya ulaşınca yayındaki kaynağı gösterir.';

/** Sends a switch, through as many questions as the server has. */
export function useSwitch(open: boolean, takePreview: (preview: GecisOnizlemesi) => void) {
  const { api, durum, tazele, setAcikSayfa } = useAltinAyar();
  const [sending, setSending] = useState(false);
  /** A yes to a question that outlived its sheet, or that was asked twice by a double tap, sends nothing. */
  const phase = useRef<'closed' | 'ready' | 'sending'>('closed');
  useEffect(() => {
    if (open) phase.current = 'ready';
    return () => {
      phase.current = 'closed';
    };
  }, [open]);

  function close() {
    if (phase.current === 'sending') return;
    phase.current = 'closed';
    setAcikSayfa(null);
  }

  /** `shown`: the differences that the admin's first question named. */
  async function send(body: KaynakGecisIstegi, shown: GecisFarki[] | null): Promise<void> {
    const { kaynakGec, kaynakSagligi } = api;
    if (phase.current !== 'ready' || !kaynakGec) return;
    phase.current = 'sending';
    setSending(true);
    const outcome = await certain({
      send: () => kaynakGec(body),
      read: kaynakSagligi,
      holds: ({ mod }) => mod === body.mod,
    });
    if (phase.current === 'sending') phase.current = 'ready';
    setSending(false);

    if (outcome.kind === 'done') {
      const reply = outcome.reply ?? { mod: body.mod };
      close();
      void tazele();
      // The admin's home names the source on air, and warns of a manual one.
      adminOzetTazele();
      return afterSheetLeft(() =>
        bildir(`${KAYNAKLAR[reply.mod].ad} yayında`, gecisSonucMetni(reply, !durum?.yayinDurdu)),
      );
    }
    if (outcome.kind === 'unknown') {
      void tazele();
      return bildir('Kaynak geçişi', UNTRACED);
    }
    const { error } = outcome;
    const question =
      error instanceof ApiHata && gecisSorusu(error.code, error.message, error.veri, body, shown);
    if (!question) return bildir('Geçilemedi', messageOf(error, 'Kaynak değiştirilemedi'));
    if (question.onizleme) takePreview(question.onizleme);
    if (question.sormadan) return send(question.govde, shown);
    onayIste(question.baslik, question.metin, question.dugme, () => send(question.govde, shown), true);
  }

  return { sending, send, close };
}
