import { fakeServer } from '@/core/api/fake-server';
import { sunucuGrubu } from '@/core/goldday/group';
import { mark, sample } from '@/core/goldday/sample';
import { ortakKatil, ortakTazele } from './copies';
import { duzenlemeyiKaydet } from './groups';
import { gunGetir } from './requests';
import { ortakIsaret, ortakYaz } from './sharing';
import {
  copy,
  emptyPhone,
  IN_STEP,
  NO_SUCH_PAGE,
  OFFLINE,
  own,
  PAGE,
  refused,
  scheduledIds,
  stored,
} from './test-phone';

beforeEach(emptyPhone);

test('an owner has what another phone of his has written, with the numbers that only this one knows', async () => {
  await own();
  const [first, ...rest] = sunucuGrubu(sample()).uyeler;
  const uyeler = [...rest, first!, { id: 'e', ad: 'Elif' }];
  fakeServer(copy({ ad: 'Yeni', baslangic: '2030-02-15', uyeler }));
  const [grup] = await ortakTazele();
  expect(grup).toMatchObject({ ad: 'Yeni', ortak: IN_STEP });
  const [ayse, ...others] = sample().uyeler;
  expect(grup?.uyeler).toEqual([...others, ayse, { id: 'e', ad: 'Elif' }]);
  expect(await scheduledIds()).toEqual(grup?.bildirimler);
  expect(grup?.bildirimler).toHaveLength(5);
});

test('names are as they were written, also from a server that keeps them escaped', async () => {
  await own();
  const uyeler = sunucuGrubu(sample()).uyeler.map(({ id }) => ({ id, ad: 'Ayşe &amp; Ali' }));
  fakeServer(copy({ ad: 'Hatice&#39;nin günü', uyeler }));
  const [grup] = await ortakTazele();
  expect([grup?.ad, grup?.uyeler[0]?.ad]).toEqual(["Hatice'nin günü", 'Ayşe & Ali']);
});

test('a member whom the owner has just added stays, though a read is some seconds old', async () => {
  await own();
  const uyeler = [...sample().uyeler, { id: 'e', ad: 'Hatice', tel: '0555 000 00 05' }];
  await duzenlemeyiKaydet({ ...(await stored()), uyeler }, false, true);
  const asOthersSee = sunucuGrubu(sample({ uyeler })).uyeler;
  fakeServer({ body: { guncelleme: 4 } }, copy({}, 3), copy({ uyeler: asOthersSee, ad: 'Yeni' }, 5));
  await ortakYaz('g1');
  await ortakTazele();
  expect(await stored()).toMatchObject({ uyeler });
  // Another phone of his has written since.
  await ortakTazele();
  expect(await stored()).toMatchObject({ ad: 'Yeni', uyeler });
});

test('so does one who was added without a connection', async () => {
  await own();
  const uyeler = [...sample().uyeler, { id: 'e', ad: 'Hatice', tel: '0555 000 00 05' }];
  await duzenlemeyiKaydet({ ...(await stored()), uyeler }, false, true);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000);
  fakeServer({ body: { guncelleme: 4 } }, copy({}, 3));
  await ortakTazele();
  await ortakTazele();
  clock.mockRestore();
  expect(await stored()).toMatchObject({ uyeler });
});

test("others' marks reach the owner also when the answer to his edit names none", async () => {
  await own();
  const getirenler = { a: ['b', 'c', 'd'] };
  fakeServer({ body: { guncelleme: 6 } }, copy({ getirenler }, 6));
  await ortakYaz('g1');
  expect(await ortakTazele()).toMatchObject([{ getirenler, ortak: { guncelleme: 6 } }]);
});

test.each([
  ['now', { bekliyor: true }, [refused(400)]],
  ['in an earlier version', {}, []],
])(
  'an edit that the server refused %s stays, though others have marked since',
  async (_, waiting, replies) => {
    await own({ gonderilemedi: 'Hayır', ...waiting });
    fakeServer(...replies, copy({ ad: 'Eski', getirenler: { b: ['a'] } }));
    expect(await ortakTazele()).toMatchObject([{ ad: sample().ad, getirenler: { b: ['a'] } }]);
  },
);

test('an amount that a database writes as a text is one all the same', async () => {
  fakeServer(copy({ miktar: '2.50' }));
  expect((await gunGetir('abcdefgh')).grup.miktar).toBe(2.5);
});

describe('a participant', () => {
  const join = () => {
    fakeServer(copy({ birim: 'KULCE', getirenler: { b: ['a'] }, sira: { tur: 'kura' } }, 1));
    return ortakKatil('abcdefgh', 'c');
  };

  test('joins once, however often the link is opened', async () => {
    expect(await join()).toMatchObject({ id: 'o_abcdefgh', liste: [{ birim: 'CEYREK', hatirlat: true }] });
    const { liste } = await ortakKatil('abcdefgh', 'd');
    expect(liste.map(({ uyeler }) => uyeler.filter(({ ben }) => ben))).toEqual([
      [{ id: 'd', ad: 'Deniz', ben: true }],
    ]);
  });

  test("joins the group's new copy in place of the old one", async () => {
    const { id } = await join();
    fakeServer(copy({ ad: 'Yeni' }, 7));
    const { liste } = await ortakKatil('yenikodd', 'a');
    expect(liste).toMatchObject([{ id, ad: 'Yeni', ortak: { kod: 'yenikodd', guncelleme: 7, benId: 'a' } }]);
    expect(await scheduledIds()).toEqual(liste[0]?.bildirimler);
  });

  test('follows the copy through its changes, its end and its return', async () => {
    await join();
    const changed = copy({ ad: 'Yeni', uyeler: sunucuGrubu(sample()).uyeler.slice(0, 2) });
    fakeServer(changed, refused(404), changed);
    await ortakTazele();
    const rebuilt = await stored();
    expect([rebuilt.ad, rebuilt.sira, rebuilt.ortak]).toEqual([
      'Yeni',
      undefined,
      { kod: 'abcdefgh', guncelleme: 2 },
    ]);
    expect(await ortakTazele()).toMatchObject([{ ortak: { silindi: true } }]);
    expect(await scheduledIds()).toEqual([]);
    expect(await ortakTazele()).toEqual([rebuilt]);
    expect(await scheduledIds()).toEqual(rebuilt.bildirimler);
  });

  test.each([
    PAGE,
    NO_SUCH_PAGE,
    { body: {} },
    copy({ baslangic: 'yarın' }),
    copy({ miktar: null }),
    copy({ uyeler: [{ id: 'a' }] }),
  ])('keeps what he has when the reply is %j', async (reply) => {
    const { liste } = await join();
    fakeServer(reply);
    await expect(gunGetir('abcdefgh')).rejects.toThrow(/^Sunucu hatası \((200|404)\)$/);
    expect(await ortakTazele()).toEqual(liste);
  });

  test('keeps a mark that a limit holds up', async () => {
    const { id } = await join();
    fakeServer(refused(429), { body: { getirenler: { c: ['a'] } } }, copy({ getirenler: { c: ['a'] } }));
    expect(await ortakIsaret(id, mark('c>a'))).toMatchObject([{ ortak: { isaretBekliyor: true } }]);
    const [grup] = await ortakTazele();
    expect([grup?.getirenler, grup?.ortak]).toEqual([
      { c: ['a'] },
      { kod: 'abcdefgh', guncelleme: 2, benId: 'c' },
    ]);
  });

  test("keeps the old stamp after a mark, and loses a mark that doesn't arrive", async () => {
    const { id } = await join();
    fakeServer({ body: { getirenler: { c: ['d', 'a'] }, guncelleme: 5 } }, OFFLINE);
    await ortakIsaret(id, mark('c>a'));
    expect((await stored()).ortak?.guncelleme).toBe(1);
    await expect(ortakIsaret(id, mark('c-d'))).rejects.toThrow('Sunucuya ulaşılamadı');
    expect(await stored()).toMatchObject({ getirenler: { c: ['a', 'd'] } });
  });

  test('who takes back a mark that never arrived sees what the others see', async () => {
    const { id } = await join();
    fakeServer(OFFLINE);
    await Promise.allSettled(['c>a', 'c-a'].map((text) => ortakIsaret(id, mark(text))));
    fakeServer(copy({ getirenler: { b: ['a'] } }, 1));
    expect(await ortakTazele()).toMatchObject([{ getirenler: { b: ['a'] } }]);
  });

  test('keeps a mark that arrived, though the answer was lost', async () => {
    const { id } = await join();
    fakeServer(OFFLINE, copy({ getirenler: { c: ['a'] } }));
    expect(await ortakIsaret(id, mark('c>a'))).toMatchObject([{ getirenler: { c: ['a'] } }]);
    expect((await stored()).ortak).not.toHaveProperty('bekleyenIsaretler');
  });
});
