/** @jest-environment node */
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call } = testChamber();
const listed = async (): Promise<{ id: number; rehberSira: number | null }[]> =>
  (await call('/api/jewelers')).jewelers;

test('the directory takes any size, and is the demo’s own again afterwards', async () => {
  const demo = await listed();
  // The drop from 500 to 20 checks that made-up shops are removed again, and 0 that an empty list
  // is allowed.
  for (const size of [500, 20, 0, 30]) {
    chamber.world.directory.resize(size);
    const jewelers = await listed();
    expect(new Set(jewelers.map(({ id }) => id)).size).toBe(size);
    expect(chamber.world.documents.get('app/rehber')).toEqual({ jewelers });
  }
  // Takes `rehberSira` off every shop, so `duzelt` has to bring back the places as well as the
  // size, left at 30.
  chamber.world.directory.givePlaces(false);
  chamber.world.duzelt();
  expect(await listed()).toEqual(demo);
});

test('the server’s places stand on every shop, and follow the order and the day', async () => {
  const first = async () => (await listed()).find(({ rehberSira }) => rehberSira === 1)?.id;
  expect((await listed()).filter(({ rehberSira }) => rehberSira === null)).toEqual([]);
  expect(await first()).toBe(4);
  chamber.world.directory.order({ premiumSira: 'takipci' });
  expect(await first()).toBe(2);

  chamber.world.directory.order({ premiumSira: 'donusumlu' });
  const today = await first();
  // Moving the clock isn't enough: places are stored on the shops, and `followClock` has them
  // worked out again.
  chamber.now += 24 * HOUR;
  chamber.world.followClock();
  expect(await first()).not.toBe(today);
});
