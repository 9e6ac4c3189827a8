import { dikkatMaddeleri } from '../home/attention';
import { sayiKutulari } from '../home/counts';
import {
  type AdminOzet,
  BOS_OZET,
  dovizFarkAlanlari,
  fiyatDikkatOku,
  gelenAlanlari,
  kaynakAlanlari,
  olcumAlanlari,
  uyeAlanlari,
} from './summary';

const NOW = +new Date(2027, 0, 6, 15);
const hoursOn = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();
const rows = (fields: Partial<AdminOzet>) =>
  dikkatMaddeleri({ ...BOS_OZET, ...fields }, NOW).map(
    ({ tur, yazi, dugme, hedef }) => `${tur} ${yazi} [${dugme}→${hedef}]`,
  );

test('members are counted, and those that end are told from those that have ended', () => {
  const member = (id: number, hours: number, fields = {}) => ({
    id,
    membership: 'standart',
    membershipExpiresAt: hoursOn(hours),
    ...fields,
  });
  const fields = uyeAlanlari(
    [
      member(1, 168),
      member(2, 169),
      member(3, -3, { active: false }),
      member(4, -25, { membershipStatus: 'inactive' }),
      member(5, -25, { membership: 'premium', membershipStatus: 'inactive' }),
      member(6, 1, { rehberdeGizli: true }),
      member(7, 1, { membership: 'yok' }),
      { id: 8, membershipExpiresAt: 'yok' },
    ],
    NOW,
  );
  expect(fields.uye).toBe(4);
  expect(fields.biten?.map(({ j, gun }) => [j.id, gun])).toEqual([
    [4, -1],
    [3, 0],
    [1, 7],
  ]);
  expect(rows(fields)).toEqual([
    'k 1 üyeliğin süresi doldu [Yenile→uyelikler]',
    'k 2 üyelik 7 gün içinde bitiyor [Yenile→uyelikler]',
  ]);
});

test('deletion requests come first, with the nearest deadline, and are no unread messages', () => {
  const request = (createdAt: string) => ({ id: 1, message: 'HESAP SİLME TALEBİ', createdAt });
  const today = request(hoursOn(1 - 30 * 24));
  expect(
    rows(gelenAlanlari([{ id: 2 }, request(hoursOn(0)), today, request(''), { id: 3, read: true }], NOW)),
  ).toEqual([
    'k 3 hesap silme talebi (doğrulanmamış) · en yakını: son gün bugün [Bak→gelen]',
    's 1 okunmamış talep [Oku→gelen]',
  ]);
  expect(rows(gelenAlanlari([today], NOW))).toEqual([
    'k 1 hesap silme talebi (doğrulanmamış) · son gün bugün [Bak→gelen]',
  ]);
});

const stalled = (dk: number, more = {}) => ({ dovizAkis: { durgun: true, dk, ...more } });
const fed = (mod: string, hours: number) => ({ mod, odaFeed: { sonGuncelleme: hoursOn(hours) } });

test.each([
  [fed('oda', -1.5), 'y Fiyat: Oda kaynağı · 2 sa önce [null→kaynak]'],
  [fed('oda', -0.5), 'y Fiyat: Oda kaynağı · 30 dk önce [null→kaynak]'],
  [fed('oda', 1), 'y Fiyat: Oda kaynağı · az önce [null→kaynak]'],
  [fed('kendi', -1), 'y Fiyat: Kendi kaynak [null→kaynak]'],
  [fed('manuel', -1), 's Fiyat: Manuel fiyat [Bak→kaynak]'],
  [stalled(59.9), 'k Döviz akışı 59 dk durgun [null→null]'],
  [stalled(2880), 'k Döviz akışı 2 gün durgun [null→null]'],
  [
    stalled(150, { haftaSonu: true, yenidenBaglanma: 4 }),
    's Döviz akışı 3 sa durgun · yeniden bağlanma: 4 deneme · hafta sonu, piyasa kapalı olabilir [null→null]',
  ],
  [stalled(9, { durgun: false }), 'y Fiyat: Oda kaynağı [null→kaynak]'],
])('the price source %j', (answer, first) => expect(rows(kaynakAlanlari(answer))[0]).toBe(first));

test('of the price warnings six valid ones are kept, each under a key of its own', () => {
  const warning = { kod: 'sapma', tur: 's', metin: 'x'.repeat(200) };
  const fiyatDikkat = fiyatDikkatOku({
    fiyatDikkat: [{ ...warning, tur: 'x' }, null, ...Array(8).fill(warning)],
  });
  expect(fiyatDikkat).toEqual(Array(6).fill({ ...warning, metin: 'x'.repeat(160) }));
  expect(new Set(dikkatMaddeleri({ ...BOS_OZET, fiyatDikkat }, NOW).map(({ k }) => k)).size).toBe(6);
});

test.each([
  ['Işıklar', 'kuyumcu', -1, ['s Döviz kurlarını Işıklar değiştirdi · 14:00 [Bak→doviz]']],
  ['', 'kuyumcu', -23, ['s Döviz kurlarını yetkili kuyumcu değiştirdi · dün 16:00 [Bak→doviz]']],
  ['Işıklar', 'kuyumcu', -24, []],
  ['yonetici', 'admin', -1, []],
])('rates changed by "%s" (%s), %i hours on', (ad, tur, hours, expected) =>
  expect(rows(dovizFarkAlanlari({ sonDegisiklik: { ad, tur, at: hoursOn(hours) } }, NOW))).toEqual(expected),
);

// Half past midnight in Turkey, where an hour ago was yesterday.
const NIGHT = Date.parse('2027-01-05T21:30:00Z');
const v2 = { cihaz: { toplam: 20_000, aktif30g: 12_345, aktif24s: 0 }, bildirim: {} };
const older = { kayitliCihaz: 0, toplamCihaz: 120, cihazBugun: 7 };

test.each([
  [undefined, 'kurulum: yok', 'bugün açtı: yok'],
  [{ gecmis: [{ toplamCihaz: 1 }, { guncellendi: NIGHT, v2 }] }, 'aylık aktif: 12.345', 'son 24 saat: 0'],
  [
    { gecmis: [{ guncellendi: NIGHT - 3_600_000, v2 }] },
    'aylık aktif: 12.345, 5 Oca ölçümü',
    'son 24 saat, 5 Oca ölçümü: 0',
  ],
  [{ son: { guncellendi: NIGHT, ...older } }, 'kurulum: 120', 'bugün açtı: 7'],
  [
    { son: { guncellendi: NIGHT - 3_600_000, ...older } },
    'kurulum: 120, 5 Oca ölçümü',
    '5 Oca açtı: 7, 5 Oca ölçümü',
  ],
])('the header for the stored %j', (stored, ...spoken) =>
  expect(
    sayiKutulari({ ...BOS_OZET, ...olcumAlanlari(stored), uye: 0 }, NIGHT).map((box) => box.spoken),
  ).toEqual([...spoken, 'üye: 0', 'hikâye: yok']),
);
