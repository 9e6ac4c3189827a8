// Records that the server sends and the screens read. They stay as they came, with fields the app doesn't know.

import type { PlainRecord } from '@/core/base/readers';
import type { VitrinUrunu } from '@/core/members/showcase';
import type { KuyumcuProfili } from '@/core/members/types';

export type Kimlik = string | number;

/** Generated credentials, shown once. */
export interface KimlikBilgisi {
  username: string;
  password: string;
}

export interface JewelerGirisi {
  token: string;
  mustChangePassword: boolean;
  jeweler: KuyumcuProfili;
}

/** The tools that the chamber has opened to an account. */
export interface KuyumcuYetkileri {
  doviz: boolean;
  altinFiyat: boolean;
  kapaliMakas: boolean;
  tvDuyuru: boolean;
}

/** What an employee may open. A missing key means that the server doesn't offer that grant. */
export interface CalisanIzinleri {
  vitrin?: boolean;
  magaza?: boolean;
  istatistik?: boolean;
  doviz?: boolean;
  kapaliMakas?: boolean;
}

export interface AltHesapListesi extends PlainRecord {
  users?: { id: number; username: string; main?: boolean; perms?: CalisanIzinleri }[];
  limit?: number;
  sinirsiz?: boolean;
}

export interface PanelHesapBilgisi extends PlainRecord {
  jeweler?: KuyumcuProfili;
  rehberdeGizli?: boolean;
  yetkiler?: Partial<KuyumcuYetkileri>;
  vekil?: boolean;
  isMain?: boolean;
  perms?: CalisanIzinleri;
  mustChangePassword?: boolean;
  sozlesmeGuncel?: boolean;
  sozlesmeNeden?: string;
  premium?: boolean;
  membership?: string;
  membershipExpiresAt?: string | null;
  paket?: unknown;
}

/** A temporary closure; both days are closed (YYYY-MM-DD). */
export interface GeciciKapaliKaydi {
  bas: string;
  bit: string;
  not?: string;
}

export interface VitrinCevabi {
  products: VitrinUrunu[];
  limit?: number;
  acik?: boolean;
  sinir?: unknown;
  sinirsiz?: boolean;
}

export interface UyelikSozlesmesi extends PlainRecord {
  uyeAd?: string;
  surum?: string | number;
  ek?: {
    paket?: string;
    listeFiyat?: number;
    listeFiyatTanimsiz?: boolean;
    indirim?: number;
    bedel?: number;
    bedelTanimsiz?: boolean;
    kdvDahil?: boolean;
    odeme?: string;
    fiyatKilidi?: string;
  };
  maddeler?: { baslik: string; fikralar: string[] }[];
  firmaUnvan?: string;
}

export interface DuyuruKaydi extends PlainRecord {
  id?: number;
  title?: string;
  content?: string;
  audience?: 'public' | 'jeweler' | 'all';
  active?: boolean;
  displayType?: 'list' | 'popup';
  annType?: 'bilgi' | 'uyari';
  startDate?: string;
  endDate?: string;
  createdAt?: string;
  auto?: boolean;
  kanal?: 'tv';
}

/** A member as the admin sees it. */
export interface AdminKuyumcuKaydi extends PlainRecord {
  id: number;
  name?: string;
  membership?: string;
  membershipStatus?: string;
  membershipStartAt?: string | null;
  membershipExpiresAt?: string | null;
  rehberdeGizli?: boolean;
  yetkiler?: Partial<KuyumcuYetkileri>;
}

/** A refused currency save may go through once its warnings are accepted. */
export interface OnayUyarisi extends PlainRecord {
  kod: string;
}
