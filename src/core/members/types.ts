import type { VitrinUrunu } from './showcase';

/** A jeweler's own record as the server gave it at login; fields the app does not know stay in it. */
export interface KuyumcuProfili {
  id?: number | string;
  name?: string;
  rehberdeGizli?: boolean;
  logo?: string;
  [alan: string]: unknown;
}

/** The admin's record as the admin login gave it. */
export interface AdminKaydi {
  id?: number | string;
  username?: string;
  role?: string;
  [alan: string]: unknown;
}

/** One shop of the public directory. */
export interface RehberKuyumcusu {
  id: string;
  name: string;
  semt: string;
  tel: string;
  tier: 'yok' | 'standart' | 'premium';
  logo?: string;
  whatsapp?: string;
  website?: string;
  mapUrl?: string;
  instagram?: string;
  workHours?: string;
  closedDays?: unknown;
  hours?: unknown;
  geciciKapali?: unknown;
  sortOrder: number | null;
  rehberSira: number | null;
  oneCikan: boolean;
  products: VitrinUrunu[];
}

/** The chamber's information document, held as it came. */
export interface OdaBilgisi {
  mobil?: { paylasimHerkese?: boolean; oneCikanSerit?: boolean; nisapGram?: number; [alan: string]: unknown };
  paketOzet?: Record<string, unknown>;
  [alan: string]: unknown;
}

export interface Bildiri {
  acik: true;
  metin: string;
  tur: 'bilgi' | 'uyari';
}
