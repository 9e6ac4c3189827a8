// Records that the server sends and the screens read. They stay as they came, with fields the app doesn't know.

import type { PlainRecord } from '@/core/base/readers';
import type { PaketAdi, SinirAlani, Sinirlar } from '@/core/members/packages';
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

/** The package in force, as the server works it out. A premium that has run out has another `ad`. */
export interface PaketDurumu {
  ad?: PaketAdi;
  /** Extras included. */
  sinir?: Partial<Sinirlar>;
  ekstra?: Partial<Record<SinirAlani, number>>;
  kullanim?: { vitrin?: number; vitrinYayinda?: number; calisan?: number; hikaye24s?: number };
  /** The last change of the packages wrote extras, so that the member keeps the earlier limit. */
  gecis?: boolean;
  gecisEkstrasi?: Partial<Record<SinirAlani, number>>;
}

/** The packages' yearly prices in whole lira; null where none is set. */
export interface ListeFiyat {
  listeFiyat: { standart?: number | null; premium?: number | null; kdvDahil?: boolean };
  /** The highest price that the server takes. */
  tavan?: number;
}

/** A jeweler's approval of the membership contract. */
export interface SozlesmeOnayi {
  accepted?: boolean;
  version?: string | number;
  at?: string;
  /** `bedel`: lira a year. */
  ek1?: { paket?: string; bedel?: number | null };
}

/** A member as the admin sees it. */
export interface AdminKuyumcuKaydi extends PlainRecord {
  /** May come as a text: compare it as a number. */
  id: Kimlik;
  name?: string;
  logo?: string | null;
  address?: string;
  phone?: string;
  whatsapp?: string;
  /** What was sold; read it with `paketOf`. */
  membership?: string;
  membershipStatus?: string;
  membershipStartAt?: string | null;
  membershipExpiresAt?: string | null;
  /** False: passive, not in the directory. */
  active?: boolean;
  /** A management account. */
  rehberdeGizli?: boolean;
  oneCikan?: boolean;
  sortOrder?: number | null;
  /** Counts as having no followers where the directory is ordered by them. */
  takipSiraDisi?: boolean;
  ekstraVitrin?: number;
  ekstraHikaye?: number;
  ekstraCalisan?: number;
  paketDurum?: PaketDurumu;
  yetkiler?: Partial<KuyumcuYetkileri>;
  /** Read it with `kayitOzeti`. */
  kapaliMakas?: unknown;
  consents?: { terms?: SozlesmeOnayi };
  /** False: a new approval is awaited, for `sozlesmeNeden`. */
  sozlesmeGuncel?: boolean;
  sozlesmeNeden?: string;
}

/** A message to the chamber. Its texts are escaped: show them through `duzMetin`. */
export interface IletisimMesaji extends PlainRecord {
  id: Kimlik;
  name?: string;
  phone?: string;
  email?: string;
  message?: string;
  createdAt?: string;
  read?: boolean;
}

/** A refused currency save may go through once its warnings are accepted. */
export interface OnayUyarisi extends PlainRecord {
  kod: string;
}
