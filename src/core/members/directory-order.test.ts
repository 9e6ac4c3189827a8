import {
  gunlukKaristir,
  karma32,
  type PlanOgesi,
  rehberSiralari,
  sabitSiraPlani,
  trGunuYazi,
} from './directory-order';

const GUN = 86_400_000;
/** Midnight in Turkey on a day number divisible by 6. */
const gece = 20_520 * GUN - 10_800_000;
const sirala = (...[ogeler, simdi = gece, ayar]: Parameters<typeof rehberSiralari>) =>
  [...rehberSiralari(ogeler, simdi, ayar).keys()].join(' ');
const premium = [3, 1, 2].map((id) => ({ id, paket: 'premium' }));

test('the hash agrees with every other phone', () => {
  expect([karma32(''), karma32('abc')]).toEqual([2872998923, 482950588]);
  const ogeler = Array.from({ length: 12 }, (_, id) => ({ id }));
  const sira = (tuz: string) => gunlukKaristir(ogeler, '2025-03-05', tuz).map(({ id }) => id);
  expect([...sira('g0')].sort((a, b) => a - b)).toEqual(ogeler.map(({ id }) => id));
  expect(sira('g0')).not.toEqual(sira('g1'));
  const karmalar = sira('g0').map((id) => karma32(`2025-03-05|g0|${id}`));
  expect(karmalar).toEqual([...karmalar].sort((a, b) => a - b));
});

test('premium members take turns at the top, by the Turkish day', () => {
  expect([0, 1, 2].map((gun) => sirala(premium, gece + gun * GUN, 'donusumlu'))).toEqual([
    '1 2 3',
    '2 3 1',
    '3 1 2',
  ]);
  expect(sirala(premium, gece + GUN - 1, { premiumSira: 'donusumlu' })).toBe('1 2 3');
  const cok = Array.from({ length: 20 }, (_, id) => ({ id }));
  const karisik = (ms: number) => sirala(cok, ms, { digerSira: 'karisik' });
  const gunun = gunlukKaristir(cok, trGunuYazi(gece), 'g2').map(({ id }) => id);
  expect(karisik(gece)).toBe(gunun.join(' '));
  expect(karisik(gece)).toBe(karisik(gece + GUN - 1));
  expect(karisik(gece)).not.toBe(karisik(gece - 1));
});

test('groups, pins, the Turkish alphabet and followers', () => {
  const ogeler = [
    { id: 1, name: 'Şen' },
    { id: 2, name: 'Sarı' },
    { id: 3, name: 'İnci' },
    { id: 4, name: 'Irmak' },
    { id: 5, name: 'Çınar' },
    { id: 6, name: 'Cevher' },
    { id: 7, name: 'Zümrüt', sortOrder: '2' },
    { id: 8, name: 'Yakut', sortOrder: 1 },
    { id: 11, name: 'Akik', sortOrder: 3 },
    { id: 9, name: 'Üye', paket: 'standart' },
    { id: 10, name: 'Yıldız', paket: 'premium' },
    { id: 10, name: 'Yıldız' },
    { id: 'constructor', name: 'Zzz' },
  ];
  expect(sirala(ogeler)).toBe('10 9 8 7 11 6 5 4 3 2 1 constructor');
  expect(rehberSiralari(ogeler, gece).get('constructor')).toBe(12);
  expect(sirala(ogeler, gece, { digerSira: 'takipci', takipciSira: { 1: 5, 4: 9, 2: 2.5, 3: -1 } })).toBe(
    '10 9 4 1 8 7 11 6 5 3 2 constructor',
  );
});

const plan: PlanOgesi[] = [
  { id: 1, paket: 'premium', gorunur: true, sortOrder: 1 },
  { id: 2, paket: 'premium', gorunur: true, sortOrder: 2 },
  { id: 3, paket: 'standart', gorunur: true, sortOrder: 3 },
  { id: 4, paket: 'yok', gorunur: true, sortOrder: 4 },
  { id: 5, paket: 'standart', gorunur: true, sortOrder: null },
  { id: 6, paket: 'premium', gorunur: false },
];

test.each<[number | string, Parameters<typeof sabitSiraPlani>[2], [number, number | null][]]>([
  [
    '5',
    'sabitle',
    [
      [5, 4],
      [4, 5],
    ],
  ],
  [6, 'sabitle', [[6, 5]]],
  [3, 'sabitle', []],
  [3, 'kaldir', [[3, null]]],
  [5, 'kaldir', []],
  [3, -1, []],
  [
    2,
    -1,
    [
      [2, 1],
      [1, 2],
    ],
  ],
  [
    1,
    1,
    [
      [2, 1],
      [1, 2],
    ],
  ],
  [1, -1, []],
  [5, 1, []],
  [99, 'sabitle', []],
])('pinning: %p %p', (id, eylem, degisim) => {
  expect(sabitSiraPlani(plan, id, eylem).map((d) => [d.id, d.sortOrder])).toEqual(degisim);
});

test('an item whose id is no number or text gets no place, and takes nobody’s', () => {
  const ogeler = [1, ...[undefined, null, '', true, [3], { toString: 1 }], 'k2'].map((id) => ({
    id: id as string,
    sortOrder: 1,
  }));
  expect(sirala(ogeler)).toBe('k2 1');
  expect(gunlukKaristir(ogeler, '2025-03-05', 'g0')).toHaveLength(2);
  expect(sabitSiraPlani(ogeler, 'k2', -1)).toEqual([{ id: 1, sortOrder: 2 }]);
});
