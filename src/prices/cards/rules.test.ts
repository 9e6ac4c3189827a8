import { muhurHarfi } from '@/core/text/initials';
import { adBicimi, belgeNo, bolunmez, fiyatZamani, giyosNoktalari, kimlik, milyem } from './rules';

test('whose card it is', () => {
  expect(kimlik(null)).toEqual({ ad: 'Tolvaz Altın Fiyatları', tel: null, adres: null });
  expect(kimlik({ name: '', phone: '+90 532 123 45 67', address: '  Çarşı 4 ' })).toEqual({
    ad: '',
    tel: '0532 123 45 67',
    adres: 'Çarşı 4',
  });
  expect(kimlik({ phone: ' ', address: ' ' })).toEqual(kimlik(null));
});

test('small texts are right in Turkish', () => {
  expect(adBicimi('ÇEYREK ALTIN (24 AYAR) BİLEZİK-İNCİ')).toBe('Çeyrek Altın (24 Ayar) Bilezik-inci');
  expect(bolunmez('GRAM ALTIN (24 AYAR)')).toBe('GRAM ALTIN (24\u00a0AYAR)');
  expect([' ipek', 'ırmak', '  '].map(muhurHarfi)).toEqual(['İ', 'I', '']);
  expect([milyem('14_AYAR'), milyem('constructor')]).toEqual(['585', '—']);
});

test('a card says when its prices were made, else today', () => {
  const an = new Date(2025, 2, 3, 9, 5);
  expect(belgeNo(an.toISOString())).toBe('03032025-0905');
  expect(belgeNo('?', an)).toBe('03032025-0905');
  expect(fiyatZamani(an.toISOString(), '09:05')).toBe('3 Mart 2025 · 09:05');
  jest.useFakeTimers({ now: an });
  expect(fiyatZamani('', '—')).toBe('3 Mart 2025 · —');
  jest.useRealTimers();
});

test('an engraved line closes', () => {
  const noktalar = giyosNoktalari(96, 36, 52, 1.3, 210, 400).split(' ');
  expect(noktalar).toHaveLength(901);
  expect(noktalar[0]).toBe('355.6,400.0');
  expect(noktalar.at(-1)).toBe(noktalar[0]);
  expect(new Set(noktalar).size).toBeGreaterThan(880);
});
