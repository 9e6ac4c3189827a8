import { anaSayiYaz, ikincilOlculer, sayi, tlRakam, yuvarlakYaz } from './canvas';

test.each([
  [99, '99'],
  [100, '100'],
  [120, '100+'],
  [150, '150'],
  [1000, '1.000'],
  [1234, '1.200+'],
  [9999, '9.900+'],
  [23456, '23.000+'],
])('%d is made public as %s', (n, text) => expect(yuvarlakYaz(n, true)).toBe(text));

test('figures that are not rounded down', () => {
  expect([yuvarlakYaz(1234, false), sayi(12345.6), tlRakam(2450.5), tlRakam(999.5)]).toEqual([
    '1.234',
    '12.346',
    '2.451',
    '999,50',
  ]);
  expect(anaSayiYaz({ anaSayi: 1200, yuvarlandi: false })).toBe('1.200');
});

test('beside the main figure stand the other count and the price of a gram', () => {
  const figures = { toplam: 5230, aktif30g: 1234, yuvarla: true, gramSatis: 4100 };
  expect(ikincilOlculer({ ...figures, kip: 'aktif' })).toEqual([
    { tur: 'ikincil', deger: '5.200+', etiket: 'bugüne kadar indiren', kisa: 'toplam indirme' },
    { tur: 'gram', deger: '4.100', birim: '₺', etiket: 'bugün gram altın', kisa: 'gram altın' },
  ]);
  expect(ikincilOlculer({ ...figures, kip: 'toplam', gramSatis: 0 })).toEqual([
    { tur: 'ikincil', deger: '1.200+', etiket: 'son 30 günde kullanan', kisa: '30 günde aktif' },
  ]);
  expect(ikincilOlculer({ ...figures, kip: 'aktif', toplam: 0, gramSatis: null })).toEqual([]);
});
