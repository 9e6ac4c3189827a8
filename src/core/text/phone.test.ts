import {
  telAlanDogrula,
  telBicimle,
  telCozumle,
  telDogrula,
  telDuzelt,
  telFormDogrula,
  telMaske,
  telWaNo,
  trWhatsappNumara,
  waHedef,
} from './phone';

test.each([
  '+90 (532) 123-45-67',
  '0090 532 123 45 67',
  '905321234567',
  '0532 123 45 67',
  '\u202A532 1234567\u202C',
  '+90 0532 123 45 67',
  5321234567,
])('%p is always the same number', (yazilan) => {
  expect(telCozumle(yazilan)).toEqual({ ok: true, ulusal: '5321234567' });
  expect(telBicimle(yazilan)).toBe('0532 123 45 67');
  expect(telWaNo(yazilan)).toBe('905321234567');
});

test.each([
  [' \u200B', 'bos'],
  [null, 'bos'],
  ['yok', 'hane'],
  ['0532 123 45 6', 'hane'],
  ['+49 30 1234567', 'yabanci'],
  ['0049301234567', 'yabanci'],
  ['0632 123 45 67', 'gecersiz'],
])('%p is no number: %s', (yazilan, hata) => {
  expect(telCozumle(yazilan)).toEqual({ ok: false, hata });
});

test.each([
  ['5', '05'],
  ['05321', '0532 1'],
  ['0532 123 45 678', '0532 123 45 67'],
  ['0', '0'],
  ['', ''],
  ['+', '+'],
  ['+9', '+9'],
  ['+90', '0'],
  ['00', '00'],
  ['0090532', '0532'],
  ['90532', '0532'],
  ['+49 (30) 12-34', '+49301234'],
  ['+4930123456789012345', '+4930123456789012'],
  ['https://wa.me/905321234567?text=Merhaba', '0532 123 45 67'],
])('typing %p shows %p', (girdi, gorunen) => {
  expect(telMaske(girdi)).toBe(gorunen);
});

test.each([
  ['', '0532 123 45 67 / 0533', '0532 123 45 67'],
  ['0532 123 45 67', '0532 123 45 678', '0532 123 45 67'],
  ['0532 123 45 67', '0212 522 12 34-35', '0212 522 12 34'],
  ['0212 5', '0212 522 12 34-35', '0212 522 12 34'],
  ['0532 123 45 67', '0532 1923 45 67', '0532 1923 45 67'],
  ['0532 1923 45 67', '0532 1923 45 678', '0532 1923 45 678'],
  ['0532 1923 45 67', '0532 193 45 67', '0532 193 45 67'],
])(
  '%p changed into %p is kept as %p: no digit falls off a number that is being corrected',
  (once, girdi, kalan) => {
    expect(telDuzelt(once, girdi)).toBe(kalan);
  },
);

test('WhatsApp goes to the WhatsApp number, else to a mobile phone, never to a landline', () => {
  expect(waHedef('', '0212 123 45 67')).toBeNull();
  expect(waHedef('-', '0532 123 45 67')).toBe('905321234567');
  expect(waHedef('532 123 45 67', '')).toBe('905321234567');
  expect(waHedef('532123456', '')).toBe('90532123456');
  expect(trWhatsappNumara('')).toBe('90');
});

test('a field refuses wrong numbers, but never the stored one that nobody touched', () => {
  expect(telDogrula('')).toEqual({ ok: true, deger: '' });
  expect(telDogrula('0212 123 45 67', { alan: 'WhatsApp numarası', cep: true })).toEqual({
    ok: false,
    ileti: 'WhatsApp için cep numarası girin (05XX ile başlar).',
  });
  expect(telAlanDogrula('+49301234', '+49301234 ')).toEqual({ ok: true, deger: '+49301234 ' });
  expect(telAlanDogrula('+49301235', '+49301234')).toEqual({
    ok: false,
    ileti: 'Telefon Türkiye numarası olmalı (ör. 0532 123 45 67).',
  });
  const sabit = '02121234567';
  expect(telFormDogrula('0212 123 45 67', sabit, { cep: true })).toEqual({ ok: true, deger: sabit });
  expect(telFormDogrula('0212 123 45 68', sabit, { cep: true }).ok).toBe(false);
});
