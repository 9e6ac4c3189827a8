/*
 * Works the pricing through in both directions: from the example rules and has to a table, and
 * from a typed price back to a milyem. The has is rounded first, then each product, and a bound
 * coin multiplies its source's rounded buy. Edits return copies, which the last test relies on
 * when it compares the published rules at its end.
 */
import { ORNEK_HAM, ornekKural } from './example';
import { hesapla, hesapTablosu, kilitli, milyemBul, uygula, yuv } from './pricing';

// The local chamber prices with the same code, so these figures are worked out by hand.
test('the eight products follow from the has and the rules', () => {
  // Yarım is 2 × 7060 = 14 120; doubling the unrounded 7063.2 would round to 14 130.
  expect(hesapTablosu(ornekKural(), ORNEK_HAM)).toEqual({
    a24: { alis: 4300, satis: 4360 },
    a22: { alis: 3975, satis: 4290 }, // 4340 × 0.916 = 3975.44
    a14: { alis: null, satis: 3340 },
    ceyrek: { alis: 7060, satis: 7180 }, // 4320 × 1.635 = 7063.2
    yarim: { alis: 14_120, satis: 14_360 },
    ata: { alis: 28_500, satis: 28_800 }, // 4320 × 6.6 = 28512
    besli: { alis: 142_500, satis: 144_000 },
    gram: { alis: 4300, satis: 4400 }, // 4320 × 0.995 = 4298.4
  });
  const { has, r } = hesapla(ornekKural(), ORNEK_HAM);
  expect(has).toEqual({ alis: 4320, satis: 4340 });
  expect(r.ata).toMatchObject({ ham: 28_512, t: 4320 });
  expect(r.besli).toMatchObject({ ham: null, t: null });
  expect(hesapla({ ...ornekKural(), kaynakAdim: 1 }, ORNEK_HAM).has).toEqual({ alis: 4321, satis: 4339 });
});

test('only Yarım and Beşli can be bound, and unbound they go by their own milyem', () => {
  // Yarım now gives 4320 × 3.25 = 14 040. Gram's flag has no effect, because `BAG` names no source
  // for it.
  const kural = ornekKural(({ u }) => {
    u.yarim = { ...u.yarim, bagli: false, milyem: 3.25 };
    u.gram.bagli = true;
  });
  expect(hesapTablosu(kural, ORNEK_HAM)).toMatchObject({
    yarim: { alis: 14_040, satis: 14_280 },
    gram: { alis: 4300 },
  });
  const locks = [
    kilitli(kural, 'besli', 'alis'),
    kilitli(kural, 'besli', 'fark'),
    kilitli(kural, 'gram', 'alis'),
  ];
  expect(locks).toEqual([true, false, false]);
});

test('halves round up, also those that floating point holds a hair too low', () => {
  // 1.15 * 100 is held just below 115, yet must reach 120; the nudge is too small to lift 114.99.
  expect([yuv(2.5, 1), yuv(4562.5, 5), yuv(1.15 * 100, 10), yuv(114.99, 10)]).toEqual([3, 4565, 120, 110]);
});

// 1.635 wins over the computed 1.6343, though both give 7060. No milyem can give 7073 on a step of
// 10, so the search ends with its first guess.
test.each([
  ['a known milyem that fits', 7060, [null, 1.7, 1.635], 1.635],
  ['else the nearest one', 7070, [1.635], 1.6366],
  ['which stays when none fits', 7073, [], 1.6373],
])('the milyem for a buy is %s', (_, alis, known, milyem) =>
  expect(milyemBul(alis, 4320, 10, known)).toBe(milyem),
);

test('a typed value goes into a copy, and a price typed back finds the published milyem', () => {
  const published = ornekKural();
  const raised = uygula(published, 'ceyrek', 'alis', 7100, ORNEK_HAM, published);
  expect(hesapTablosu(raised, ORNEK_HAM).yarim.alis).toBe(14_200);
  // The raised milyem, 1.6435, gives 7100, so the search goes on to the published 1.635. Without
  // that last argument 1.6343 would be stored and the sets would differ.
  expect(uygula(raised, 'ceyrek', 'alis', 7060, ORNEK_HAM, published)).toEqual(ornekKural());
  expect(uygula(published, 'a22', 'fark', 70, ORNEK_HAM).sabit.s22).toBe(70);
  expect(uygula(published, 'ata', 'fark', 350, ORNEK_HAM).u.ata.fark).toBe(350);
  expect(uygula(published, 'ata', 'milyem', 6.61237, ORNEK_HAM).u.ata.milyem).toBe(6.6124);
  expect(published).toEqual(ornekKural());
});
