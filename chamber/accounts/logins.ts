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
  createdAt: string;
}

export interface AdminUser extends Login {
  role: 'superadmin' | 'admin';
}
