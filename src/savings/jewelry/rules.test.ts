import { yayinEtiketi } from '@/core/text/times';
import { NOW, PRODUCTS } from '../test-prices';
import { degistir, ILK_TAKI, takiDokumu, takiyiGeriYukle, yaz } from './rules';
import { takiMetni } from './texts';

test.each([
  ['5,1', 0.1],
  ['3', 0],
  ['17 gr', 12],
  ['12.5,', 7.5],
])('five grams less than "%s"', (text, grams) => {
  const { adet, paket } = degistir(yaz(ILK_TAKI, '22_AYAR', text), '22_AYAR', -1, 'gram');
  expect([adet['22_AYAR'], paket]).toEqual([grams, null]);
});

test('the text names the closing prices, and an item without a price', () => {
  const iso = new Date(2026, 3, 3, 18).toISOString();
  const etiket = yayinEtiketi({ durum: 'kapali', kapanis: iso } as never, iso, NOW);
  const hesap = takiyiGeriYukle(ILK_TAKI, { adet: { CEYREK: 2, ATA: 'x', '22_AYAR': 12.5 } });
  expect(
    takiMetni(takiDokumu(hesap, PRODUCTS), { etiket, iso, saat: '18:00', imza: '\n📲' }, NOW),
  ).toBe(`Takı hesabı · 3 Nisan

2 çeyrek: 10.000 ₺
12,5 gr 22 ayar bilezik: fiyat yok

Toplam: 10.000 ₺

Cuma kapanış fiyatı (3 Nisan 2026 · 18:00) ile Tolvaz Altın Fiyatları uygulamasında hesaplandı; fiyatlar anlık değişir.

📲`);
});
