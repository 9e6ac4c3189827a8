/*
 * Builds the chamber's invented jewelers: a fixed cast covering the cases a directory must cope
 * with, and fillers for bulk. Every record starts from a blank one, which is then overlaid with
 * generated and individual fields. The cast then goes through a last step that adds the older form
 * of the hours and the membership dates; fillers do not. Dates are reckoned from the `now` passed
 * in, so a membership about to end is so whenever the chamber starts.
 */
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { withOlderForm } from './hours';
import { blankJeweler, type JewelerRecord } from './record';

// Shops of an invented city. Telephone numbers use exchanges that no operator has given out.

type Week = JewelerRecord['hours'];

/**
 * Keys count from Sunday as 0. Saturday closes like a weekday unless told otherwise, and null
 * shuts it, since a default applies only to undefined. Sunday is shut unless given a closing time,
 * and then opens at 11:00 whatever the weekdays do. So `week('10:00', '20:30', '21:00', '19:00')`
 * gives Saturday 10:00 to 21:00 and Sunday 11:00 to 19:00.
 */
const week = (ac: string, kp: string, saturday: string | null = kp, sunday: string | null = null): Week => ({
  '0': sunday === null ? null : { ac: '11:00', kp: sunday },
  '1': { ac, kp },
  '2': { ac, kp },
  '3': { ac, kp },
  '4': { ac, kp },
  '5': { ac, kp },
  '6': saturday === null ? null : { ac, kp: saturday },
});

/** From and to so many days after `now`. */
const closure = (now: number, from: number, to: number, not: string) => ({
  bas: trTakvimGunu(now + from * DAY_MS),
  bit: trTakvimGunu(now + to * DAY_MS),
  not,
});

/**
 * `fields` comes last and can replace anything above it, which is how some shops lose a telephone
 * number, their hours or their active state.
 */
const shop = (
  id: number,
  name: string,
  address: string,
  membership: JewelerRecord['membership'],
  fields: Partial<JewelerRecord> = {},
): JewelerRecord => {
  // Two digits keep the numbers equally long: shop 7 ends in 07.
  const last = String(id).padStart(2, '0');
  return {
    ...blankJeweler(name),
    id,
    address,
    phone: `0399 000 10 ${last}`,
    whatsapp: membership === 'yok' ? '' : `0555 000 10 ${last}`,
    membership,
    active: true,
    hours: week('09:00', '19:00'),
    ...fields,
  };
};

/**
 * Built anew on each call, so callers may change the records freely. Ids are not list positions,
 * as 25 is left out. Closures count days from `now`: shop 19 is shut today only, shop 20 from
 * tomorrow through the fourth day.
 */
const shops = (now: number): JewelerRecord[] => [
  shop(1, 'Işıklar Kuyumculuk', 'Çarşıbaşı', 'premium', {
    instagram: 'isiklar.kuyumculuk',
    website: 'https://isiklar.example',
    oneCikan: true,
    hours: week('08:30', '19:30'),
    yetkiler: { doviz: true, altinFiyat: false, kapaliMakas: true, tvDuyuru: true },
  }),
  shop(2, 'Çınaraltı Altın', 'Çarşıbaşı', 'premium', {
    instagram: 'cinaraltialtin',
    sortOrder: 2,
    oneCikan: true,
    hours: week('09:00', '20:00', '20:00', '17:00'),
  }),
  shop(3, 'Şehrazat Mücevher', 'Saathane', 'premium', {
    website: 'https://sehrazat.example',
    ekstraCalisan: 2,
    hours: week('10:00', '20:30', '21:00', '19:00'),
  }),
  shop(4, 'Gümüşdere Sarraf', 'Gümüşdere', 'premium', { sortOrder: 1, hours: week('09:00', '18:30') }),
  shop(5, 'Öztaşlı Kuyumculuk', 'Saathane', 'standart'),
  shop(6, 'Bereket Sarrafiye', 'Hisarönü', 'standart', { sortOrder: 4, hours: week('08:00', '18:00') }),
  shop(7, 'İncili Konak Kuyumcusu', 'Hisarönü', 'standart', { hours: week('09:30', '19:00', '17:00') }),
  shop(8, 'Yağmur Altın ve Takı', 'Yenimahalle', 'standart', {
    hours: week('10:00', '20:00'),
    ekstraVitrin: 5,
    gecisEkstrasi: { vitrin: 5, hikayeGunluk: 0, calisan: 0 },
  }),
  shop(9, 'Ustaoğlu Bilezik Atölyesi', 'Bakırcılar', 'standart', {
    hours: null,
    workHours: '09:00-18:00',
    closedDays: [0],
  }),
  shop(10, 'Çeyiz Sandığı Kuyumculuk', 'Bakırcılar', 'standart'),
  shop(11, 'Ağaoğlu & Kızları', 'Köprübaşı', 'standart', {
    sortOrder: 3,
    hours: week('09:00', '19:00', null),
  }),
  shop(12, 'Üç Kardeşler Sarraf', 'Köprübaşı', 'premium', { hours: week('08:30', '18:30') }),
  shop(13, 'Lâlezar Kuyumculuk', 'Gümüşdere', 'standart'),
  shop(14, 'Eski Çarşı Altıncısı', 'Çarşıbaşı', 'yok', { hours: null }),
  shop(15, 'Ilgaz Takı', 'Yenimahalle', 'yok', { hours: null, workHours: '10:00-19:00', closedDays: [0, 1] }),
  shop(16, 'Dörtyol Kuyumcusu', 'Dörtyol', 'yok', { hours: null }),
  shop(17, 'Oda Fiyat Masası', 'Saathane', 'standart', {
    rehberdeGizli: true,
    hours: null,
    yetkiler: { doviz: true, altinFiyat: true, kapaliMakas: false, tvDuyuru: true },
  }),
  shop(18, 'Mehtap Gece Sarrafı', 'İskele', 'standart', { hours: week('16:00', '02:00', '03:00') }),
  shop(19, 'Safran Kuyumculuk', 'Dörtyol', 'standart', { geciciKapali: closure(now, 0, 0, 'Sayım günü') }),
  shop(20, 'Nar Çiçeği Takı', 'İskele', 'standart', {
    geciciKapali: closure(now, 1, 4, 'Vitrinimizi yeniliyoruz'),
  }),
  shop(21, 'Dedeoğlu Sarrafiye', 'Bakırcılar', 'standart', { whatsapp: '' }),
  shop(22, 'Kehribar Gümüş Evi', 'Hisarönü', 'standart', { phone: '', whatsapp: '' }),
  shop(23, 'Zümrüt Han Mücevherat', 'Köprübaşı', 'premium', { oneCikan: true }),
  shop(
    24,
    'Hacı Abdurrahmanoğulları Kuyumculuk, Sarrafiye ve Mücevherat Ticaret Limited Şirketi',
    'Yukarı Değirmendere Mahallesi, Kapalıçarşı Sokağı No: 128/B',
    'standart',
  ),
  shop(26, 'Sedef Kuyumculuk', 'Yenimahalle', 'standart', { active: false }),
];

/** A plain member with made-up name and hours, for a directory of any size. */
export function fillerJeweler(n: number): JewelerRecord {
  // Moves to the next entry after every `step` numbers and starts over at the end. The index stays
  // in range for any `n` from 0 up and a list that is not empty.
  const pick = <T>(from: T[], step: number) => from[Math.floor(n / step) % from.length]!;
  const name = pick(
    ['Akçam', 'Başak', 'Çağla', 'Defne', 'Ilıca', 'İpek', 'Özgün', 'Şafak', 'Ünlü', 'Yakut', 'Zeren'],
    1,
  );
  // Number 23 becomes "Başak Altın 23" in Hisarönü, a standard member open from 10:00 to 19:30.
  // The second word changes only after all eleven first names have passed, so pairs repeat late.
  // The remainder by 100 keeps the telephone ending at two digits. Premium is tested first, so 100
  // is premium although it also divides by 4.
  return shop(
    n % 100,
    `${name} ${pick(['Kuyumculuk', 'Sarraf', 'Altın', 'Takı', 'Mücevher'], 11)} ${n}`,
    pick(['Çarşıbaşı', 'Saathane', 'Hisarönü', 'Yenimahalle', 'Bakırcılar', 'Köprübaşı', 'İskele'], 1),
    n % 25 === 0 ? 'premium' : n % 4 === 0 ? 'yok' : 'standart',
    { hours: week(pick(['08:30', '09:00', '10:00'], 1), pick(['18:00', '19:30'], 3)) },
  );
}

/** By shop, where it is not months away: one membership ends this week, a premium and a standard one have ended. */
const DAYS_LEFT: Record<number, number> = { 7: 4, 12: -12, 13: -9 };

export const demoJewelers = (now: number): JewelerRecord[] =>
  shops(now).map((jeweler) => {
    // Shops without weekly hours are skipped, which keeps the `workHours` and `closedDays` that
    // some of them were given by hand.
    if (jeweler.hours) Object.assign(jeweler, withOlderForm(jeweler.hours));
    // Directory records and the hidden management account get no membership dates.
    if (jeweler.membership === 'yok' || jeweler.rehberdeGizli) return jeweler;
    // Shops not listed above end at spread-out dates: shop 1 in 5 + 23 = 28 days, shop 24 in 557.
    // Starting 730 days before the end puts every start in the past; from id 32 on, the formula
    // would put it in the future.
    const end = now + (DAYS_LEFT[jeweler.id] ?? 5 + jeweler.id * 23) * DAY_MS;
    return {
      ...jeweler,
      membershipStartAt: new Date(end - 730 * DAY_MS).toISOString(),
      membershipExpiresAt: new Date(end).toISOString(),
    };
  });
