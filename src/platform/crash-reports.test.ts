import { ApiHata, ApiHatasi } from '@/core/api/client';
import { sadelestir } from './crash-reports';

test.each([
  [new ApiHatasi('Ali Bey, şifre 1234', 409, { code: 'CAKISMA', telefon: '0555' }), '409 CAKISMA'],
  [new ApiHata('Ali Bey', null, 500, { telefon: '0555' }), '500'],
  [new Error('Sunucu: Ali Bey'), ''],
  [new TypeError('x is not a function'), 'x is not a function'],
])('a crash report repeats nothing that the server said %#', (hata, value) => {
  const rapor = { type: undefined, exception: { values: [{ type: hata.name, value: hata.message }] } };
  expect(sadelestir(rapor, { originalException: hata }).exception?.values).toEqual([
    { type: hata.name, value },
  ]);
  // Loggers write down what they can enumerate.
  expect(JSON.stringify(hata)).not.toContain('0555');
});
