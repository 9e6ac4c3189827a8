/** @jest-environment node */
import { request as rawRequest } from 'node:http';
import { testChamber } from '../test-chamber';

const { chamber, call } = testChamber();

test('only this machine’s own control page presses the switches', async () => {
  const { port } = new URL(chamber.url);
  const press = (headers: Record<string, string>) =>
    new Promise<number | undefined>((done, fail) => {
      const request = rawRequest(
        {
          port,
          host: '127.0.0.1',
          path: '/kumanda',
          method: 'POST',
          headers: { 'Content-Type': 'application/x-www-form-urlencoded', ...headers },
        },
        (response) => done(response.resume().statusCode),
      );
      request
        .on('error', fail)
        .end(String(new URLSearchParams({ grup: 'Fiyat yayını', dugme: 'Ara: kaynak' })));
    });
  expect(await press({ Origin: 'https://baska.example' })).toBe(403);
  expect(await press({ Host: `baska.example:${port}` })).toBe(403);
  expect(chamber.world.prices.board.publication.durum).toBe('acik');
  expect(await press({ Origin: chamber.url })).toBe(303);
  expect(chamber.world.prices.board.publication.durum).toBe('durduruldu');
});

const submit = (fields: Record<string, string>) =>
  fetch(`${chamber.url}/kumanda`, { method: 'POST', body: new URLSearchParams(fields) });

test('every switch has a name of its own and can be pressed, and one button puts the prices right', async () => {
  const all = chamber.world
    .switches()
    .flatMap(({ title, switches = [] }) => switches.map(({ label }) => ({ grup: title, dugme: label })));
  expect(new Set(all.map((each) => JSON.stringify(each))).size).toBe(all.length);
  for (const each of all)
    expect({ ...each, status: (await submit(each)).status }).toEqual({ ...each, status: 200 });
  await submit({ grup: 'Hepsi', dugme: 'Her şeyi düzelt' });
  expect(await call('/api/prices')).toMatchObject({ http: 200, eski: false, yayin: { durum: 'acik' } });
});

test('a typed price is published, unless it is no price', async () => {
  for (const satis of ['45000', '1e999', '-1'])
    await submit({ grup: 'Elle fiyat', dugme: 'Yayınla', urun: 'ATA', satis });
  expect((await call('/api/prices')).prices).toContainEqual(
    expect.objectContaining({ id: 'ATA', sell: 45_000 }),
  );
});
