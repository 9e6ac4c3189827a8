/** @jest-environment node */
import { HOUR } from '../test-chamber';
import { MINUTE_MS } from './days';
import { DRAFT, RUNNING } from './demo';
import { testScheme } from './test-scheme';

const { chamber, call, admin, register, enter, daysPass, tomorrow, setStatus, rows } = testScheme();

const inviteesOf = async (kod: string) =>
  (await admin(`davet/${kod}/davetliler?kampanya=${RUNNING}`)).davetliler;

test('a code is taken once, within seven days, and approved on a later Turkish day, also while closed', async () => {
  const { kod } = await register('ben');
  for (const id of ['erken', 'gec']) await register(id);
  daysPass(7);
  expect((await enter('erken', kod)).http).toBe(200);
  expect((await enter('erken', 'ARK234')).http).toBe(409);
  chamber.now += 1;
  expect((await register('gec')).kodGirilebilir).toBe(false);
  expect((await enter('gec', kod)).http).toBe(403);

  const approvedAt = async (time: string) => {
    chamber.now = Date.parse(time);
    await register('erken');
    return (await register('ben')).sayac.onayli;
  };
  await admin('davet/sistem', { acik: false });
  expect(await approvedAt('2026-12-10T20:59:59.999Z')).toBe(0);
  expect(await approvedAt('2026-12-10T21:00:00.000Z')).toBe(1);
});

const nothing = async () => {};
const stop = () => setStatus(RUNNING, 'durduruldu');
const start = () => setStatus(RUNNING, 'aktif');
const finish = () => setStatus(RUNNING, 'bitti');
const invalidate = () => admin('davet/gecersiz', { davetliCihazId: 'dost', deger: true });

type Step = () => unknown;
test.each<[string, Step, Step, Step, boolean]>([
  ['all goes well', nothing, nothing, nothing, true],
  ['finished just after the approval', nothing, nothing, finish, true],
  ['stopped before the approval', nothing, stop, start, true],
  ['entered while stopped', stop, start, nothing, false],
  ['entered before the start', () => daysPass(-6), nothing, nothing, false],
  ['entered after the end', () => daysPass(10), nothing, nothing, false],
  ['approved after the end', () => daysPass(9), nothing, nothing, false],
  ['finished just before the approval', nothing, finish, nothing, false],
  ['invalid', nothing, nothing, invalidate, false],
])('is an invite a point: %s', async (_, beforeEntry, beforeApproval, afterwards, isPoint) => {
  const { kod } = await register('ben');
  await beforeEntry();
  await enter('dost', kod);
  daysPass();
  await beforeApproval();
  await register('dost');
  await afterwards();
  expect((await register('ben')).ben.puan).toBe(Number(isPoint));
  expect(await inviteesOf(kod)).toMatchObject([{ sayilir: isPoint, azKullanim: isPoint }]);
});

test('phones and the admin see one order, ties included; a disqualified code only the admin', async () => {
  const { kod } = await register('ben');
  await call('/api/davet/takma-ad', null, { cihazId: 'ben', takmaAd: 'Şule' });
  const friends = ['a', 'b', 'c', 'd', 'e', 'f'];
  for (const id of friends) await enter(id, kod);
  expect((await inviteesOf(kod))[0]).not.toHaveProperty('sayilir');
  tomorrow();
  for (const id of friends) await register(id);

  expect((await rows()).map((row) => `${row.kod} ${row.puan}`).slice(0, 7)).toEqual([
    'HZR999 22',
    'ARK234 14',
    'DST567 11',
    'GHN892 9',
    'KMV3Y7 6',
    'TKM456 6',
    `${kod} 6`,
  ]);
  const { ben, kampanya } = await register('ben');
  expect(ben).toEqual({ puan: 6, sira: 6 });
  expect(kampanya.liste.map(({ ad }: { ad: string }) => ad).slice(0, 6)).toEqual([
    'Işıl',
    'Çağrı K.',
    'GH****',
    'Gülşen Teyze',
    'TK****',
    'Şule',
  ]);

  await admin(`kampanya/${RUNNING}/diskalifiye`, { kod, deger: true });
  expect((await register('ben')).ben).toEqual({ puan: 0, sira: 0 });
  await admin(`kampanya/${RUNNING}/diskalifiye`, { kod, deger: false });
  await admin('davet/takma-ad-gizle', { kod, deger: true });
  const hidden = await register('ben');
  expect([hidden.takmaAdGizli, hidden.kampanya.liste[5].ad]).toEqual([true, `${kod.slice(0, 2)}****`]);
});

test('flags rise at their limits, and a third day ends low use', async () => {
  const { kod } = await register('ben');
  const row = async () => (await rows()).find((each) => each.kod === kod);
  let friends = 0;
  const flagsAfter = async (count: number, apart: number) => {
    for (let i = 0; i < count; i++) {
      chamber.now += apart;
      await enter(`dost-${++friends}`, kod);
    }
    return (await row())?.supheli;
  };
  expect(await flagsAfter(2, HOUR / 2)).toMatchObject({ ayni_ag: 2, kume: 0 });
  expect(await flagsAfter(1, HOUR / 2)).toMatchObject({ kume: 3 });
  expect(await flagsAfter(3, 2.5 * MINUTE_MS)).toMatchObject({ hizli: 0 });
  expect(await flagsAfter(1, 2.5 * MINUTE_MS)).toMatchObject({ hizli: 5 });
  expect(await flagsAfter(13, 11 * MINUTE_MS)).toMatchObject({ hizli: 5, gunluk_sinir: 0 });
  expect(await flagsAfter(1, 11 * MINUTE_MS)).toMatchObject({ gunluk_sinir: 21, yeniden_kurulum: 0 });

  daysPass();
  for (const id of ['dost-1', 'dost-1', 'dost-2']) await register(id);
  daysPass();
  await register('dost-2');
  expect(await row()).toMatchObject({
    puan: 2,
    azKullanim: 1,
    yukleyen: 21,
    bekleyen: 19,
    platform: { ios: 2 },
  });
});

test('phones get the active campaign, or a finished one for 14 days', async () => {
  const seen = async () => {
    const { kampanya } = await register('ben');
    expect((await call('/api/kampanya')).kampanya).toEqual(kampanya);
    return kampanya && `${kampanya.id} ${kampanya.durum}`;
  };
  expect(await seen()).toBe('1 aktif');
  expect((await admin('davet/sistem', { acik: false })).davetSistemi).toMatchObject({
    acik: false,
    guncelleyen: 'yonetici',
  });
  expect(await seen()).toBeNull();
  expect((await register('demo-1')).kazandi.pin).toMatch(/^\d{6}$/);
  await admin('davet/sistem', { acik: true });
  await stop();
  expect(await seen()).toBeNull();
  await finish();
  daysPass(14);
  expect(await seen()).toBe('1 bitti');
  await setStatus(DRAFT, 'aktif');
  expect(await seen()).toBe('2 aktif');
  await setStatus(DRAFT, 'durduruldu');
  chamber.now += 1;
  expect(await seen()).toBeNull();
});

test('the demo data shows every flag, and a long list of invitees, newest first', async () => {
  const raised = (await rows()).flatMap(({ supheli }) =>
    Object.entries(supheli as object).filter(([, n]) => n),
  );
  expect(new Set(raised.map(([flag]) => flag)).size).toBe(5);
  const times = (await inviteesOf('ARK234')).map(({ davetZamani }: { davetZamani: string }) => davetZamani);
  expect(times.length).toBeGreaterThan(30);
  expect(times).toEqual([...times].sort().reverse());
});
