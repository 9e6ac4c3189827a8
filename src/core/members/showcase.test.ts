import { urunFotolari, vitrinUrunleriOku } from './showcase';

test('a sound product is read whole', () => {
  const urun = {
    id: 4,
    name: 'Burma',
    price: 'Günlük fiyat',
    description: 'El işi',
    gram: 8.5,
    baseCode: '22_AYAR',
    iscilik: -200,
    iscilikTip: 'tl',
    images: ['a', 'b'],
    image: 'a',
    likes: 3,
    active: false,
    yayinda: true,
  };
  expect(vitrinUrunleriOku([urun])).toStrictEqual([urun]);
});

test('an odd field costs only itself', () => {
  const odd = [
    { id: '7', name: { tr: 'x' }, price: 1500, description: [], gram: '2.5', images: 'a', likes: -4 },
    { id: 8, name: 'Kolye', gram: -1, baseCode: 22, iscilik: 'çok', images: [null, 'a', {}], active: 0 },
    { name: 'Kimliksiz' },
    null,
  ];
  expect(vitrinUrunleriOku(odd)).toStrictEqual([
    { id: '7', name: '', price: '1500', gram: 2.5, likes: 0 },
    { id: 8, name: 'Kolye', images: ['a'], active: false },
  ]);
  expect(vitrinUrunleriOku('yok')).toEqual([]);
});

test.each([
  [{ images: ['a', '', 'b'], image: 'c' }, ['a', 'b']],
  [{ images: [], image: 'c' }, ['c']],
  [{ image: '' }, []],
])('the photos of %j', (urun, photos) => expect(urunFotolari(urun)).toEqual(photos));
