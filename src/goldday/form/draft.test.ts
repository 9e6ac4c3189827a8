import { tarihYaz } from '@/core/goldday/dates';
import { at, sample } from '@/core/goldday/sample';
import { eksikNe, ilkTaslak, ilkVarsayilan, kuraBul, miktarOku, siraKaydi, yerDegistir } from './draft';

test.each([
  ['2030-03-15', '2030-03-15'],
  ['2030-01-31', '2030-02-15'],
  ['2030-12-16', '2031-01-15'],
])('on %s a new group begins on %s', (today, first) =>
  expect(tarihYaz(ilkVarsayilan(at(today)))).toBe(first),
);

test.each([
  ['1.500', 1500, 1.5],
  [' 1,5 ', 1.5, 1.5],
  ['99.50', 99.5, 99.5],
  ['1.250,75', 1250.75, Number.NaN],
  ['1500 TL', 1500, 1500],
  ['₺1.500', 1500, 1.5],
  ['1 500', 1500, 1500],
  ['', 0, 0],
  ...['2 tane', '0x10', '1e3', 'Infinity', '1,2,3', ',', '9'.repeat(400)].map(
    (text): [string, number, number] => [text, Number.NaN, Number.NaN],
  ),
])('%p is %p in money and %p in gold', (text, money, gold) => {
  expect([miktarOku(text, 'USD'), miktarOku(text, 'GRAM_24')]).toEqual([money, gold]);
});

test('a stored amount opens as it would be typed', () => {
  expect(ilkTaslak(sample({ birim: 'TL', miktar: 1500.125 })).miktar).toBe('1500,125');
});

test.each([
  [{ ad: ' ', miktar: '' }, 'Güne bir ad ver (örn. "Kuzenler").'],
  [{ miktar: '-1', uyeler: [] }, 'Kişi başı miktarı yaz.'],
  [{ uyeler: [{ id: 'a', ad: '' }] }, 'En az iki kişi ekle.'],
  [
    { uyeler: [...sample().uyeler, { id: 'e', ad: ' ' }] },
    'Adı boş kişi var. Adını yaz ya da kişiyi listeden çıkar.',
  ],
  [{}, null],
])('%j lacks: %s', (change, missing) => expect(eksikNe({ ...ilkTaslak(sample()), ...change })).toBe(missing));

test('the same people keep their draw, in any order and under any name', () => {
  const { uyeler } = sample();
  const kura = kuraBul(null, uyeler);
  expect(kuraBul(kura, uyeler.map(({ id }) => ({ id, ad: 'x' })).reverse())).toBe(kura);
  expect(kuraBul(kura, uyeler.slice(1)).sira.sort()).toEqual(['b', 'c', 'd']);
});

test('only moving those who were drawn changes a drawn order', () => {
  const sira = { tur: 'kura', zaman: 'z' } as const;
  const drawn = sample({ sira });
  expect(siraKaydi([{ id: 'e', ad: 'E' }, ...drawn.uyeler.slice(1)], drawn)).toEqual(sira);
  expect(siraKaydi(yerDegistir(drawn.uyeler, 'a', -1), drawn)).toEqual(sira);
  expect(siraKaydi(yerDegistir(drawn.uyeler, 'a', 1), drawn)).toEqual({ ...sira, degisti: true });
  expect(siraKaydi(yerDegistir(drawn.uyeler, 'a', 1), sample())).toEqual({ tur: 'elle' });
});
