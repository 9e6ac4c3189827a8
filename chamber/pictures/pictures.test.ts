import Jimp from 'jimp-compact';
import { testChamber } from '../test-chamber';

const { chamber, login } = testChamber();

const bytesOf = async (url: string) => Buffer.from(await (await fetch(url)).arrayBuffer());

async function upload(token: string, bytes: Buffer) {
  const body = new FormData();
  body.append('image', new Blob([new Uint8Array(bytes)], { type: 'image/png' }), '../../ad');
  const headers = { Authorization: `Bearer ${token}` };
  const response = await fetch(`${chamber.url}/api/jeweler/upload`, { method: 'POST', headers, body });
  return { http: response.status, ...(await response.json()) };
}

test('an upload is told by its content, named by the chamber, and served whole and resized', async () => {
  const photo = await bytesOf(`${chamber.url}/uploads/hikaye-bilezik.jpg`);
  const { url } = await upload(await login('oztasli'), photo);
  expect(url).toMatch(new RegExp(`^${chamber.url}/uploads/[0-9a-f]{16}\\.jpg$`));
  expect((await bytesOf(url)).equals(photo)).toBe(true);

  const small = await fetch(url.replace('/uploads/', '/uploads-boy/200/'));
  expect(small.headers.get('access-control-allow-origin')).toBe('*');
  const { bitmap } = await Jimp.read(Buffer.from(await small.arrayBuffer()));
  expect([bitmap.width, bitmap.height]).toEqual([200, 400]);
});

test('whatever is no picture, or comes without a login, is refused', async () => {
  const token = await login('oztasli');
  expect((await upload(token, Buffer.from('<svg/>'))).http).toBe(415);
  expect((await upload(token, Buffer.from('ffd8ff00', 'hex'))).http).toBe(415);
  // A head that tells of 100 million pixels.
  const huge = Buffer.concat([
    Buffer.from('89504e470d0a1a0a0000000d49484452', 'hex'),
    Buffer.from('0000271000002710', 'hex'),
  ]);
  expect((await upload(token, huge)).http).toBe(413);
  expect((await upload('x', Buffer.from(''))).http).toBe(401);
  for (const path of ['uploads/..%2Fsubject.ts', 'uploads/yok.jpg', 'uploads-boy/201/hikaye-kupe.jpg'])
    expect((await fetch(`${chamber.url}/${path}`)).status).toBe(404);
});
