import { useEffect, useRef, useState } from 'react';
import { jewelerTeslimDogrula, jewelerTeslimEt, TESLIM_SURESI_DOLDU } from '@/core/api/invites';
import type { OdulTeslimi } from '@/core/invites/campaigns/records';
import { bildir, onayIste } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useStillOpen } from '@/ui/use-still-open';
import { PIN_LENGTH, pinOf } from './texts';

const NOT_CHECKED = 'Şu an doğrulanamadı. Bağlantını kontrol edip tekrar dene.';
const NOT_SAVED = 'Şu an kaydedilemedi. Bağlantını kontrol edip tekrar dene.';

export type Outcome =
  | { kind: 'error' | 'expired'; text: string }
  /** `pin` is the code that the server vouched for: no other is ever handed over. */
  | { kind: 'valid'; teslim: OdulTeslimi; pin: string }
  /** "used": delivered before this check; "recorded": delivered here, just now. */
  | { kind: 'used' | 'recorded'; teslim: OdulTeslimi };

function checked(reply: Awaited<ReturnType<typeof jewelerTeslimDogrula>>, pin: string): Outcome {
  if (reply.tur === 'tamam') {
    const { teslim } = reply.veri;
    return teslim.teslimEdildi ? { kind: 'used', teslim } : { kind: 'valid', teslim, pin };
  }
  if (reply.tur === 'hata')
    return { kind: reply.httpDurum === TESLIM_SURESI_DOLDU ? 'expired' : 'error', text: reply.mesaj };
  return { kind: 'error', text: (reply.tur === 'ag' && reply.mesaj) || NOT_CHECKED };
}

/** A handover whose answer was lost may have been recorded all the same; a check tells. */
async function record(token: string, pin: string) {
  const reply = await jewelerTeslimEt(token, pin);
  if (reply.tur !== 'ag') return reply;
  const again = await jewelerTeslimDogrula(token, pin);
  return again.tur === 'tamam' && again.veri.teslim.teslimEdildi ? again : reply;
}

/** Checking a winner's code and handing the prize over, one call at a time. */
export function useCounter(token: string, reloadCampaigns: () => void) {
  const [code, setCode] = useState('');
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const { mesgul: busy, calistir } = useIslemKilidi();
  const stillOpen = useStillOpen();

  // A question can outlive the result that it asks about, and even the account.
  const shown = useRef<Outcome | null>(null);
  useEffect(() => {
    shown.current = outcome;
    return () => {
      shown.current = null;
    };
  }, [outcome]);

  function edit(text: string) {
    if (busy) return;
    setCode(pinOf(text));
    setOutcome(null);
  }

  const check = () =>
    calistir(async () => {
      if (code.length !== PIN_LENGTH) return setOutcome({ kind: 'error', text: 'Teslim kodu 6 hanelidir.' });
      setOutcome(null);
      const reply = await jewelerTeslimDogrula(token, code);
      // A key may have slipped in before the field was locked.
      setCode(code);
      setOutcome(checked(reply, code));
      if (reply.tur === 'tamam' || reply.tur === 'hata') reloadCampaigns();
    });

  async function handOver(pin: string) {
    const reply = await record(token, pin);
    if (reply.tur === 'tamam') {
      setOutcome({ kind: 'recorded', teslim: reply.veri.teslim });
      setCode('');
    } else if (reply.tur === 'hata' && reply.httpDurum === TESLIM_SURESI_DOLDU && stillOpen()) {
      setOutcome({ kind: 'expired', text: reply.mesaj });
    } else {
      bildir('Olmadı', reply.tur === 'hata' ? reply.mesaj : NOT_SAVED);
      if (reply.tur !== 'hata') return;
      // The prize was handed over elsewhere, or the code has died: "Kod geçerli" must not stand.
      setOutcome(checked(await jewelerTeslimDogrula(token, pin), pin));
    }
    reloadCampaigns();
  }

  function askToHandOver() {
    if (outcome?.kind !== 'valid') return;
    const { odul, kazanan } = outcome.teslim;
    onayIste(
      'Ödül teslim edildi olarak işaretlensin mi?',
      `${odul} — ${kazanan}. Bu işlem geri alınamaz (yalnız yönetim geri alabilir).`,
      'Teslim ettim',
      () => shown.current === outcome && calistir(() => handOver(outcome.pin)),
    );
  }

  return { code, outcome, busy, edit, check, askToHandOver };
}
