import { fakeServer } from '@/core/api/fake-server';
import { sleep } from '@/core/base/async';
import { sunucuGrubu } from '@/core/goldday/group';
import { sample } from '@/core/goldday/sample';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { gunleriOku, sirala } from '@/shell/goldday/list';
import { breakCall, emptyPhone, mend, putGroups, slowServer } from '@/shell/goldday/test-phone';
import { createGunEkrani } from './controller';
import { latestGroup } from './state';

jest.mock('@/platform/alert', () => ({ showAlert: jest.fn() }));
const alerts = () => jest.mocked(showAlert).mock.calls.map(([title, message]) => `${title}: ${message}`);

const ortak = { kod: 'abcdefgh', anahtar: 'gizli', guncelleme: 1 };
const copy = (more = {}, guncelleme = 1) => ({
  body: { grup: { ...sunucuGrubu(sample()), ...more }, guncelleme },
});

async function settle() {
  await sleep(0);
  await sirala(() => sleep(0));
  await sleep(0);
}

async function open(...groups: object[]) {
  await putGroups(...groups);
  const ekran = createGunEkrani();
  const leave = ekran.izle();
  await ekran.yukle();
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

test('shared groups are refreshed once in 20 seconds', async () => {
  const asked = fakeServer(new Error('offline'), copy({ getirenler: { a: ['b'] } }, 2));
  const { ekran, now } = await open(sample({ ortak }));
  await ekran.yukle();
  expect(asked).toHaveLength(1);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 20_000);
  await ekran.yukle();
  clock.mockRestore();
  expect([asked.length, now().gunler?.[0]?.getirenler]).toEqual([2, { a: ['b'] }]);
});

test('a reminder opens its group each time, but never over a form', async () => {
  const { ekran, now } = await open(sample(), sample({ id: 'g2' }));
  expect([ekran.grubuAc('g2'), ekran.grubuAc('g2'), now().mod.id]).toEqual([true, false, 'g2']);
  ekran.grubuAc('');
  ekran.yeni();
  expect([ekran.grubuAc('g2'), now().mod]).toEqual([true, { tur: 'form' }]);
});

test('who joins a group over his half-filled form is asked before it goes', async () => {
  const { ekran, now } = await open(sample({ uyeler: [] }));
  ekran.yeni();
  ekran.setYarim(true);
  await ekran.katil('bbbbbbbb');
  await ekran.katilSec('a');
  expect([now().katilim, now().mod, alerts()[0]]).toEqual([
    null,
    { tur: 'form' },
    expect.stringMatching(/^Kaydetmeden çıkılsın mı/),
  ]);
  jest.mocked(showAlert).mock.lastCall![2]!.at(-1)!.onPress!();
  expect(now().mod).toEqual({ tur: 'detay', id: 'o_bbbbbbbb' });
});

test('a server that never answers holds nothing up: neither a tick nor a save', async () => {
  const { ekran, now } = await open(sample({ ortak }));
  const { answer } = slowServer({});
  void ekran.isaretle(0, 'b');
  void ekran.isaretle(0, 'b');
  await settle();
  expect(latestGroup(now())?.getirenler).toEqual({ a: ['b'] });
  ekran.duzenle();
  const saved = ekran.kaydet(sample({ ortak, ad: 'Yeni ad' }), true);
  await settle();
  expect(now()).toMatchObject({
    mod: { tur: 'detay' },
    gunler: [{ ad: 'Yeni ad', getirenler: { a: ['b'] } }],
  });
  answer();
  await saved;
});

test('a save that is tapped twice is shared once', async () => {
  const { ekran } = await open();
  const asked = fakeServer({ body: ortak });
  await Promise.all([ekran.kaydet(sample(), true), ekran.kaydet(sample(), true)]);
  expect([asked.length, alerts()]).toEqual([1, [expect.stringContaining('Ortak grup hazır')]]);
});

test('a removal leaves a form that was opened meanwhile', async () => {
  const { ekran, now } = await open(sample(), sample({ id: 'g2' }));
  ekran.sil(sample());
  ekran.yeni();
  await jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.();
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
  expect(alerts()).toEqual(Array(4).fill(`Olmadı: ${YAZILAMADI}`));
  ekran.sil(sample());
  await jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.();
  expect(alerts().at(-1)).toBe(`Olmadı: ${YAZILAMADI}`);
  expect(now()).toMatchObject({ mod: { tur: 'form' }, gunler: [{ ad: 'Kuzenler' }] });
});
