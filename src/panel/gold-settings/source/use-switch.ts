import { useEffect, useRef, useState } from 'react';
import { certain } from '@/core/api/certain';
import { ApiHata } from '@/core/api/client';
import { TIMED_OUT, withTimeLimit } from '@/core/base/async';
import type {
  GecisFarki,
  GecisOnizlemesi,
  KaynakGecisIstegi,
  KaynakGecisYaniti,
} from '@/core/gold/replies/source';
import { type AltinAyarDurumu, hemenYayinlanir, type ManuelHas } from '@/core/gold/replies/status';
import type { FiyatTablosu } from '@/core/gold/types';
import { adminOzetTazele } from '@/panel/kit/changes/summary-events';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { afterSheetLeft } from '../kit/sheet';
import { useAltinAyar } from '../provider/context';
import { LIVE_MS } from '../provider/screen-context';
import { messageOf } from '../provider/session/core';
import { gecisSonucMetni, gecisSorusu } from './rules/exchange';
import { differences } from './rules/preview';
import { gecisSozleri, KAYNAKLAR, outgoingList, reachesNow } from './rules/sources';

const UNTRACED =
  'Sunucudan yanıt alınamadı; fiyatlar değişmiş olabilir. Ekran sunucuya ulaşınca yayındaki kaynağı ve fiyatı gösterir.';

const OLD_QUESTION =
  'Soru uzun süre açık kaldı; fiyatlar bu arada değişmiş olabilir. Listeye bakıp yeniden deneyin.';

const READ_LIMIT_MS = 3000;
/** Then a person is asked again, however little has moved. */
const MOST_RESENT = 3;

/** What the admin had before him when he said yes. */
interface Shown {
  /** The differences that he was last asked about. */
  farklar: GecisFarki[] | null;
  /** How often his yes has been sent again since, for differences as good as those. */
  resent?: number;
  /** The list under "GEÇİNCE". */
  liste: FiyatTablosu | null;
  /** When he was asked, in ms. */
  at: number;
  /** A typed has was on air already. */
  corrects: boolean;
}

const isTyped = ({ bazFiyat, hasAlis }: KaynakGecisIstegi, stored: ManuelHas | null | undefined) =>
  stored?.hasSatis === bazFiyat && stored?.hasAlis === hasAlis;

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

  /** What customers get now against what was promised, as far as one read can tell. */
  async function movedSince(promised: FiyatTablosu | null) {
    const now = await withTimeLimit(
      api.durum().catch(() => null),
      READ_LIMIT_MS,
    );
    if (!promised || !now || now === TIMED_OUT || !hemenYayinlanir(now)) return [];
    const list = outgoingList(now);
    return list ? differences(promised, list) : [];
  }

  async function send(body: KaynakGecisIstegi, shown: Shown): Promise<void> {
    const { kaynakGec, kaynakSagligi } = api;
    if (phase.current !== 'ready' || !kaynakGec) return;
    const { olmadi } = gecisSozleri(body.mod, shown.corrects);
    // The question may have waited in an app that was put away.
    if (Date.now() - shown.at > LIVE_MS) return bildir(olmadi, OLD_QUESTION);
    const soon = reachesNow(body.mod, durum);
    phase.current = 'sending';
    setSending(true);
    const outcome = await certain<KaynakGecisYaniti, Pick<AltinAyarDurumu, 'mod' | 'kaynak'>>({
      send: () => kaynakGec(body),
      // The source alone doesn't tell a corrected has from the one before.
      read: shown.corrects ? api.durum : kaynakSagligi,
      holds: ({ mod, kaynak }) => mod === body.mod && (!shown.corrects || isTyped(body, kaynak?.manuel)),
    });
    if (phase.current === 'sending') phase.current = 'ready';
    setSending(false);

    if (outcome.kind === 'done') {
      const reply = outcome.reply ?? { mod: body.mod };
      close();
      void tazele();
      // The admin's home names the source on air, and warns of a manual one.
      adminOzetTazele();
      // The server's own preview says what has changed.
      const moved = reply.gecisOnizleme ? [] : await movedSince(shown.liste);
      return afterSheetLeft(() =>
        bildir(`${KAYNAKLAR[reply.mod].ad} yayında`, gecisSonucMetni(reply, soon, moved)),
      );
    }
    if (outcome.kind === 'unknown') {
      void tazele();
      return bildir('Kaynak geçişi', UNTRACED);
    }
    const { error } = outcome;
    const question =
      error instanceof ApiHata &&
      gecisSorusu(error.code, error.message, error.veri, body, shown.farklar, soon);
    if (!question) return bildir(olmadi, messageOf(error, 'Kaynak değiştirilemedi'));
    if (question.onizleme) takePreview(question.onizleme);
    const next = { ...shown, liste: question.onizleme?.liste ?? shown.liste, at: Date.now() };
    const { resent = 0 } = shown;
    if (question.sormadan && resent < MOST_RESENT)
      return send(question.govde, { ...next, resent: resent + 1 });
    const asked = { ...next, farklar: question.onizleme?.farklar ?? shown.farklar, resent: 0 };
    onayIste(question.baslik, question.metin, question.dugme, () => send(question.govde, asked), true);
  }

  return { sending, send, close };
}
