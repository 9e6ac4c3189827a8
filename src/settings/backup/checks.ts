// What an item of a pasted backup must be like to get onto the phone. Members that are not named here pass unseen.
import { finiteNumber, isRecord, positiveNumber } from '@/core/base/readers';
import { TEL_SINIRI } from '@/core/goldday/group';
import { birimMi } from '@/core/goldday/units';

export type Check = (value: unknown) => boolean;

const text =
  (min: number, max = Number.POSITIVE_INFINITY): Check =>
  (value) =>
    typeof value === 'string' && value.length >= min && value.length <= max;
const matching =
  (pattern: RegExp): Check =>
  (value) =>
    typeof value === 'string' && pattern.test(value);
const oneOf =
  (...values: unknown[]): Check =>
  (value) =>
    values.includes(value);
const number: Check = (value) => finiteNumber(value) !== null;
const positive: Check = (value) => positiveNumber(value) !== null;
const optional =
  (check: Check): Check =>
  (value) =>
    value === undefined || check(value);
const listOf =
  (check: Check, max = Number.POSITIVE_INFINITY): Check =>
  (value) =>
    Array.isArray(value) && value.length <= max && value.every(check);
const record =
  (members: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) && Object.entries(members).every(([name, check]) => check(value[name]));

export const kalemMi = record({
  code: text(1, 40),
  miktar: (value) => (finiteNumber(value) ?? -1) >= 0,
  maliyet: optional((value) => value === null || number(value)),
  id: optional(text(0, 80)),
  tarih: optional(text(0, 40)),
  ad: optional(text(0, 80)),
  birim: optional(text(0, 40)),
});

export const hedefMi = record({ ad: text(0, 60), kod: text(1, 40), adet: positive });

export const grupMu = record({
  id: text(1, 80),
  ad: text(0, 120),
  birim: birimMi,
  miktar: number,
  baslangic: matching(/^\d{4}-\d{2}-\d{2}$/),
  siklik: oneOf('ay', 'hafta'),
  uyeler: listOf(record({ id: text(1, 80), ad: text(0), tel: optional(text(0, TEL_SINIRI)) }), 100),
  getirenler: (value) => isRecord(value) && Object.values(value).every(listOf(text(0))),
  // The code goes into the paths of requests.
  ortak: optional(record({ kod: matching(/^[A-Za-z0-9_-]{1,80}$/), anahtar: optional(text(0, 200)) })),
  sira: optional(isRecord),
});

export const zekatKaydiMi = record({
  tarih: text(1, 40),
  matrah: number,
  zekat: number,
  id: optional(text(0, 80)),
  odenen: optional(number),
});

export const alarmMi = record({
  kod: matching(/^[A-Za-z0-9_]{1,30}$/),
  ad: text(1, 80),
  yon: oneOf('ust', 'alt'),
  esik: positive,
});

export const takipKimligiMi = matching(/^[A-Za-z0-9_-]{1,40}$/);

export const adisyonMu = record({
  id: text(1, 80),
  zaman: text(1, 40),
  ozet: text(0),
  kalemSayisi: number,
  satisToplam: number,
  alisToplam: number,
  nakitAlinan: number,
  nakitVerilen: number,
  net: number,
  makbuzNo: optional(number),
});
