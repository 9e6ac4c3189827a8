import { magazaIstatistigiOku } from '@/core/members/statistics';
import { trGun } from '@/core/text/days';
import { aylikRaporMetni, aylikRaporOzeti, raporKutulari } from '../report/summary';
import { lineText, summaryLines } from './lines';
import { weekdayHint, yogunGunler } from './weekdays';

const stats = (month: object, more: object = {}) => magazaIstatistigiOku({ week: month, month, ...more })!;
/** Views from Sunday, 1 June 2025, on. */
const days = (...views: number[]) => views.map((view, i) => ({ date: `2025-06-0${i + 1}`, view }));

const urunler = [
  { id: 1, name: 'A', likes: 2 },
  { id: '2', name: 'B', active: false },
  { id: 3, name: 'C' },
  { id: 4, name: 'D' },
];
const urunBakilma = {
  1: { month: 5 },
  2: { month: 9 },
  3: { month: 9 },
  4: { month: 2 },
  99: { month: 1000 },
};

test.each([
  [
    stats({ view: 30, call: 2, ig: 1 }),
    [
      '30 kişi mağazanı görüntüledi.',
      '3 kişi seninle iletişime geçti — çoğu telefon üzerinden.',
      "Her 10 ziyaretçiden 1'i sana ulaştı · iyi oran.",
    ],
  ],
  [
    stats({ view: 5, call: 2, wa: 2, yol: 1 }),
    [
      '5 kişi mağazanı görüntüledi.',
      '4 kişi seninle iletişime geçti — çoğu WhatsApp üzerinden.',
      '1 kişi mağazana yol tarifi aldı.',
    ],
  ],
  [
    stats({ view: 51 }, { week: { view: 28 } }),
    ['51 kişi mağazanı görüntüledi (▲ %300).', expect.stringContaining('iletişim kaydı yok')],
  ],
  [stats({ view: 5 }, { week: {} }), ['5 kişi mağazanı görüntüledi (▼ %100).', expect.anything()]],
  [stats({ view: 4 }, { week: {} }), ['4 kişi mağazanı görüntüledi.', expect.anything()]],
  [stats({ yol: 2 }), [expect.stringContaining('henüz görüntülenme yok')]],
])('summary %#', (figures, lines) => expect(summaryLines(figures, 'month', []).map(lineText)).toEqual(lines));

test('a day without a view counts, whether the server lists it or not', () => {
  const dense = Array.from({ length: 30 }, (_, i) => ({ date: trGun(Date.now(), i - 29), view: i % 4 }));
  const read = (gunluk30: object[]) => stats({}, { gunluk30 }).gunluk30;
  expect(read(dense.filter(({ view }) => view > 0))).toEqual(dense);
  expect([read(dense), read(dense.toReversed()), read([])]).toEqual([dense, dense, []]);
});

test("a deleted product's views count in the report, but not in the statistics", () => {
  const figures = stats(
    { view: 1234, call: 1, web: 2, ig: 1, yol: 0 },
    { urunBakilma, gunluk30: days(1, 4, 0, 0, 0, 4) },
  );
  expect(summaryLines(figures, 'month', urunler).map(lineText).slice(-2)).toEqual([
    'Vitrin ürünlerine 25 kez yakından bakıldı.',
    'Vitrinindeki ürünler 2 beğeni aldı.',
  ]);
  const ozet = aylikRaporOzeti(figures, urunler, { ay: { hikaye: 2, gor: 0 } as never });
  expect(ozet.enCokBakilan.map(({ gizli }) => gizli)).toEqual([true, false, false]);
  expect(aylikRaporMetni(ozet, 'İnci', 'Altın').split('\n')).toEqual([
    '📊 İnci · Aylık rapor',
    '1 – 6 Haziran 2025 (son 30 gün)',
    '',
    '👀 Mağazayı görüntüleyen: 1.234 kişi',
    '• Arayan: 1',
    '• WhatsApp: 0',
    '• Web · Instagram: 3',
    '• Ürün bakılma: 1.025',
    '• Hikâye izlenmesi: 0',
    '💍 En çok bakılan: B (9), C (9), A (5)',
    '📅 En yoğun gün: Pazartesi',
    '',
    'Altın uygulaması',
  ]);
});

test('a month in which nothing happened', () => {
  const figures = stats({ view: 'x' }, { urunBakilma: {}, gunluk30: [{ date: '2026-1-5', view: 3 }] });
  const ozet = aylikRaporOzeti(
    figures,
    urunler,
    { ay: { hikaye: 0, gor: 12 } as never },
    new Date(2026, 0, 13),
  );
  expect(ozet).toMatchObject({
    bos: true,
    yol: null,
    urunBakilma: null,
    enYogunGun: null,
    donemYazi: '15 Aralık 2025 – 13 Ocak 2026',
  });
  expect(raporKutulari(ozet).map(({ ad }) => ad)).toEqual(['Arayan', 'WhatsApp']);
});

test.each([
  [
    [20, 20, 20, 20, 20, 20, 24],
    'Cumartesi günleri ortalamanın %17 üstünde. Yeni ürün ve paylaşımlarını o güne denk getir.',
  ],
  [[20, 20, 20, 20, 20, 20, 23], null],
  [[0, 9, 0, 0, 0, 0, 0], 'Günlerin birbirine yakın — Cumartesi belirgin şekilde sakin.'],
  [[0, 0], null],
])('weekdays %j: %p', (views, text) => {
  const hint = weekdayHint(yogunGunler(days(...views)));
  expect(hint && lineText(hint)).toBe(text);
});
