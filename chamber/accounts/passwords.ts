import { randomBytes, randomInt, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

export interface PasswordHash {
  salt: Buffer;
  hash: Buffer;
}

const LENGTH = 32;
const derive = promisify(scrypt) as (password: string, salt: Buffer, length: number) => Promise<Buffer>;

export function hashPasswordNow(password: string): PasswordHash {
  const salt = randomBytes(16);
  return { salt, hash: scryptSync(password, salt, LENGTH) };
}

export async function hashPassword(password: string): Promise<PasswordHash> {
  const salt = randomBytes(16);
  return { salt, hash: await derive(password, salt, LENGTH) };
}

const NOBODY: PasswordHash = { salt: randomBytes(16), hash: randomBytes(LENGTH) };

/** Takes as long for an account that does not exist. */
export async function passwordFits(password: string, stored: PasswordHash = NOBODY): Promise<boolean> {
  return timingSafeEqual(await derive(password, stored.salt, LENGTH), stored.hash);
}

const LETTERS = 'abcdefghjkmnpqrstuvwxyz23456789';

export const makePassword = (length = 10) =>
  Array.from({ length }, () => LETTERS.charAt(randomInt(LETTERS.length))).join('');
