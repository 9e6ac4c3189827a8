/*
 * Drives group sharing against a fake server and a phone whose storage, secure storage and
 * notifications can be made to fail. A test puts a group into a known state, lines up the server's
 * replies, acts, and compares the recorded requests with what is stored afterwards. In the marks,
 * a>c puts c under a in getirenler and a-c takes it out again. The phone's own changes have to
 * survive lost answers, late answers and an app that is killed midway.
 */
import { Alert } from 'react-native';
import { type FakeReply, fakeServer } from '@/core/api/fake-server';
import type { OrtakDurum } from '@/core/goldday/group';
import { mark, sample } from '@/core/goldday/sample';
import { ortakKatil, ortakTazele } from './copies';
import { duzenlemeyiKaydet, gunSil } from './groups';
import { gunleriOku } from './list';
import { ortakIsaret, ortakKapat, ortakYaz } from './sharing';
import {
  atRest,
  breakCall,
  CALLS,
  CREATED,
  copy,
  emptyPhone,
  IN_STEP,
  mend,
  NO_SUCH_PAGE,
  OFFLINE,
  own,
  PAGE,
  putGroups,
  refused,
  scheduledIds,
  secrets,
  slowServer,
  stored,
  storedText,
} from './test-phone';

// Waits for the store's queue before it wipes, so that work left over from one test can't write
// into the next. It also mends what breakCall broke, so a test may end with a call still broken.
beforeEach(emptyPhone);

/**
 * Leaves a group that has ortakIstendi but no ortak, the state in which ortakYaz creates a copy
 * instead of updating one.
 */
const wishToShare = () => duzenlemeyiKaydet(sample(), false, true);

describe('sharing a group', () => {
  test('sends no phone number', async () => {
    await wishToShare();
    const asked = fakeServer(CREATED);
    expect(await ortakYaz('g1')).toMatchObject([{ ortak: CREATED.body }]);
    expect(JSON.stringify(asked)).not.toMatch(/"tel"|"ben"|0555|hatirlat/);
    await ortakKapat('g1');
    // ortakKapat reads the key before it drops ortak, for the DELETE needs it. Request 0 was the
    // creation.
    expect([(await stored()).ortak, asked[1]?.method]).toEqual([undefined, 'DELETE']);
  });

  // Only a code from 400 to 499 is passed on in the server's words, or as the bare status where
  // the body is empty. The first five replies have no such code and get the store's own message;
  // the last of them names a copy but brings no key.
  test.each<[FakeReply | Error, string]>([
    ...[OFFLINE, PAGE, refused(200), refused(500), { body: { kod: 'abcdefgh' } }].map(
      (reply): [FakeReply | Error, string] => [reply, 'ortak grup oluşturulamadı'],
    ),
    [refused(429), 'Hayır'],
    [{ status: 403, body: '' }, 'Sunucu hatası (403)'],
  ])('fails on %j', async (reply, message) => {
    await wishToShare();
    fakeServer(reply);
    await expect(ortakYaz('g1')).rejects.toThrow(message);
    expect((await stored()).ortak).toBeUndefined();
  });

  test('takes back a copy whose key could not be kept', async () => {
    await wishToShare();
    const asked = fakeServer(CREATED);
    // Every write from here on fails, so the new key exists only in memory. Unless the copy is
    // deleted with it now, it stays on the server with no key on the phone.
    breakCall('storage.setMany');
    await expect(ortakYaz('g1')).rejects.toThrow();
    expect(asked[1]?.method).toBe('DELETE');
  });
});

describe("an owner's write", () => {
  // None of these counts as a refusal, so the write resolves and leaves bekliyor set. NO_SUCH_PAGE
  // is a 404 too, but in a proxy's plain text; only a 404 in the server's own JSON means that the
  // copy is gone.
  test.each([OFFLINE, PAGE, NO_SUCH_PAGE, { body: 'OK' }, refused(200), refused(429), refused(503)])(
    'waits on %j, and goes with the next refresh',
    async (reply) => {
      await own();
      fakeServer(reply, { body: { getirenler: { a: ['b'] }, guncelleme: 2 } });
      expect(await ortakYaz('g1')).toMatchObject([{ ortak: { bekliyor: true } }]);
      const [grup] = await ortakTazele();
      expect([grup?.getirenler, grup?.ortak]).toEqual([{ a: ['b'] }, IN_STEP]);
    },
  );

  test('keeps a refusal until a write succeeds', async () => {
    await own();
    fakeServer(refused(400), { body: { getirenler: { a: ['c'] } } });
    await expect(ortakYaz('g1')).rejects.toMatchObject({ message: 'Hayır', kod: 400 });
    expect((await stored()).ortak?.gonderilemedi).toBe('Hayır');
    const [grup] = await ortakYaz('g1');
    expect([grup?.ortak?.gonderilemedi, grup?.getirenler]).toEqual([undefined, { a: ['c'] }]);
  });

  // The third column holds the replies used up before the creation. That the copy is gone has to
  // be learned from the server; in the other two rows nothing is sent to the old copy at all.
  // sahip keeps the group the owner's while the key is absent.
  test.each<[string, Partial<OrtakDurum>, FakeReply[]]>([
    ['the copy is gone', { isaretBekliyor: true, gonderilemedi: 'x' }, [refused(404)]],
    ['the key is gone', { anahtar: undefined, sahip: true }, []],
    ['the code could lead elsewhere', { kod: '../admin' }, []],
  ])('makes a new copy when %s', async (_, ortak, before) => {
    await own(ortak);
    const asked = fakeServer(...before, CREATED);
    await ortakYaz('g1');
    expect(asked.slice(before.length)).toMatchObject([
      { path: '/api/gun', body: { grup: { getirenler: { a: ['b'] } } } },
    ]);
    expect((await stored()).ortak).toEqual({ ...CREATED.body, yenilendi: true });
  });

  test("waits while an earlier version's secure storage can't be read", async () => {
    secrets.set('tavu_gun_anahtar_abcdefgh', 'gizli');
    await own({ anahtar: undefined, sahip: true });
    const asked = fakeServer(copy());
    // A failed read must not pass for a missing key, because a missing key leads to a new copy
    // under a new code while the old one still exists.
    breakCall('secureStorage.get');
    await ortakIsaret('g1', mark('a>c'));
    expect(await ortakYaz('g1')).toMatchObject([{ ortak: { bekliyor: true, isaretBekliyor: true } }]);
    expect(asked).toHaveLength(0);
    mend();
    await ortakTazele();
    expect(asked.map(({ method }) => method)).toEqual(['PUT', 'POST']);
  });

  test('sends its own marks alone, so that what others took away stays away', async () => {
    await own();
    fakeServer(OFFLINE);
    for (const text of ['a-b', 'a>c', 'd>a']) await ortakIsaret('g1', mark(text));
    expect((await stored()).ortak).toMatchObject({ isaretBekliyor: true });
    const reply = { body: { getirenler: { a: ['c'], b: ['a'], d: ['a'] }, guncelleme: 2 } };
    const asked = fakeServer({}, {}, reply);
    const [grup] = await ortakTazele();
    expect(asked.map(({ body }) => body)).toEqual([mark('a-b'), mark('a>c'), mark('d>a')]);
    // The marks of the last answer are taken over, but guncelleme stays 1 although that answer
    // says 2: a mark's answer doesn't move the number.
    expect([grup?.getirenler, grup?.ortak]).toEqual([reply.body.getirenler, { ...IN_STEP, guncelleme: 1 }]);
  });

  // The older record says that marks wait, but not which, so the phone compares its own with the
  // answer to its write. In the first row the server has b and c under a, the phone has b, and c
  // is listed as removed: only a-c goes out. In the second the server has none, so a>b does.
  test.each<[string, Partial<OrtakDurum>, object, string]>([
    ['', { isaretBekliyor: true, kaldirilanIsaretler: ['a>c'] }, { a: ['b', 'c'] }, 'a-c'],
    [' in a new cycle', { bekliyor: true, isaretSifirla: true }, {}, 'a>b'],
  ])('sends the marks that an earlier version left waiting%s, but none that are there', async (...row) => {
    const [, ortak, getirenler, missing] = row;
    await own(ortak);
    const written = { body: { getirenler, guncelleme: 1 } };
    const read = ortak.isaretSifirla ? [copy({ baslangic: '2029-01-15' })] : [];
    const asked = fakeServer(...read, written, {});
    const [grup] = await ortakTazele();
    expect([grup?.getirenler, grup?.ortak]).toEqual([{ a: ['b'] }, { ...IN_STEP, guncelleme: 1 }]);
    expect(asked.slice(read.length + 1).map(({ body }) => body)).toEqual([mark(missing)]);
  });

  test('what the server refuses holds up nothing else, and a limit loses nothing', async () => {
    await own();
    fakeServer(OFFLINE);
    for (const text of ['a>c', 'a>d', 'd>a']) await ortakIsaret('g1', mark(text));
    // The replies meet the marks in order: a>c is refused and stays waiting, a>d gets through and
    // leaves the list, d>a meets the limit and stays.
    const asked = fakeServer(refused(400), {}, refused(429));
    await ortakTazele();
    expect(asked.map(({ body }) => body)).toEqual([mark('a>c'), mark('a>d'), mark('d>a')]);
    expect((await stored()).ortak?.bekleyenIsaretler).toEqual([mark('a>c'), mark('d>a')]);
    expect((await stored()).getirenler).toEqual({ a: ['b', 'c', 'd'], d: ['a'] });
  });

  test('a mark that the server never finds a place for is not sent for ever', async () => {
    await own();
    fakeServer(OFFLINE);
    await ortakIsaret('g1', mark('a>c'));
    const written = { body: { guncelleme: 2 } };
    // After a 404 the phone writes the group once and tries the mark once more. After the second
    // 404 it only reads, so the fourth reply goes to the GET; a phone that kept looping would use
    // it for another PUT.
    const asked = fakeServer(refused(404), written, refused(404), written, OFFLINE);
    await ortakTazele();
    expect(asked.map(({ method }) => method)).toEqual(['POST', 'PUT', 'POST', 'GET']);
    expect((await stored()).ortak?.bekleyenIsaretler).toEqual([mark('a>c')]);
  });

  test('marks of somebody who has left the group are not sent', async () => {
    await own();
    fakeServer(OFFLINE);
    await ortakIsaret('g1', mark('a>c'));
    const grup = await stored();
    await duzenlemeyiKaydet({ ...grup, uyeler: grup.uyeler.filter(({ id }) => id !== 'c') }, false, true);
    const asked = fakeServer({ body: { getirenler: { a: ['b'] }, guncelleme: 2 } });
    expect((await ortakTazele())[0]?.ortak).toEqual(IN_STEP);
    expect(asked).toMatchObject([{ method: 'PUT' }]);
  });

  // The start day of the server's copy tells whether the reset has arrived. At 2029-01-15 it is
  // still in the last cycle, and the write carries isaretlerDahil to clear the marks. At
  // 2030-01-15 it has begun the new one, and clearing again would lose the d that was set under b
  // since.
  test.each([
    ['clears the marks of the last cycle', '2029-01-15', {}, true],
    ['leaves new marks, when the answer to that had been lost', '2030-01-15', { b: ['d'] }, undefined],
  ])('%s', async (_, baslangic, getirenler, isaretlerDahil) => {
    await own({ isaretSifirla: true });
    const asked = fakeServer(copy({ baslangic }), { body: { getirenler, guncelleme: 2 } });
    const [grup] = await ortakTazele();
    expect(asked[1]).toMatchObject({ method: 'PUT', body: { ...(isaretlerDahil && { isaretlerDahil }) } });
    expect([grup?.getirenler, grup?.ortak]).toEqual([getirenler, IN_STEP]);
  });
});

describe('what the user does while a request is on its way', () => {
  test.each([
    ['a refresh', () => ortakTazele(), [copy({ getirenler: { a: ['b', 'd'] } })]],
    ['a write', () => ortakYaz('g1'), [{ body: { getirenler: { a: ['b', 'd'] }, guncelleme: 2 } }]],
  ])('is stored at once, and outlives the answer to %s', async (_, act, replies) => {
    await own();
    const { asked, answer } = slowServer(...replies, { body: { guncelleme: 3 } });
    const request = act();
    const marked = ortakIsaret('g1', mark('a>c'));
    await duzenlemeyiKaydet({ ...(await stored()), ad: 'Yeni' }, false, true);
    expect(await stored()).toMatchObject({ ad: 'Yeni', getirenler: { a: ['b', 'c'] } });
    answer();
    await Promise.all([request, marked]);
    // The answer's b and d come first and the pending c is put on top, so neither side's mark is
    // lost.
    expect(await stored()).toMatchObject({ ad: 'Yeni', getirenler: { a: ['b', 'd', 'c'] } });
    expect((await stored()).ortak).toEqual(IN_STEP);
    expect(asked.at(-1)?.body).toEqual(mark('a>c'));
  });

  test('counts for a copy that is just being made', async () => {
    await wishToShare();
    const { asked, answer } = slowServer(CREATED, { body: { guncelleme: 10 } });
    const shared = ortakYaz('g1');
    // Can be awaited before the server answers: the group has no ortak yet, so ortakIsaret returns
    // once the mark is stored. The creation sends it afterwards.
    await ortakIsaret('g1', mark('a>b'));
    answer();
    await shared;
    expect(asked[1]?.body).toEqual(mark('a>b'));
  });

  test.each([
    ['deletes the group', () => gunSil('g1')],
    ['ends the sharing', () => duzenlemeyiKaydet(sample(), false, false)],
  ])('leaves no copy when it %s', async (_, act) => {
    await wishToShare();
    const { asked, answer } = slowServer(CREATED);
    // The server answers only after act is stored, so the copy arrives for a group that no longer
    // wants it and is deleted. The second ortakYaz waits in line, then finds nothing to share and
    // sends no POST.
    await Promise.all([ortakYaz('g1'), ortakYaz('g1'), act().then(answer)]);
    expect(asked.map(({ method }) => method)).toEqual(['POST', 'DELETE']);
  });
});

describe('an app that is killed while its request is on the way', () => {
  /** Leaves the phone with what was stored when the request went out. */
  async function killedDuring(act: () => Promise<unknown>) {
    let text = '';
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
      text = await storedText();
      throw OFFLINE;
    });
    await act().catch(() => {});
    // Puts the list back as it was at the request, which undoes what the store wrote on seeing the
    // failure; a killed app would not have written that.
    await putGroups(...JSON.parse(text));
  }

  test.each(['a>c', 'a-b'])("still sends the owner's mark %s", async (text) => {
    await own();
    await killedDuring(() => ortakIsaret('g1', mark(text)));
    const asked = fakeServer({});
    await ortakTazele();
    expect(asked).toMatchObject([{ method: 'POST', body: mark(text) }]);
  });

  test("still sends the owner's edit", async () => {
    await own();
    await killedDuring(() => ortakYaz('g1'));
    const asked = fakeServer(copy());
    await ortakTazele();
    expect(asked).toMatchObject([{ method: 'PUT' }]);
  });

  // Here a refresh makes the copy, and no caller of ortakYaz is left to get the error. A 500 keeps
  // the wish for another try; a 400 drops it, so an alert has to tell of it.
  test.each<[string, FakeReply, object, string[][]]>([
    ['is shared at last', CREATED, { ortak: CREATED.body }, []],
    ['waits on', refused(500), { ortakIstendi: true }, []],
    ['says so, where that is refused', refused(400), {}, [['Ortak grup oluşturulamadı', 'Hayır']]],
  ])('that was to share a group: it %s', async (_, reply, expected, told) => {
    await wishToShare();
    await killedDuring(() => ortakYaz('g1'));
    fakeServer(reply);
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
    const [{ ortak, ortakIstendi } = sample()] = await ortakTazele();
    await atRest();
    expect(alert.mock.calls.map(([title, text]) => [title, text])).toEqual(told);
    alert.mockRestore();
    expect({ ortak, ortakIstendi }).toEqual({ ortak: undefined, ortakIstendi: undefined, ...expected });
  });

  test.each<[string, FakeReply, object]>([
    ['sends', { body: { getirenler: { c: ['a'] } } }, { c: ['a'] }],
    ['gives up, where it is refused,', refused(403), {}],
  ])("%s a participant's mark", async (_, reply, getirenler) => {
    fakeServer(copy());
    const { id } = await ortakKatil('abcdefgh', 'c');
    await killedDuring(() => ortakIsaret(id, mark('c>a')));
    const asked = fakeServer(reply, copy({ getirenler }, 3));
    expect((await ortakTazele())[0]?.getirenler).toEqual(getirenler);
    expect(asked[0]?.body).toEqual(mark('c>a'));
  });
});

test.each<[string, (FakeReply | Error)[], () => Promise<unknown>]>([
  ['a write', [{ body: { guncelleme: 2 } }], () => ortakYaz('g1')],
  ['a copy made anew', [refused(404), CREATED], () => ortakYaz('g1')],
  ['a mark', [{ body: { guncelleme: 2 } }], () => ortakIsaret('g1', mark('a>c'))],
  ['a mark offline', [OFFLINE], () => ortakIsaret('g1', mark('a>c'))],
  ['a refresh', [copy({ baslangic: '2030-02-01', getirenler: { a: ['b'] } }, 3)], ortakTazele],
  ['a join', [copy()], () => ortakKatil('cccccccc', 'a')],
])('whichever one call fails during %s, key, numbers, marks and reminders stay', async (_, replies, act) => {
  for (const call of CALLS) {
    // Fails the first call of this kind, then the second, and so on, each on a phone set up anew.
    // With two calls to schedule, rounds 1 and 2 are struck, while round 3 runs untroubled, makes
    // wasStruck false and ends the loop.
    for (let nth = 1, struck = true; struck; nth++) {
      await emptyPhone();
      await own();
      fakeServer(copy());
      await ortakKatil('bbbbbbbb', 'a');
      fakeServer(...replies);
      const wasStruck = breakCall(call, nth);
      await act().catch(() => {});
      await atRest();
      struck = wasStruck();
      mend();
      const after = await gunleriOku();
      const { ortak, uyeler, getirenler } = after[0]!;
      // call and nth stand in both lists so that a mismatch names its round. The key has to fit
      // the code, whether the old copy stayed or a new one was made, and the scheduled reminders
      // have to be just those that the groups know of.
      expect([call, nth, ortak?.anahtar, uyeler, getirenler.a?.[0], await scheduledIds()]).toEqual([
        call,
        nth,
        ortak?.kod === 'abcdefgh' ? 'gizli' : 'yeni-anahtar',
        sample().uyeler,
        'b',
        after.flatMap(({ bildirimler = [] }) => bildirimler).sort(),
      ]);
      // Where the mark could not be stored, it is missing from getirenler and nothing is demanded;
      // where it is shown, it must also be waiting.
      const unsent = replies[0] === OFFLINE && getirenler.a?.includes('c');
      if (unsent) expect([call, nth, ortak?.bekleyenIsaretler]).toEqual([call, nth, [mark('a>c')]]);
    }
  }
});
