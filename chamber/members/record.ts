/** A member as the chamber keeps it. A new field reaches nobody until `views.ts` names it. */
export interface JewelerRecord {
  id: number;
  name: string;
  address: string;
  phone: string;
  whatsapp: string;
  website: string;
  instagram: string;
  mapLat?: number;
  mapLng?: number;
  /** Made from the position. */
  mapUrl: string;
  logo: string;
  membership: 'yok' | 'standart' | 'premium';
  membershipStatus: 'active' | 'inactive';
  membershipStartAt: string | null;
  membershipExpiresAt: string | null;
  featured: boolean;
  /** False: passive, left out of the directory. */
  active: boolean;
  /** Weekdays "0" (Sunday) to "6". */
  hours: Record<string, { ac: string; kp: string } | null> | null;
  workHours: string;
  closedDays: number[];
  geciciKapali: { bas: string; bit: string; not: string } | null;
  sortOrder: number | null;
  rehberSira: number | null;
  oneCikan: boolean;
  /** Counts as having no followers where the directory is ordered by them. */
  takipSiraDisi: boolean;
  /** Allowances over the package. */
  ekstraVitrin: number;
  ekstraHikaye: number;
  ekstraCalisan: number;
  /** A management account: never listed in the directory. */
  rehberdeGizli: boolean;
  yetkiler: { doviz: boolean; altinFiyat: boolean; kapaliMakas: boolean; tvDuyuru: boolean };
  /** In the order of the showcase, hidden ones too. */
  products: ProductRecord[];
}

export interface ProductRecord {
  id: number;
  name: string;
  price: string;
  description: string;
  gram: number | null;
  baseCode: string | null;
  iscilik: number;
  iscilikTip: 'tl' | 'yuzde';
  images: string[];
  /** False: hidden by the jeweler. */
  active: boolean;
  likes: number;
}
