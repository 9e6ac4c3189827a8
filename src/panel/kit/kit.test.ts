import { yilSonra } from '@/core/base/calendar';
import { showAlert } from '@/platform/alert';
import { onayBekle } from './dialogs';
import { errorSays, hataMesaji } from './errors';
import { paketOf } from './membership';

jest.mock('@/platform/alert');

test.each([
  [new TypeError('Network request failed'), 'Bağlantı kurulamadı — internetini kontrol edip tekrar dene.'],
  [new TypeError('x is not a function'), 'x is not a function'],
  [new Error('network'), 'network'],
  ['text', 'Bilinmeyen hata'],
])('%s is told as "%s"', (error, text) => expect(hataMesaji(error)).toBe(text));

test.each(['KURULUMU ZATEN TAMAMLANMIŞ', 'Kurulumu zaten tamamlanmış.', 'GİRİŞ YAPAMAZ'])(
  '"%s" is known in any case',
  (text) => expect(errorSays(new Error(text), 'kurulumu zaten tamamlanmış', 'giriş yapamaz')).toBe(true),
);

test('a waited question is answered by either button, and by leaving it', async () => {
  const answers = [0, 1, 2].map(() => onayBekle('Silinsin mi?', '', 'Sil'));
  const [cancelled, agreed, left] = jest.mocked(showAlert).mock.calls;
  cancelled?.[2]?.[0]?.onPress?.();
  agreed?.[2]?.[1]?.onPress?.();
  expect(left?.[3]?.cancelable).toBe(true);
  left?.[3]?.onDismiss?.();
  expect(await Promise.all(answers)).toEqual([false, true, false]);
});

test('package classes, and a year after a leap day', () => {
  expect([{}, { membership: 'yok' }, { membership: 'premium' }].map(paketOf)).toEqual([
    'standart',
    'kayit',
    'premium',
  ]);
  const leapDay = new Date(2028, 1, 29, 9, 30);
  expect(yilSonra(leapDay, 1)).toEqual(new Date(2029, 2, 1, 9, 30));
  expect(leapDay.getFullYear()).toBe(2028);
});
