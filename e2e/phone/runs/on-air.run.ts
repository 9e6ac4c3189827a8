import { expect, test } from '../test';

test('the admin saves a treat, stops the feed, opens it and takes the notice away', async ({
  phone,
  chamber,
}) => {
  const { calculator, documents, prices } = chamber.world;
  await phone.asAdmin();
  await phone.start('/giris');
  await phone.press('Fiyat');
  await phone.sees('üründe ikram tanımlı');
  await phone.press(/^Hızlı Hesap ikramlı/);
  await phone.type('Ata satış ikramı, adet başına', '70');
  await phone.press('Kaydet');
  await phone.sees('Kaydedildi ✓');
  expect(calculator.treats.ikram.ATA).toEqual({ satis: -70, alis: 0 });
  await phone.press('Kapat');

  await phone.press('Saatler');
  await phone.press('Planlı bakım');
  await phone.press('Fiyat Yayınını Durdur');
  await phone.alert('Fiyat yayını durdurulsun mu?', 'Durdur');
  await phone.alert('Yayın durduruldu');
  expect(prices.board.publication).toMatchObject({ durum: 'durduruldu', neden: 'bakim', mesaj: null });
  await phone.press('Fiyat Yayınını Aç');
  await phone.alert('Yayın açıldı ✓');

  await phone.press('Uyarı şeridi');
  await phone.press('Bildiriyi Kaldır');
  await phone.alert('Bildiri kaldırıldı ✓');
  expect(documents.get('app/bildiri')?.acik).toBe(false);
});

test('a jeweler saves a spread, and the open sheet learns that the right has gone', async ({
  phone,
  chamber,
}) => {
  await phone.asJeweler('isiklar');
  await phone.start('/giris');
  await phone.sees('Açık · 3 üründe makas');
  await phone.press('Kapalı Saat Fiyatım');
  await phone.press('Ata alış farkı: eksi 100 lira');
  await phone.press('Kaydet');
  await phone.sees('Kaydedildi ✓');
  expect(chamber.world.calculator.spreads.get(1)?.kurallar.ATA).toEqual({ alis: -100, satis: 0 });
  chamber.world.members.jewelers.get(1)!.yetkiler.kapaliMakas = false;
  phone.clock.skip(60_000);
  await phone.settle();
  await phone.alert('Kapalı Saat Fiyatım');
  await phone.seesNo('üründe makas');
});
