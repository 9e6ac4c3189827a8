// What an admin may write of a member's record.
import { gecerliTarih } from '@/core/base/clock';
import { isRecord, kendi, type PlainRecord, wholeNumber } from '@/core/base/readers';
import { TAVAN } from '@/core/members/packages';
import type { AdminUser } from '../accounts/logins';
import { refuse } from '../http/reply';
import type { JewelerRecord } from '../members/record';

type Check = (value: unknown) => boolean;

export type Changes = Partial<
  Omit<JewelerRecord, 'yetkiler'> & { yetkiler: Partial<JewelerRecord['yetkiler']> }
>;

const yesOrNo: Check = (value) => typeof value === 'boolean';
const moment: Check = (value) => typeof value === 'string' && gecerliTarih(value) !== null;
const oneOf =
  (...values: unknown[]): Check =>
  (value) =>
    values.includes(value);
/**
 * Whole numbers from 0 up to and including the maximum.
 */
const upTo =
  (max: number): Check =>
  (value) =>
    wholeNumber(value, 0, max) !== null;
const permission = oneOf('doviz', 'altinFiyat', 'kapaliMakas', 'tvDuyuru');

/**
 * The list of writable fields as well as their checks: a field without an entry, such as `name`,
 * is refused with 400.
 */
const CHECKS: Record<string, Check> = {
  membership: oneOf('standart', 'premium'),
  membershipStatus: oneOf('active', 'inactive'),
  membershipStartAt: moment,
  membershipExpiresAt: (value) => value === null || moment(value),
  active: yesOrNo,
  oneCikan: yesOrNo,
  rehberdeGizli: yesOrNo,
  takipSiraDisi: yesOrNo,
  // A part of the permissions is enough, even an empty object, but one unknown key or non-boolean
  // fails the whole value.
  yetkiler: (value) =>
    isRecord(value) && Object.entries(value).every(([key, on]) => permission(key) && yesOrNo(on)),
  ekstraVitrin: upTo(TAVAN.vitrin),
  ekstraHikaye: upTo(TAVAN.hikayeGunluk),
  ekstraCalisan: upTo(TAVAN.calisan),
  sortOrder: (value) => value === null || wholeNumber(value, 1) !== null,
};

export const EXTRAS = ['ekstraVitrin', 'ekstraHikaye', 'ekstraCalisan'] as const;
/**
 * The mere presence of one of these fields counts, whatever its value.
 */
const SUPER_ONLY = ['yetkiler', 'rehberdeGizli', 'takipSiraDisi', 'sortOrder', ...EXTRAS];

/** The body as changes, or a refusal of all of it. `reserved`: further fields that only the super admin may send. */
export function readChanges(body: PlainRecord, { role }: AdminUser, reserved: string[] = []): Changes {
  // An ordinary admin may send `oneCikan: false` but not true. The role is judged before the
  // values, so a forbidden field gives 403 even when its value is bad too.
  if (
    role !== 'superadmin' &&
    (body.oneCikan === true || [...SUPER_ONLY, ...reserved].some((field) => field in body))
  )
    refuse(403, 'Bu işlem için yetkin yok', 'YETKI_YOK');
  for (const [field, value] of Object.entries(body))
    if (!kendi(CHECKS, field)?.(value)) refuse(400, `Geçersiz değer: ${field.slice(0, 40)}`);
  return body;
}

/**
 * Changes the record in place. The permissions are merged separately because Object.assign would
 * replace them whole: { doviz: false } must leave the other three as they were.
 */
export const applyChanges = <T extends Pick<JewelerRecord, 'yetkiler'>>(jeweler: T, changes: Changes): T =>
  Object.assign(jeweler, changes, { yetkiler: { ...jeweler.yetkiler, ...changes.yetkiler } });
