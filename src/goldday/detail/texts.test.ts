import { at, sample } from '@/core/goldday/sample';
import { tied } from '@/core/text/tied';
import type { YayinEtiketi } from '@/core/text/times';
import { fiyatMetinleri, kuraMetni } from './texts';

const stopped = { tur: 'son', zaman: '14:05' } as YayinEtiketi;
const closed = { tur: 'kapanis', gun: 'Cuma', zaman: null } as YayinEtiketi;

test.each([
  [null, 'bugünkü fiyatla', 'bugün', 'güncel satış fiyatıyla'],
  [stopped, 'son fiyatla', 'son fiyatla', 'son satış fiyatıyla (14:05)'],
  [closed, 'kapanış fiyatıyla', 'kapanış fiyatıyla', 'Cuma kapanışındaki satış fiyatıyla'],
])('lira values say which price they are by: %j', (etiket, phrase, short, foot) => {
  expect(fiyatMetinleri(sample(), { CEYREK: 10_000 }, etiket)).toEqual({
    turDegeri: tied(`${phrase} ≈ 60.000 ₺`),
    kisiBasiEki: tied(` · ${short} 20.000 ₺ · her ay`),
    toplam: tied(`4 turda toplam 24 çeyrek döner; ${phrase} ≈ 240.000 ₺.`),
    dipnot: `TL karşılıkları ${foot}, bilgi amaçlıdır.`,
  });
});

test.each([
  ['TL', '24 ₺'],
  ['EUR', '24 euro'],
])('%s without a rate has no second value', (birim, total) => {
  expect(fiyatMetinleri(sample({ birim, siklik: 'hafta' }), {}, null)).toMatchObject({
    turDegeri: null,
    kisiBasiEki: ' · her hafta',
    toplam: tied(`4 turda toplam ${total} döner.`),
  });
});

test.each([
  [
    { zaman: new Date(at('2030-02-03', '09:05')).toISOString() },
    '🎲 Sıra kura ile belirlendi · 3 Şubat 09:05',
  ],
  [{ zaman: 'dün' }, '🎲 Sıra kura ile belirlendi'],
  [{ degisti: true }, '🎲 Sıra kuradan sonra elle değiştirildi'],
])('the draw %j', (more, text) => expect(kuraMetni({ tur: 'kura', ...more })).toBe(tied(text)));
