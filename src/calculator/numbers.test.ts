import { ozetHesapla } from '@/core/bill/bill';
import { BILEZIK, CEYREK, DOLAR, GUMUS, line, payment } from './bills/fixtures';
import { hasYazisi, kalemYazilari } from './cards/texts';
import { besliCarpan, besliYaziBoyu } from './controls/measures';
import { fiyatMetni, gosterMetin, milyemYaz, sayi } from './numbers';
import { kayitDukkani } from './receipt/shop';

test('numbers, read and written', () => {
  expect(['1.234,5', '', '0,', '1,2,3', 'Infinity'].map(sayi)).toEqual([1234.5, 0, 0, 0, 0]);
  expect([12.5, 1200, 1.234].map(fiyatMetni)).toEqual(['12,5', '1200', '1,23']);
  expect(['', '1234567,', '1000,1234'].map(gosterMetin)).toEqual(['', '1.234.567,', '1.000,1234']);
  expect([0.585, 0.5, 0.5855].map(milyemYaz)).toEqual(['0,585', '0,500', '0,5855']);
  expect([200, 292, 362].map((width) => besliYaziBoyu(width, 9))).toEqual([10, 10.5, 13]);
  expect([besliCarpan(200, 9, 10), besliCarpan(362, 9, 13)]).toEqual([1, 1.05]);
});

test.each([
  [
    { ...line(BILEZIK, 2, 'alis', 10), taban: 'isletme' as const },
    false,
    {
      baslik: '− Alış · 2 gr 22 AYAR BİLEZİK',
      ayrinti: 'birim 5.900,00 ₺ · alış · kapalı saat fiyatı · has 1,83 gr',
      tutar: '−11.800,00 ₺',
      okunan: 'Düşülen: 2 gr 22 AYAR BİLEZİK, kapalı saat fiyatı, ikram +10 ₺/gr, 11.800,00 lira',
    },
  ],
  [
    { ...line(DOLAR, 1), elle: true },
    false,
    { ayrinti: 'birim 41,875 ₺ (elle) · satış', not: 'elle fiyat · ikram uygulanmadı' },
  ],
  [line(GUMUS, 1), false, { ayrinti: 'birim 74,25 ₺ · satış · has gümüş', not: '' }],
  [line(GUMUS, 1, 'alis'), true, { ayrinti: 'alış (bozdurma)' }],
  [payment('Kart', 5), true, { baslik: '− Kart ile alınan', ayrinti: 'ödeme · hesaptan düşülür' }],
])('the words of line %#', (kalem, birimBilinmiyor, words) => {
  expect(kalemYazilari(kalem, true, birimBilinmiyor)).toMatchObject(words);
});

test('pure gold that leaves the shop has the minus', () => {
  expect(hasYazisi(ozetHesapla([line(CEYREK, 2), line(BILEZIK, 5, 'alis')]))).toBe(
    'Has: verilen 3,21 gr · alınan 4,58 gr · fark +1,37 gr (≈ 0,9 çeyrek, dükkâna giren)',
  );
  expect(hasYazisi(ozetHesapla([line(CEYREK, 1), line(CEYREK, 1, 'alis')]))).toContain(
    'fark −0,00 gr (≈ 0 çeyrek, dükkândan çıkan)',
  );
  expect(hasYazisi(ozetHesapla([line(DOLAR, 1)]))).toBeNull();
});

test('a bill saved under another name gets neither the logo nor the phone of today', () => {
  const today = { name: 'Yeni', logo: 'logo.png', phone: '1' };
  expect(kayitDukkani({ ad: 'Eski' }, today)).toEqual({ name: 'Eski', logo: null, phone: null });
  expect(kayitDukkani({ ad: 'Yeni', tel: '2' }, today)).toEqual({ ...today, phone: '2' });
  expect(kayitDukkani(null, today)).toBe(today);
});
