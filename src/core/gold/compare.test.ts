import { karsilastir, kuralFarki } from './compare';
import { ORNEK_HAM, ornekKural } from './example';
import { hesapla } from './pricing';
import { fiyatsizFark, gorunmezFark, kuralBicimliMi, kuralEsit, kuralTemiz } from './rule-set';
import type { MilyemliId, UrunKurali } from './types';

const published = ornekKural();
const withRule = (id: MilyemliId, fields: Partial<Record<keyof UrunKurali, unknown>>) =>
  ornekKural(({ u }) => Object.assign(u[id], fields));

test('each product says what changed in its rules', () => {
  const draft = ornekKural((kural) => {
    kural.sabit = { a24: 25, s24: 20, s22: 60, s14: 1100 };
    kural.not14 = 'Sorunuz';
    Object.assign(kural.u.a22, { taban: 'alis', milyem: 0.92, adim: 10, fark: 7 });
    Object.assign(kural.u.yarim, { bagli: false, milyem: 3.2685, adim: 20, fark: 250 });
    Object.assign(kural.u.besli, { milyem: 33 });
    kural.u.ata.fark = 600;
  });
  const rows = karsilastir(published, draft, hesapla(published, ORNEK_HAM), hesapla(draft, ORNEK_HAM));
  expect(rows.filter(({ degisti }) => degisti).map(({ id, kurallar }) => [id, ...kurallar])).toEqual([
    ['a24', 'alış farkı 20 → 25'],
    ['a22', 'satış farkı 50 → 60', 'taban has satış → has alış', 'milyem 0,9160 → 0,9200', 'yuvarla 5 → 10'],
    ['a14', 'satış farkı 1.000 → 1.100', 'alış yazısı değişti'],
    ['yarim', 'ayrı ayarlandı', 'milyem 3,2685', 'yuvarla 10 → 20', 'fark 240 → 250'],
    ['ata', 'fark 300 → 600'],
  ]);
  expect(rows.filter(({ buyuk }) => buyuk).map(({ id }) => id)).toEqual(['a14', 'ata']);
  expect(kuralFarki('yarim', draft, published)).toEqual(['tekrar bağlandı', 'fark 250 → 240']);
});

test.each([
  ['stamps', { ...published, surum: 9, guncelleme: { id: 'k7' } }, [true, false, false]],
  [
    'a bound coin’s own rule',
    withRule('yarim', { milyem: 3, adim: 50, taban: 'satis' }),
    [false, true, true],
  ],
  ['a bound coin’s spread', withRule('yarim', { fark: 250 }), [false, false, false]],
  ['a milyem within its step', withRule('ceyrek', { milyem: 1.6345 }), [false, false, true]],
  ['a milyem that moves the price', withRule('ceyrek', { milyem: 1.64 }), [false, false, false]],
  ['a step that moves no price', withRule('ata', { adim: 100 }), [false, false, false]],
])('equal, invisible, without a price: %s', (_, draft, expected) => {
  const found = [
    kuralEsit(published, draft),
    gorunmezFark(published, draft),
    fiyatsizFark(published, draft, ORNEK_HAM),
  ];
  expect(found).toEqual(expected);
});

test('a rule set with a hole is not well formed', () => {
  const holes = [{ adim: 0 }, { taban: 'orta' }, { milyem: undefined }, { fark: '5' }, { bagli: 0 }];
  const broken = [
    null,
    {},
    { ...published, sabit: {} },
    { ...published, not14: null },
    ...holes.map((hole) => withRule('gram', hole)),
  ];
  expect(broken.filter(kuralBicimliMi)).toEqual([]);
  expect(kuralBicimliMi(published)).toBe(true);
});

test('a product of a newer version keeps its rule when this one saves', () => {
  const gremse = { milyem: 16, taban: 'satis', adim: 50, fark: 100, bagli: false };
  const newer = ornekKural(({ u }) => Object.assign(u, { gremse }));
  expect(kuralTemiz(newer).u).toHaveProperty('gremse', gremse);
  expect(kuralEsit(newer, published)).toBe(false);
});
