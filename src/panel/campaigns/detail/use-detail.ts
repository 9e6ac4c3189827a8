import { useEffect, useEffectEvent, useState } from 'react';
import {
  adminKampanyaDiskalifiye,
  adminKampanyaSiralama,
  adminKazananlar,
  adminTakmaAdGizle,
  adminTeslim,
  adminTeslimSuresi,
} from '@/core/api/invites';
import { esit } from '@/core/base/equal';
import type {
  Kampanya,
  KampanyaKazanani,
  KampanyaListesi,
  KampanyaSiralamaSatiri,
} from '@/core/invites/campaigns/records';
import { bildir } from '@/panel/kit/dialogs';
import { useIslemKilidi } from '@/ui/controls/use-action-lock';
import { useInSight } from '@/ui/use-in-sight';
import { useLoad } from '@/ui/use-load';
import { campaignIn, campaignNow, type WinnersChange } from '../use-campaigns';
import { ask, useWrites } from '../writes';
import { deliveryQuestion, disqualifyQuestion, extensionQuestion, winnersQuestion } from './questions';
import { byPoints, preselection, withDelivered } from './rules';

const POLL_MS = 30_000;

const codesOf = (winners?: KampanyaKazanani[]) => winners?.map(({ kod }) => kod);

export interface DetailProps {
  k: Kampanya;
  token: string;
  /** Reloads the campaign list, which brings a fresh `k`. */
  yenile: () => Promise<KampanyaListesi | undefined | null>;
  /** Shows a write's outcome in `k` until that list is there. */
  onWinners: (change: WinnersChange) => void;
}

/** A campaign's ranking and winners, and everything that the admin does to them. */
export function useDetail({ k, token, yenile, onWinners }: DetailProps) {
  // Finishing ends the polling, and other days make other points.
  const ranking = useLoad([k.id, k.durum === 'bitti', k.baslangic, k.bitis, token].join(' '), async () =>
    byPoints((await adminKampanyaSiralama(token, k.id)).satirlar),
  );
  useInSight(ranking.reload, false);
  /** Null unless the admin is choosing. The order of ticking is the winners' order. */
  const [ticked, setTicked] = useState<string[] | null>(null);
  const [extending, setExtending] = useState(false);
  const { control, write } = useWrites();

  const poll = useEffectEvent(() => void ranking.reload());
  const id = String(k.id);
  useEffect(() => {
    if (k.durum !== 'aktif') return;
    const timer = setInterval(poll, POLL_MS);
    return () => clearInterval(timer);
  }, [id, token, k.durum]);

  /** Proposes winners from the ranking as it is now: an invite may have been declared invalid a moment ago. */
  const choosing = useIslemKilidi();
  const choose = () =>
    choosing.calistir(async () => {
      const [rows, list] = await Promise.all([ranking.reload(), yenile()]);
      if (rows) setTicked(preselection(rows, (campaignIn(list ?? undefined, k.id) ?? k).kazananSayisi));
    });

  const winnerIn = (list: KampanyaListesi | undefined, kod: string) =>
    campaignIn(list, k.id)?.kazananlar.find((each) => each.kod === kod);

  function saveWinners() {
    if (!ticked?.length) return bildir('Seçim yok', 'En az bir kazanan seç.');
    ask(winnersQuestion(ticked, ranking.value ?? [], k.kazananlar), () =>
      write('winners', {
        send: async () => {
          const { kazananlar } = await campaignNow(token, k.id);
          const changed = !esit(kazananlar, k.kazananlar);
          // An earlier try has gone through, its answer lost.
          if (changed && esit(codesOf(kazananlar), ticked)) return onWinners(() => kazananlar);
          // Whoever was chosen meanwhile has a PIN already, or even the prize.
          if (changed)
            throw new Error(
              'Kazananlar bu arada değişmiş; seçimin kaydedilmedi. Liste yenilendi — son hâline bakıp yeniden dene.',
            );
          const reply = await adminKazananlar(token, k.id, ticked);
          onWinners(() => reply.kazananlar);
        },
        reload: yenile,
        holds: (now) => esit(codesOf(campaignIn(now, k.id)?.kazananlar), ticked),
        done: () => setTicked(null),
      }),
    );
  }

  function flipDelivered(kazanan: KampanyaKazanani) {
    const { kod, teslimEdildi } = kazanan;
    ask(deliveryQuestion(kazanan), () =>
      write(`deliver ${kod}`, {
        send: async () => {
          await adminTeslim(token, k.id, kod, !teslimEdildi);
          onWinners((current) => withDelivered(current, kod, !teslimEdildi));
        },
        reload: yenile,
        holds: (now) => winnerIn(now, kod)?.teslimEdildi === !teslimEdildi,
      }),
    );
  }

  const extend = (teslimGun: number) =>
    ask(extensionQuestion(k.teslimGun, teslimGun), () =>
      write(`extend ${teslimGun}`, {
        send: () => adminTeslimSuresi(token, k.id, teslimGun),
        reload: yenile,
        holds: (now) => campaignIn(now, k.id)?.teslimGun === teslimGun,
        done: () => setExtending(false),
      }),
    );

  function reloadBoth() {
    void yenile();
    return ranking.reload();
  }

  function flipDisqualified({ kod, diskalifiye }: KampanyaSiralamaSatiri) {
    const act = () =>
      write(`disqualify ${kod}`, {
        send: () => adminKampanyaDiskalifiye(token, k.id, kod, !diskalifiye),
        reload: reloadBoth,
        holds: (rows) => rows.some((row) => row.kod === kod && row.diskalifiye === !diskalifiye),
      });
    if (diskalifiye) act();
    else ask(disqualifyQuestion(kod), act);
  }

  const flipNickname = ({ kod, takmaAdGizli }: KampanyaSiralamaSatiri) =>
    write(`nickname ${kod}`, {
      send: () => adminTakmaAdGizle(token, kod, !takmaAdGizli),
      reload: reloadBoth,
      holds: (rows) => rows.some((row) => row.kod === kod && row.takmaAdGizli === !takmaAdGizli),
    });

  return {
    ranking,
    choose,
    choosing: choosing.mesgul,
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
