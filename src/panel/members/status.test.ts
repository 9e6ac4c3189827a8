import { bitisDurumu, sozlesmeOnayMetni } from './status';

const END = new Date(2027, 1, 5, 12);

test.each([
  ['standart', -1, 'kritik', 'Süresi doldu (5 Şub 2027) · üyelik açık, kendiliğinden kapanmaz'],
  ['altın', 0, 'kritik', 'Süresi doldu (5 Şub 2027) · üyelik açık, kendiliğinden kapanmaz'],
  ['premium', -1, 'kritik', 'Süresi doldu (5 Şub 2027)'],
  ['premium', 0.5, 'kritik', '1 gün kaldı (5 Şub 2027)'],
  ['premium', 7, 'kritik', '7 gün kaldı (5 Şub 2027)'],
  ['premium', 30, 'uyari', '30 gün kaldı (5 Şub 2027)'],
  ['premium', 30.1, 'normal', 'Bitiş: 5 Şub 2027'],
])('%s, %d days before its end: %s', (membership, days, level, text) =>
  expect(
    bitisDurumu({ membership, membershipExpiresAt: END.toISOString() }, +END - days * 86_400_000),
  ).toEqual({ level, text }),
);

test('a premium without an end is a warning: nobody would ask for its next fee', () =>
  expect(bitisDurumu({ membership: 'premium', membershipExpiresAt: null })).toEqual({
    level: 'kritik',
    text: 'Bitiş tarihi yok — “+1 yıl” bugünden başlatır',
  }));

test.each([
  { membership: 'yok', membershipExpiresAt: END.toISOString() },
  { membershipExpiresAt: 'yakında' },
  { membershipExpiresAt: null },
  { membership: 'premium', rehberdeGizli: true },
])('%j has no end to tell', (j) => expect(bitisDurumu(j)).toBeNull());

test.each([
  [{ accepted: false, version: 3 }, 'Sözleşme: onay yok'],
  [{ accepted: true }, 'Sözleşme: —'],
  [
    { accepted: true, version: 3, at: END.toISOString(), ek1: { paket: 'premium', bedel: 12_000 } },
    'Sözleşme: v3 · 5 Şub 2027 · Premium · 12.000 ₺',
  ],
  [{ accepted: true, ek1: { paket: 'constructor', bedel: 0 } }, 'Sözleşme: — · 0 ₺'],
])('the approval %j', (terms, metin) => expect(sozlesmeOnayMetni({ consents: { terms } }).metin).toBe(metin));

test.each([
  [{ sozlesmeNeden: 'paket' }, null],
  [{ sozlesmeGuncel: false }, 'sözleşme metni güncellendi, yeniden onay bekleniyor'],
  [{ sozlesmeGuncel: false, sozlesmeNeden: 'yok' }, 'kuyumcunun panelinde onay isteniyor'],
  [{ sozlesmeGuncel: false, sozlesmeNeden: 'toString' }, null],
])('the reason of %j', (j, neden) => expect(sozlesmeOnayMetni(j).neden).toBe(neden));
