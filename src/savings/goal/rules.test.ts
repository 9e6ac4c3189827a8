import { PRODUCTS } from '../test-prices';
import { birimSec, hedefIlerlemesi, hedefMiktariBicimle, hedefTaslagi, taslaktanHedef } from './rules';

test.each([
  ['CEYREK', 20, 50_000, '10 / 20 çeyrek', '%50 · 10 çeyrek daha ≈ 50.000 ₺', 'yüzde 50'],
  ['24_AYAR', 1000, 3_096_900, '999 / 1.000 gram 24 ayar', '%99 · 1 gram 24 ayar daha ≈ 3.100 ₺', 'yüzde 99'],
  ['CEYREK', 20, 99_900, '19,9 / 20 çeyrek', '%99 · 0,1 çeyrek daha ≈ 100,00 ₺', 'yüzde 99'],
  ['TL', 100, 29, '29,00 ₺ / 100,00 ₺', '%29 · 71,00 ₺ daha', 'yüzde 29'],
  ['TL', 500, 600, '500,00 ₺ / 500,00 ₺', 'Hedefe ulaştın 🎉', 'hedefe ulaştın'],
  [
    'GUMUSTRY',
    5,
    600,
    '— / 5 gram gümüş',
    'Kur şu an alınamadı; ilerleme gelince görünür.',
    'kur şu an alınamadı',
  ],
  ['ATA', 5, 600, '— / 5', 'Fiyat şu an alınamadı; ilerleme gelince görünür.', 'fiyat şu an alınamadı'],
])('a goal in %s of %d with %d lira', (kod, adet, deger, main, status, end) => {
  expect(hedefIlerlemesi({ ad: 'Gezi', kod, adet }, deger, PRODUCTS, null)).toMatchObject({
    title: 'HEDEF · GEZİ',
    main,
    status,
    spoken: `Hedef Gezi: ${main.replace('—', 'bilinmiyor')}, ${end}`,
  });
});

test('the amount is emptied only between lira and units', () => {
  expect(['ATA', 'TL'].map((kod) => birimSec(hedefTaslagi(null), kod).miktar)).toEqual(['20', '']);
});

test.each([
  ['ATA', '1.5', 1.5],
  ['TL', '25000', 25_000],
  ['ATA', '1,2,3', undefined],
  ['TL', '', undefined],
])('%s typed as "%s"', (kod, text, adet) => {
  expect(taslaktanHedef({ ad: '', kod, miktar: hedefMiktariBicimle(kod, text) })?.adet).toBe(adet);
});
