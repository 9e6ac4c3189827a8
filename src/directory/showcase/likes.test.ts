import { act, renderHook } from '@testing-library/react-native';
import { urunBegen } from '@/core/api/public';
import { sleep } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { useBegeniler } from './likes';

jest.mock('@/core/api/public', () => ({ urunBegen: jest.fn() }));

const KEY = 'tavu_begeniler';
const burma = { id: 1, name: 'Burma', likes: 4 };
const kolye = { id: 2, name: 'Kolye' };
const settled = (step?: () => unknown) =>
  act(async () => {
    step?.();
    await sleep(0);
  });
const saved = async () => JSON.parse((await storage.getMany([KEY]))[KEY]!);

async function openPage() {
  const { result } = await renderHook(() => useBegeniler('7'));
  await settled();
  return result;
}

beforeEach(async () => {
  jest.mocked(urunBegen).mockReset().mockResolvedValue(null);
  await storage.setMany({ [KEY]: '{"9":true}' });
  // The marks outlive a test; a page that opens takes over what is stored.
  await openPage();
});

test('two open pages add to one map, and a like that did not reach the server stays', async () => {
  const [below, above] = [await openPage(), await openPage()];
  await settled(() => above.current.begen(burma));
  await settled(() => below.current.begen(kolye));
  expect(await saved()).toEqual({ 9: true, 1: true, 2: true });
  expect([below.current.begendim(burma), above.current.begeniSayisi(burma)]).toEqual([true, 5]);

  await settled(() => above.current.begen(kolye));
  expect(urunBegen).toHaveBeenLastCalledWith('7', 2, -1);
  expect([(await saved())[2], above.current.begeniSayisi(kolye)]).toEqual([false, 0]);
});

test.each(['getMany', 'setMany'] as const)('no like is lost while %s fails', async (step) => {
  const failing = jest.spyOn(storage, step).mockRejectedValue(new Error('full'));
  const page = await openPage();
  await settled(() => page.current.begen(burma));
  failing.mockRestore();
  expect([page.current.begendim(burma), await saved()]).toEqual([true, { 9: true }]);
  await settled(() => page.current.begen(kolye));
  expect(await saved()).toEqual({ 9: true, 1: true, 2: true });
});

test('a late "deduped" takes back only its own heart', async () => {
  const page = await openPage();
  let answer = (_: { likes: number; deduped: boolean }) => {};
  jest.mocked(urunBegen).mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await settled(() => page.current.begen(burma));
  await settled(() => page.current.begen(kolye));
  await settled(() => answer({ likes: 40, deduped: true }));
  expect(await saved()).toEqual({ 9: true, 1: false, 2: true });
  expect(page.current.begeniSayisi(burma)).toBe(40);
});
