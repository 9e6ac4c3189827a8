import { randomInt } from 'node:crypto';
import { DAY_MS, turkishDayNumber } from '@/core/base/clock';
import { DAVET_ALFABE, maskeliKod } from '@/core/invites/codes';
import type { Invitee, InvitePhone } from './records';

/** A friend's code is taken for so many days after a phone's first registration. */
export const ENTRY_DAYS = 7;

/** Secure random signs that `taken` doesn't know yet. */
export function unusedText(signs: string, taken: (text: string) => boolean): string {
  const text = Array.from({ length: 6 }, () => signs[randomInt(signs.length)]).join('');
  return taken(text) ? unusedText(signs, taken) : text;
}

export const newPhone = (cihazId: string, now: number, others: InvitePhone[]): Omit<InvitePhone, 'id'> => ({
  cihazId,
  platform: '',
  kod: unusedText(DAVET_ALFABE, (kod) => others.some((other) => other.kod === kod)),
  takmaAd: '',
  takmaAdGizli: false,
  firstSeen: now,
  lastSeen: now,
  days: 1,
  network: '',
  invite: null,
});

export function markSeen(phone: InvitePhone, network: string, now: number) {
  if (turkishDayNumber(now) > turkishDayNumber(phone.lastSeen)) phone.days++;
  phone.lastSeen = Math.max(phone.lastSeen, now);
  phone.network = network;
}

export const mayEnterCode = ({ invite, firstSeen }: InvitePhone, now: number) =>
  !invite && now - firstSeen <= ENTRY_DAYS * DAY_MS;

export const isInvitee = (phone: InvitePhone): phone is Invitee => phone.invite !== null;

/** What others may call it. */
export const nameOf = ({ takmaAd, takmaAdGizli, kod }: InvitePhone) =>
  takmaAd && !takmaAdGizli ? takmaAd : maskeliKod(kod);

/** Invalid invites are on no counter. */
export function counter(invitees: Invitee[]) {
  const valid = invitees.filter(({ invite }) => !invite.gecersiz);
  const onayli = valid.filter(({ invite }) => invite.approvedAt !== null).length;
  return { yukleyen: valid.length, onayli, bekleyen: valid.length - onayli };
}
