import { dayEnd } from '../days';
import type { Campaign, Prize } from '../records';

export const deadline = ({ campaign, winner }: Prize) => dayEnd(winner.chosenAt, campaign.teslimGun);

export const isExpired = (prize: Prize, now: number) => !prize.winner.delivery && now > deadline(prize);

/** A winner who was disqualified before the handover has no prize for as long as that holds. */
export const prizesOf = (campaign: Campaign): Prize[] =>
  campaign.winners
    .filter(({ kod, delivery }) => delivery || !campaign.disqualified.has(kod))
    .map((winner) => ({ campaign, winner }));

/** A phone shows one prize: the waiting one that runs out first, or else the last that it won. */
export function shownPrize(campaigns: Campaign[], kod: string, now: number): Prize | undefined {
  const won = campaigns.flatMap(prizesOf).filter(({ winner }) => winner.kod === kod);
  const waiting = won.filter((prize) => !prize.winner.delivery && !isExpired(prize, now));
  return (
    waiting.sort((a, b) => deadline(a) - deadline(b))[0] ??
    won.sort((a, b) => a.winner.chosenAt - b.winner.chosenAt).at(-1)
  );
}
