import { expect, test } from '../test';

test('the admin adds a jeweler, lists it, renews it and enters its panel', async ({ phone, chamber }) => {
  await phone.asAdmin();
  await phone.start('/giris');
  await phone.press('Üyeler');
  await phone.press('Kuyumcu ekle');
  await phone.type('Dükkân adı', 'Güneş Sarraf');
  await phone.type(/^Telefon \(WhatsApp/, '05329876543');
  await phone.press('Paket: Premium');
  await phone.sees('15.000 ₺ / yıl');
  await phone.press('Kuyumcuyu Ekle');
  await phone.sees('Kuyumcu eklendi ✓ · Premium');
  await phone.press('Kapat');
  const shop = chamber.world.members.jewelers.all().at(-1)!;
  expect(shop.phone.replace(/\D/g, '')).toMatch(/5329876543$/);
  const endYear = () => new Date(shop.membershipExpiresAt ?? 0).getFullYear();
  const before = endYear();

  await phone.press('Üyelikler');
  await phone.type('Kuyumcu ara…', 'GÜNEŞ');
  await phone.press('○ rehberde değil');
  await phone.press('Rehberde görünür');
  await phone.sees('● rehberde');
  await phone.press('+1 yıl');
  await phone.sees('Güneş Sarraf +1 yıl (premium)');
  await phone.settle();
  await phone.press('Ekstra Çalışan artır');
  await phone.press('Kaydet');
  await phone.sees('Güneş Sarraf ekstra: çalışan 0 → 1');
  expect([shop.active, endYear(), shop.ekstraCalisan]).toEqual([true, before + 1, 1]);

  await phone.press('Panele Gir: Güneş Sarraf');
  await phone.alert('Güneş Sarraf paneline gir', 'Gir');
  await phone.find('Vitrin');
});
