import { randomInt } from 'node:crypto';
import { DAY_MS } from '@/core/base/clock';
import type { Call } from '../http/call';
import { refuse } from '../http/reply';
import type { JewelerUser } from './logins';
import { hashPassword, type PasswordHash } from './passwords';

const VALID_MS = 7 * DAY_MS;

export const makeTemporaryPassword = () => `k${String(randomInt(1_000_000)).padStart(6, '0')}`;

/** The fields of a login that has just been given one. */
export const pendingSetup = (password: PasswordHash, now: number) => ({
  password,
  mustChangePassword: true,
  temporaryUntil: now + VALID_MS,
});

/** Only for somebody who has shown that they know the password. */
export function refuseSpent(user: JewelerUser, now: number, spoiled: 'expired' | 'withdrawn' | null) {
  if (user.temporaryUntil === undefined) return;
  const ask = `${user.main ? "Oda'dan" : 'Mağaza sahibinden'} yeni şifre iste.`;
  if (spoiled === 'withdrawn') refuse(403, `Geçici şifren iptal edildi. ${ask}`, 'GECICI_SIFRE_IPTAL');
  if (spoiled === 'expired' || now >= user.temporaryUntil)
    refuse(403, `Geçici şifrenin süresi doldu. ${ask}`, 'GECICI_SIFRE_SURESI_DOLDU');
}

/** Made before anything is changed: hashing waits, and other requests run meanwhile. */
export async function temporaryLogin(call: Call) {
  const password = makeTemporaryPassword();
  return { password, fields: pendingSetup(await hashPassword(call, password), call.now()) };
}

export type TemporaryLogin = Awaited<ReturnType<typeof temporaryLogin>>;
