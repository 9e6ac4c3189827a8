import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type FiyatYayiniDurumu,
  type FiyatYayiniGovdesi,
  getFiyatYayini,
  setFiyatYayini,
} from '@/core/api/admin/publication';
import { certain } from '@/core/api/certain';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji, yazmaHatasi } from '@/panel/kit/errors';
import { useApp } from '@/shell/state/use-app';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useInSight } from '@/ui/use-in-sight';
import {
  acilisBeklemesi,
  durumUygula,
  hasRunOut,
  ILK_FORM,
  withoutPastStop,
  type YayinFormu,
  yayindaMi,
} from './rules';

const ACILDI = [
  'Yayın açıldı',
  'Fiyatlar en geç 1 dakika içinde geri gelir. Kapalı kalsın istiyorsan yayını yeniden durdur.',
] as const;

/** The server's state of the feed, kept current, and the form above it. */
export function useFeed() {
  const { adminToken, yayin } = useApp();
  const [{ state, form }, setView] = useState({ state: null as FiyatYayiniDurumu | null, form: ILK_FORM });
  const [error, setError] = useState<string | null>(null);
  const { mesgul: saving, calistir } = useIslemKilidi();
  const [follows, setFollows] = useState(false);
  const latest = useRef(0);
  const write = useRef<{ readOwed: boolean } | null>(null);
  const board = useRef(yayin.durum);

  const edit = (fields: Partial<YayinFormu>) =>
    setView((view) => ({ ...view, form: { ...view.form, ...fields } }));

  /** The first state fills the form, whichever read brings it. */
  function apply(reply: FiyatYayiniDurumu, follows: boolean, sent: FiyatYayiniGovdesi = {}) {
    // The board doesn't know of a new stop yet.
    const next = sent.durduruldu ? reply : withoutPastStop(reply, board.current, Date.now());
    setView((view) => ({
      state: next,
      form: durumUygula(view.form, next, follows || !view.state, sent.otomatikDk),
    }));
  }

  async function read(follows: boolean) {
    if (!adminToken) return;
    // Beside a save, nobody could tell which of the two answers is the newer.
    if (write.current) {
      write.current.readOwed = true;
      return;
    }
    latest.current += 1;
    const run = latest.current;
    setError(null);
    try {
      const reply = await getFiyatYayini(adminToken);
      if (run === latest.current) apply(reply, follows);
    } catch (cause) {
      if (run === latest.current) setError(hataMesaji(cause));
    }
  }

  /** With a `success` alert the form follows the answer; without one it is a single field, shown ahead of it. */
  const kaydet = (body: FiyatYayiniGovdesi, success?: [title: string, text: string]) =>
    calistir(async () => {
      if (!adminToken) return;
      const mark = { readOwed: false };
      latest.current += 1;
      write.current = mark;
      setFollows(success !== undefined);
      if (!success) edit(body as Partial<YayinFormu>);
      const outcome = await certain({
        send: () => setFiyatYayini(adminToken, body),
        read: () => getFiyatYayini(adminToken),
        holds: (now) => yayindaMi(now, body),
      });
      write.current = null;
      const done = outcome.kind === 'done';
      const stands = (done && outcome.reply) || outcome.now;
      const choseLate = Boolean(body.otomatikDk) && !body.durduruldu;
      if (choseLate && stands && hasRunOut(stands, body.otomatikDk, Date.now())) bildir(...ACILDI);
      else if (!done) bildir('Olmadı', yazmaHatasi(outcome));
      else if (success) bildir(...success);
      // The read may fail as well: a switch must not stay where the server never had it.
      if (!done)
        setView((view) => (view.state ? { ...view, form: durumUygula(view.form, view.state, false) } : view));
      if (stands) apply(stands, done && success !== undefined, done ? body : {});
      if (mark.readOwed || (outcome.kind === 'refused' && !outcome.now)) await read(false);
    });

  useInSight(() => read(false), false);
  const readNow = useEffectEvent(read);
  useEffect(() => {
    if (adminToken) void readNow(true);
  }, [adminToken]);

  useEffect(() => {
    if (board.current !== yayin.durum) void readNow(false);
    board.current = yayin.durum;
  }, [yayin.durum]);

  const otomatikAc = state?.fiyatYayini.durduruldu ? state.fiyatYayini.otomatikAc : null;
  useEffect(() => {
    if (!otomatikAc) return;
    const timer = setTimeout(() => readNow(false), acilisBeklemesi(otomatikAc, Date.now()));
    return () => clearTimeout(timer);
  }, [otomatikAc]);

  return {
    state,
    form,
    error,
    saving,
    /** The answer will replace the message. */
    replacing: saving && follows,
    edit,
    read,
    kaydet,
  };
}
