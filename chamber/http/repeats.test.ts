/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber, call, adminLogin } = testChamber();
const JEWELERS = '/api/admin/jewelers';

test('a year is sold once, whichever admin asks at the same moment, and anew by one who has read since', async () => {
  const first = await adminLogin();
  chamber.now += 1000;
  const second = await adminLogin();
  const premium = chamber.world.members.jewelers.get(1)!;
  const year = () => new Date(premium.membershipExpiresAt!).getFullYear();
  const before = year();
  const sold: number[] = [];
  for (const admin of [first, first, second]) {
    await call(`${JEWELERS}/1/renew`, admin, undefined, 'PUT');
    sold.push(year() - before);
  }
  await call(JEWELERS, first);
  await call(`${JEWELERS}/1/renew`, first, undefined, 'PUT');
  expect([...sold, year() - before]).toEqual([1, 1, 1, 2]);
});

test('what is made new is made once, also while the first request is at it; a refusal binds nobody', async () => {
  const admin = await adminLogin();
  const add = (name: string) => call(JEWELERS, admin, { name, membership: 'standart' });
  const [one, again] = await Promise.all([add('Güneş Sarraf'), add('Güneş Sarraf')]);
  expect(again).toEqual(one);
  expect(await call('/api/jeweler/login', null, one.credentials)).toMatchObject({ http: 200 });
  expect([await add('Işıklar Kuyumculuk'), await add('Işıklar Kuyumculuk')]).toMatchObject([
    { http: 409 },
    { http: 409 },
  ]);

  const publish = () => call('/api/admin/announcements', admin, { title: 'Genel kurul', audience: 'public' });
  const ids = [await publish(), await publish()].map(({ announcement }) => announcement.id);
  await call('/api/admin/announcements', admin);
  ids.push((await publish()).announcement.id);
  expect(ids.map((id) => id - ids[0])).toEqual([0, 0, 1]);
});
