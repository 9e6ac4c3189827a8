import { donemYaz, gunCoz, raporSayi } from './monthly-report';

test.each([
  ['2025-03-01', '2025-03-31', '1 – 31 Mart 2025'],
  ['2025-02-15', '2025-03-14', '15 Şubat – 14 Mart 2025'],
  ['2024-12-20', '2025-01-19', '20 Aralık 2024 – 19 Ocak 2025'],
  ['2024-03-20', '2025-03-19', '20 Mart 2024 – 19 Mart 2025'],
])('%s to %s', (ilk, son, metin) => {
  expect(donemYaz(gunCoz(ilk)!, gunCoz(son)!)).toBe(metin);
});

test('only a plain day is read, and numbers are whole', () => {
  expect(gunCoz('2025-13-05')).toEqual({ yil: 2025, ay: 12, gun: 5 });
  for (const metin of ['2025-3-5', '2025-03-05T10:00', '', null]) expect(gunCoz(metin)).toBeNull();
  expect([raporSayi(1234567), raporSayi(12.6)]).toEqual(['1.234.567', '13']);
});
