import { fakeServer } from '@/core/api/fake-server';
import { sunucuGrubu } from '@/core/goldday/group';
import { sample } from '@/core/goldday/sample';
import { ortakTazele } from '@/shell/goldday/copies';
import { gunleriOku } from '@/shell/goldday/list';
import { emptyPhone, putGroups } from '@/shell/goldday/test-phone';
import { yedekUygula } from './apply';

jest.mock('@/platform/documents/documents', () => ({ documents: null }));

beforeEach(emptyPhone);

test('a refresh that is waiting for the server brings no old group back after a restore', async () => {
  await putGroups(sample({ id: 'eski', ortak: { kod: 'abcdefgh', guncelleme: 1 } }));
  fakeServer({ body: { grup: sunucuGrubu(sample()), guncelleme: 2 } });
  const server = globalThis.fetch;
  const asked = new Promise<() => void>((heard) => {
    globalThis.fetch = (...request: Parameters<typeof fetch>) =>
      new Promise((answer) => heard(() => answer(server(...request))));
  });

  const refresh = ortakTazele();
  const answer = await asked;
  const veri = { altinGunleri: [sample({ id: 'yedekten' })] };
  const restore = yedekUygula({ olusturma: null, atlanan: 0, veri });
  // The played storage needs no timer: a restore that didn't wait would be over by now.
  await new Promise((next) => setTimeout(next));
  answer();
  await Promise.all([refresh, restore]);

  expect((await gunleriOku()).map(({ id }) => id)).toEqual(['yedekten']);
});
