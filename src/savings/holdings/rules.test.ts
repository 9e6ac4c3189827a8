import { addDays, yerelIso } from '@/core/base/calendar';
import { board, daysAgo, held, NOW, PRODUCTS, prices } from '../test-prices';
import { secenekler, sekmeDegistir, tarihBicimle, taslakAc, taslakCoz } from './draft';
import { portfoyOzeti } from './summary';
import { bandTexts, rowTexts, sureYaz } from './texts';

const GOLD = held('24_AYAR', 10);

test.each([
  [[GOLD], 3050, ['▲ 483,87 ₺ · %1,64 bugün'], '30.000 lira, bugün 483,87 lira arttı, yüzde 1,64'],
  [
    [GOLD, held('USDTRY', 10)],
    3162,
    ['Altınların bugün ▼ 600,00 ₺ · %1,96'],
    '30.400 lira, altınların değeri bugün 600,00 lira azaldı, yüzde 1,96',
  ],
  [[GOLD], 3100.05, ['Düne göre değişim yok'], '30.000 lira, düne göre değişim yok'],
  [
    [held('14_AYAR', 10), held('CEYREK', 1)],
    3100,
    ['Altınlarda düne göre değişim yok'],
    '21.550 lira, altınlarda düne göre değişim yok',
  ],
  [
    [{ ...GOLD, maliyet: 2500 }, held('ATA', 1, { maliyet: 9 })],
    0,
    ['Kâr: 5.000 ₺ (%20,0)'],
    '30.000 lira, kâr 5.000 lira',
  ],
  [
    [{ ...GOLD, maliyet: 4000 }, held('CEYREK', 1, { maliyet: 0 })],
    0,
    ['Zarar: 6.000 ₺ (%15,0)'],
    '34.000 lira, zarar 6.000 lira',
  ],
  [[{ ...GOLD, maliyet: 0 }], 0, [], '30.000 lira'],
])('the band, case %#', (list, yesterday, lines, spoken) => {
  const texts = bandTexts(portfoyOzeti(list, prices(), { '24_AYAR': yesterday }));
  expect(texts.lines.map(({ text }) => text)).toEqual(lines);
  expect(texts.spoken).toBe(`Birikimimin değeri: ${spoken}`);
});

test('gold that is worth what it cost is no loss', () => {
  const taki = held('14_AYAR', 10, { maliyet: 2942.55 });
  const fiyatlar = prices({ products: board({ '24_AYAR': [5030, 5100] }) });
  expect(rowTexts(taki, fiyatlar).profit).toEqual({ text: '+0,00 ₺', up: true });
  expect(bandTexts(portfoyOzeti([taki], fiyatlar, null)).lines).toMatchObject([
    { text: 'Kâr: 0,00 ₺ (%0,0)' },
  ]);
});

test('a row with a stale manual rate, and one whose product has left the board', () => {
  const elle = { USDTRY: { at: daysAgo(4), bayat: false } };
  expect(
    rowTexts(held('USDTRY', 100, { maliyet: 41.456, tarih: '2026-04-07' }), prices({ elle })),
  ).toMatchObject({
    detail: '100 $ · maliyet 41,456 ₺',
    profit: { text: '−145,60 ₺', up: false },
    spoken:
      "Dolar: 100 $, değeri 4.000 lira, son fiyat, 4 Nisan'da güncellendi, zarar 145,60 lira, 1 gün önce",
  });
  expect(rowTexts(held('RESAT', 1250.5, { ad: 'REŞAT', maliyet: 1 }), prices())).toMatchObject({
    value: '—',
    spoken: 'REŞAT: 1.250,5 adet, değeri şu an hesaplanamıyor',
  });
});

test.each([
  [-1, null],
  [0, 'bugün alındı'],
  [29, '29 gün önce'],
  [359, '11 ay önce'],
  [360, '1 yıl önce'],
  [400, '1 yıl 1 ay önce'],
])('bought %d days ago', (days, text) => expect(sureYaz(yerelIso(addDays(NOW, -days)), NOW)).toBe(text));

test.each([
  ['24_AYAR 22_AYAR 14_AYAR ATA', '24_AYAR 22_AYAR 18_AYAR 14_AYAR 8_AYAR ATA'],
  ['24_AYAR ATA 8_AYAR', '24_AYAR ATA 18_AYAR 8_AYAR'],
  ['ATA', 'ATA 18_AYAR 8_AYAR'],
])('the extra carats among %s', (codes, expected) => {
  const products = board(Object.fromEntries(codes.split(' ').map((code) => [code, [1, 1]])));
  expect(secenekler('altin', products).map(({ code }) => code)).toEqual(expected.split(' '));
});

test.each([
  [{ miktar: ',' }, 'Eksik bilgi'],
  [{ code: null }, 'Eksik bilgi'],
  [{ tarih: '29.02.2023' }, 'Tarih hatalı'],
  [{ tarih: '01.01.24' }, 'Tarih hatalı'],
  [{ tarih: '09.04.2026' }, 'Tarih ileride'],
  [
    { tarih: tarihBicimle('29.02.20249'), maliyet: '8.5' },
    { tarih: '2024-02-29', maliyet: 8.5, ad: '24 AYAR', birim: 'gram' },
  ],
  [
    { code: 'GUMUSTRY', maliyet: '8.5' },
    { tarih: '2026-04-08', maliyet: 8.5 },
  ],
])('a new holding with %j', (typed, expected) => {
  const result = taslakCoz({ ...taslakAc(null, 'altin', PRODUCTS), miktar: '1', ...typed }, PRODUCTS, NOW);
  expect(result).toMatchObject(
    typeof expected === 'string' ? { refusal: [expected, expect.any(String)] } : { fields: expected },
  );
});

test('a holding that is opened and saved stays as it was; the other tab chooses its default', () => {
  const kalem = held('RESAT', 1250.5, { maliyet: 2500.5, tarih: '2024-05-10', ad: 'REŞAT', birim: 'adet' });
  const draft = taslakAc(kalem, 'doviz', PRODUCTS);
  expect(taslakCoz(draft, PRODUCTS, NOW)).toEqual({ fields: { ...kalem, id: undefined } });
  expect(sekmeDegistir(draft, 'altin', PRODUCTS).code).toBe('RESAT');
  expect(sekmeDegistir(sekmeDegistir(draft, 'doviz', PRODUCTS), 'altin', PRODUCTS).code).toBe('24_AYAR');
});
