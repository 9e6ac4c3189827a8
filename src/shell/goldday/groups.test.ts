import { fakeServer } from '@/core/api/fake-server';
import { katilimciMi } from '@/core/goldday/group';
import { mark, sample } from '@/core/goldday/sample';
import { STAND_IN_KEYS } from '@/platform/notifications/notification-stand-in';
import { notifications } from '@/platform/notifications/notifications';
import { storage } from '@/platform/storage';
import { getirdiDegistir, gunKaydet, gunleriDegistirIc, gunSil, hatirlatmalariTazele } from './groups';
import { gunleriEksiksizOku, gunleriOku, sirala } from './list';
import {
  atRest,
  breakCall,
  CALLS,
  cevap,
  emptyPhone,
  mend,
  putGroups,
  scheduledIds,
  secrets,
  storedText,
  telefon,
} from './test-phone';

const owned = (more = {}) => sample({ ortak: { kod: 'abcdefgh', anahtar: 'gizli' }, ...more });

beforeEach(async () => {
  await emptyPhone();
  fakeServer({});
  // As after a start: nothing has been planned yet.
  await gunleriDegistirIc([]);
});

test('changes that come at once all count, and a saved group keeps its place', async () => {
  await Promise.all([
    gunKaydet(sample()),
    gunKaydet(sample({ id: 'g2' })),
    gunKaydet(sample({ ad: 'Yeni' })),
    ...['a>b', 'a>c', 'a>d', 'a-c'].map((text) => getirdiDegistir('g1', mark(text))),
  ]);
  expect(await gunleriOku()).toMatchObject([{ ad: 'Yeni', getirenler: { a: ['b', 'd'] } }, { id: 'g2' }]);
  expect(await scheduledIds()).toHaveLength(8);
});

test.each([
  [true, 4],
  [false, 0],
])('a save is stored before the phone asks for the permission; the answer %p', async (allowed, reminders) => {
  telefon.clear();
  let answer = (_: boolean) => {};
  const asked = new Promise<void>((isAsked) => {
    cevap.mockImplementationOnce(() => {
      isAsked();
      return new Promise((resolve) => {
        answer = resolve;
      });
    });
  });
  await gunKaydet(sample());
  await asked;
  expect(await gunleriOku()).toMatchObject([{ id: 'g1', bildirimler: [] }]);
  answer(allowed);
  await atRest();
  expect((await gunleriOku())[0]?.bildirimler).toHaveLength(reminders);
  expect([await scheduledIds(), cevap.mock.calls.length]).toEqual([(await gunleriOku())[0]?.bildirimler, 1]);
});

test('a save shares the places among all groups, the start only among those that remind', async () => {
  const others = Array.from({ length: 10 }, (_, i) => sample({ id: `x${i}`, hatirlat: false }));
  await putGroups(...others);
  await gunKaydet(sample());
  expect(await scheduledIds()).toHaveLength(3);
  await hatirlatmalariTazele();
  expect(await scheduledIds()).toHaveLength(4);
});

test('the start never asks, runs once it may, and clears away reminders that no group knows', async () => {
  await putGroups(sample());
  telefon.clear();
  const stray = (id: string, yol: string) =>
    notifications.schedule({ id, title: '', body: '', channel: '', moment: { kind: 'now' }, data: { yol } });
  await stray('stray', '/altin-gunu?grup=gone');
  await stray('rapor', '/giris');
  await hatirlatmalariTazele();
  expect(cevap).not.toHaveBeenCalled();
  telefon.setItem(STAND_IN_KEYS.permission, 'acik');
  await hatirlatmalariTazele();
  expect(await scheduledIds()).toEqual(['rapor', ...(await gunleriOku())[0]!.bildirimler!]);
  const ranAgain = breakCall('storage.getMany');
  await hatirlatmalariTazele();
  expect(ranAgain()).toBe(false);
});

describe('the edit key', () => {
  const ENTRY = 'tavu_gun_anahtar_abcdefgh';
  /** As an earlier version left it: the key apart from the record. */
  async function apart() {
    await putGroups(sample({ ortak: { kod: 'abcdefgh', sahip: true } }));
    secrets.set(ENTRY, 'gizli');
  }

  test('comes home to its record from where an earlier version kept it', async () => {
    await apart();
    breakCall('storage.setMany');
    expect(await gunleriOku()).toMatchObject([{ ortak: { anahtar: 'gizli' } }]);
    await atRest();
    expect([...secrets.values()]).toEqual(['gizli']);
    mend();
    await gunleriOku();
    await atRest();
    expect([await storedText(), secrets.size]).toEqual([expect.stringContaining('gizli'), 0]);
  });

  test("that can't be read there leaves the owner the owner, and fails a backup", async () => {
    await apart();
    breakCall('secureStorage.get');
    const [grup] = await getirdiDegistir('g1', mark('a>b'));
    expect(katilimciMi(grup!)).toBe(false);
    await expect(gunleriEksiksizOku()).rejects.toThrow();
    mend();
    expect(await gunleriEksiksizOku()).toMatchObject([{ ortak: { anahtar: 'gizli' } }]);
  });

  test('goes with its group, which deletes the copy without waiting for the server', async () => {
    await apart();
    const asked = fakeServer(new Error('offline'));
    expect(await gunSil('g1')).toEqual([]);
    expect(asked).toMatchObject([{ method: 'DELETE', path: '/api/gun/abcdefgh' }]);
    expect([secrets.size, await scheduledIds()]).toEqual([0, []]);
  });
});

test('a restore takes the place of all groups, together with what it writes beside them', async () => {
  await gunKaydet(owned());
  await sirala(() => gunleriDegistirIc([sample({ ad: 'Eski' })], { other: '1' }));
  expect([await storage.get('other'), await scheduledIds()]).toEqual(['1', []]);
  expect(await gunleriOku()).toMatchObject([{ ad: 'Eski' }]);
});

test.each<[string, () => Promise<unknown>]>([
  ['an edit', () => gunKaydet(owned({ baslangic: '2030-01-20' }))],
  ['a new group', () => gunKaydet(sample({ id: 'g3' }))],
  ['a mark', () => getirdiDegistir('g1', mark('a>b'))],
  ['a removal', () => gunSil('g2')],
  ['the start', hatirlatmalariTazele],
])(
  'whichever one call fails during %s, nothing is lost and the reminders are those on record',
  async (_, act) => {
    for (const call of CALLS) {
      for (let nth = 1, struck = true; struck; nth++) {
        await emptyPhone();
        await gunleriDegistirIc([]);
        await gunKaydet(owned());
        await gunKaydet(sample({ id: 'g2' }));
        const before = await storedText();
        const wasStruck = breakCall(call, nth);
        const failed = await act().then(() => false, Boolean);
        await atRest();
        struck = wasStruck();
        mend();
        const after = await gunleriOku();
        if (failed) expect(await storedText()).toBe(before);
        expect([call, nth, after[0]?.ortak?.anahtar, await scheduledIds()]).toEqual([
          call,
          nth,
          'gizli',
          after.flatMap(({ bildirimler = [] }) => bildirimler).sort(),
        ]);
      }
    }
  },
);
