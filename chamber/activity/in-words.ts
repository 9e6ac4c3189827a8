// The admin reads the log: a change is told in Turkish, not in the names of its fields.
import { gecerliTarih, turkishClock } from '@/core/base/clock';
import { isRecord, kendi } from '@/core/base/readers';
import { sayiYaz } from '@/core/text/numbers';
import { KISA_AYLAR } from '@/core/text/turkish';

/** Fields and values alike. */
const WORDS: Record<string, string> = {
  membership: 'paket',
  membershipStatus: 'üyelik',
  membershipStartAt: 'başlangıç',
  membershipExpiresAt: 'bitiş',
  oneCikan: 'öne çıkanlar şeridi',
  rehberdeGizli: 'yönetim hesabı',
  takipSiraDisi: 'takipçi sırasından muafiyet',
  sortOrder: 'sabit sıra',
  yetkiler: 'yetki',
  doviz: 'döviz kurları',
  altinFiyat: 'altın fiyatları',
  kapaliMakas: 'kapalı saat fiyatı',
  tvDuyuru: 'TV duyurusu',
  ekstraVitrin: 'ekstra vitrin',
  ekstraHikaye: 'ekstra hikâye',
  ekstraCalisan: 'ekstra çalışan',
  hikayeGunluk: 'günlük hikâye',
  calisan: 'çalışan',
  premiumSira: 'premium sıralaması',
  digerSira: 'diğer üyelerin sırası',
  donusumlu: 'dönüşümlü',
  karisik: 'karışık',
  takipci: 'takipçiye göre',
  sinirsiz: 'sınırsız',
  kdvDahil: 'KDV dahil',
};

function valueInWords(value: unknown): string {
  if (isRecord(value)) return `(${inWords(value)})`;
  if (typeof value === 'boolean') return value ? 'açık' : 'kapalı';
  if (typeof value === 'number') return sayiYaz(value);
  if (typeof value !== 'string') return 'yok';
  if (value === 'active' || value === 'inactive') return value === 'active' ? 'aktif' : 'pasif';
  const moment = /^\d{4}-/.test(value) && gecerliTarih(value);
  if (!moment) return kendi(WORDS, value) ?? value;
  const { gun, ay, yil } = turkishClock(moment);
  return `${gun} ${KISA_AYLAR[ay]} ${yil}`;
}

/** "paket premium, bitiş 5 Oca 2027" */
export const inWords = (changes: object): string =>
  Object.entries(changes)
    .map(([field, value]) =>
      field === 'active'
        ? `rehberde ${value ? 'görünür' : 'görünmez'}`
        : `${kendi(WORDS, field) ?? field} ${valueInWords(value)}`,
    )
    .join(', ');
