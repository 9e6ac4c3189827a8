import { kaldirilanParaSembolu, kurGirdiMetni, kurOkunan, kurTL, kurYaz } from './format';

test.each([
  [1234.5678, '1.234,568', '1234,568'],
  [34.5, '34,500', '34,500'],
  [0.0005, '0,001', '0,001'],
  [1.0005, '1,001', '1,001'],
  [0.2685, '0,269', '0,269'],
  [-0, '0,000', '0,000'],
  [-0.0001, '0,000', '0,000'],
  [-1.5, '-1,500', '-1,500'],
  [-0.0005, '-0,001', '0,000'],
  [Number.NaN, '—', ''],
  ['34,5', '—', ''],
  [undefined, '—', ''],
])('the rate %p is read as %s and typed as %s', (kur, okunan, girdi) => {
  expect(kurYaz(kur)).toBe(okunan);
  expect(kurGirdiMetni(kur)).toBe(girdi);
});

test('a rate with its unit, and without a number', () => {
  expect([kurTL(34.5), kurOkunan(34.5)]).toEqual(['34,500 ₺', '34,500 lira']);
  expect([kurTL('34,5'), kurOkunan(null)]).toEqual(['—', 'bilinmiyor']);
});

test.each([
  ['usd/sek', true],
  ['DKKTRY', true],
  ['EUR-NOK', true],
  ['NOK', false],
  ['USDTRY', false],
  ['XAUUSD', false],
  ['USDNOK1', false],
  [null, false],
])('%p names a removed currency: %p', (sembol, sonuc) => {
  expect(kaldirilanParaSembolu(sembol)).toBe(sonuc);
});
