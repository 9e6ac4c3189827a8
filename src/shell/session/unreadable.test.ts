// Whatever a start can't read: no account is lost, and none that was logged out returns.
import { bosOturumVerisi, type OturumVerisi } from '@/core/session/record';
import { hesabaGec, hesapKaldir } from '@/core/session/sessions';
import { ayniHesap } from '@/core/session/token';
import { type Fate, giris, jeton, type Operation, profil, type Step, testPhone } from './test-phone';

const PEOPLE = { owner: [1, 11], employee: [2, 11], neighbour: [3, 12], newcomer: [4, 11] } as const;
type Person = keyof typeof PEOPLE;
const EVERYBODY = Object.keys(PEOPLE) as Person[];
const ADMIN = 'yonetici.jetonu.x';

const tokenOf = (who: Person, iat = 1) => jeton(PEOPLE[who][0], PEOPLE[who][1], iat);
const accountOf = (veri: OturumVerisi | null, who: Person) =>
  veri?.kuyumcu.hesaplar.find((hesap) => ayniHesap(hesap.jeton, tokenOf(who)));
const present = (veri: OturumVerisi | null) => EVERYBODY.filter((who) => accountOf(veri, who));

const logIn = (who: Person) => giris(tokenOf(who, 9), who);
const logOut =
  (who: Person): Step =>
  (veri) => ({
    ...veri,
    kuyumcu: hesapKaldir(veri.kuyumcu, veri.role, true, accountOf(veri, who)?.yuva ?? '').d,
  });
const switchTo =
  (who: Person): Step =>
  (veri) => ({ ...veri, kuyumcu: hesabaGec(veri.kuyumcu, accountOf(veri, who)?.yuva ?? '') });
const toAdminPanel: Step = (veri) => ({ ...veri, role: 'admin' });

/** The last stands for the marks of all accounts. */
const KEYS = ['tavu_session', 'tavu_jt', 'tavu_at', 'tavu_jt_1', 'tavu_jt_2', 'tavu_jt_3', 'tavu_cikis'];
const SETS = KEYS.reduce<string[][]>((sets, key) => sets.flatMap((set) => [set, [...set, key]]), [[]]);
const unreadable =
  (keys: string[]) =>
  ({ kind, key }: Operation): Fate =>
    kind === 'get' && keys.includes(key.replace(/^(tavu_cikis).*/, '$1')) ? 'fails' : 'works';

/** The store as the version before this one left it; the last account is the active one. */
function stored(...people: Person[]): Record<string, string> {
  const hesaplar = people.map((who, i) => ({ yuva: `${i + 1}`, jeweler: profil(who, PEOPLE[who][1]) }));
  return {
    tavu_session: JSON.stringify({ role: 'kuyumcu', hesaplar, aktifHesap: `${people.length}` }),
    ...Object.fromEntries(people.map((who) => ['tavu_jt', tokenOf(who)])),
    ...Object.fromEntries(people.map((who, i) => [`tavu_jt_${i + 1}`, tokenOf(who)])),
    tavu_at: ADMIN,
  };
}

/** The record of the single-account version. */
const SINGLE = JSON.stringify({ role: 'kuyumcu', jeweler: profil('owner', 11) });

test('an account that logs in beside its unreadable slot and logs out again stays out', async () => {
  const phone = testPhone(stored('owner', 'neighbour'));
  await phone.run([logIn('owner'), logOut('owner')], unreadable(['tavu_jt_1']));
  expect(present(await phone.run())).toEqual(['neighbour']);
  expect([...phone.values.keys()].sort()).toEqual(['tavu_at', 'tavu_jt', 'tavu_jt_2', 'tavu_session']);
});

test('of an account’s two tokens the newer counts, also without the record', async () => {
  const phone = testPhone(stored('owner', 'neighbour'));
  await phone.run([logIn('owner'), switchTo('neighbour')], unreadable(['tavu_jt_1']));
  await phone.run(toAdminPanel, unreadable(['tavu_session']));
  expect(accountOf(await phone.run(), 'owner')?.jeton).toBe(tokenOf('owner', 9));
});

/** The oldest version kept the tokens in the record too. */
const OLDEST = JSON.stringify({
  role: 'kuyumcu',
  jeweler: profil('owner', 11),
  jewelerToken: tokenOf('owner'),
  adminToken: ADMIN,
});

describe.each([
  ['the oldest version', { tavu_session: OLDEST }],
  ['the single-account version', { tavu_session: SINGLE, tavu_jt: tokenOf('owner'), tavu_at: ADMIN }],
])('the first start after an update from %s', (_, older) => {
  const refusing =
    (keys: string[]) =>
    ({ kind, key }: Operation): Fate =>
      kind !== 'get' && keys.includes(key) ? 'fails' : 'works';
  const visit: Step = (veri) => ({
    ...veri,
    kuyumcu: {
      ...veri.kuyumcu,
      hesaplar: veri.kuyumcu.hesaplar.map((each) => ({ ...each, jeweler: profil('read', 11) })),
    },
  });

  test('loses nobody, whatever keys can’t be written', async () => {
    for (const keys of SETS.filter((set) => !set.includes('tavu_cikis')))
      for (const steps of [[], [visit], [visit, logIn('neighbour')], [toAdminPanel]]) {
        const phone = testPhone(older);
        await phone.run(steps, refusing(keys));
        for (const loaded of [await phone.run(), await phone.run()])
          expect([keys, steps.length, !!accountOf(loaded, 'owner'), loaded?.adminToken]).toEqual([
            keys,
            steps.length,
            true,
            ADMIN,
          ]);
        // Once all is well again, no token stands in the plain record.
        expect(phone.record()).not.toHaveProperty('jewelerToken');
      }
  });

  test('brings back nobody who logged out meanwhile', async () => {
    for (const keys of SETS.filter((set) => !set.includes('tavu_cikis'))) {
      const phone = testPhone(older);
      await phone.run([visit, logOut('owner')], refusing(keys));
      expect([keys, present(await phone.run())]).toEqual([keys, []]);
    }
  });

  test('loses nobody when the record can’t be read', async () => {
    const phone = testPhone(older);
    await phone.run(logIn('neighbour'), unreadable(['tavu_session']));
    expect([present(await phone.run()), (await phone.run())?.adminToken]).toEqual([
      ['owner', 'neighbour'],
      ADMIN,
    ]);
  });
});

test('a token that never reached its slot outlasts two bad starts', async () => {
  const phone = testPhone({ tavu_session: SINGLE, tavu_jt: tokenOf('owner') });
  await phone.run(logIn('neighbour'), unreadable(['tavu_jt']));
  await phone.run(toAdminPanel, unreadable(['tavu_jt', 'tavu_session']));
  expect(present(await phone.run())).toEqual(['owner', 'neighbour']);
});

test('the active token stands in for the active slot, not for the owner’s', async () => {
  const phone = testPhone(stored('owner', 'employee'));
  const loaded = await phone.run(toAdminPanel, unreadable(['tavu_jt_1', 'tavu_jt_2']));
  expect(loaded?.kuyumcu).toMatchObject({
    hesaplar: [{ yuva: '2', jeton: tokenOf('employee') }],
    aktif: '2',
  });
  expect(present(await phone.run())).toEqual(['owner', 'employee']);
});

test('an app killed during a logout doesn’t bring the account back, once anything was written', async () => {
  const { tavu_jt_2: _, ...halfway } = stored('owner', 'employee');
  expect(present(await testPhone(halfway).run())).toEqual(['owner']);

  for (let writes = 1, ended = false; !ended; writes++) {
    const phone = testPhone(stored('owner', 'employee'));
    let left = Number.POSITIVE_INFINITY;
    const leave: Step = (veri) => {
      left = writes;
      return logOut('employee')(veri);
    };
    ended = !!(await phone.run(leave, () => (left-- > 0 ? 'works' : 'killed')));
    for (const keys of SETS) {
      const loaded = await testPhone(Object.fromEntries(phone.values)).run([], unreadable(keys));
      if (accountOf(loaded, 'employee')) throw new Error(`Back after ${writes} writes, without ${keys}`);
    }
    expect(present(await phone.run())).toEqual(['owner']);
  }
});

test.each([
  ['corrupt', '{"role":"kuy', []],
  ['no record', '[]', []],
  ['unreadable', '{"role":"kuyumcu"}', ['tavu_session']],
])('a record that is %s gives the accounts and no role', async (_, text, keys) => {
  const loaded = await testPhone({ ...stored('owner', 'neighbour'), tavu_session: text }).run(
    [],
    unreadable(keys),
  );
  expect(loaded).toMatchObject({ role: null, adminToken: ADMIN, kuyumcu: { aktif: '2' } });
  expect(present(loaded)).toEqual(['owner', 'neighbour']);
});

const PHONES: [string, Person[], Record<string, string>][] = [
  ['two of one shop', ['owner', 'employee'], stored('owner', 'employee')],
  ['three accounts', ['owner', 'employee', 'neighbour'], stored('neighbour', 'owner', 'employee')],
  [
    'the single-account version',
    ['owner'],
    { tavu_session: SINGLE, tavu_jt: tokenOf('owner'), tavu_at: ADMIN },
  ],
];

const STORIES: Record<string, Step[]> = {
  'only the role changes': [toAdminPanel],
  'a switch': [switchTo('owner')],
  'a new login': [logIn('newcomer')],
  'the owner logs in again': [logIn('owner')],
  'the employee logs out': [logOut('employee')],
  'the owner comes and goes': [logIn('owner'), logOut('owner')],
  'the employee comes and goes': [logIn('employee'), logOut('employee')],
  'the owner comes, goes and comes': [logIn('owner'), logOut('owner'), logIn('owner')],
};

/** Plays the steps, and follows who is logged in by what the user saw. */
async function play(content: Record<string, string>, before: Person[], keys: string[], steps: Step[]) {
  const phone = testPhone(content);
  let expected = before;
  const watched = steps.map(
    (step): Step =>
      (veri) => {
        const next = step(veri);
        expected = EVERYBODY.filter(
          (who) => accountOf(next, who) || (expected.includes(who) && !accountOf(veri, who)),
        );
        return next;
      },
  );
  await phone.run(watched, unreadable(keys));
  return { content: Object.fromEntries([...phone.values].sort()), expected };
}

describe.each(PHONES)('every set of unreadable keys, on a phone with %s', (_, people, older) => {
  test.each(['straight after the update', 'after a healthy start'])(
    '%s',
    async (when) => {
      const { content: first } =
        when === 'after a healthy start' ? await play(older, people, [], []) : { content: older };
      const outcomes = new Map<string, Awaited<ReturnType<typeof play>> & { how: string }>();
      for (const keys of SETS)
        for (const [story, steps] of Object.entries(STORIES)) {
          const outcome = await play(first, people, keys, steps);
          outcomes.set(JSON.stringify(outcome), { ...outcome, how: `${story}, without ${keys}` });
        }

      for (const { content, expected, how } of outcomes.values()) {
        const phone = testPhone(content);
        // The second healthy start shows what the first one saved.
        for (const loaded of [await phone.run(), await phone.run()])
          expect([how, present(loaded), loaded?.adminToken]).toEqual([how, expected, ADMIN]);
        if (people.every((who) => expected.includes(who))) continue;
        for (const keys of SETS) {
          const back = present(await testPhone(content).run([], unreadable(keys))).filter(
            (who) => !expected.includes(who),
          );
          if (back.length > 0) throw new Error(`${back} is back: ${how}, then without ${keys}`);
        }
      }
    },
    120_000,
  );
});

test('an app killed while it logs out of everything brings nobody back, once anything was written', async () => {
  const tokens = { tavu_jt_1: jeton(1, 11), tavu_jt_2: jeton(2, 12) };
  const hesaplar = ['1', '2'].map((yuva, i) => ({ yuva, jeweler: profil(yuva, 11 + i) }));
  const back: string[] = [];
  for (let writes = 1, ended = false; !ended; writes++) {
    const phone = testPhone({
      ...tokens,
      tavu_jt: tokens.tavu_jt_2,
      tavu_at: 'yonetici.jetonu.x',
      tavu_session: JSON.stringify({ role: 'admin', hesaplar, aktifHesap: '2' }),
    });
    await phone.run();
    let left = Number.POSITIVE_INFINITY;
    const leaveAll = () => {
      left = writes;
      return bosOturumVerisi;
    };
    ended = !!(await phone.run(leaveAll, () => (left-- > 0 ? 'works' : 'killed')));
    const after = await phone.run();
    const here = [...(after?.kuyumcu.hesaplar ?? []).map(({ yuva }) => yuva), after?.adminToken && 'admin'];
    if (here.some(Boolean)) back.push(`after ${writes} writes: ${here.filter(Boolean)}`);
  }
  expect(back).toEqual([]);
});

test('logging out of everything leaves no token, whatever could not be read', async () => {
  for (const keys of SETS) {
    const phone = testPhone(stored('owner', 'employee', 'neighbour'));
    await phone.run(() => bosOturumVerisi, unreadable(keys));
    expect([keys, [...phone.values.keys()]]).toEqual([keys, ['tavu_session']]);
  }
});
