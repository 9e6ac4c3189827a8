/** @jest-environment node */
import { Activity } from '../../activity/activity';
import { MINUTE_MS } from '../days';
import { DRAFT, OLD, RECENT, RUNNING } from '../demo';
import { testScheme } from '../test-scheme';

/**
 * Each test counts on the demo campaigns in their first state: one finishes RUNNING, and the next
 * needs it still running. daysPass ages the records and leaves the clock where it is, as the
 * expected dates show; to move the clock, a test sets chamber.now.
 */
const { chamber, call, login, admin, register, daysPass, setStatus, campaign } = testScheme();

/**
 * A body that passes the checks. The padded title and the sponsor id as text show that a save
 * trims the one and stores the other as a number.
 */
const FORM = {
  baslik: ' Yeni Yıl ',
  odul: 'Yarım altın',
  sponsorId: '2',
  baslangic: '2026-12-31T21:00:00.000Z',
  bitis: '2027-01-14T20:59:59.999Z',
  kazananSayisi: 2,
  teslimGun: 60,
  kurallarEk: 'Hafta içi verilir.',
};

const choose = (id: number, ...kodlar: string[]) => admin(`kampanya/${id}/kazananlar`, { kodlar });
const pinOf = async (id: number, place = 0): Promise<string> => (await campaign(id)).kazananlar[place].pin;

async function counterOf(username: string) {
  const token = await login(username);
  return {
    list: async () => (await call('/api/jeweler/kampanyalar', token)).kampanyalar,
    check: (pin: unknown) => call('/api/jeweler/kampanya/teslim-dogrula', token, { pin }),
    handOver: (pin: unknown) => call('/api/jeweler/kampanya/teslim', token, { pin }),
  };
}

test('a save is checked, and makes a draft with its rules', async () => {
  // Each entry spoils one field, several just past a limit: ' ab ' trims to 2 of the 3 characters
  // needed, 121 exceeds 120, and an end equal to the start is not later than it.
  const faults = [
    { baslik: ' ab ' },
    { odul: 'x'.repeat(121) },
    // Standard, lapsed, hidden, passive, unknown.
    ...[5, 12, 3, 4, 999].map((sponsorId) => ({ sponsorId })),
    { baslangic: 'yarın' },
    { bitis: FORM.baslangic },
    { kazananSayisi: 11 },
    { teslimGun: 0 },
    { kurallarEk: 'x'.repeat(601) },
  ];
  chamber.world.members.jewelers.get(3)!.rehberdeGizli = true;
  chamber.world.members.jewelers.get(4)!.active = false;
  for (const fault of faults)
    expect([fault, (await admin('kampanya', { ...FORM, ...fault })).http]).toEqual([fault, 400]);

  await admin('kampanya', { ...FORM, durum: 'aktif' });
  const saved = await campaign(5);
  expect(saved).toMatchObject({ ...FORM, baslik: 'Yeni Yıl', sponsorId: 2, durum: 'taslak', kazananlar: [] });
  for (const words of [
    '1 Ocak 2027 00:00 – 14 Ocak 2027 23:59',
    'Çınaraltı',
    '2 kişi',
    '60 gün',
    FORM.kurallarEk,
  ])
    expect(saved.kurallar).toContain(words);
});

test('one campaign is active at a time; a finished one takes only a longer period', async () => {
  // The order matters. The draft cannot start while RUNNING is active, nor skip to finished; once
  // RUNNING is finished it cannot restart, and the place is free for the draft.
  // Campaigns.setStatus would answer 409 to a return to draft, so the 400 comes from a check ahead
  // of it.
  const steps: [number, string, number][] = [
    [DRAFT, 'aktif', 409],
    [DRAFT, 'bitti', 409],
    [RUNNING, 'taslak', 400],
    [RUNNING, 'bitti', 200],
    [RUNNING, 'aktif', 409],
    [DRAFT, 'aktif', 200],
  ];
  for (const [id, durum, http] of steps)
    expect([id, durum, (await setStatus(id, durum)).http]).toEqual([id, durum, http]);
  const now = new Date(chamber.now).toISOString();
  expect(await campaign(RUNNING)).toMatchObject({
    bitirme: now,
    etkinBitis: now,
    bitis: '2026-12-19T20:59:59.999Z',
  });
  // The period stands at 15 days. The full form is refused although its 60 days are longer,
  // because it touches more than the period; 15 is refused as no extension, and 30 passes.
  const save = async (body: object) => (await admin('kampanya', { id: RUNNING, ...body })).http;
  expect([await save(FORM), await save({ teslimGun: 15 }), await save({ teslimGun: 30 })]).toEqual([
    409, 409, 200,
  ]);
});

test('winners are chosen after the end; choosing again keeps those who stay and kills the other PINs', async () => {
  expect((await choose(RUNNING, 'ARK234')).http).toBe(409);
  // The planned end, 19 December, moves back to the 9th while the clock stays on the 10th, so the
  // campaign is over by its date.
  daysPass(10);
  // No code, a disqualified one, a repeated one, and one outside the ranking.
  for (const codes of [[], ['HZR999'], ['ARK234', 'ARK234'], ['ZZZZZZ']])
    expect((await choose(RUNNING, ...codes)).status).toBe(false);
  const [first, second] = (await choose(RUNNING, 'GHN892', 'PRT6W2')).kazananlar;
  expect(first).toMatchObject({
    pin: expect.stringMatching(/^\d{6}$/),
    sonTeslim: '2026-12-25T20:59:59.999Z',
  });
  expect((await admin('kampanya', { ...FORM, id: RUNNING, teslimGun: 14 })).http).toBe(409);

  const shop = await counterOf('isiklar');
  await shop.handOver(first.pin);
  daysPass(2);
  // GHN892 stays: its choice now dates from 8 December, and it keeps its PIN, its delivery and its
  // 15 days up to the 23rd. UXZ845 is chosen on the 10th, so its time runs to the 25th. The
  // winners follow the order of the codes given.
  expect((await choose(RUNNING, 'UXZ845', 'GHN892')).kazananlar).toMatchObject([
    { kod: 'UXZ845', sonTeslim: '2026-12-25T20:59:59.999Z' },
    { pin: first.pin, sonTeslim: '2026-12-23T20:59:59.999Z', teslimEden: 'kuyumcu:isiklar' },
  ]);
  expect((await shop.check(second.pin)).http).toBe(400);
  expect((await register('demo-5')).kazandi).toBeNull();

  await admin(`kampanya/${RUNNING}/diskalifiye`, { kod: 'UXZ845', deger: true });
  expect((await shop.check(await pinOf(RUNNING))).http).toBe(400);
});

test('a winner who has the prize, is dropped and is chosen anew gets no second one', async () => {
  const shop = await counterOf('isiklar');
  const pin = await pinOf(RECENT);
  const { teslimZamani } = (await shop.handOver(pin)).teslim;
  // Dropping ARK234 after the handover keeps its delivery in the dropped list, from which the next
  // choice takes it back. So the old PIN finds nothing, 400, while the new one finds a prize
  // already given, 409.
  await choose(RECENT, 'UXZ845');
  const [again] = (await choose(RECENT, 'ARK234')).kazananlar;
  expect(again).toMatchObject({ teslimEdildi: true, teslimZamani });
  expect([(await shop.handOver(pin)).http, (await shop.handOver(again.pin)).http]).toEqual([400, 409]);

  await admin(`kampanya/${RECENT}/teslim`, { kod: 'ARK234', deger: false });
  await choose(RECENT, 'UXZ845');
  expect((await choose(RECENT, 'ARK234')).kazananlar).toMatchObject([{ teslimEdildi: false }]);
});

test("a prize is handed over once, at its sponsor's, and again only after the admin's undo", async () => {
  const [shop, other] = [await counterOf('isiklar'), await counterOf('cinaralti')];
  const pin = await pinOf(RECENT);
  expect(await other.list()).toEqual([]);
  expect([(await other.check(pin)).http, (await other.handOver(pin)).http]).toEqual([400, 400]);
  expect((await shop.check(pin)).teslim).toMatchObject({ kazanan: 'Işıl', teslimEdildi: false });
  // Of two calls at once only one may succeed. The answers are sorted because either may be the
  // winner.
  const both = await Promise.all([shop.handOver(pin), shop.handOver(pin)]);
  expect(both.map(({ http }) => http).sort()).toEqual([200, 409]);
  expect(await shop.list()).toMatchObject([
    { id: RUNNING, kazanan: 0 },
    { id: RECENT, kazanan: 2, teslimEdilen: 2, suresiDolan: 0 },
    { id: OLD, kazanan: 1, suresiDolan: 1 },
  ]);

  await admin(`kampanya/${RECENT}/teslim`, { kod: 'ARK234', deger: false });
  expect((await shop.handOver(pin)).http).toBe(200);
  daysPass(30);
  expect((await shop.check(pin)).teslim.teslimEdildi).toBe(true);
  expect((await register('demo-1')).kazandi).toMatchObject({ pin, teslimEdildi: true, suresiDoldu: false });
});

test('a PIN expires with its last day, and a longer period revives it', async () => {
  const shop = await counterOf('isiklar');
  const pin = await pinOf(RECENT);
  // Chosen on 22 November with 30 days, the prize runs to the end of 22 December; 12 days back
  // makes that 10 December, 23:59:59.999 Turkish time. That last millisecond still counts, the
  // next does not.
  daysPass(12);
  chamber.now = Date.parse('2026-12-10T20:59:59.999Z');
  expect((await shop.check(pin)).http).toBe(200);
  chamber.now += 1;
  expect([(await shop.check(pin)).http, (await shop.handOver(pin)).http]).toEqual([410, 410]);
  expect((await register('demo-1')).kazandi).toMatchObject({ pin: '', suresiDoldu: true });
  // 45 days from the shifted 10 November reach 25 December, so the same PIN works again.
  await admin('kampanya', { id: RECENT, teslimGun: 45 });
  expect((await shop.handOver(pin)).http).toBe(200);
});

test('ten wrong codes close the counter of that shop for ten minutes, to the right code too', async () => {
  const [shop, colleague] = [await counterOf('isiklar'), await counterOf('isiklarayse')];
  const pin = await pinOf(RECENT);
  // Two users of one shop and both calls take turns, five wrong codes each, which shows that they
  // share one count.
  for (let i = 0; i < 10; i++) expect((await (i % 2 ? shop.check : colleague.handOver)('x')).http).toBe(400);
  expect(await shop.check(pin)).toMatchObject({ http: 429, message: expect.any(String) });
  expect((await (await counterOf('cinaralti')).check('x')).http).toBe(400);
  chamber.now += 10 * MINUTE_MS;
  expect((await shop.check(pin)).http).toBe(200);
});

test('every tool needs its login, names what it does not find, and meets the fault switch', async () => {
  const tools: [string, object?][] = [
    ['kampanyalar'],
    ['kampanya', { ...FORM, id: 99 }],
    ['kampanya/99/siralama'],
    ...['durum', 'kazananlar', 'teslim', 'diskalifiye'].map((end): [string, object] => [
      `kampanya/99/${end}`,
      {},
    ]),
    ['davet/ZZZZZZ/davetliler'],
    ['davet/gecersiz', {}],
    ['davet/takma-ad-gizle', {}],
    ['davet/sistem', {}],
  ];
  const token = await login('isiklar');
  for (const [path, body] of tools) expect((await call(`/api/admin/${path}`, token, body)).http).toBe(403);
  // The first and the last tool name no record, so they have nothing to miss.
  for (const [path, body] of tools.slice(1, -1))
    expect(await admin(path, body)).toMatchObject({
      http: 404,
      message: expect.stringMatching(/bulunamadı|yok/),
    });

  const counter: [string, object?][] = [
    ['kampanyalar'],
    ['kampanya/teslim-dogrula', {}],
    ['kampanya/teslim', {}],
  ];
  for (const [path, body] of counter) expect((await call(`/api/jeweler/${path}`, null, body)).http).toBe(401);

  chamber.world.invites.davetArizasi({ tur: 'durum', durum: 503 });
  for (const [path, body] of tools) expect((await admin(path, body)).http).toBe(503);
  for (const [path, body] of counter)
    expect((await call(`/api/jeweler/${path}`, token, body)).http).toBe(503);
});

test('the log tells of changes, without PINs and device ids', async () => {
  const { entries } = chamber.world.use(Activity);
  const shop = await counterOf('isiklar');
  // The newest entry comes first, so slice(0, -before) cuts off the old ones and leaves the last
  // action on top. The login stands before this count so that nothing it may log gets in.
  const before = entries.length;
  const { cihazId } = chamber.world.invites.inviteesOf('ARK234')[0]!;
  await admin('davet/gecersiz', { davetliCihazId: cihazId, deger: true });
  await choose(RECENT, 'ARK234');
  await shop.handOver(await pinOf(RECENT));
  expect(entries.slice(0, -before).map(({ action, user, detail }) => `${action} ${user} ${detail}`)).toEqual([
    'kampanya isiklar Komşunu Çağır: ARK234 ödülünü teslim aldı',
    'kampanya yonetici Komşunu Çağır: kazananlar seçildi (ARK234)',
    'davet yonetici ARK234: bir davet geçersiz sayıldı',
  ]);
});
