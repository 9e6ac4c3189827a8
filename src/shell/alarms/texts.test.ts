import { alarmFiyatOkunan, alarmFiyatYaz, esikCoz, esikMetni } from './texts';

test.each([
  ['2.500', false, 2500],
  ['2500.5', false, 2500.5],
  ['1.234,56', false, 1234.56],
  ['2 500 ₺', false, 2500],
  ['2,500.75', false, 2.50075],
  ['12abc', false, 12],
  ['abc', false, null],
  ['', false, null],
  ['0', false, null],
  ['38.5', true, 38.5],
  ['1.2345', true, 1.235],
  ['38,1234', true, 38.123],
  ['0,0004', true, null],
])('the threshold typed as "%s" (currency: %s)', (metin, doviz, esik) => {
  expect(esikCoz(metin, doviz)).toBe(esik);
});

test('a threshold from the route is typed as a person would, and read back the same', () => {
  expect(['11000.5', '38.512', '-1', 'x', undefined, ['1']].map(esikMetni)).toEqual([
    '11000,5',
    '38,512',
    '',
    '',
    '',
    '',
  ]);
  expect(esikCoz(esikMetni('38.512'), true)).toBe(38.512);
});

test('currency thresholds keep three decimals, on screen and spoken', () => {
  expect([alarmFiyatYaz('USDTRY', 38.5), alarmFiyatYaz('ATA', 38_500)]).toEqual(['38,500 ₺', '38.500 ₺']);
  expect([alarmFiyatOkunan('USDTRY', 38.5), alarmFiyatOkunan('ATA', 38_500)]).toEqual([
    '38,500 lira',
    '38.500 lira',
  ]);
  expect([alarmFiyatYaz('USDTRY', null), alarmFiyatOkunan('USDTRY', null)]).toEqual(['—', 'yok']);
});
