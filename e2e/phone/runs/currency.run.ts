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
  const sell = 'USD Satış fiyatı, Türk lirası';
  await phone.type(sell, '57,250');
  // There is no room for the nines: the backspace takes the 2 before them.
  await phone.type(sell, '99\b8', { behind: '57,2' });
  await phone.sees(/^57,850$/);
  await phone.type(sell, '58');
  await phone.sees('satış alıştan %26,2 yüksek');
  await phone.press('Elle fiyata geç');
  await phone.alert('Fiyat doğru mu?', 'Yine de kaydet');
  await phone.alert('Kontrol edin', 'Yine de kaydet');
  await phone.alert('Kaydedildi ✓', 'Tamam');
  await phone.sees('Elle fiyat · USD, CAD, JPY');
  expect(rates.published('USDTRY')).toEqual({ alis: 45.947, satis: 58 });
});
