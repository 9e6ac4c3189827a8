import { Links } from '../native/links';
import { expect, test } from '../test';

test('the admin sends a weekly report, sets the gate and changes the password', async ({
  phone,
  chamber,
}) => {
  const { accounts, documents, info, visits } = chamber.world;
  const shop = chamber.world.members.jewelers.add({
    ...chamber.world.members.jewelers.get(26)!,
    name: 'Yeni Dükkân',
    active: true,
  });
  visits.add(shop.id, 'view', { count: 12 });
  visits.add(shop.id, 'wa', { count: 3 });
  await phone.asAdmin();
  await phone.start('/giris');
  await phone.sees('3 hesap silme talebi (doğrulanmamış)');
  await phone.press('Rapor gönder: Yeni Dükkân');
  const link = decodeURIComponent(await phone.until(() => phone.use(Links).opened[0]));
  expect(link).toMatch(
    /^https:\/\/wa\.me\/905550001026\?text=Merhaba Yeni Dükkân,.*• 12 kişi mağaza.*• 3 kişi size/s,
  );
  await phone.seesNo('Sedef Kuyumculuk');

  await phone.press('Ayarlar');
  // The switch is on once the chamber's document has come.
  await expect
    .poll(async () => {
      const { props } = await phone.find('Fiyat paylaşımı herkese açık');
      return props.value ?? props.on;
    })
    .toBe(true);
  await phone.press('Fiyat paylaşımı herkese açık');
  await phone.until(() => info.get('mobil').paylasimHerkese === false);
  await phone.sees('Kapıyı Uygula');
  await phone.type('örn. 1.0.6 · boş = engelleme yok', '1.0');
  await phone.type('Mevcut şifre', accounts.passwords.yonetici);
  await phone.type('Yeni şifre (en az 6 karakter)', 'yeni-sifre');
  await phone.type('Yeni şifre (tekrar)', 'yeni-sifre');
  await phone.press('Şifreyi Değiştir');
  await phone.alert('Değişti', 'Tamam');
  await phone.press('Kapıyı Uygula');
  await phone.alert('Kaydedildi', 'Tamam');
  expect(documents.get('app/config')?.minVersion).toBe('1.0');

  // The renewed token was saved.
  await phone.settle();
  await phone.start('/giris');
  await phone.press('Ayarlar');
  await phone.sees('Yönetici şifresi');
  await phone.press('Tüm cihazlardan çıkış yap');
  await phone.alert('Tüm cihazlardan çıkılsın mı?', 'Tümünden Çık');
  await phone.alert('Çıkış yapıldı', 'Tamam');
  await phone.find('Kullanıcı adı');
});
