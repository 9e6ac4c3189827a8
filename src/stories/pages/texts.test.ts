import type { FiyatUrunu } from '@/core/feed/types';
import { sparklinePoints, summaryTexts, tagTexts } from './texts';

const NOW = new Date(2026, 2, 10, 0, 5).getTime();
const summary = (satis: number, fark: number | null, tarih = '2026-03-10') => ({
  id: 'o',
  tarih,
  seri: [],
  urunler: [{ id: '24_AYAR', ad: 'Has', satis, fark }],
});

test.each([
  [10_019, 19, 'yatay seyretti', ' · önceki güne göre ▲ 19 ₺ (%0,19)'],
  [10_020, 20, 'yükseldi', ' · önceki güne göre ▲ 20 ₺ (%0,20)'],
  [8500, -1500, 'geriledi', ' · önceki güne göre ▼ 1.500 ₺ (%15,00)'],
  [5000, 0, 'yatay seyretti', ' · önceki güne göre 0 ₺ (%0,00)'],
  [50, 50, 'yatay seyretti', ' · önceki güne göre ▲ 50 ₺ (%0,00)'],
  [5000, null, 'yatay seyretti', ''],
])('%d with a change of %s', (satis, fark, verb, change) => {
  expect(summaryTexts(summary(satis, fark), 'acik', NOW)).toMatchObject({
    heading: 'BUGÜN · ŞU AN',
    sentence: `Altın bugün ${verb}`,
    gram: { caption: `24 ayar satış${change}` },
  });
});

test('only today’s summary follows the publication', () => {
  expect(summaryTexts(summary(1, 0), 'durduruldu', NOW).heading).toBe('BUGÜN · SON FİYAT');
  expect(summaryTexts(summary(1, 0, '2026-03-09'), 'acik', NOW)).toMatchObject({
    heading: '9 MART PAZARTESİ · KAPANIŞ',
    sentence: 'Altın yatay seyretti',
  });
});

test('the line', () => {
  expect([[1], [4, 4], [1, 3, 2]].map(sparklinePoints)).toEqual([null, '0,58 300,58', '0,58 150,6 300,32']);
});

test.each([
  ['gram', -100, null, '≈ 7.250 ₺', 'gramı 2.900 ₺ · piyasadan 100,00 ₺ ucuz'],
  ['adet', 100, 'Son fiyat', '≈ 7.750 ₺', 'adedi 3.100 ₺ · Son fiyat'],
  ['gram', 0, null, '≈ 7.500 ₺', 'güncel satış · işçilik hariç'],
  ['adet', undefined, 'Kapanış fiyatı', '≈ 7.500 ₺', 'Kapanış fiyatı'],
])('a tag by the %s with a difference of %s', (unit, fark, label, amount, note) => {
  const product = { name: 'HAS ALTIN', satis: 3000, unit } as FiyatUrunu;
  const name = `2,5 ${unit === 'gram' ? 'gr' : 'adet'} has altın`;
  expect(tagTexts({ kod: 'X', miktar: 2.5, fark }, product, label)).toEqual({ name, amount, note });
});

test('the board’s price of 14 karat has the workmanship in it', () => {
  const product = { code: '14_AYAR', name: '14 AYAR', satis: 3000, unit: 'gram' } as FiyatUrunu;
  expect(tagTexts({ kod: '14_AYAR', miktar: 1 }, product, null).note).toBe('güncel satış');
});
