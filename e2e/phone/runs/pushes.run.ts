import type { Chamber } from '../../../chamber/server';
import { Notifications } from '../native/notifications';
import type { Phone } from '../phone';
import { expect, test } from '../test';

const TOKEN = 'ExpoPushTokenManager.getDevicePushTokenAsync';

async function setAlarm(phone: Phone, esik = '90.000') {
  await phone.type('Alarm fiyatı, satış tarafı, lira', esik);
  await phone.press('Alarm kur');
}

/** Sets an alarm while the phone gives no token, and lets every limit pass. */
async function setOwedAlarm(phone: Phone) {
  await phone.start('/urun/ATA');
  await setAlarm(phone);
  await phone.settle(14_000);
  await phone.sees('Alarm kaydedildi — bağlantı gelince sunucuya iletilecek');
  await phone.settle(120_000);
}

const registrations = ({ world }: Chamber) => world.pushes.registrations().map(([, record]) => record);
const withAlarm = [{ alarmlar: [{ kod: 'ATA', esik: 90_000 }] }];

test('an alarm reaches the push service under the phone’s own token', async ({ phone, chamber, os }) => {
  await phone.start('/urun/ATA');
  await setAlarm(phone);
  await phone.sees(/^Alarm kur(uldu|ulamadı)/);
  const { token } = phone.use(Notifications);
  expect(registrations(chamber)).toMatchObject([{ ...withAlarm[0], token, platform: os, tip: 'fcm' }]);
});

test('after a refused token the next alarm asks the phone again', async ({ phone, chamber }) => {
  const mend = phone.calls.fail(TOKEN);
  await phone.start('/urun/ATA');
  await setAlarm(phone);
  await phone.sees('Alarm kurulamadı');
  mend();
  await setAlarm(phone);
  await phone.sees('Alarm kuruldu ✓');
  expect(registrations(chamber)).toMatchObject(withAlarm);
});

test('a token that comes after the limit still carries the alarm', async ({ phone, chamber }) => {
  const release = phone.calls.hang(TOKEN);
  await setOwedAlarm(phone);
  expect(registrations(chamber)).toEqual([]);
  release();
  // It is this token that counts: another request would be as slow.
  phone.calls.hang(TOKEN);
  await expect.poll(() => registrations(chamber)).toMatchObject(withAlarm);
});

test('a registration that is owed is made on the return to the app, once', async ({ phone, chamber }) => {
  let silent = true;
  phone.calls.hang(TOKEN, { with: () => silent });
  await setOwedAlarm(phone);
  silent = false;
  phone.toBackground();
  phone.toForeground();
  await expect.poll(() => registrations(chamber)).toMatchObject(withAlarm);

  const asked = phone.calls.to(TOKEN).length;
  phone.toBackground();
  phone.toForeground();
  await phone.settle();
  expect(phone.calls.to(TOKEN)).toHaveLength(asked);
});

test('an alarm that a newer rate has reached, so that it will not ring, is not called set', async ({
  phone,
  chamber,
}) => {
  const { rates } = chamber.world;
  await phone.start('/doviz/USDTRY');
  const shown = rates.published('USDTRY')!.satis;
  rates.sicra({ USDTRY: shown + 0.1 });
  await phone.type('Alarm fiyatı, satış tarafı, lira', (shown + 0.05).toFixed(3).replace('.', ','));
  await phone.press('Alarm kur');
  await phone.sees(/^Alarm kuruldu|^Fiyat zaten/);
  expect(phone.shows('Fiyat zaten bu değerin üstünde')).toBe(true);
});

test('a permission that was given in the phone’s settings registers the phone on the return', async ({
  phone,
  chamber,
}) => {
  const notifications = phone.use(Notifications);
  notifications.permission = 'denied';
  await phone.start();
  await phone.settle();
  phone.toBackground();
  notifications.permission = 'granted';
  phone.toForeground();
  await phone.settle();
  expect(registrations(chamber)).toMatchObject([{ gunluk: true }]);
});
