// Hints for the admin, who alone decides: a suspicious invite counts like any other.
import { turkishDayNumber } from '@/core/base/clock';
import { MINUTE_MS } from './days';
import type { Invite, Invitee } from './records';

const BURST = { invites: 5, ms: 10 * MINUTE_MS };
const CLUSTER_PHONES = 3;
const DAILY_LIMIT = 20;

/** The flags of one invite among all of its code. */
export function flagsOf(invite: Invite, invitees: Invitee[]) {
  const all = invitees.map((invitee) => invitee.invite);
  const count = (test: (other: Invite) => boolean) => all.filter(test).length;
  const follows = (first: Invite) => (other: Invite) =>
    other.at >= first.at && other.at - first.at <= BURST.ms;
  return {
    ayni_ag: invite.sameNetwork,
    hizli: all.some((first) => follows(first)(invite) && count(follows(first)) >= BURST.invites),
    kume: count(({ network }) => network === invite.network) >= CLUSTER_PHONES,
    gunluk_sinir: count(({ at }) => turkishDayNumber(at) === turkishDayNumber(invite.at)) > DAILY_LIMIT,
    yeniden_kurulum: invite.reinstalled,
  };
}

/** For each flag, how many of `some` carry it. */
export function flagCounts(some: Invitee[], invitees: Invitee[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const { invite } of some)
    for (const [flag, raised] of Object.entries(flagsOf(invite, invitees)))
      counts[flag] = (counts[flag] ?? 0) + Number(raised);
  return counts;
}

/** Opened on the day of the code and on that of the approval, and never again. */
export const isLowUse = ({ days, invite }: Invitee) => invite.approvedAt !== null && days <= 2;
