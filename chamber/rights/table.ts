// Who may do what at the chamber. This is the contract: when the walk disagrees with it, mend the endpoint.

/** Whoever has no session, however good the token once was. */
export const STRANGERS = ['noToken', 'forged', 'revokedOwner', 'revokedAdmin', 'lapsedProxy'] as const;

/**
 * The split from STRANGERS decides what the walk in rights.test.ts accepts as a refusal: exactly
 * 403 for a name in this list, 401 or 403 for one in the other. A new name also needs a token in
 * TOKENS there, which the compiler demands. It then has to be entered in each `who` that admits
 * it: until that is done, the walk expects it to be refused everywhere except at the customers'
 * doors, whose row spreads this list whole. `as const` keeps the names as literals for Caller.
 */
export const LOGINS = [
  /** The main login of a premium shop that holds all four of the chamber's permissions. */
  'owner',
  /** Its employees: one was given every section, the other none. */
  'trustedEmployee',
  'bareEmployee',
  /** The super admin in that shop's panel. */
  'proxy',
  /** The main login of another premium shop, which holds no permission. */
  'otherShop',
  /** A management account: every permission, but no shop and no package. */
  'management',
  /** An owner with every permission who still has the temporary password. */
  'newcomer',
  'secondAdmin',
  'superAdmin',
] as const;

/**
 * The union of the names in both lists, fourteen in all, so a name added to either list belongs to
 * it at once. It makes a misspelt caller in a `who` a type error. The doors in `may` have no such
 * help: they are plain strings, and only the test that compares them with the chamber's real
 * routes and operations finds a wrong one.
 */
export type Caller = (typeof STRANGERS)[number] | (typeof LOGINS)[number];

/**
 * Main logins whose setup is done. The newcomer is a main login too, but stands apart because rows
 * differ over the setup: complete-setup adds it by name and so admits six callers, while
 * change-password leaves it out and admits five. A proxy is missing as well, which lets the rows
 * on contract, staff and the login itself use this list as it is. A row has to name everyone it
 * admits, since each door may stand in one row only and a caller who isn't named must be refused.
 */
const OWNERS: Caller[] = ['owner', 'otherShop', 'management'];
/**
 * The two ends of what a shop can grant. A row with both says that the door asks for no section,
 * as with stories; a row with trustedEmployee alone says that it asks for one, as with the
 * profile. Which section that is can't be told from the table, because the trusted one holds them
 * all: the tests that take away one section at a time settle it for four doors. A row with
 * neither, such as the gold prices, is closed to staff whatever their grants.
 */
const EMPLOYEES: Caller[] = ['trustedEmployee', 'bareEmployee'];
/**
 * Everyone who works in the panel of a shop with a package and a finished setup. Management isn't
 * here, having no package, and neither is the newcomer; rows that admit them add them by name, so
 * reading one's own data is open to seven callers, the live market to six and posting a story to
 * these five. The list doesn't suit a door that needs a permission, since otherShop holds none,
 * nor one that belongs to a login's holder, since it contains the proxy. Such rows spell out their
 * callers or build on OWNERS.
 */
const SHOPS: Caller[] = ['owner', 'otherShop', ...EMPLOYEES, 'proxy'];

/** An operation of `POST /yonetim` stands as "islem <name>". */
export const RIGHTS: { why: string; who: Caller[]; may: string[] }[] = [
  {
    why: 'Customers have no login',
    who: [...STRANGERS, ...LOGINS],
    may: [
      'GET /api/prices',
      'GET /api/prices/history',
      'GET /api/prices/history/range',
      'GET /api/doviz',
      'GET /api/doviz/dunku',
      'GET /api/doviz/history',
      'GET /api/jewelers',
      'POST /api/jewelers/:id/track',
      'POST /api/jewelers/:id/products/:product/like',
      'GET /api/stories',
      'POST /api/stories/:id/olay',
      'POST /api/stories/:id/bildir',
      'POST /api/contact',
      'GET /api/kampanya',
      'POST /api/davet/kayit',
      'POST /api/davet/kullan',
      'POST /api/davet/takma-ad',
      'POST /api/gun',
      'GET /api/gun/:kod',
      'POST /api/gun/:kod/isaret',
      'POST /api/jeweler/login',
      'POST /api/admin/login',
      'GET /gun/:kod',
      'GET /kuyumcular/:slug',
      'GET /kuyumcular/:slug/',
      'GET /uploads/:file',
      'GET /uploads-boy/:size/:file',
      'GET /konum.html',
      'GET /indir',
      'GET /gizlilik',
      'GET /gizlilik.html',
      'GET /video/tanitim-2.0.mp4',
    ],
  },
  {
    why: 'A gold day is changed with its own key, and with no token',
    who: [],
    may: ['PUT /api/gun/:kod', 'DELETE /api/gun/:kod'],
  },

  // ---- Jewelers
  {
    why: 'Every login of an account may read what is its own',
    who: [...SHOPS, 'management', 'newcomer'],
    may: [
      'GET /api/jeweler/me',
      'GET /api/jeweler/products',
      'GET /api/jeweler/stats',
      'GET /api/jeweler/stories',
      'GET /api/jeweler/announcements',
      'GET /api/jeweler/hesap-ayarlari',
      'GET /api/jeweler/kampanyalar',
    ],
  },
  { why: 'The live market is for shops', who: [...SHOPS, 'newcomer'], may: ['GET /api/jeweler/piyasa'] },
  {
    why: 'Stories come with a package, and ask for no section',
    who: SHOPS,
    may: ['POST /api/jeweler/stories', 'POST /api/jeweler/upload'],
  },
  {
    why: 'Whoever is at the counter takes a story down or hands over a prize',
    who: [...SHOPS, 'management'],
    may: [
      'DELETE /api/jeweler/stories/:id',
      'POST /api/jeweler/kampanya/teslim-dogrula',
      'POST /api/jeweler/kampanya/teslim',
    ],
  },
  {
    why: 'The shop is kept by its owner, a proxy, and an employee who was given the section',
    who: ['owner', 'otherShop', 'proxy', 'trustedEmployee'],
    may: [
      'PUT /api/jeweler/profile',
      'POST /api/jeweler/products',
      'PUT /api/jeweler/products/sira',
      'PUT /api/jeweler/products/:id',
      'DELETE /api/jeweler/products/:id',
    ],
  },
  {
    why: 'A login is its holder’s, never a proxy’s',
    who: [...OWNERS, ...EMPLOYEES, 'newcomer'],
    may: ['POST /api/jeweler/complete-setup', 'POST /api/jeweler/logout-all'],
  },
  {
    why: 'The same, once the setup is done',
    who: [...OWNERS, ...EMPLOYEES],
    may: ['POST /api/jeweler/change-password', 'GET /api/jeweler/olay-anahtari'],
  },
  {
    why: 'The contract is read during the setup too',
    who: [...OWNERS, 'newcomer'],
    may: ['GET /api/jeweler/sozlesme-metin'],
  },
  {
    why: 'Contract and staff are the owner’s alone',
    who: OWNERS,
    may: [
      'POST /api/jeweler/sozlesme-onay',
      'GET /api/jeweler/sozlesme',
      'GET /api/jeweler/users',
      'POST /api/jeweler/users',
      'DELETE /api/jeweler/users/:id',
      'POST /api/jeweler/users/:id/reset-password',
      'PUT /api/jeweler/users/:id/perms',
    ],
  },

  // ---- Jewelers with a permission of the chamber. A proxy reads and cannot write.
  {
    why: 'Spreads need the permission, and an employee’s own grant as well',
    who: ['owner', 'management', 'trustedEmployee', 'proxy'],
    may: ['GET /api/jeweler/doviz-fark', 'GET /api/kuyumcu/kapali-makas'],
  },
  {
    why: 'A proxy changes no spread',
    who: ['owner', 'management', 'trustedEmployee'],
    may: ['PUT /api/jeweler/doviz-fark', 'PUT /api/kuyumcu/kapali-makas'],
  },
  {
    why: 'Gold prices and the TV band need the permission and the main login',
    who: ['owner', 'management', 'proxy'],
    may: [
      'GET /api/jeweler/altin-ayar',
      'GET /api/jeweler/altin-ayar/gecmis',
      'POST /api/jeweler/altin-ayar/onizle',
      'GET /api/jeweler/tv-duyurular',
    ],
  },
  {
    why: 'A proxy publishes neither',
    who: ['owner', 'management'],
    may: [
      'POST /api/jeweler/altin-ayar',
      'POST /api/jeweler/altin-ayar/geri-al',
      'POST /api/jeweler/tv-duyurular',
      'PUT /api/jeweler/tv-duyurular/:id',
      'DELETE /api/jeweler/tv-duyurular/:id',
    ],
  },

  // ---- The chamber's admins
  {
    why: 'Every admin has an own login, and keeps the roll of members',
    who: ['superAdmin', 'secondAdmin'],
    may: [
      'POST /api/admin/logout',
      'POST /api/admin/logout-all',
      'PUT /api/admin/users/:id/password',
      'GET /api/admin/jewelers',
      'POST /api/admin/jewelers',
      'PUT /api/admin/jewelers/:id',
      'DELETE /api/admin/jewelers/:id',
      'PUT /api/admin/jewelers/:id/renew',
      'POST /api/admin/jewelers/:id/reset-password',
      'GET /api/admin/membership/upcoming',
    ],
  },
  {
    why: 'All else is the super admin’s',
    who: ['superAdmin'],
    may: [
      'GET /api/admin/my-users',
      'POST /api/admin/my-users',
      'DELETE /api/admin/my-users/:id',
      'POST /api/admin/jewelers/:id/vekil',
      'GET /api/admin/jewelers-stats',
      'GET /api/admin/activity',
      'GET /api/admin/paket-ayarlari',
      'PUT /api/admin/paket-ayarlari',
      'GET /api/admin/liste-fiyat',
      'PUT /api/admin/liste-fiyat',
      'PUT /api/admin/mobil-ayar',

      'GET /api/admin/inquiries',
      'PUT /api/admin/inquiries/:id/read',
      'DELETE /api/admin/inquiries/:id',
      'GET /api/admin/announcements',
      'POST /api/admin/announcements',
      'PUT /api/admin/announcements/:id',
      'GET /api/admin/stories',
      'POST /api/admin/stories',
      'POST /api/admin/stories/ozet',
      'POST /api/admin/stories/:id/karar',
      'DELETE /api/admin/stories/:id',

      'GET /api/admin/altin-ayar',
      'POST /api/admin/altin-ayar',
      'GET /api/admin/altin-ayar/gecmis',
      'POST /api/admin/altin-ayar/onizle',
      'POST /api/admin/altin-ayar/geri-al',
      'POST /api/admin/altin-ayar/gecis',
      'PUT /api/admin/has-esik',
      'GET /api/admin/fiyat-kaynak',
      'POST /api/admin/fiyat-kaynak',
      'POST /api/admin/fiyat-onizle',
      'GET /api/admin/fiyat-yayini',
      'PUT /api/admin/fiyat-yayini',
      'GET /api/admin/price-hours',
      'PUT /api/admin/price-hours',
      'GET /api/admin/pano-ayar',
      'PUT /api/admin/pano-ayar',
      'GET /api/admin/doviz-fark',
      'PUT /api/admin/doviz-fark',
      'PUT /api/admin/doviz-kip',
      'GET /api/admin/hesap-ayarlari',
      'PUT /api/admin/hesap-ayarlari',

      'GET /api/admin/kampanyalar',
      'POST /api/admin/kampanya',
      'POST /api/admin/kampanya/:id/durum',
      'GET /api/admin/kampanya/:id/siralama',
      'POST /api/admin/kampanya/:id/kazananlar',
      'POST /api/admin/kampanya/:id/teslim',
      'POST /api/admin/kampanya/:id/diskalifiye',
      'GET /api/admin/davet/:kod/davetliler',
      'POST /api/admin/davet/gecersiz',
      'POST /api/admin/davet/takma-ad-gizle',
      'POST /api/admin/davet/sistem',

      'POST /yonetim',
      'islem durum',
      'islem sesAyarla',
      'islem surumDurum',
      'islem surumAyarla',
      'islem gunlukDurum',
      'islem gunlukAyarla',
      'islem bildiriDurum',
      'islem bildiriAyarla',
      'islem bildirimGonder',
      'islem zamanla',
      'islem zamanliListe',
      'islem zamanliIptal',
      'islem istatistik',
    ],
  },
];
