import { fakeServer } from '@/core/api/fake-server';
import { sleep } from '@/core/base/async';
import { sunucuGrubu } from '@/core/goldday/group';
import { isaretleriSifirla } from '@/core/goldday/marks';
import { sample } from '@/core/goldday/sample';
import { showAlert } from '@/platform/alert';
import { gunleriOku, sirala } from '@/shell/goldday/list';
import { breakCall, emptyPhone, mend, putGroups } from '@/shell/goldday/test-phone';
import { createGunEkrani } from './controller';
import { gorunenGrup, guncelGrup } from './state';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
const alerts = () => jest.mocked(showAlert).mock.calls.map(([title, message]) => `${title}: ${message}`);

const ortak = { kod: 'abcdefgh', anahtar: 'gizli', guncelleme: 1 };
const copy = (more = {}, guncelleme = 1) => ({
  body: { grup: { ...sunucuGrubu(sample()), ...more }, guncelleme },
});

async function settle() {
  await sleep(0);
  await sirala(() => sleep(0));
}

/** Keeps the queue waiting, as a slow server does. Gives the way to let it go on. */
function holdQueue() {
  let release = () => {};
  const held = new Promise<void>((done) => {
    release = done;
  });
  sirala(() => held);
  return async () => {
    release();
    await settle();
    await settle();
  };
}

async function open(...groups: object[]) {
  await putGroups(...groups);
  const ekran = createGunEkrani();
  const leave = ekran.odaklan();
  await settle();
  return { ekran, leave, now: ekran.store.get };
}

beforeEach(async () => {
  await emptyPhone();
  jest.mocked(showAlert).mockClear();
  fakeServer(copy());
});

test.each([
  [[], { tur: 'form' }, false],
  [['g1'], { tur: 'detay', id: 'g1' }, true],
  [['g1', 'g2'], { tur: 'liste' }, false],
])('with the groups %p it begins as %p; a way back: %p', async (ids, mod, back) => {
  const { ekran, now } = await open(...ids.map((id) => sample({ id })));
  expect([now().mod, ekran.geri()]).toEqual([mod, back]);
});

test('groups that could not be read are not taken for none', async () => {
  breakCall('storage.getMany');
  const { ekran, now } = await open(sample());
  expect(now()).toMatchObject({ gunler: null, okunamadi: true });
  mend();
  await ekran.yukle();
  expect(now()).toMatchObject({ okunamadi: false, mod: { tur: 'detay' }, acikTur: 0 });
});

test('shared groups are refreshed once in 20 seconds, and an answer after the focus is lost is dropped', async () => {
  const asked = fakeServer(new Error('offline'), copy({ getirenler: { a: ['b'] } }, 2));
  const { ekran, leave, now } = await open(sample({ ortak }));
  leave();
  ekran.odaklan();
  await settle();
  expect(asked).toHaveLength(1);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 20_000);
  const goOn = holdQueue();
  const leaveAgain = ekran.odaklan();
  await sleep(0);
  leaveAgain();
  await goOn();
  clock.mockRestore();
  expect([asked.length, now().gunler?.[0]?.getirenler]).toEqual([2, {}]);
});

test('a reminder opens its group each time, but never over a form', async () => {
  const { ekran, now } = await open(sample(), sample({ id: 'g2' }));
  expect([ekran.grubuAc('g2'), ekran.grubuAc('g2'), now().mod.id]).toEqual([true, false, 'g2']);
  ekran.grubuAc('');
  ekran.yeni();
  expect([ekran.grubuAc('g2'), now().mod]).toEqual([true, { tur: 'form' }]);
});

test('a tick shows at the tap, a second tap is ignored, and the form waits for the answer', async () => {
  const { ekran, now } = await open(sample({ ortak }));
  const asked = fakeServer({ body: { getirenler: { a: ['b'] } } });
  const goOn = holdQueue();
  ekran.isaretle(0, 'b');
  ekran.isaretle(0, 'b');
  ekran.duzenle();
  expect(gorunenGrup(guncelGrup(now())!, now().yoldakiler).getirenler).toEqual({ a: ['b'] });
  expect(now()).toMatchObject({ mod: { tur: 'detay' }, duzenlemeBekliyor: true });
  await goOn();
  expect(asked).toHaveLength(1);
  expect(now()).toMatchObject({
    mod: { tur: 'form' },
    yoldakiler: [],
    gunler: [{ getirenler: { a: ['b'] } }],
  });
});

test('a save that is tapped twice is shared once', async () => {
  const { ekran } = await open();
  const asked = fakeServer({ body: ortak });
  await Promise.all([ekran.kaydet(sample(), true), ekran.kaydet(sample(), true)]);
  expect([asked.length, alerts()]).toEqual([1, [expect.stringContaining('Ortak grup hazır')]]);
});

test('a removal that had to wait leaves a form that was opened meanwhile', async () => {
  const { ekran, now } = await open(sample(), sample({ id: 'g2' }));
  const goOn = holdQueue();
  ekran.sil(sample());
  jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.();
  ekran.yeni();
  await goOn();
  expect(now()).toMatchObject({ mod: { tur: 'form' }, gunler: [{ id: 'g2' }] });
});

test('an edit keeps the key and the marks that were stored while its form was open', async () => {
  const { ekran } = await open(sample({ ortak }));
  await putGroups(sample({ ortak: { kod: 'yenikodd', anahtar: 'yeni' }, getirenler: { a: ['c'] } }));
  fakeServer(new Error('offline'));
  await ekran.kaydet(sample({ ortak, ad: 'Yeni ad' }), true);
  expect(await gunleriOku()).toMatchObject([
    { ad: 'Yeni ad', getirenler: { a: ['c'] }, ortak: { anahtar: 'yeni' } },
  ]);
  expect(alerts()).toEqual([]);
});

test('a new cycle does clear them', async () => {
  const finished = sample({ ortak, baslangic: '2020-01-15', getirenler: { a: ['b'] } });
  const { ekran } = await open(finished);
  const asked = fakeServer({});
  await ekran.kaydet(isaretleriSifirla({ ...finished, baslangic: '2030-01-15' }), true);
  expect(asked[0]?.body).toEqual({ isaretlerDahil: true, grup: expect.objectContaining({ getirenler: {} }) });
});

test('whatever the phone cannot store says so, and changes nothing', async () => {
  const { ekran, now } = await open(sample({ ortak }));
  breakCall('storage.setMany');
  await ekran.isaretle(0, 'b');
  ekran.beniSor('g1');
  await ekran.beniSec('a');
  await ekran.katil('bbbbbbbb');
  await ekran.katilSec('a');
  ekran.duzenle();
  await ekran.kaydet(sample({ ad: 'Yeni' }), false);
  expect(alerts()).toEqual(Array(4).fill('Olmadı: Bir sorun oluştu'));
  ekran.sil(sample());
  await jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.();
  expect(alerts().at(-1)).toBe('Olmadı: Bir sorun oluştu');
  expect(now()).toMatchObject({ mod: { tur: 'form' }, yoldakiler: [], gunler: [{ ad: 'Kuzenler' }] });
});
