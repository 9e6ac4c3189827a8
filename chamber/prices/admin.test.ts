import { HOUR, testChamber } from '../test-chamber';
import { FEED_PATH, HOURS_PATH, TV_PATH } from './admin-routes';
import { demoHours } from './schedule';

const { chamber, call, login, adminLogin } = testChamber();

async function after(hours: number) {
  chamber.now += hours * HOUR;
  chamber.world.followClock();
  return chamber.world.documents.get('app/prices')?.yayin;
}

test('a stop wins over the hours, counts its minutes from their choice, and ends into the night', async () => {
  const token = await adminLogin();
  const put = (body: object) => call(FEED_PATH, token, body, 'PUT');
  await call(HOURS_PATH, token, { priceHours: { ...demoHours(), enabled: true } }, 'PUT');
  expect(await after(0)).toMatchObject({ durum: 'kapali', acilis: { gun: 'Cuma', saat: '09:30' } });
  await put({ durduruldu: true, neden: 'ozel', mesaj: 'a'.repeat(300), otomatikDk: 0 });
  expect(await after(1)).toMatchObject({ durum: 'durduruldu', mesaj: 'a'.repeat(240) });
  await put({ otomatikDk: 30 });
  await put({ kapaliTabela: false });
  expect(await after(0.25)).toMatchObject({ durum: 'durduruldu' });
  expect(await after(0.25)).toMatchObject({ durum: 'kapali', tabela: false });
  expect(await after(14)).toMatchObject({ durum: 'acik' });
  // Saturday, 15:10
  expect(await after(29)).toMatchObject({
    kapanis: '2026-12-12T11:00:00.000Z',
    acilis: { gun: 'Pazartesi' },
  });
  expect(chamber.world.activity.entries.slice(0, 4).map(({ action }) => action)).toEqual([
    ...Array(3).fill('fiyat-yayini'),
    'fiyat-saati',
  ]);
});

test('bad hours, an own reason without words and a jeweler are refused', async () => {
  const [admin, jeweler] = [await adminLogin(), await login('isiklar')];
  const sunday = { open: true, openTime: '22:00', closeTime: '02:00' };
  const replies = [
    await call(HOURS_PATH, admin, { priceHours: { ...demoHours(), sunday } }, 'PUT'),
    await call(FEED_PATH, admin, { durduruldu: true, neden: 'ozel', mesaj: '<>' }, 'PUT'),
    await call(FEED_PATH, jeweler, { durduruldu: true }, 'PUT'),
    await call(HOURS_PATH, jeweler, { priceHours: demoHours() }, 'PUT'),
    await call(TV_PATH, jeweler, { panoDovizBandi: false }, 'PUT'),
  ];
  expect(replies.map(({ http }) => http)).toEqual([400, 400, 403, 403, 403]);
  expect(await after(0)).toMatchObject({ durum: 'acik' });
});
