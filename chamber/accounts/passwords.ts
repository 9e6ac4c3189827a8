import { randomBytes, randomInt, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

export interface PasswordHash {
  salt: Buffer;
  hash: Buffer;
}

/** A call, as far as it is needed here. */
interface Waiter {
  wait<T>(work: Promise<T>): Promise<T>;
}

const LENGTH = 32;
const derive = promisify(scrypt) as (password: string, salt: Buffer, length: number) => Promise<Buffer>;

export function hashPasswordNow(password: string): PasswordHash {
  const salt = randomBytes(16);
  return { salt, hash: scryptSync(password, salt, LENGTH) };
}

export async function hashPassword(call: Waiter, password: string): Promise<PasswordHash> {
  const salt = randomBytes(16);
  return { salt, hash: await call.wait(derive(password, salt, LENGTH)) };
}

const NOBODY: PasswordHash = { salt: randomBytes(16), hash: randomBytes(LENGTH) };

/** Takes as long for an account that does not exist. A password that was changed meanwhile doesn't fit. */
export async function passwordFits(
  call: Waiter,
  password: string,
  login?: { password: PasswordHash },
): Promise<boolean> {
  const stored = login?.password ?? NOBODY;
  const hash = await call.wait(derive(password, stored.salt, LENGTH));
  return timingSafeEqual(hash, stored.hash) && login?.password === stored;
}

const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';

export const makePassword = (length = 10) =>
  Array.from({ length }, () => LETTERS.charAt(randomInt(LETTERS.length))).join('');
