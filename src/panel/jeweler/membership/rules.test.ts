import { type PaketBilgisi, paketBilgisiCoz, VARSAYILAN } from '@/core/members/packages';
import { hakCipleri } from './rights';
import { kartAltNotu, uyeKartiErisim, uyeKartiVerisi, uyelikDurumu, yenileMetni } from './status';
import { haftaOkunani, haftaTrendi, trendYazi } from './week';

const DAY = 86_400_000;
const NOW = Date.parse('2027-03-05T12:00:00Z');

function durum(premium: boolean, paket: string | null, left: number | null) {
  const bitis = left === null ? 'yakında' : new Date(NOW + left).toISOString();
  return uyelikDurumu({ premium, paket, bitis, standartBitis: !premium && paket === 'standart', simdi: NOW });
}

function standart(fields: Partial<PaketBilgisi> = {}): PaketBilgisi {
  const older = paketBilgisiCoz({})!;
  const ozellik = { ...older.ozellik, vitrin: true, hikaye: true };
  return {
    ...older,
    ozellik,
    sinir: VARSAYILAN.standart,
    kullanim: { vitrin: 10, calisan: 3 },
    kalanHikaye: 1,
    ...fields,
  };
}

test.each([
  [true, 'premium', 30 * DAY + 1, 'premium', 'normal', '31 gün kaldı'],
  [true, 'premium', 30 * DAY, 'premium', 'uyari', '30 gün kaldı'],
  [false, 'standart', 8 * DAY, 'uye', 'uyari', '8 gün kaldı'],
  [false, 'standart', 7 * DAY, 'uye', 'kritik', '7 gün kaldı'],
  [true, 'premium', 0, 'premium', 'kritik', '0 gün kaldı'],
  [false, 'premium', -1, 'premium', 'kritik', 'Süresi doldu'],
  [false, 'premium', DAY, 'uye', 'normal', null],
  [true, 'premium', null, 'premium', 'normal', null],
  [false, 'yok', -DAY, 'kayit', 'normal', null],
  [false, null, DAY, 'uye', 'normal', null],
])('premium %p, sold %p, %p ms left: %s, %s, %p', (premium, paket, left, tur, seviye, kalan) => {
  expect(uyeKartiVerisi(null, durum(premium, paket, left))).toMatchObject({
    ad: '—',
    no: '—',
    tur,
    seviye,
    kalan,
  });
});

test.each([
  [
    false,
    'premium',
    -1,
    standart(),
    'Premium üyeliğinin süresi doldu',
    'ÜYE haklarıyla sürüyor (Vitrin 10 ürün · günde 1 hikâye · 3 çalışan)',
  ],
  [
    false,
    'premium',
    -1,
    paketBilgisiCoz({}),
    'Premium üyeliğinin süresi doldu',
    'Vitrinin ve hikâyelerin yayında değil',
  ],
  [true, 'premium', -1, null, 'Üyeliğinin süresi doldu', 'Yenilemek için bize yaz'],
  [false, 'standart', 0.3, null, 'Üyeliğin bugün bitiyor', 'Yenilemek için bize yaz'],
  [false, 'standart', 0.9, null, 'Üyeliğin yarın bitiyor', 'Yenilemek için bize yaz'],
  [false, 'standart', 20, null, 'Üyeliğin 20 gün sonra bitiyor', 'Yenilemek için bize yaz'],
  [true, 'premium', 7, null, 'Üyeliğin bitmek üzere', 'Son 7 gün — şimdi yenile'],
  [true, 'premium', 8, null, 'Üyeliğin bitmek üzere', 'Kesinti olmasın — şimdi yenile'],
])('renewal %#', (premium, paket, days, paketBilgi, baslik, alt) => {
  expect(yenileMetni(durum(premium, paket, days * DAY), paketBilgi, NOW)).toEqual({ baslik, alt });
});

test('what is said of the card, and under it', () => {
  expect(uyeKartiErisim(uyeKartiVerisi({ id: 127, name: ' İnci ' }, durum(true, 'premium', 2 * DAY)))).toBe(
    'Dijital üye kartı: İnci, Premium üye, Üye numarası 1 2 7, Bitiş 7 Mart 2027, 2 gün kaldı',
  );
  expect(
    [durum(true, 'premium', null), durum(true, 'premium', DAY), durum(false, 'yok', null)].map(kartAltNotu),
  ).toEqual(['Mağaza sayfan ve ürün vitrinin yayında', null, 'Rehberde yalnız işletme adın görünüyor']);
});

test('chips warn at the showcase limit and without a story left, never for staff', () => {
  const chips = (paket: PaketBilgisi | null, staff = true) =>
    hakCipleri(paket, staff, NOW).map(({ deger, uyari, not }) =>
      [deger, uyari, not].filter(Boolean).join(' '),
    );
  expect(chips(standart())).toEqual(['10/10 true', '1', '3/3']);
  expect(
    chips(standart({ kalanHikaye: 100, sinir: { vitrin: 'sinirsiz', hikayeGunluk: 5, calisan: 0 } })),
  ).toEqual(['10/∞', '∞']);
  expect(chips(standart({ kullanim: undefined, kalanHikaye: -1 }))).toEqual([
    '0 true Hikâye hakkın yarın yenilenir',
  ]);
  expect(chips(standart({ kalanHikaye: 0, sonrakiHikaye: '2027-03-06T11:05:00Z' }), false)).toEqual([
    '10/10 true',
    '0 true Yeni hikâye hakkın yarın 14:05',
  ]);
  expect(chips(paketBilgisiCoz({ premium: true }))).toEqual([]);
});

test.each([
  [8, 9, 14, '▲\u00A0%13'],
  [8, 7, 30, '▼\u00A0%12'],
  [8, 8, 14, undefined],
  [0, 9, 14, undefined],
  [8, 9, 13, undefined],
])('from %d to %d views a day, over %d days: %p', (before, after, length, text) => {
  const days = Array.from({ length }, (_, i) => ({ view: i < length - 7 ? before : after }));
  expect(trendYazi(haftaTrendi(days))?.metin).toBe(text);
});

test('the spoken week tells unknown from none', () => {
  expect(haftaOkunani([{ ad: 'takipçi', n: null }])).toBe('Bu hafta: rakamlar henüz yok');
  expect(
    haftaOkunani([
      { ad: 'kişi gördü', n: 1234, ek: 'yüzde 5 artış' },
      { ad: 'kişi ulaştı', n: 0 },
      { ad: 'takipçi', n: null },
    ]),
  ).toBe('Bu hafta: 1.234 kişi gördü, yüzde 5 artış; 0 kişi ulaştı; takipçi: bilgi yok');
});
