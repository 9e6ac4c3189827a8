import { board, held, NOW, PRODUCTS, prices } from '../test-prices';
import { type AlimSorusu, ILK_SORU, neAlirim, PARA_SECENEKLERI } from './rules';
import { alimMetni, altinYokNotu } from './texts';

const AN = { etiket: null, iso: new Date(NOW).toISOString(), saat: '15:00', imza: '' };
const ask = (fields: Partial<AlimSorusu>, fiyatlar = prices()) => {
  const soru = { ...ILK_SORU, ...fields };
  const cevap = neAlirim(soru, [held('CEYREK', 2)], fiyatlar);
  return { ...cevap, text: alimMetni(soru, cevap, fiyatlar.eski, AN) };
};

test.each<[Partial<AlimSorusu>, string, string | null]>([
  [{ tutar: '10.000' }, '10.000 ₺ ile', null],
  [{ tutar: '1.000', para: PARA_SECENEKLERI[1] }, '1.000 $ ile (≈ 40.000 ₺, alış kuruyla)', 'USDTRY'],
  [{ mod: 'altin', kod: 'BIRIKIM' }, 'Birikimim bozdurulursa ≈ 8.000 ₺', null],
  [{ mod: 'altin', kod: 'GUMUSTRY', miktar: '200,5' }, '200,5 gr gümüş bozdurulursa ≈ 6.015 ₺', 'GUMUSTRY'],
  [{ mod: 'altin', kod: '14_AYAR', miktar: '2,5' }, '2,5 gram 24 AYAR bozdurulursa ≈ 7.500 ₺', '24_AYAR'],
])('%j: its headline, and what is held is not offered back', (fields, headline, left) => {
  const { text, altinlar, dovizler } = ask(fields);
  expect(text.split('\n')[0]).toBe(`Ne Alırım? · ${headline}`);
  const all = ['24_AYAR', '14_AYAR', 'CEYREK', 'USDTRY', 'EURTRY', 'GUMUSTRY'];
  expect([...altinlar, ...dovizler].map(({ kod }) => kod)).toEqual(all.filter((kod) => kod !== left));
});

test('the shared text groups currencies but not gold', () => {
  const fiyatlar = prices({
    products: board({ '22_AYAR': [1, 29] }),
    kurlar: { GUMUSTRY: { alis: 1, satis: 32 } },
    eski: true,
  });
  expect(ask({ tutar: '100.000' }, fiyatlar).text).toBe(`Ne Alırım? · 100.000 ₺ ile

22 AYAR: 3.448,27 gram (birim 29,00 ₺)

Döviz · Gümüş (satış kuruyla)
Gram Gümüş: 3.125 gram (birim 32,000 ₺)

8 Nisan 2026 · 15:00 itibarıyladır.
Altın fiyatları anlık değişir; bu hesap bilgi amaçlıdır, bağlayıcı değildir.
Döviz, Döviz sekmesindeki kurla çevrildi; banka/büro kuru farklı olabilir.
Döviz fiyatları bir süredir güncellenemedi.`);
});

test('a sum that buys exact hundredths gets them all', () => {
  expect(ask({ tutar: '899' }).altinlar[0]).toMatchObject({ miktar: 0.29, artan: expect.closeTo(0) });
});

test.each([
  [prices(), 'Bu tutarla tam bir altın alınamıyor.'],
  [prices({ kurlar: null }), 'Bu tutar en ucuz ürünün fiyatının altında — hiçbirinden tam alınamıyor.'],
  [prices({ products: PRODUCTS.map((urun) => ({ ...urun, satis: 0 })) }), 'Altın fiyatı şu an alınamadı.'],
])('why no gold is offered, case %#', (fiyatlar, note) => {
  expect(altinYokNotu(ask({ tutar: '20' }, fiyatlar), fiyatlar.products)).toBe(note);
});
