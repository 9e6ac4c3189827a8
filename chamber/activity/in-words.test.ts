import { inWords } from './in-words';

test.each([
  [{ active: false, membershipStatus: 'active' }, 'rehberde görünmez, üyelik aktif'],
  [{ membershipExpiresAt: '2026-12-31T21:30:00.000Z', sortOrder: null }, 'bitiş 1 Oca 2027, sabit sıra yok'],
  [{ yetkiler: { doviz: true, tvDuyuru: false } }, 'yetki (döviz kurları açık, TV duyurusu kapalı)'],
  [{ premium: 17_500, digerSira: 'karisik' }, 'premium 17.500, diğer üyelerin sırası karışık'],
])('%j is told as "%s"', (changes, words) => expect(inWords(changes)).toBe(words));
