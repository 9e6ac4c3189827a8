import { elleDenetle, elleMetinTemizle, elleMetniSayi, elleUyariMetni } from './manual';
import { adimNormal, aralikSorunu, farkSiniri, yayinKuru } from './spreads';

const kur = (alis: number, satis: number) => ({ alis, satis });

test.each([
  [kur(49.075, 49.137), kur(-0.05, 0), 0.05, kur(49.05, 49.15), ['farkUygulandi']],
  [kur(49.037, 49.137), null, 0.05, kur(49.05, 49.15), []],
  [kur(49.02, 49.04), null, 0.1, kur(49, 49.1), ['satisItildi']],
  [kur(1.002, 1.004), null, 0.1, kur(1.002, 1.004), []],
  [kur(43.12, 43.21), kur(-3, 0.1), 0.05, kur(43.1, 43.2), ['farkAskida']],
  [kur(43.12, 43.16), kur(0.05, 0), 0, kur(43.12, 43.16), ['farkAskida']],
  [kur(43.12, 43.21), kur(-2.156, 0), 0.05, kur(41, 43.2), ['farkUygulandi']],
  [kur(Number.NaN, 43.21), kur(-1, 0), 0.1, kur(Number.NaN, 43.2), []],
])('%j with the spread %j and the step %d is published as %j', (ham, fark, adim, expected, marks) => {
  const { kur: published, ...flags } = yayinKuru(ham, fark, adim);
  expect(published).toEqual(expected);
  expect(Object.entries(flags).flatMap(([name, on]) => (on ? name : []))).toEqual(marks);
});

test.each([
  [kur(43.12, 43.2), kur(-2.156, 0), false, undefined],
  [kur(43.12, 43.2), kur(-2.157, 0), false, "Alış farkı en fazla ±2,156 ₺ olabilir (fiyatın %5'i)."],
  [kur(43.12, 43.2), kur(0.08, 0), false, 'Alış, satışa eşit ya da ondan yüksek olamaz.'],
  [null, kur(0, 2.5), false, undefined],
  [null, kur(0, 2.6), false, 'Satış farkı en fazla ±2,500 ₺ olabilir.'],
  [null, kur(0, 0.1), true, expect.stringContaining('için satış farkı piyasa verisi gelince')],
])('the cap at %j of the spread %j', (ham, fark, strict, mesaj) => {
  expect(farkSiniri(ham, fark, strict)?.mesaj).toEqual(mesaj);
});

test('steps, and a gap narrower than one', () => {
  expect([0.05000000001, 0.02, '0.05'].map(adimNormal)).toEqual([0.05, 0, 0]);
  const problem = (fark: number) => aralikSorunu(kur(10, 10.03), kur(fark, 0), 0.05, true)?.mesaj;
  expect(problem(0)).toContain('(0,020 ₺ daha; ör. alış −0,020).');
  expect(problem(-0.02)).toBeUndefined();
});

test.each([
  [kur(40, 62), 'Satış, alışın 1,5 katını aşamaz (şu an 1,55 katı).'],
  [kur(4.3, 4.32), 'Girilen fiyat sağlayıcı verisinin (43,200 ₺) 0,10 katı — virgülü kontrol edin.'],
  [kur(999, 1000), "Kur 1.000 ₺'nin altında olmalı."],
  [kur(43.1234, 44), 'Virgülden sonra en çok 3 hane yazılabilir.'],
  [kur(44, 44), 'Alış, satıştan düşük olmalı.'],
  [kur(40, 52), 'satış alıştan %30,0 yüksek'],
  [kur(52, 53), 'alış önceki fiyata göre %30,0 yükseliyor (40,000 → 52,000)'],
  [kur(50, 51), ''],
])('the manual rate %j', (typed, text) => {
  const [onceki, ham] = [kur(40, 44), kur(43.1, 43.2)];
  const { ret, onay } = elleDenetle(typed, onceki, ham);
  expect(ret ?? onay.map((uyari) => elleUyariMetni(uyari, typed, onceki, ham)).join()).toBe(text);
});

test('an inconsistent provider refuses no manual rate, it only asks', () => {
  const { ret, onay } = elleDenetle(kur(54, 54.4), null, kur(54, 540));
  expect([ret, ...onay.map(({ neden }) => neden)]).toEqual([null, 'piyasa']);
});

test('typed texts', () => {
  expect(['43.12', '1.234,5678', ' 4a3, '].map(elleMetinTemizle)).toEqual(['43,12', '1,234', '43,']);
  expect(['', '1,2,3', ' 43,5 '].map(elleMetniSayi)).toEqual([null, Number.NaN, 43.5]);
});
