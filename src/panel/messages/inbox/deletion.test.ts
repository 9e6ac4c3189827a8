import { silmeSuresi, silmeSuresiMetni, silmeTalebiMi } from './deletion';

test.each([
  ['HESAP SİLME TALEBİ — Üye No: 2', true],
  ['Bu bir hesap silme talebi', true],
  ['HESAP SILME TALEBI', true],
  ['Hesap silme nasıl olur?', false],
  [undefined, false],
])('"%s" asks for deletion: %s', (message, expected) => expect(silmeTalebiMi({ message })).toBe(expected));

test.each([
  [29, 23, '1 gün kaldı'],
  [30, 9, 'Son gün bugün'],
  [30, 10, 'Süre doldu'],
  [31, 9, 'Süre doldu'],
  [31, 10, 'Süre 1 gün önce doldu'],
])('made at 10:00, %i days later at %i o’clock it reads "%s"', (days, hour, text) => {
  const sure = silmeSuresi(
    { createdAt: new Date(2027, 0, 1, 10).toISOString() },
    +new Date(2027, 0, 1 + days, hour),
  );
  expect(sure && silmeSuresiMetni(sure)).toBe(text);
});

test('without a readable arrival there is no deadline', () =>
  expect(silmeSuresi({ createdAt: 'dün' })).toBeNull());
