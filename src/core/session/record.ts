// The sessions as the phone keeps them: a plain record that says which accounts exist, and the tokens, which never
// stand in it.
import { keepIfEqual } from '@/core/base/equal';
import { type PlainRecord, readRecords } from '@/core/base/readers';
import { profilOku } from '@/core/members/profile';
import type { AdminKaydi, KuyumcuProfili } from '@/core/members/types';
import {
  bosKuyumcuDurumu,
  girisEkle,
  HESAP_YUVALARI,
  type HesapYuvasi,
  hesapKaldir,
  KUYUMCU_HESAP_EN_COK,
  type KuyumcuOturumlari,
  kalanRol,
  type Rol,
} from './sessions';
import { accountId } from './token';

export interface HesapKaydi {
  yuva: HesapYuvasi;
  jeweler: KuyumcuProfili | null;
  /** The `accountId` of its token: tells whose slot this is when the token can't be read. Older records have none. */
  kimlik?: string;
  /** The token may never have reached its slot: the active token is then its only copy. */
  yuvasiz?: boolean;
}

export interface OturumKaydi {
  role: Rol;
  /** The profile of the active account. */
  jeweler: KuyumcuProfili | null;
  adminInfo: AdminKaydi | null;
  hesaplar: HesapKaydi[];
  aktifHesap: HesapYuvasi | null;
}

/** What the phone holds but could not read at the last start. A change to another account must not cost it. */
export interface Okunamayanlar {
  /** Accounts whose token could not be read. */
  hesaplar: HesapKaydi[];
  admin: boolean;
  /** The plain record with the profiles. */
  kayit: boolean;
}

export interface OturumVerisi {
  role: Rol;
  kuyumcu: KuyumcuOturumlari;
  adminInfo: AdminKaydi | null;
  adminToken: string | null;
  okunamayan: Okunamayanlar | null;
  /** The `accountId`s that have logged out. A token of theirs may still lie in the store; it counts for nothing. */
  loggedOut: readonly string[];
}

export const bosOturumVerisi: OturumVerisi = {
  role: null,
  kuyumcu: bosKuyumcuDurumu,
  adminInfo: null,
  adminToken: null,
  okunamayan: null,
  loggedOut: [],
};

/** Stands for the admin among the `accountId`s of those who have logged out. */
export const ADMIN_ID = 'admin';

export const accountIds = (d: KuyumcuOturumlari): string[] =>
  d.hesaplar.flatMap(({ jeton }) => accountId(jeton) ?? []);

/** The state after a change, with its books kept: who has left, and what of the unread has been replaced. */
export function degismisVeri(veri: OturumVerisi, before: OturumVerisi): OturumVerisi {
  const { kuyumcu, adminToken, okunamayan } = veri;
  const present = [...accountIds(kuyumcu), ...(adminToken ? [ADMIN_ID] : [])];
  // Also who could not be read has left, when everybody was meant.
  const unreadLeft = okunamayan
    ? []
    : (before.okunamayan?.hesaplar ?? []).flatMap(({ kimlik }) => kimlik ?? []);
  const adminLeft = !okunamayan?.admin && (before.adminToken || before.okunamayan?.admin) ? [ADMIN_ID] : [];
  const loggedOut = [
    ...new Set([
      ...before.loggedOut,
      ...veri.loggedOut,
      ...accountIds(before.kuyumcu),
      ...unreadLeft,
      ...adminLeft,
    ]),
  ].filter((id) => !present.includes(id));
  const stillUnread = okunamayan && {
    ...okunamayan,
    hesaplar: okunamayan.hesaplar.filter(
      ({ yuva }) => !kuyumcu.hesaplar.some((hesap) => hesap.yuva === yuva),
    ),
    admin: okunamayan.admin && !adminToken,
  };
  return {
    ...veri,
    okunamayan: keepIfEqual(okunamayan, stillUnread),
    loggedOut: keepIfEqual(before.loggedOut, loggedOut),
  };
}

/** Logins and logouts that came while the store was still being read, put on top of what it held. */
export function girisleriEkle(stored: OturumVerisi, meanwhile: OturumVerisi): OturumVerisi {
  const { adminInfo, adminToken } = meanwhile.adminToken ? meanwhile : stored;
  let { kuyumcu, role } = stored;
  for (const { yuva, jeton } of stored.kuyumcu.hesaplar)
    if (meanwhile.loggedOut.includes(accountId(jeton) ?? ''))
      ({ d: kuyumcu, rol: role } = hesapKaldir(kuyumcu, role, !!adminToken, yuva));
  for (const { jeton, jeweler } of meanwhile.kuyumcu.hesaplar)
    kuyumcu = girisEkle(kuyumcu, jeton, jeweler, KUYUMCU_HESAP_EN_COK, stored.okunamayan?.hesaplar).d;
  return degismisVeri(
    {
      ...stored,
      kuyumcu: { ...kuyumcu, vekil: meanwhile.kuyumcu.vekil },
      role: meanwhile.role ?? role,
      adminInfo,
      adminToken,
      loggedOut: meanwhile.loggedOut,
    },
    stored,
  );
}

// ---- Writing

export function kayitBicimi(d: KuyumcuOturumlari): Pick<OturumKaydi, 'hesaplar' | 'aktifHesap'> {
  return {
    hesaplar: d.hesaplar.map(({ yuva, jeweler }) => ({ yuva, jeweler })),
    aktifHesap: d.hesaplar.some((hesap) => hesap.yuva === d.aktif) ? d.aktif : null,
  };
}

export type YuvaJetonlari = Record<HesapYuvasi, string | null>;

export function guvenliYazimlar(d: KuyumcuOturumlari): { etkin: string | null; yuvalar: YuvaJetonlari } {
  const yuvalar: YuvaJetonlari = { 1: null, 2: null, 3: null };
  for (const { yuva, jeton } of d.hesaplar) yuvalar[yuva] = jeton;
  return { etkin: d.aktif && yuvalar[d.aktif], yuvalar };
}

/** A proxy session is not kept, so its role can't be either. */
export const kayitRolu = (d: KuyumcuOturumlari, rol: Rol, adminAcik: boolean): Rol =>
  rol === 'kuyumcu' && d.vekil ? kalanRol({ ...d, vekil: null }, adminAcik, 'admin') : rol;

export const KAYIT_ANAHTARI = 'tavu_session';
export const ETKIN_ANAHTARI = 'tavu_jt';
export const ADMIN_ANAHTARI = 'tavu_at';
export const yuvaAnahtari = (yuva: HesapYuvasi) => `tavu_jt_${yuva}`;
/**
 * A plain key that exists while a logged-out account's token may still lie somewhere. One for each account, apart from
 * the record: so it can be set without reading anything.
 */
export const logoutKey = (id: string) => `tavu_cikis_${id}`;

/**
 * Everything a save has to write: the secure values in their order (null deletes the key), then the record. What the
 * start could not read stays untouched, unless something newer takes its place. `eski` is the record as it stands in
 * the store, for the profiles that the start could not read.
 */
export function yazilacaklar(
  { role, kuyumcu, adminInfo, adminToken, okunamayan }: OturumVerisi,
  eski: PlainRecord = {},
): { guvenli: [string, string | null][]; kayit: OturumKaydi } {
  const { etkin, yuvalar } = guvenliYazimlar(kuyumcu);
  const { hesaplar, aktifHesap } = kayitBicimi(kuyumcu);
  const kept = (okunamayan?.hesaplar ?? []).filter(({ yuva }) => yuvalar[yuva] === null);

  const guvenli: [string, string | null][] = HESAP_YUVALARI.filter(
    (yuva) => !kept.some((hesap) => hesap.yuva === yuva),
  ).map((yuva) => [yuvaAnahtari(yuva), yuvalar[yuva]]);
  if (!kept.some(({ yuvasiz }) => yuvasiz)) guvenli.push([ETKIN_ANAHTARI, etkin]);
  if (adminToken || !okunamayan?.admin) guvenli.push([ADMIN_ANAHTARI, adminToken]);

  const eskiler = readRecords(eski.hesaplar) ?? [{ yuva: '1', jeweler: eski.jeweler }];
  const named = hesaplar.map((entry) => ({ ...entry, kimlik: accountId(yuvalar[entry.yuva]) ?? undefined }));
  const profilli = [...named, ...kept].map((entry) => ({
    ...entry,
    jeweler: entry.jeweler ?? profilOku(eskiler.find(({ yuva }) => yuva === entry.yuva)?.jeweler),
  }));
  return {
    guvenli,
    kayit: {
      role: kayitRolu(kuyumcu, role, !!adminToken),
      jeweler: profilli.find((hesap) => hesap.yuva === aktifHesap)?.jeweler ?? null,
      adminInfo: adminInfo ?? (adminToken || okunamayan?.admin ? profilOku(eski.adminInfo) : null),
      hesaplar: profilli,
      aktifHesap,
    },
  };
}
