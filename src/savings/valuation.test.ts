import { withOwnIds } from './ids';
import { kurMaliyetOku, sayi, tutarOku } from './numbers';
import { reaches, roundDown } from './rounding';
import { board, held, KURLAR, PRODUCTS } from './test-prices';
import { birikimDegeri, kalemleriOku, varlikFiyati } from './valuation';

test.each([
  [
    '14_AYAR',
    { '24_AYAR': [100, 1], '14_AYAR': [null, 70] },
    { ad: '14 AYAR TAKI', deger: 58.5, satis: 70, yaklasik: true, degisimKodu: '24_AYAR' },
  ],
  [
    '14_AYAR',
    { '24_AYAR': [100, 1], '14_AYAR': [60, 0] },
    { deger: 60, satis: null, yaklasik: false, degisimKodu: '14_AYAR' },
  ],
  [
    '18_AYAR',
    { '24_AYAR': ['100', 1], GRAM_24: [98, 1] },
    { deger: 73.5, alis: null, degisimKodu: 'GRAM_24' },
  ],
  ['18_AYAR', {}, { ad: '18 AYAR', birim: 'gram', deger: null }],
  ['22_AYAR', { '24_AYAR': [100, 1], '22_AYAR': [-1, 95] }, { deger: null, yaklasik: false }],
  ['GUMUSTRY', {}, { ad: 'Gram Gümüş', deger: 30, satis: 32, tur: 'gumus' }],
])('%s on the board %j', (code, prices, expected) => {
  expect(varlikFiyati(code, board(prices as never), KURLAR)).toMatchObject(expected);
});

test('gold is missed only once there is a board; a currency always, and an empty holding never', () => {
  const list = [held('ATA', 1), held('GBPTRY', 1), held('constructor', 0)];
  expect(birikimDegeri(list, [], null)).toMatchObject({ deger: 0, degerlenemeyen: 1, dovizVar: false });
  expect(birikimDegeri([...list, held('18_AYAR', 2), held('USDTRY', 10)], PRODUCTS, KURLAR)).toEqual({
    deger: 4900,
    kalem: 2,
    degerlenemeyen: 2,
    dovizVar: true,
    yaklasikVar: true,
  });
});

test('every stored holding gets an id of its own, and fields of the wrong kind are not shown', () => {
  const stored = [
    { code: 'ATA', miktar: 1, maliyet: '5', ad: {} },
    { id: 'sira_0' },
    { id: 'sira_0', code: 'ATA', miktar: '2' },
  ];
  const records = withOwnIds(stored);
  expect(new Set(records.map(({ id }) => id)).size).toBe(3);
  expect(withOwnIds(stored)).toEqual(records);
  expect(kalemleriOku(records)).toEqual([held('ATA', 1, { id: records[0]!.id })]);
});

test.each([
  ['8,5', 8.5, 8.5, 8.5],
  ['8.5', 8.5, 8.5, 8.5],
  ['₺6250.50', 6250.5, 6250.5, 6250.5],
  ['₺6\u00a0250,50', 6250.5, 6250.5, 6250.5],
  ['1.250', 1.25, 1250, 1.25],
  ['1.250,5', 1250.5, 1250.5, 1250.5],
  ['1,250.5', 1250.5, 1250.5, 1250.5],
  [',5', 0.5, 0.5, 0.5],
  ['1,2,3', 1.2, 1.2, 1.2],
  ['2e3', 2, 2, 2],
  [',', 0, 0, 0],
  ['Infinity', 0, 0, 0],
])('"%s" as a quantity, as lira and as the cost of a currency', (text, ...expected) => {
  expect([sayi(text), tutarOku(text), kurMaliyetOku(text)]).toEqual(expected);
});

test('binary tails are forgiven; what is really below stays below', () => {
  expect([roundDown(0.29, 2), roundDown(0.289999, 2), roundDown(999_999_999_999 / 1000)]).toEqual([
    0.29, 0.28, 999_999_999,
  ]);
  expect([reaches(0.7 + 0.1, 0.8), reaches(80.179999, 80.18)]).toEqual([true, false]);
});
