import type { FiyatUrunu } from '@/core/feed/types';
import type { VitrinUrunu } from '@/core/members/showcase';
import type { YayinEtiketi } from '@/core/text/times';
import { urunMetinleri, urunPaylasimMetni } from './texts';

const products = [
  { code: '22_AYAR', name: '22 AYAR', satis: 3000, unit: 'gram' },
  { code: 'CEYREK', name: 'ÇEYREK', satis: 9000, unit: 'adet' },
  { code: 'GRAM_24', name: 'GRAM ALTIN', satis: 4000, unit: 'adet' },
] as FiyatUrunu[];
const open = { products, etiket: null };
const stopped = {
  products,
  etiket: { kisa: 'Son fiyat', ad: 'Son fiyat', metin: 'Son fiyat · 14:07' } as YayinEtiketi,
};
const burma: VitrinUrunu = { id: 1, name: 'Burma', price: 'Sorunuz', gram: 2.5, baseCode: '22_AYAR' };

test.each([
  [burma, open, ['7.500 ₺', 'güncel fiyat', null, '2,5 gr · 22 AYAR', '2,5 gr · 22 AYAR']],
  [
    { ...burma, iscilik: -4000, description: 'El işi' },
    stopped,
    ['0,00 ₺', 'son fiyat', 'Son fiyat · 14:07', '2,5 gr · 22 AYAR', '2,5 gr · 22 AYAR · El işi'],
  ],
  [{ ...burma, baseCode: 'YOK' }, stopped, ['Sorunuz', null, null, '2,5 gr', '2,5 gr']],
  [
    { ...burma, gram: 1, baseCode: 'CEYREK' },
    open,
    ['9.000 ₺', 'güncel fiyat', null, '1 adet · ÇEYREK', '1 adet · ÇEYREK'],
  ],
  [
    { ...burma, baseCode: 'GRAM_24' },
    open,
    ['10.000 ₺', 'güncel fiyat', null, '2,5 gr · GRAM ALTIN', '2,5 gr · GRAM ALTIN'],
  ],
  [{ id: 2, name: 'Yüzük' }, open, [null, null, null, null, '']],
])('the texts of %j', (urun, tahta, [fiyat, fiyatTuru, fiyatNotu, agirlik, detay]) => {
  expect(urunMetinleri(urun, tahta)).toEqual({ fiyat, fiyatTuru, fiyatNotu, agirlik, detay });
});

test('a shared product drops its empty lines and keeps its blank ones', () => {
  const from = { magaza: 'Işıklar', zaman: '5 Mart 2025 · 14:07', imza: '' };
  const end =
    'Işıklar — Tolvaz Altın Fiyatları vitrininden\n\n5 Mart 2025 · 14:07 fiyatıdır, anlık değişebilir.';
  expect(urunPaylasimMetni(burma, open, from)).toBe(`💍 Burma\nGüncel fiyat: 7.500 ₺\n2,5 gr\n${end}`);
  expect(urunPaylasimMetni(burma, stopped, from)).toContain('\nSon fiyat: 7.500 ₺\n');
  expect(urunPaylasimMetni({ id: 2, name: 'Yüzük' }, open, { ...from, imza: '\n📲' })).toBe(
    `💍 Yüzük\n${end}\n\n📲`,
  );
});
