/** @jest-environment node */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startChamber } from './server';
import { testChamber } from './test-chamber';

let webDir: string;
const { chamber } = testChamber(() => ({ webDir }));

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

test('knows its address, and lets an app of another origin ask for endpoints and pages', async () => {
  expect(chamber.world.address).toBe(chamber.url);
  const told = await startChamber({ address: 'http://192.168.1.20:8787' });
  await told.close();
  expect(told.world.address).toBe('http://192.168.1.20:8787');

  expect((await fetch(`${chamber.url}/indir`)).headers.get('access-control-allow-origin')).toBe('*');
  const headers = { 'Access-Control-Request-Headers': 'authorization, x-anahtar' };
  const preflight = await fetch(`${chamber.url}/api/contact`, { method: 'OPTIONS', headers });
  expect(preflight.headers.get('access-control-allow-headers')).toBe('authorization, x-anahtar');
});

test('the film comes in the pieces asked for, and none from beyond its end', async () => {
  const ask = async (range: string) => {
    const response = await fetch(`${chamber.url}/video/tanitim-2.0.mp4`, { headers: { Range: range } });
    return [
      response.status,
      response.headers.get('content-range'),
      (await response.arrayBuffer()).byteLength,
    ];
  };
  const size = Number((await ask(''))[2]);
  expect(await ask('bytes=0-1')).toEqual([206, `bytes 0-1/${size}`, 2]);
  expect(await ask(`bytes=${size - 1}-${size + 9}`)).toEqual([
    206,
    `bytes ${size - 1}-${size - 1}/${size}`,
    1,
  ]);
  expect(await ask(`bytes=${size}-`)).toEqual([416, `bytes */${size}`, 0]);
  expect(await ask('bytes=9-2')).toEqual([200, null, size]);
});
