import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  adminKampanyaDiskalifiye,
  adminKampanyaSiralama,
  adminKazananlar,
  adminTakmaAdGizle,
  adminTeslim,
  adminTeslimSuresi,
} from '@/core/api/invites';
import type { Kampanya, KampanyaKazanani, KampanyaSiralamaSatiri } from '@/core/invites/campaigns/records';
import { bildir } from '@/panel/kit/dialogs';
import { useLoad } from '@/ui/use-load';
import type { WinnersChange } from '../use-campaigns';
import { ask, useWrites } from '../writes';
import { deliveryQuestion, disqualifyQuestion, extensionQuestion, winnersQuestion } from './questions';
import { byPoints, withDelivered } from './rules';

const POLL_MS = 30_000;

export interface DetailProps {
  k: Kampanya;
  token: string;
  /** Reloads the campaign list, which brings a fresh `k`. */
  yenile: () => void;
  /** Shows a write's outcome in `k` until that list is there. */
  onWinners: (change: WinnersChange) => void;
}

/** A campaign's ranking and winners, and everything that the admin does to them. */
export function useDetail({ k, token, yenile, onWinners }: DetailProps) {
  const ranking = useLoad(`${k.id} ${token}`, async () =>
    byPoints((await adminKampanyaSiralama(token, k.id)).satirlar),
  );
  /** Null unless the admin is choosing. The order of ticking is the winners' order. */
  const [ticked, setTicked] = useState<string[] | null>(null);
  /** Keeps the PINs in sight where the list comes without winners. */
  const [lastSaved, setLastSaved] = useState<KampanyaKazanani[]>([]);
  const [extending, setExtending] = useState(false);
  const { control, write } = useWrites();

  const poll = useEffectEvent(() => void ranking.reload());
  const id = String(k.id);
  useEffect(() => {
    if (k.durum !== 'aktif') return;
    const timer = setInterval(poll, POLL_MS);
    return () => clearInterval(timer);
  }, [id, token, k.durum]);

  // Finishing ends the polling, and other days make other points: winners are not to be proposed from the rows before.
  const counted = `${k.durum === 'bitti'} ${k.baslangic} ${k.bitis}`;
  const rankedFor = useRef(counted);
  useEffect(() => {
    if (rankedFor.current === counted) return;
    rankedFor.current = counted;
    poll();
  }, [counted]);

  const kazananlar = k.kazananlar.length > 0 ? k.kazananlar : lastSaved;

  function showWinners(change: WinnersChange) {
    setLastSaved(change);
    onWinners(change);
  }

  function reloadBoth() {
    ranking.reload();
    yenile();
  }

  function saveWinners() {
    if (!ticked?.length) return bildir('Seçim yok', 'En az bir kazanan seç.');
    const send = async () => {
      const reply = await adminKazananlar(token, k.id, ticked);
      showWinners(() => reply.kazananlar);
      setTicked(null);
    };
    ask(winnersQuestion(ticked, ranking.value ?? [], kazananlar.length > 0), () =>
      write('winners', send, yenile),
    );
  }

  function flipDelivered(kazanan: KampanyaKazanani) {
    const deger = !kazanan.teslimEdildi;
    const send = async () => {
      await adminTeslim(token, k.id, kazanan.kod, deger);
      showWinners((current) => withDelivered(current, kazanan.kod, deger));
    };
    ask(deliveryQuestion(kazanan), () => write(`deliver ${kazanan.kod}`, send, yenile));
  }

  function extend(teslimGun: number) {
    const send = async () => {
      await adminTeslimSuresi(token, k.id, teslimGun);
      setExtending(false);
    };
    ask(extensionQuestion(k.teslimGun, teslimGun), () => write(`extend ${teslimGun}`, send, yenile));
  }

  function flipDisqualified({ kod, diskalifiye }: KampanyaSiralamaSatiri) {
    const act = () =>
      write(`disqualify ${kod}`, () => adminKampanyaDiskalifiye(token, k.id, kod, !diskalifiye), reloadBoth);
    if (diskalifiye) act();
    else ask(disqualifyQuestion(kod), act);
  }

  const flipNickname = ({ kod, takmaAdGizli }: KampanyaSiralamaSatiri) =>
    write(`nickname ${kod}`, () => adminTakmaAdGizle(token, kod, !takmaAdGizli), reloadBoth);

  return {
    ranking,
    kazananlar,
    control,
    ticked,
    setTicked,
    extending,
    setExtending,
    reloadBoth,
    saveWinners,
    flipDelivered,
    extend,
    flipDisqualified,
    flipNickname,
  };
}
