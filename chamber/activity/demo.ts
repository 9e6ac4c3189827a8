import type { ActivityEntry } from './entry';

const HOUR_MS = 3_600_000;
const ADMIN = ['yonetici', 'superadmin'] as const;

const DEEDS: (readonly [user: string, role: string, action: string, detail: string])[] = [
  ['', 'sistem', 'takipci-uyari', 'Çınaraltı Altın: 24 saatte 140 yeni takipçi'],
  [...ADMIN, 'hikaye', 'Oda hikâyesi eklendi'],
  ['isiklar', 'jeweler', 'doviz-fark', 'USD ve EUR farkı değişti'],
  [...ADMIN, 'kuyumcu-yetki', 'Işıklar Kuyumculuk: TV duyurusu açıldı'],
  ['yonetici', 'vekil', 'kapali-makas', 'Işıklar Kuyumculuk: kapalı saat fiyatı açıldı'],
  [...ADMIN, 'vekaleten-giris', 'Işıklar Kuyumculuk'],
  ['', 'sistem', 'backup', 'Haftalık yedek alındı'],
  [...ADMIN, 'fiyat-saati', 'Cumartesi kapanışı değişti'],
];

/** Some three weeks, in which every third entry is a login. */
export const demoActivity = (now: number): ActivityEntry[] =>
  Array.from({ length: 66 }, (_, i) => {
    const deed = i % 3 === 0 ? undefined : DEEDS[(i - Math.ceil(i / 3)) % DEEDS.length];
    const [user, role, action, detail] = deed ?? [...ADMIN, 'login', ''];
    return { action, date: new Date(now - (20 + i * 7.3) * HOUR_MS).toISOString(), user, role, detail };
  });
