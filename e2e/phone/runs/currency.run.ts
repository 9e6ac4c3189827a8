import { expect, test } from '../test';

test('the admin saves a spread, and takes the dollar to a manual price', async ({ phone, chamber }) => {
  const { rates } = chamber.world;
  await phone.asAdmin();
  await phone.start('/giris');
  await phone.press('Fiyat');
  await phone.press('Döviz');
  await phone.type('USD Alış farkı, Türk lirası', '0.12');
  await phone.sees('KAYDEDİNCE');
  await phone.press('Kaydet');
  await phone.alert('Döviz fiyatları kaydedilsin mi?', 'Kaydet');
  await phone.alert('Kaydedildi ✓', 'Tamam');
  expect(rates.published('USDTRY')).toEqual({ alis: 45.947, satis: 46.363 });

  await phone.press('ABD Doları: Elle fiyat');
  await phone.type('USD Satış fiyatı, Türk lirası', '58');
  await phone.sees('satış alıştan %26,2 yüksek');
  await phone.press('Elle fiyata geç');
  await phone.alert('Fiyat doğru mu?', 'Yine de kaydet');
  await phone.alert('Kontrol edin', 'Yine de kaydet');
  await phone.alert('Kaydedildi ✓', 'Tamam');
  await phone.sees('Elle fiyat · USD, CAD, JPY');
  expect(rates.published('USDTRY')).toEqual({ alis: 45.947, satis: 58 });
});
