import { bosOturumVerisi, type OturumVerisi } from '@/core/session/record';
import { cikis, hesabaGec, jetonYenile, vekaletBaslat } from '@/core/session/sessions';
import { jetonKimligi } from '@/core/session/token';
import { type Fate, giris, jeton, type Operation, profil, type Step, testPhone } from './test-phone';

const A = jeton(1, 11);
const B = jeton(2, 12);
const C = jeton(3, 13);
const YENI_A = jeton(1, 11, 9);
const ADMIN = 'yonetici.jetonu.x';

/** A (slot 1) and B (slot 2, active) and the admin. */
async function dolu() {
  const t = testPhone();
  await t.run((veri) => ({
    ...giris(B, 'B')(giris(A, 'A')(veri)),
    adminInfo: { id: 1, role: 'superadmin' },
    adminToken: ADMIN,
  }));
  return t;
}

const kimler = (veri: OturumVerisi | null) => ({
  hesaplar: Object.fromEntries(veri!.kuyumcu.hesaplar.map((h) => [h.jeweler?.name, h.jeton])),
  aktif: veri!.kuyumcu.hesaplar.find((h) => h.yuva === veri!.kuyumcu.aktif)?.jeweler?.name,
  admin: veri!.adminToken && veri!.adminInfo?.role,
  role: veri!.role,
});

test('sessions survive a restart, no token stands in the plain record, and nothing is written twice', async () => {
  const t = await dolu();
  expect(t.values.get('tavu_session')).not.toContain('imza');
  const veri = await t.run();
  expect(kimler(veri)).toEqual({ hesaplar: { A, B }, aktif: 'B', admin: 'superadmin', role: 'kuyumcu' });
  expect(t.operations.filter((i) => i.kind !== 'get' && i.key !== 'tavu_session')).toEqual([]);
});

test('a proxy session is not kept; the admin beneath it is', async () => {
  const t = await dolu();
  await t.run((veri) => ({ ...veri, kuyumcu: vekaletBaslat(veri.kuyumcu, 'v.v.v', null, 'V') }));
  expect([...t.values.values()].join()).not.toContain('v.v.v');
  expect(kimler(await t.run())).toMatchObject({ role: 'admin', aktif: 'B' });
});

test('a fresh install clears what an earlier one left in secure storage', async () => {
  const t = testPhone({ tavu_jt: A, tavu_jt_1: A, tavu_jt_3: B, tavu_at: ADMIN });
  expect(await t.run()).toEqual(bosOturumVerisi);
  expect([...t.values.keys()]).toEqual(['tavu_session']);
});

test('an older version kept one account and its token in the plain record', async () => {
  const eski = { role: 'kuyumcu', jeweler: profil('A', 11), jewelerToken: A };
  const t = testPhone({ tavu_session: JSON.stringify(eski), tavu_at: ADMIN });
  // As long as secure storage does not take the token, it stays where it is.
  await t.run(undefined, ({ kind, key }) => (kind === 'set' && key === 'tavu_jt' ? 'fails' : 'works'));
  expect(t.record().jewelerToken).toBe(A);
  expect(kimler(await t.run())).toMatchObject({ hesaplar: { A }, aktif: 'A', admin: null });
  expect(t.values.get('tavu_session')).not.toContain(A);
  expect(Object.fromEntries(t.values)).toMatchObject({ tavu_jt: A, tavu_jt_1: A });
  expect(kimler(await t.run())).toMatchObject({ hesaplar: { A }, aktif: 'A' });
});

test('stored tokens that contradict each other', async () => {
  const kayit = (degisen: object) =>
    JSON.stringify({
      role: 'kuyumcu',
      hesaplar: [
        { yuva: '1', jeweler: profil('A', 11) },
        { yuva: '2', jeweler: profil('B', 12) },
      ],
      aktifHesap: '2',
      ...degisen,
    });
  const oku = async (degerler: Record<string, string>, degisen = {}) =>
    kimler(await testPhone({ tavu_session: kayit(degisen), ...degerler }).run());

  // Two tokens of one account are one account; the newer active token wins, the older does not.
  expect(await oku({ tavu_jt_1: A, tavu_jt_2: YENI_A, tavu_jt: A })).toMatchObject({
    hesaplar: { A },
    aktif: 'A',
  });
  expect((await oku({ tavu_jt_1: A, tavu_jt_2: B, tavu_jt: YENI_A })).hesaplar).toEqual({ A: YENI_A, B });
  expect((await oku({ tavu_jt_1: YENI_A, tavu_jt_2: B, tavu_jt: A })).hesaplar).toEqual({ A: YENI_A, B });
  // A profile never stands beside another shop's token.
  expect((await oku({ tavu_jt_1: C, tavu_jt_2: B, tavu_jt: B })).hesaplar).toEqual({ undefined: C, B });
});

// ---- The one promise: whatever happens to one account, the others stay.

const OLAYLAR: [
  string,
  (veri: OturumVerisi) => OturumVerisi,
  { hesaplar: Record<string, string>; admin?: string },
][] = [
  ['a login', giris(C, 'C'), { hesaplar: { A, B, C } }],
  [
    'a renewal',
    (veri) => ({ ...veri, kuyumcu: jetonYenile(veri.kuyumcu, A, YENI_A) }),
    { hesaplar: { A: YENI_A, B } },
  ],
  ['a switch', (veri) => ({ ...veri, kuyumcu: hesabaGec(veri.kuyumcu, '1') }), { hesaplar: { A, B } }],
  [
    'a logout and a login at once',
    (veri) => giris(C, 'C')({ ...veri, kuyumcu: cikis(veri.kuyumcu, 'kuyumcu', true, false).d }),
    { hesaplar: { A, C } },
  ],
];

describe.each(OLAYLAR)('%s', (ad, olay, { hesaplar: sonunda }) => {
  /** Accounts that the event does not touch. */
  const digerleri = Object.entries({ A, B }).filter(([name, j]) => sonunda[name] === j);

  async function sonra(t: Awaited<ReturnType<typeof dolu>>) {
    // Two healthy starts: what the first one saves must not harm either.
    await t.run();
    const veri = await t.run();
    for (const { jeton: j, jeweler } of veri!.kuyumcu.hesaplar)
      if (jeweler) expect(jeweler.id).toBe(jetonKimligi(j).kuyumcuNo);
    return kimler(veri);
  }

  test('reaches the store', async () => {
    const t = await dolu();
    await t.run(olay);
    expect(await sonra(t)).toMatchObject({ hesaplar: sonunda, admin: 'superadmin' });
  });

  test('an app killed at any moment loses no other account', async () => {
    for (let an = 0; ; an++) {
      const t = await dolu();
      const bitti = await t.run(olay, ({ index }) => (index >= an ? 'killed' : 'works'));
      const { hesaplar, admin } = await sonra(t);
      expect({ an, hesaplar, admin }).toMatchObject({
        hesaplar: Object.fromEntries(digerleri),
        admin: 'superadmin',
      });
      if (bitti) break;
      expect(an).toBeLessThan(40);
    }
  });

  test('one failing operation costs nothing at all', async () => {
    for (let an = 0; ; an++) {
      const t = await dolu();
      await t.run(olay, ({ index }) => (index === an ? 'fails' : 'works'));
      const islemSayisi = t.operations.length;
      expect({ an, ...(await sonra(t)) }).toMatchObject({ hesaplar: sonunda, admin: 'superadmin' });
      if (an >= islemSayisi) break;
    }
  });

  test.each(['tavu_session', 'tavu_jt', 'tavu_at', 'tavu_jt_1', 'tavu_jt_2', 'tavu_jt_3'])(
    'a start that can not read %s deletes nothing, and a later change loses no other account',
    async (key) => {
      const t = await dolu();
      const once = new Map(t.values);
      // The reads of a start are the first seven operations, one of them the second try.
      const okunmaz = (i: Operation): Fate => (i.key === key && i.index < 7 ? 'fails' : 'works');
      await t.run(undefined, okunmaz);
      expect(t.values).toEqual(once);
      expect(t.operations.filter((i) => i.kind !== 'get')).toEqual([]);

      await t.run(olay, okunmaz);
      const { hesaplar, admin } = await sonra(t);
      expect({ ad, hesaplar, admin }).toMatchObject({
        hesaplar: Object.fromEntries(digerleri),
        admin: 'superadmin',
      });
    },
  );

  test('a phone whose secure storage is locked for a whole run loses nobody', async () => {
    const t = await dolu();
    await t.run(olay, (i) => (i.key !== 'tavu_session' ? 'fails' : 'works'));
    expect(await sonra(t)).toMatchObject({ hesaplar: { A, B }, admin: 'superadmin' });
  });
});

test('an unreadable account keeps its place, until its own shop logs in again', async () => {
  const okunmaz = (i: Operation): Fate => (i.kind === 'get' && i.key === 'tavu_jt_1' ? 'fails' : 'works');
  const cik: Step = (veri) => ({ ...veri, kuyumcu: cikis(veri.kuyumcu, 'kuyumcu', true, false).d });
  for (const [olaylar, kalan] of [
    [[giris(jeton(4, 14), 'D')], { A, B, C }],
    [[giris(YENI_A, 'A')], { A: YENI_A, B, C }],
    [[giris(YENI_A, 'A'), cik], { B, C }],
  ] as const) {
    const t = await dolu();
    await t.run(giris(C, 'C'));
    await t.run([...olaylar], okunmaz);
    expect(kimler(await t.run()).hesaplar).toEqual(kalan);
  }
});

test('a token that its slot refuses comes back from the active copy', async () => {
  const t = await dolu();
  await t.run(giris(C, 'C'), ({ kind, key }) => (kind === 'set' && key === 'tavu_jt_3' ? 'fails' : 'works'));
  expect(kimler(await t.run())).toMatchObject({ hesaplar: { A, B, C }, aktif: 'C' });
});
