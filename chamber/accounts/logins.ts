import type { PasswordHash } from './passwords';

interface Login {
  id: number;
  username: string;
  password: PasswordHash;
  /** Tokens issued before this moment (seconds) are dead. */
  validFrom: number;
}

/** A login to a shop's panel: the shop's main account or one of its staff. */
export interface JewelerUser extends Login {
  jewelerId: number;
  main: boolean;
  /** Sections that a staff account may use. */
  perms: { vitrin: boolean; magaza: boolean; istatistik: boolean; doviz: boolean; kapaliMakas: boolean };
  /** The first-login setup is still due. */
  mustChangePassword: boolean;
  /** While the password is a temporary one: when it expires. */
  temporaryUntil?: number;
  /** The consent given at the setup. */
  kvkk?: { at: string; ip: string };
  createdAt: string;
}

export interface AdminUser extends Login {
  role: 'superadmin' | 'admin';
  /** The chamber's first account, which nobody deletes. */
  main?: boolean;
}
