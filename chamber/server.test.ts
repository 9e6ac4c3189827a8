/** @jest-environment node */
import './testing';
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request as rawRequest } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { trTakvimGunu } from '@/core/base/clock';
import { type Chamber, startChamber } from './server';

/** Thursday, 18:40 in Turkey. */
const EVENING = Date.parse('2026-12-10T15:40:00Z');
const HOUR = 3_600_000;

let chamber: Chamber;
let now: number;
let webDir: string;

beforeAll(async () => {
  webDir = await mkdtemp(join(tmpdir(), 'chamber.web-'));
  await mkdir(join(webDir, '_expo/static/js'), { recursive: true });
  await writeFile(join(webDir, 'index.html'), '<!doctype html><div id="root"></div>');
  await writeFile(join(webDir, '_expo/static/js/app-1.js'), `/* ${'ş'.repeat(2000)} */`);
  await writeFile(`${webDir}-gizli.txt`, 'gizli');
});

afterAll(async () => {
  await rm(webDir, { recursive: true });
  await rm(`${webDir}-gizli.txt`);
});

beforeEach(async () => {
  now = EVENING;
  chamber = await startChamber({
    webDir,
    now: () => now,
    passwords: { kuyumcu: 'altin-gun', yonetici: 'oda-baskani' },
  });
});

afterEach(() => chamber.close());

async function call(path: string, token?: string | null, body?: object, method = body ? 'POST' : 'GET') {
  const response = await fetch(chamber.url + path, {
    method,
    headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
    body: body && JSON.stringify(body),
  });
  return { http: response.status, ...(await response.json()) };
}

const login = async (username: string, password = 'altin-gun') =>
  (await call('/api/jeweler/login', null, { username, password })).token as string;
const adminLogin = async () =>
  (
    await call('/api/admin/login', null, {
      username: 'yonetici',
      password: 'oda-baskani',
      from: 'superadmin',
    })
  ).token as string;

const REVOKED = { http: 401, status: false, code: 'SESSION_REVOKED' };

test('the price document tells each state of the publication, and the opening day in today’s words', async () => {
  const { world } = chamber;
  const yayin = async () => (await call('/api/prices')).yayin;
  expect(await yayin()).toEqual({ durum: 'acik', tabela: true });

  world.yayinDurdur({ neden: 'oynak', alarmDurdur: false, otomatikAc: now + HOUR });
  expect(await yayin()).toMatchObject({ durum: 'durduruldu', neden: 'oynak', alarmDurdur: false });
  now += HOUR;
  world.followClock();
  expect(await yayin()).toMatchObject({ durum: 'acik' });

  world.yayinKapat({ tabela: false });
  expect(await yayin()).toMatchObject({ tabela: false, acilis: { gun: 'Cuma', saat: '09:30', ne: 'yarin' } });
  now += 5 * HOUR; // past midnight in Turkey
  world.followClock();
  expect((await yayin()).acilis.ne).toBe('bugun');
  expect(world.documents.get('app/prices')?.yayin).toEqual(await yayin());

  now = EVENING + 48 * HOUR; // a Saturday evening: Sunday stays closed
  world.yayinKapat();
  expect((await yayin()).acilis).toEqual({ gun: 'Pazartesi', saat: '09:30', ne: 'gun' });
});

test('a price set by hand moves on with the market', async () => {
  const { board } = chamber.world;
  const sell = () => board.rows().find(({ id }) => id === 'ATA')?.sell ?? 0;
  const rule = sell();
  chamber.world.fiyatYayinla({ ATA: { sell: rule + 500 } });
  expect(sell()).toBe(rule + 500);
  board.moveTo(board.pureGram * 1.01);
  expect(sell()).toBeGreaterThan(rule + 500);
});

test('answers go wrong the way they were told to', async () => {
  const get = () => fetch(`${chamber.url}/api/prices`, { signal: AbortSignal.timeout(400) });
  chamber.world.ariza('/api/prices', { tur: 'yarim' });
  const stalled = await get();
  expect(stalled.status).toBe(200);
  await expect(stalled.text()).rejects.toMatchObject({ name: 'TimeoutError' });
  chamber.world.ariza('/api/prices', { tur: 'kesik' });
  await expect(get().then((response) => response.text())).rejects.toThrow('terminated');
  chamber.world.ariza('/api/prices', { tur: 'html' });
  expect((await get()).headers.get('content-type')).toContain('text/html');
  chamber.world.ariza('/', { tur: 'durum', durum: 503 });
  chamber.world.ariza('/api/prices', null);
  expect((await get()).status).toBe(503);
  chamber.world.duzelt();
  expect((await get()).status).toBe(200);
});

test('a jeweler’s new password ends the other sessions of that login only', async () => {
  const [phone, tablet, staff] = [await login('isiklar'), await login('isiklar'), await login('isiklarayse')];
  const renewed = await call('/api/jeweler/change-password', phone, {
    currentPassword: 'altin-gun',
    newPassword: 'yeni-sifre',
  });
  expect(renewed.token).not.toBe(phone);
  expect(await call('/api/jeweler/me', renewed.token)).toMatchObject({
    isMain: true,
    paket: { ad: 'premium' },
  });
  expect(await call('/api/jeweler/me', phone)).toMatchObject(REVOKED);
  expect(await call('/api/jeweler/me', tablet)).toMatchObject(REVOKED);
  expect(await call('/api/jeweler/me', staff)).toMatchObject({ isMain: false, perms: { magaza: false } });
  expect(await login('isiklar')).toBeUndefined();

  chamber.world.jetonIptal(staff);
  expect(await call('/api/jeweler/me', staff)).toMatchObject(REVOKED);
});

test('the first login is set up once, with the consents it needs', async () => {
  const token = await login('ustaoglu');
  const setUp = (consents: object, jeton = token) =>
    call('/api/jeweler/complete-setup', jeton, { newPassword: 'yeni-sifre', consents });
  expect(await setUp({ kvkk: true })).toMatchObject({ http: 400 });
  const { token: renewed } = await setUp({ kvkk: true, terms: true });
  expect(await setUp({ kvkk: true, terms: true }, renewed)).toMatchObject({ http: 409 });
  expect(await call('/api/jeweler/me', renewed)).toMatchObject({ mustChangePassword: false });
});

test('no token opens what its owner may not do', async () => {
  const jeweler = await login('cinaralti');
  const admin = await adminLogin();
  const [head, body = '', signature] = jeweler.split('.');
  const forged = JSON.stringify({
    ...JSON.parse(Buffer.from(body, 'base64url').toString()),
    jewelerId: 1,
    id: 1,
  });
  const table: [string, string | null, object | undefined, object][] = [
    ['/api/jeweler/me', null, undefined, { http: 401, message: 'Token yok' }],
    [
      '/api/jeweler/me',
      `${head}.${Buffer.from(forged).toString('base64url')}.${signature}`,
      undefined,
      { http: 401, message: 'Geçersiz token' },
    ],
    ['/api/jeweler/me', admin, undefined, { http: 403 }],
    ['/api/admin/jewelers/1/vekil', jeweler, {}, { http: 403 }],
    ['/api/admin/jewelers/99/vekil', admin, {}, { http: 404 }],
  ];
  for (const [path, token, sent, expected] of table)
    expect(await call(path, token, sent)).toMatchObject(expected);
  const change = { password: 'yeni-sifre', currentPassword: 'oda-baskani' };
  expect(await call('/api/admin/users/2/password', admin, change, 'PUT')).toMatchObject({ http: 403 });
  expect(
    await call('/api/admin/login', null, {
      username: 'sekreter',
      password: 'oda-baskani',
      from: 'superadmin',
    }),
  ).toMatchObject({ http: 403, message: expect.stringContaining('bu panelden giriş yapamaz') });
});

test('a proxy session may look but not change the password, and ends with the admin’s own', async () => {
  const admin = await adminLogin();
  const { token, jeweler } = await call('/api/admin/jewelers/2/vekil', admin, {});
  expect(jeweler.name).toBe('Çınaraltı Altın');
  expect(await call('/api/jeweler/me', token)).toMatchObject({ vekil: true, jeweler: { id: 2 } });
  expect(
    await call('/api/jeweler/change-password', token, { currentPassword: 'x', newPassword: 'yeni-sifre' }),
  ).toMatchObject({ http: 403 });
  await call('/api/admin/logout', admin, {});
  expect(await call('/api/jeweler/me', token)).toMatchObject({ http: 401, message: 'Vekalet geçersiz' });
});

test('past prices lead day by day to today’s board', async () => {
  const { data } = await call('/api/prices/history/range?days=3');
  expect(data.map(({ date }: { date: string }) => date)).toEqual(['2026-12-08', '2026-12-09', '2026-12-10']);
  expect(data[2].prices).toEqual((await call('/api/prices')).prices);
  const { entries } = await call(`/api/prices/history?date=${trTakvimGunu(now - 24 * HOUR)}`);
  expect(entries[0].time).toBe('09:30');
  expect(entries.at(-1)).toEqual({ time: '18:30', prices: data[1].prices });
  expect((await call('/api/prices/history?date=2030-01-01')).entries).toEqual([]);
  expect((await call('/api/prices/history/range?days=366')).data).toHaveLength(366);
});

test('the directory hides management accounts', async () => {
  const { jewelers } = await call('/api/jewelers');
  expect(jewelers).toHaveLength(16);
  expect(chamber.world.documents.get('app/rehber')).toEqual({ jewelers });
});

test('serves the browser app, its hashed files for ever, and nothing beside its folder', async () => {
  for (const path of ['/', '/magaza/12']) {
    const page = await fetch(chamber.url + path);
    expect(await page.text()).toContain('id="root"');
    expect(page.headers.get('cache-control')).toBe('no-cache');
  }
  const script = await fetch(`${chamber.url}/_expo/static/js/app-1.js`, {
    headers: { 'Accept-Encoding': 'gzip, br' },
  });
  expect(script.headers.get('cache-control')).toContain('immutable');
  expect(script.headers.get('content-encoding')).toBe('br');
  expect(await script.text()).toContain('şş');
  for (const path of ['/yok.js', `/..%2F${webDir.split('/').pop()}-gizli.txt`, '/%00.txt'])
    expect((await fetch(chamber.url + path)).status).toBe(404);
});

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
      request.on('error', fail).end('dugme=0.1');
    });
  expect(await press({ Origin: 'https://baska.example' })).toBe(403);
  expect(await press({ Host: `baska.example:${port}` })).toBe(403);
  expect(chamber.world.board.publication.durum).toBe('acik');
  expect(await press({ Origin: chamber.url })).toBe(303);
  expect(chamber.world.board.publication.durum).toBe('durduruldu');
});
