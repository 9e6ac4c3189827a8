import { isInvitee } from '../phones';
import type { Campaign, Invite, Invitee, InvitePhone } from '../records';

/** Where the counting ends: earlier than planned when the admin finished it earlier. */
export const effectiveEnd = ({ bitis, bitirme }: Campaign) => Math.min(bitis, bitirme ?? bitis);

export const isOver = (campaign: Campaign, now: number) =>
  campaign.durum === 'bitti' || campaign.bitis <= now;

const isWithin = (campaign: Campaign, { at }: Invite) =>
  campaign.baslangic <= at && at <= effectiveEnd(campaign);

/** Whether an invite is a point; undefined while its approval can still make it one. */
export function counts(campaign: Campaign, invite: Invite, now: number): boolean | undefined {
  if (invite.gecersiz || invite.campaignId !== campaign.id || !isWithin(campaign, invite)) return false;
  if (invite.approvedAt !== null) return invite.approvedAt <= effectiveEnd(campaign);
  return isOver(campaign, now) ? false : undefined;
}

export interface Standing {
  owner: InvitePhone;
  /** Who entered the code within the campaign's dates. */
  entered: Invitee[];
  /** Those of them who are points. */
  points: Invitee[];
  disqualified: boolean;
}

const reachedAt = ({ points }: Standing) =>
  Math.max(0, ...points.map(({ invite }) => invite.approvedAt ?? 0));

/** The one order of a campaign. Of equal points the earlier reached come first, then the older code. */
export function ranking(campaign: Campaign, phones: InvitePhone[], now: number): Standing[] {
  if (campaign.durum === 'taslak') return [];
  const invitees = phones.filter(isInvitee).filter(({ invite }) => isWithin(campaign, invite));
  const codes = new Set(invitees.map(({ invite }) => invite.kod));
  return phones
    .filter(({ kod }) => codes.has(kod))
    .map((owner) => {
      const entered = invitees.filter(({ invite }) => invite.kod === owner.kod);
      const points = entered.filter(({ invite }) => counts(campaign, invite, now));
      return { owner, entered, points, disqualified: campaign.disqualified.has(owner.kod) };
    })
    .sort(
      (a, b) => b.points.length - a.points.length || reachedAt(a) - reachedAt(b) || a.owner.id - b.owner.id,
    );
}

/** The part of a ranking that phones see. */
export const contenders = (standings: Standing[]) =>
  standings.filter(({ points, disqualified }) => points.length > 0 && !disqualified);
