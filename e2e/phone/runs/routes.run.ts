import { ADMIN_SEKMELERI, IC_SEKMELER } from '@/panel/admin/tab-list';
import { linkTo, ROUTES } from '../../routes';
import { Network } from '../native/network';
import type { Phone } from '../phone';
import { expect, test } from '../test';

const LINKS = [...ROUTES.map(linkTo), '/no-such-page'];

const PANEL_TABS = {
  customer: [],
  jeweler: ['Vitrin', 'İstatistik', 'İşletmem', 'Altın', 'Döviz', 'Hesap', 'Panel'],
  admin: ADMIN_SEKMELERI.flatMap(({ key, label }) => [
    label,
    ...IC_SEKMELER.filter(({ sekme }) => sekme === key).map((inner) => inner.label),
  ]),
};

const PLAIN = ['multiGet', 'multiSet', 'multiRemove', 'getAllKeys'].map((name) => `RNCAsyncStorage.${name}`);
const SECURE = ['get', 'set', 'delete'].map((verb) => `ExpoSecureStore.${verb}ValueWithKeyAsync`);

/** Gives the function that mends them. */
function fail(phone: Phone, calls: string[]) {
  const mends = calls.map((name) => phone.calls.fail(name));
  return () => {
    for (const mend of mends) mend();
  };
}

async function expectSound(phone: Phone, where: string) {
  await phone.settle();
  expect(phone.errors, where).toEqual([]);
  expect(
    phone.stack().filter((route) => route === '(tabs)'),
    `${where}: ${phone.stack()}`,
  ).toHaveLength(1);
  expect(phone.texts(), where).not.toEqual([]);
  expect(phone.texts().join(' | '), where).not.toMatch(
    /NaN|undefined|\[object |(Storage|Store)\.\w+ failed|Unable to reach/,
  );
}

async function openEveryLink(phone: Phone) {
  for (const link of LINKS) {
    phone.open(link);
    await expectSound(phone, link);
    if (phone.stack().length > 1) phone.back();
    await phone.settle();
  }
}

async function openTabs(phone: Phone, labels: string[]) {
  for (const label of labels) {
    await phone.pressTab(label);
    await expectSound(phone, label);
  }
}

test('every route starts the app by its link', async ({ phone }) => {
  test.slow();
  for (const link of LINKS) {
    await phone.start(link);
    await expectSound(phone, link);
  }
});

const TROUBLES: Record<string, (phone: Phone) => unknown> = {
  'all is well': () => {},
  'the connection is gone': (phone) => phone.use(Network).goOffline(),
  'the storage fails': (phone) => fail(phone, [...PLAIN, ...SECURE]),
};

for (const [role, tabs] of Object.entries(PANEL_TABS))
  for (const [trouble, strike] of Object.entries(TROUBLES))
    test(`the ${role} opens every route and tab when ${trouble}`, async ({ phone, chamber }) => {
      chamber.world.members.jewelers.get(1)!.yetkiler.altinFiyat = true;
      if (role === 'jeweler') await phone.asJeweler();
      if (role === 'admin') await phone.asAdmin();
      // The trouble begins once the phone knows the login and its rights: before that it has no panel to show.
      await phone.start('/giris');
      await phone.settle();
      strike(phone);
      await openTabs(phone, tabs);
      phone.back();
      await openEveryLink(phone);
    });

test('a start without connection or storage opens every route, and costs no login', async ({ phone }) => {
  await phone.asAdmin();
  await phone.asJeweler();
  const network = phone.use(Network);
  network.goOffline();
  for (const calls of [[], PLAIN, SECURE, [...PLAIN, ...SECURE]]) {
    const mend = fail(phone, calls);
    await phone.start('/giris');
    await expectSound(phone, `a start without ${calls}`);
    // With nothing kept from an earlier start: as a jeweler, and as nobody.
    if (calls.length === 0 || calls.length > PLAIN.length) await openEveryLink(phone);
    phone.kill();
    mend();
  }
  network.goOnline();
  await phone.start('/giris');
  await phone.sees(/^Dijital üye kartı: Işıklar/);
});
