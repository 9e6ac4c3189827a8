import { storage } from '@/platform/storage';
import { bill, draft } from './fixtures';
import { ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR, SAHIPLIK_ANAHTAR } from './keys';
import { adisyonSil, deftereYaz, defteriAc, noIlerlet } from './store';

const KEYS = [ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR, SAHIPLIK_ANAHTAR];
const keep = (...bills: object[]) => storage.set(ADISYON_ANAHTAR, JSON.stringify(bills));
const numbers = async (kuyumcu: number) => {
  const { adisyonlar, makbuzNo } = await defteriAc(kuyumcu);
  return [adisyonlar.map((each) => each.makbuzNo), makbuzNo];
};

beforeEach(() => storage.removeMany(KEYS));

test('two jewelers count their own receipts, also when the first has saved none yet', async () => {
  await defteriAc(7);
  await Promise.all([deftereYaz(9, draft(), 1), deftereYaz(9, draft(), 1)]);
  await deftereYaz(7, draft(), 1);
  await noIlerlet(9, 4);
  await noIlerlet(9, 2);
  expect([await numbers(7), await numbers(9)]).toEqual([
    [[1], 2],
    [[2, 1], 4],
  ]);
  expect(await storage.get(MAKBUZ_NO_ANAHTAR)).toBe('4');
});

describe.each(['getMany', 'setMany'] as const)('when %s fails', (call) => {
  test.each([
    ['a save', () => deftereYaz(7, draft(), 1)],
    ['an advance', () => noIlerlet(7, 9)],
    ['a deletion', () => adisyonSil(7, bill(5, 7))],
  ])('%s fails and changes nothing', async (_, change) => {
    await keep(bill(5, 7), bill(8, 9));
    const before = await storage.getMany(KEYS);
    jest.spyOn(storage, call).mockRejectedValueOnce(new Error('disk'));
    await expect(change()).rejects.toThrow('disk');
    expect(await storage.getMany(KEYS)).toEqual(before);
  });
});

test('an adoption that could not be written goes along with the next change', async () => {
  await keep(bill(5, null));
  jest.spyOn(storage, 'setMany').mockRejectedValueOnce(new Error('disk'));
  expect(await numbers(7)).toEqual([[5], 6]);
  await noIlerlet(7, 7);
  expect(await numbers(9)).toEqual([[], 1]);
  expect(await numbers(7)).toEqual([[5], 7]);
});

test('the number of a restored bill does not come back when the bill is deleted', async () => {
  await keep(bill(40, 7));
  await adisyonSil(7, bill(40, 7));
  expect(await numbers(7)).toEqual([[], 41]);
});
