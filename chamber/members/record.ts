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
  /** The extras that a change of the packages wrote, so that the member kept its earlier limits. */
  gecisEkstrasi?: { vitrin: number; hikayeGunluk: number; calisan: number };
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

/** A member of whom only the name is known. It is not listed yet. */
export const blankJeweler = (name: string): Omit<JewelerRecord, 'id'> => ({
  name,
  address: '',
  phone: '',
  whatsapp: '',
  website: '',
  instagram: '',
  mapUrl: '',
  logo: '',
  membership: 'standart',
  membershipStatus: 'active',
  membershipStartAt: null,
  membershipExpiresAt: null,
  active: false,
  hours: null,
  workHours: '',
  closedDays: [],
  geciciKapali: null,
  sortOrder: null,
  rehberSira: null,
  oneCikan: false,
  takipSiraDisi: false,
  ekstraVitrin: 0,
  ekstraHikaye: 0,
  ekstraCalisan: 0,
  rehberdeGizli: false,
  yetkiler: { doviz: false, altinFiyat: false, kapaliMakas: false, tvDuyuru: false },
  products: [],
});
