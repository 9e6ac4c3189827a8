import type { JewelerRecord } from './record';

// Who gets what of a member's record. Fields are named one by one, so that a new one stays the chamber's own.

/** A shop as customers see it; `products.ts` says which of its products they do. */
export const publicJeweler = (jeweler: JewelerRecord) => ({
  id: jeweler.id,
  name: jeweler.name,
  address: jeweler.address,
  phone: jeweler.phone,
  whatsapp: jeweler.whatsapp,
  website: jeweler.website,
  instagram: jeweler.instagram,
  mapUrl: jeweler.mapUrl,
  logo: jeweler.logo,
  membership: jeweler.membership,
  featured: jeweler.membership === 'premium',
  active: jeweler.active,
  hours: jeweler.hours,
  workHours: jeweler.workHours,
  closedDays: jeweler.closedDays,
  geciciKapali: jeweler.geciciKapali,
  sortOrder: jeweler.sortOrder,
  rehberSira: jeweler.rehberSira,
  oneCikan: jeweler.oneCikan,
});

/** A jeweler's own record as its panel sees it. */
export const profile = (jeweler: JewelerRecord) => ({
  ...publicJeweler(jeweler),
  mapLat: jeweler.mapLat,
  mapLng: jeweler.mapLng,
  rehberdeGizli: jeweler.rehberdeGizli,
});
