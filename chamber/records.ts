// The chamber's records, as its endpoints keep them.

import type { PasswordHash } from './passwords';

export interface JewelerRecord {
  id: number;
  name: string;
  address: string;
  phone: string;
  whatsapp: string;
  website: string;
  instagram: string;
  mapUrl: string;
  logo: string;
  membership: 'yok' | 'standart' | 'premium';
  membershipExpiresAt: string | null;
  featured: boolean;
  active: boolean;
  /** Weekdays "0" (Sunday) to "6". */
  hours: Record<string, { ac: string; kp: string } | null> | null;
  workHours: string;
  closedDays: number[];
  geciciKapali: { bas: string; bit: string; not: string } | null;
  sortOrder: number | null;
  rehberSira: number | null;
  oneCikan: boolean;
  /** A management account: never listed in the directory. */
  rehberdeGizli: boolean;
  yetkiler: { doviz: boolean; altinFiyat: boolean; kapaliMakas: boolean; tvDuyuru: boolean };
  products: Record<string, unknown>[];
}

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

/** A message to the chamber. */
export interface Inquiry {
  id: number;
  name: string;
  message: string;
  createdAt: string;
  read: boolean;
}
