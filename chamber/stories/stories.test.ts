import type { HikayeAkisi } from '@/core/stories/feed';
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();

const OWN = '/api/jeweler/stories';
const feed = (): Promise<HikayeAkisi> => call('/api/stories');
const keys = async () => (await feed()).gruplar.map(({ anahtar }) => anahtar);
const story = (fields = {}) => ({
  baslik: 'Yeni',
  gorsel: `${chamber.url}/uploads/hikaye-kupe.jpg`,
  dugmeler: ['wa'],
  ...fields,
});

test('a story is live at once, behind the premium shops, uses the quota and ends after 24 hours', async () => {
  const token = await login('oztasli');
  const { id } = await call(OWN, token, story());
  expect(await keys()).toEqual(['oda', 'yenilik', ...[1, 2, 3, 5, 9, 10].map((n) => `kuyumcu-${n}`)]);
  expect(JSON.stringify(await feed())).not.toMatch(/sayac|durum|cihaz/);
  expect((await call(OWN, token, story({ baslik: 'İkinci' }))).http).toBe(409);
  const sonrakiHak = new Date(chamber.now + 24 * HOUR).toISOString();
  expect(await call(OWN, token)).toMatchObject({ acik: true, sinir: 1, kalanHak: 0, sonrakiHak });
  expect((await call(`${OWN}/${id}`, await login('isiklar'), undefined, 'DELETE')).http).toBe(404);

  chamber.now += 24 * HOUR;
  expect(await keys()).toEqual(['oda', 'yenilik']);
  expect(await call(OWN, token)).toMatchObject({ kalanHak: 1, hikayeler: [{ durum: 'bitti' }] });
});

test('the chamber checks the fields and the package itself', async () => {
  const token = await login('isiklar');
  for (const fields of [
    { baslik: ' ' },
    { baslik: 'a'.repeat(81) },
    { kampanya: 'a'.repeat(61) },
    { gorsel: 'https://baska.example/uploads/hikaye-kupe.jpg' },
    { dugmeler: ['eposta'] },
    { etiket: { kod: 'ATA', miktar: 0 } },
    { etiket: { kod: 'YOK', miktar: 1 } },
    { etiket: { kod: '22_AYAR', miktar: 1, fark: -5000 } },
  ])
    expect([fields, (await call(OWN, token, story(fields))).http]).toEqual([fields, 400]);
  chamber.world.stories.notInPackage = true;
  expect((await call(OWN, token, story())).http).toBe(403);
  expect((await call('/api/admin/stories', token)).http).toBe(403);
});

test('a device counts once for views and likes', async () => {
  const token = await login('oztasli');
  const { id } = await call(OWN, token, story());
  for (const event of 'a:gor a:gor b:gor a:begen a:begen b:begen b:begen_geri a:wa a:wa'.split(' ')) {
    const [cihaz, olay] = event.split(':');
    await call(`/api/stories/${id}/olay`, null, { olay, cihaz });
  }
  const { hikayeler, istatistik } = await call(OWN, token);
  expect(hikayeler[0].sayac).toEqual({ gor: 2, begen: 1, wa: 2, ara: 0, magaza: 0 });
  expect(istatistik.hafta).toMatchObject({ hikaye: 1, kisi: 2, gor: 2 });
  expect(istatistik.gunler.at(-1)).toEqual({ gun: '2026-12-10', gor: 2 });
});

test('only followers who want stories are told', async () => {
  const { documents, stories } = chamber.world;
  documents.set('pushTokens/a', { token: 'a', hikaye: true, takip: ['5'], kanallar: true });
  documents.set('pushTokens/b', { token: 'b', hikaye: false, takip: ['5'] });
  documents.set('pushTokens/c', { token: 'c', hikaye: true, takip: ['1'] });
  await call(OWN, await login('oztasli'), story());
  expect(stories.pushes).toMatchObject([
    { token: 'a', channelId: 'takip', data: { yol: '/hikaye?bas=kuyumcu-5' } },
  ]);
});

test('the summary follows what was published today, from yesterday’s last board', async () => {
  const publish = (sell: number) => chamber.world.prices.fiyatYayinla({ '24_AYAR': { sell } });
  publish(7000);
  chamber.now += 18 * HOUR;
  for (const sell of [7100, 6900, 7050]) publish(sell);
  const { ozet } = await feed();
  expect(ozet?.seri).toEqual([7000, 7100, 6900, 7050]);
  expect(ozet?.urunler).toContainEqual(expect.objectContaining({ id: '24_AYAR', satis: 7050, fark: 50 }));
});

test('a hidden summary is followed by the next day’s', async () => {
  expect((await feed()).ozet?.id).toBe('ozet-2026-12-10');
  await call('/api/admin/stories/ozet', await adminLogin(), { bugunGizli: true });
  expect((await feed()).ozet).toBeNull();
  chamber.now += 6 * HOUR;
  expect((await feed()).ozet?.id).toBe('ozet-2026-12-11');
});

test('reports count once a device, and three take a jeweler’s story to the admin, never the chamber’s', async () => {
  const { id } = await call(OWN, await login('oztasli'), story());
  const own = chamber.world.stories.live().find(({ tur }) => tur === 'oda')?.id;
  const report = (which: unknown, cihaz: string) =>
    call(`/api/stories/${which}/bildir`, null, { cihaz, neden: 'Yanıltıcı' });
  for (const cihaz of ['a', 'a', 'a', 'b']) await report(id, cihaz);
  expect((await report(id, '')).http).toBe(400);
  expect(await keys()).toContain('kuyumcu-5');

  await report(id, 'c');
  for (const cihaz of ['a', 'b', 'c']) await report(own, cihaz);
  expect(await keys()).not.toContain('kuyumcu-5');
  expect((await call('/api/admin/stories', await adminLogin())).hikayeler).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ id, durum: 'askida', sikayet: 3 }),
      expect.objectContaining({ id: String(own), durum: 'yayinda', sikayet: 3 }),
    ]),
  );
});
