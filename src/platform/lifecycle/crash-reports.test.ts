import { ApiHata, ApiHatasi } from '@/core/api/client';
import { redact, withoutData } from './crash-reports';

test.each([
  [new ApiHatasi('Ali Bey, şifre 1234', 409, { code: 'CAKISMA', telefon: '0555' }), '409 CAKISMA'],
  [new ApiHata('Ali Bey', null, 500, { telefon: '0555' }), '500'],
  [new Error('Sunucu: Ali Bey'), ''],
  [new TypeError('x is not a function'), 'x is not a function'],
])('a crash report repeats nothing that the server said %#', (error, value) => {
  const report = {
    type: undefined,
    exception: { values: [{ type: error.name, value: error.message }] },
    breadcrumbs: [{ category: 'http', data: { url: '/gun/0555' } }],
  };
  expect(redact(report, { originalException: error }).exception?.values).toEqual([
    { type: error.name, value },
  ]);
  expect(report.breadcrumbs).toEqual([{ category: 'http' }]);
  // Loggers write down what they can enumerate.
  expect(JSON.stringify(error)).not.toContain('0555');
});

test('the trail that the phone itself reports names no address', () => {
  expect(withoutData({ category: 'xhr', data: { url: '/api/gun/abcdefgh' } })).toEqual({ category: 'xhr' });
});
