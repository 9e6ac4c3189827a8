import { sleep } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { createAppStore } from '@/shell/state/app-state';
import { CEYREK, draft, line } from '../bills/fixtures';
import { ACIK_HESAP_ANAHTAR } from '../bills/keys';
import { deftereYaz } from '../bills/store';
import { acikHesap, counter } from './open-account';

const KALEM = { ...line(CEYREK, 2), an: 5 };
const IKRAM = { YARIM: { satis: -100, alis: 0 } };
const HALF_AN_HOUR = 1_800_000;

/** The counter as this login finds it after Android has ended the app. */
async function restart(login = '1_7') {
  acikHesap('nobody', null);
  const hesap = acikHesap('a', login);
  await sleep(0);
  return hesap;
}

async function sell() {
  const hesap = await restart();
  hesap.set((latest) => ({
    ...latest,
    kalemler: [KALEM],
    ikramAnahtari: true,
    ikramListe: IKRAM,
    paylasildi: true,
  }));
  await sleep(0);
  return hesap;
}

const later = (ms: number) => void jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);

async function change(record: object) {
  const kept = JSON.parse((await storage.get(ACIK_HESAP_ANAHTAR)) ?? '');
  await storage.set(ACIK_HESAP_ANAHTAR, JSON.stringify({ ...kept, ...record }));
}

afterEach(async () => {
  jest.restoreAllMocks();
  await storage.remove(ACIK_HESAP_ANAHTAR);
});

test('an open account outlasts the end of the app for an hour, however often that ends', async () => {
  await sell();
  later(HALF_AN_HOUR);
  const { id: _, ...kalem } = KALEM;
  const kept = { kalemler: [kalem], ikramAnahtari: true, ikramListe: IKRAM, paylasildi: true };
  expect((await restart()).get()).toMatchObject(kept);
  expect((await restart()).get()).toMatchObject(kept);
  later(HALF_AN_HOUR);
  expect((await restart()).get().kalemler).toEqual([]);
});

test.each<[string, string, (hesap: Awaited<ReturnType<typeof restart>>) => unknown]>([
  ['for another login', '1_8', () => {}],
  ['after its save, though the app ended right then', '1_7', () => deftereYaz(1, draft(), 1)],
  ['after its lines have gone', '1_7', (hesap) => hesap.set((latest) => ({ ...latest, kalemler: [] }))],
  ['from another version of the app', '1_7', () => change({ surum: 2 })],
  ['with a damaged line', '1_7', () => change({ kalemler: [KALEM, { ...KALEM, tutar: null }] })],
  ['when the clock was set back', '1_7', () => later(-1000)],
])('no account comes back %s', async (_, login, event) => {
  await event(await sell());
  expect((await restart(login)).get().kalemler).toEqual([]);
});

test.each([
  ['a logout', { kuyumcuMu: false, kuyumcuPanelAnahtari: 'yok' }],
  ['a change of jeweler', { kuyumcuPanelAnahtari: 'b' }],
])('%s forgets the account, also on the phone', async (_, left) => {
  const store = createAppStore({ oturumYuklendi: true, kuyumcuMu: true, kuyumcuPanelAnahtari: 'a' });
  const stop = counter(store).start();
  await sell();
  store.patch(left);
  await sleep(0);
  stop();
  expect(await storage.get(ACIK_HESAP_ANAHTAR)).toBeNull();
});
