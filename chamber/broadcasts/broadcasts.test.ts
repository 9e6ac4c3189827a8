import { EVENING, HOUR, testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();
const MESSAGE = { title: 'Bayram', body: 'Kutlu olsun' };

async function start() {
  const token = await adminLogin();
  const { documents } = chamber.world;
  documents.set('pushTokens/a', { token: 'a', duyuru: true, gunluk: true, fiyat: false, kanallar: true });
  documents.set('pushTokens/b', { token: 'b', duyuru: false, gunluk: false, fiyat: true });
  return (islem: string, fields = {}) => call('/yonetim', token, { islem, ...fields });
}

function receivedBy(hours: number) {
  chamber.now = EVENING + hours * HOUR;
  chamber.world.followClock();
  return chamber.world.broadcasts.sent.flatMap(({ pushes }) =>
    pushes.map((push) => `${push.token} ${push.channelId}`),
  );
}

test('a scheduled push goes out once at its moment, unless it was cancelled', async () => {
  const operate = await start();
  expect((await operate('zamanla', { ...MESSAGE, zaman: EVENING - 1 })).http).toBe(400);
  expect((await operate('zamanla', { ...MESSAGE, zaman: EVENING + HOUR, yol: '/ayarlar' })).http).toBe(400);
  const kept = await operate('zamanla', { ...MESSAGE, zaman: EVENING + HOUR });
  const cancelled = await operate('zamanla', { ...MESSAGE, title: 'Seyran', zaman: EVENING + HOUR });
  await operate('zamanliIptal', { id: cancelled.id });
  expect([receivedBy(0.9), receivedBy(1), receivedBy(2)]).toEqual([[], ['a duyuru'], ['a duyuru']]);
  expect((await operate('zamanliListe')).liste).toHaveLength(1);
  expect((await operate('zamanliIptal', { id: kept.id })).http).toBe(404);
});

test('a push that arrives again within a minute was repeated by the connection, and goes out once', async () => {
  const operate = await start();
  const send = () => operate('bildirimGonder', MESSAGE);
  expect([await send(), await send()]).toMatchObject([{ adet: 1 }, { adet: 1 }]);
  expect(receivedBy(0)).toEqual(['a duyuru']);
  expect(receivedBy(0.02)).toHaveLength(1);
  await send();
  expect(receivedBy(0.02)).toHaveLength(2);
});

test('what was scheduled and cancelled can be scheduled again at once', async () => {
  const operate = await start();
  const schedule = () => operate('zamanla', { ...MESSAGE, zaman: EVENING + HOUR });
  await operate('zamanliIptal', { id: (await schedule()).id });
  const { id } = await schedule();
  expect(await schedule()).toMatchObject({ id });
  expect((await operate('zamanliListe')).liste).toContainEqual(expect.objectContaining({ id }));
});

test('the summary keeps its time and rests with the publication; price pushes take the chosen sound', async () => {
  const operate = await start();
  await operate('gunlukAyarla', { gun: 'hafta', acik: true, saat: '11:00' });
  await operate('sesAyarla', { ses: 'gong' });
  expect((await operate('sesAyarla', { ses: 'davul' })).http).toBe(400);
  // Friday 10:40, 11:10 and 11:40.
  expect([receivedBy(16), receivedBy(16.5), receivedBy(17)]).toEqual([[], ['a gunluk'], ['a gunluk']]);
  expect(chamber.world.broadcasts.lastSummary).toMatchObject({
    adet: 1,
    metin: expect.stringContaining('Çeyrek'),
  });
  chamber.world.broadcasts.sendPrices();
  chamber.world.prices.yayinDurdur();
  expect(receivedBy(41)).toEqual(['a gunluk', 'b fiyat_gong']);
});

test('a message to jewelers reaches phones with their shop’s key, which is a new one once a login was ended', async () => {
  const operate = await start();
  const key = async () =>
    (await call('/api/jeweler/olay-anahtari', await login('isiklar'))).anahtar as string;
  const { documents, broadcasts } = chamber.world;
  const old = await key();
  documents.set('pushTokens/shop', { token: 'shop', duyuru: true, kuyumcu: true, kuyumcuAnahtar: old });
  documents.set('pushTokens/stranger', { token: 'stranger', duyuru: true, kuyumcu: true });
  const receivers = async () => {
    // The same push within a minute would count as a repeated request.
    chamber.now += 120_000;
    await operate('bildirimGonder', { ...MESSAGE, kitle: 'kuyumcu' });
    return broadcasts.sent.at(-1)?.pushes.map(({ token }) => token);
  };
  expect(await receivers()).toEqual(['shop']);
  await call('/api/jeweler/users/2', await login('isiklar'), undefined, 'DELETE');
  expect([await key(), await receivers()]).toEqual([expect.not.stringMatching(old), []]);
});
