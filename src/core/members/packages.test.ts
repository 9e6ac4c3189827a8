import {
  davetMaddeleri,
  etkinSinir,
  hakZamaniYazi,
  hikayeHakYazi,
  paketAyariCoz,
  paketBilgisiCoz,
  paketHaklariYazi,
  type Sinir,
  type SinirAlani,
  sinirAdim,
  uygulananSayi,
  VARSAYILAN,
} from './packages';

test('settings keep valid limits and replace the others', () => {
  for (const vitrin of [250, -1, 2.5, '10', null])
    expect(paketAyariCoz({ standart: { vitrin } }).standart.vitrin).toBe(10);
  expect(paketAyariCoz({ standart: { vitrin: 0, calisan: 'sinirsiz' }, premium: [] })).toEqual({
    standart: { hikayeGunluk: 1, vitrin: 0, calisan: 'sinirsiz' },
    premium: VARSAYILAN.premium,
  });
});

test('the server’s package is kept whole; older records give one by their membership', () => {
  const paket = { ad: 'standart', ozellik: {}, sinir: {}, kalanHikaye: 2 };
  expect(paketBilgisiCoz({ paket, premium: true })).toBe(paket);
  expect(paketBilgisiCoz(null)).toBeNull();
  expect(paketBilgisiCoz({ paket: { ad: 'altin' }, premium: true })).toMatchObject({
    ad: 'premium',
    ozellik: { aylikRapor: true, vitrin: true, hikaye: true },
    sinir: VARSAYILAN.premium,
  });
  expect(paketBilgisiCoz({ premium: 1 })).toMatchObject({
    ad: 'standart',
    ozellik: { haftalikOzet: true, aylikRapor: false, vitrin: false },
    sinir: { hikayeGunluk: 0, vitrin: 0, calisan: 20 },
  });
  expect(paketBilgisiCoz({ membership: 'yok' })).toMatchObject({ ad: 'yok', sinir: { calisan: 0 } });
});

test('a package without its list of features has those of its tier and limits', () => {
  const paket = { ad: 'standart', sinir: { vitrin: 10, hikayeGunluk: 0, calisan: 3 }, kalanHikaye: 0 };
  expect(paketBilgisiCoz({ paket })).toMatchObject({
    ...paket,
    ozellik: { vitrin: true, hikaye: false, haftalikOzet: true, istatistik: false },
  });
});

test.each<[SinirAlani, Sinir, Sinir, Sinir]>([
  ['vitrin', 0, 5, 0],
  ['vitrin', 7, 10, 5],
  ['vitrin', 10, 15, 5],
  ['vitrin', 198, 200, 195],
  ['vitrin', 200, 'sinirsiz', 195],
  ['hikayeGunluk', 0, 1, 0],
  ['hikayeGunluk', 50, 'sinirsiz', 49],
  ['hikayeGunluk', 'sinirsiz', 'sinirsiz', 50],
  ['calisan', 20, 'sinirsiz', 19],
])('the stepper of %s goes from %p up to %p and down to %p', (alan, sinir, yukari, asagi) => {
  expect([sinirAdim(sinir, alan, 1), sinirAdim(sinir, alan, -1)]).toEqual([yukari, asagi]);
});

test('extras add up to the cap, and unlimited means the cap where the server has one', () => {
  expect([
    etkinSinir(10, 5, 'vitrin'),
    etkinSinir(19, 5, 'calisan'),
    etkinSinir('sinirsiz', 5, 'vitrin'),
  ]).toEqual([15, 20, 'sinirsiz']);
  expect(uygulananSayi('sinirsiz', 'vitrin')).toBe(200);
  expect(uygulananSayi('sinirsiz', 'hikayeGunluk')).toBe(Number.POSITIVE_INFINITY);
});

test('rights in words', () => {
  const kapali = { hikayeGunluk: 0, vitrin: 0, calisan: 3 };
  expect(paketHaklariYazi(VARSAYILAN.standart)).toBe('Vitrin 10 ürün · günde 1 hikâye · 3 çalışan');
  expect(paketHaklariYazi(kapali)).toBe('3 çalışan');
  expect(paketHaklariYazi(kapali, true)).toBe('Vitrin kapalı · hikâye kapalı · 3 çalışan');
  const eksik = paketBilgisiCoz({ paket: { ad: 'standart', ozellik: {}, sinir: { vitrin: 1500 } } });
  expect(paketHaklariYazi(eksik!.sinir)).toBe('Vitrin 1.500 ürün');

  const yaz = (ham: unknown, liste: 'uye' | 'premium') =>
    davetMaddeleri(ham)[liste].map(({ bas, metin }) => `${bas} ${metin}`);
  expect(yaz(null, 'uye')).toEqual([
    'Rehberde ve sitede adınız, logonuz, adresiniz; Ara · WhatsApp · Yol tarifi',
    'Vitrin: 10 ürüne kadar',
    'Hikâye: günde 1',
    'Sitede üye sayfanız',
    'Haftalık özet: kaç kişi gördü, kaçı size ulaştı',
    '3 çalışan hesabı',
  ]);
  expect(
    yaz({ premiumSira: 'donusumlu', premium: { vitrin: 50, hikayeGunluk: 0 } }, 'premium').slice(0, 3),
  ).toEqual([
    'Rehberde en üstte (premium üyeler arasında her gün dönüşümlü)',
    '50 ürüne kadar vitrin ve tam mağaza sayfası (web sitesi + Instagram)',
    'Sitede öne çıkan alan',
  ]);
});

// 23:00 in Turkey on the 5th of March.
const simdi = Date.parse('2026-03-05T20:00:00Z');

test.each([
  ['2026-03-05T06:05:00Z', 'bugün 09:05'],
  ['2026-03-01T06:05:00Z', 'bugün 09:05'],
  ['2026-03-05T21:00:00Z', 'yarın 00:00'],
  ['2026-03-06T20:30:00Z', 'yarın 23:30'],
  ['2026-03-06T21:00:00Z', '7 Mart 00:00'],
  ['', null],
  ['yarın', null],
])('a right opening at %p is said as %p', (zaman, metin) => {
  expect(hakZamaniYazi(zaman, simdi)).toBe(metin);
});

test.each([
  [{ kalanHak: 150 }, 'Sınırsız hikâye', false],
  [{ kalanHak: 'sinirsiz', sinir: 'sinirsiz' }, 'Sınırsız hikâye', false],
  [{ kalanHak: 2, sinir: 3 }, 'Bugün 2 hikâye hakkın var · 24 saatte 3', false],
  [{ kalanHak: -2 }, 'Hikâye hakkın doldu, yarın yeniden paylaşabilirsin', true],
  [{ kalanHak: 0, sonrakiHak: '2026-03-06T06:00:00Z' }, 'Yeni hakkın açılış saati: yarın 09:00', true],
  [{ sinir: 3 }, undefined, undefined],
  [null, undefined, undefined],
])('story rights %p', (bilgi, metin, dolu) => {
  const sonuc = hikayeHakYazi(bilgi, simdi);
  expect([sonuc?.metin, sonuc?.dolu]).toEqual([metin, dolu]);
});
