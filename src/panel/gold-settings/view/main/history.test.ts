import { gecmisGeriAl, gecmisRozet, gecmisTaslagaAlinir, gecmisTurAdi } from './history';

test.each([
  ['elle', undefined, 'Elle', 'elle', true],
  ['oto', 'yapildi', 'Odaya eşitleme', 'oto', true],
  ['oto', 'atlandi', 'Odaya eşitleme', 'oto', false],
  ['gecis-esitleme', undefined, 'Geçişte odaya eşitleme', 'oto', true],
  ['gecis', undefined, 'Geçiş', 'diger', false],
  ['geri-al', undefined, 'Geri alma', 'diger', true],
  ['kaynak', undefined, 'Kaynak', 'kaynak', false],
  ['constructor', undefined, 'Kayıt', 'diger', false],
])('a record of the kind %s (%s)', (tur, sonuc, name, badge, taken) => {
  const kayit = { tur, sonuc, kural: {} };
  expect([gecmisTurAdi(tur), gecmisRozet(tur), gecmisTaslagaAlinir(kayit, false)]).toEqual([
    name,
    badge,
    taken,
  ]);
  expect(gecmisTaslagaAlinir(kayit, true)).toBe(false);
  expect(gecmisTaslagaAlinir({ tur, sonuc }, false)).toBe(false);
});

test.each([
  [{ geriAlinabilir: true, geriAlKapali: 'Süre doldu' }, false, true, null],
  [{ geriAlinabilir: true }, true, false, null],
  [{ geriAlKapali: ' Süre doldu ' }, false, false, 'Süre doldu'],
  [{ geriAlKapali: '   ' }, false, false, null],
])('undo of %j, read-only %s', (kayit, kilitli, dugme, aciklama) => {
  expect(gecmisGeriAl(kayit, kilitli)).toEqual({ dugme, aciklama });
});
