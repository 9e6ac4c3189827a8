/** @jest-environment node */
import { SIRA } from '@/core/gold/products';
import { kuralTemiz } from '@/core/gold/rule-set';
import { HOUR } from '../test-chamber';
import { ADMIN_PATH, JEWELER_PATH } from './routes';
import { type Edit, spread, testTool } from './test-tool';

const { chamber, call, login, editor, board, admin, jeweler, wait } = testTool();
const CONFIRMED = { buyukOnay: SIRA };

const manyChanges: Edit = (kural) => {
  kural.kaynakAdim = 1;
  kural.sabit.s24 = 35;
  kural.not14 = 'Kuyumcunuza sorun';
  Object.assign(kural.u.ceyrek, { milyem: 1.625 });
  Object.assign(kural.u.yarim, { bagli: false, milyem: 3.24 });
};

test('what was previewed is on the board with the answer, and an undo takes it back', async () => {
  const tool = await admin();
  chamber.world.source.putOnAir('kendi');
  const before = await board();
  const published = (await tool.status()).kural;
  wait(1000);
  const body = await tool.draft(manyChanges);
  const { tablo } = await tool.post('/onizle', body);
  // The source's 6461.21 / 6481.30 round to 6461 / 6481.
  expect(tablo).toMatchObject({
    a24: { alis: 6441, satis: 6516 },
    ceyrek: { alis: 10_530, satis: 10_840 },
    yarim: { alis: 21_000, satis: 21_620 },
  });

  const saved = await tool.post('', body);
  expect(saved).toMatchObject({ sonuc: 'yayinda', kural: { guncelleme: { id: saved.kayit.id } } });
  const after = await board();
  expect(after).toMatchObject({ table: tablo, kaynak: 'kendi', degisimAt: saved.kayit.zaman });
  expect(after.prices[2]).toMatchObject({ id: '14_AYAR', buy: 'Kuyumcunuza sorun' });
  expect((await tool.status()).yayinda.tablo).toEqual(tablo);
  expect((await call('/api/prices/history?date=2026-12-10')).entries.at(-1).prices).toEqual(after.prices);
  expect(chamber.world.activity.entries[0]).toMatchObject({ action: 'fiyat-kural', user: 'yonetici' });

  const undone = await tool.undo(saved.kayit.id);
  expect(kuralTemiz(undone.kural)).toEqual(kuralTemiz(published));
  expect(new Set([body._surum, saved._surum, undone._surum]).size).toBe(3);
  expect((await board()).prices).toEqual(before.prices);
});

test('with the chamber’s list on air a save moves nothing, and equal rules make no version', async () => {
  const tool = await admin();
  const before = await board();
  wait(1000);
  const saved = await tool.save(manyChanges);
  expect(saved.sonuc).toBe('yedek');
  expect(await board()).toEqual(before);
  const again = await tool.save(manyChanges);
  expect(again).toMatchObject({ degisiklikYok: true, _surum: saved._surum });
  expect(again.kayit).toBeUndefined();
});

test.each([
  ['yayinKapat', false],
  ['yayinDurdur', true],
] as const)('after %s the last prices stand until the opening', async (close, isStopped) => {
  const tool = await admin();
  const { prices, source } = chamber.world;
  source.putOnAir('kendi');
  prices[close]();
  const before = await board();
  expect(await tool.save(spread('ceyrek', 350))).toMatchObject({
    sonuc: 'piyasa-kapali',
    piyasaAcik: isStopped,
  });
  wait(60_000);
  expect(await board()).toEqual(before);
  expect('yayinDurdu' in (await tool.status())).toBe(isStopped);
  prices.yayinAc();
  expect((await board()).table.ceyrek).toEqual({ alis: 10_490, satis: 10_840 });
});

test('of two saves on one version one wins, and the history names both in the end', async () => {
  const [first, second] = [await admin(), await jeweler()];
  const [a, b] = [await first.draft(spread('ata', 1100)), await second.draft(spread('ata', 1150))];
  const answers = await Promise.all([first.post('', a), second.post('', b)]);
  expect(answers.map(({ code }) => code).sort()).toEqual(['SURUM_DEGISTI', undefined]);
  await (answers[0].code ? first : second).save(spread('ata', 1200));
  const [newest, older] = (await second.history()).kayitlar;
  expect([newest.kim.ad, older.kim.ad].sort()).toEqual(['Oda Fiyat Masası', 'yonetici']);
  expect(newest).toMatchObject({
    geriAlinabilir: true,
    degisenler: [{ id: 'ata', sonra: { satis: 44_300 } }],
  });
  expect(older).toMatchObject({
    geriAlinabilir: false,
    geriAlKapali: expect.stringContaining('sonra değişti'),
  });
  expect((await first.undo(older.id)).code).toBe('GERI_ALINAMAZ');
  wait(10 * 60_000);
  expect(await first.undo(newest.id)).toMatchObject({
    http: 409,
    message: expect.stringContaining('10 dakika'),
  });
});

test('a refused save says why and stores nothing', async () => {
  const tool = await jeweler();
  const fine = spread('ceyrek', 320);
  const step =
    (adim: number): Edit =>
    (kural) =>
      Object.assign(kural.u.ata, { adim });
  const cases: [number, string, Edit, object?][] = [
    [400, 'GECERSIZ_GOVDE', fine, { kural: { u: {} } }],
    [400, 'GECERSIZ_GOVDE', fine, { ham: null }],
    [400, 'GECERSIZ_ALAN', ({ sabit }) => Object.assign(sabit, { a24: -5 })],
    [400, 'GECERSIZ_ALAN', step(7)],
    [400, 'GECERSIZ_ALAN', (kural) => Object.assign(kural, { kaynakAdim: 0 })],
    [400, 'GECERSIZ_ALAN', (kural) => Object.assign(kural, { not14: 'a'.repeat(121) })],
    [409, 'SURUM_DEGISTI', fine, { _surum: undefined }],
    [409, 'MOD_DEGISTI', fine, { beklenenMod: 'kendi' }],
    [409, 'KAYNAK_TUTARSIZ', fine, { ham: { alis: 6100, satis: 6120 } }],
    [400, 'GECERSIZ_FIYAT', spread('ceyrek', 0), CONFIRMED],
    [400, 'COK_BUYUK', spread('ceyrek', 3100), CONFIRMED],
    [409, 'ONAY_GEREKLI', spread('ceyrek', 500), { buyukOnay: ['ata'] }],
  ];
  const { _surum } = await tool.status();
  for (const [http, code, edit, fields] of cases)
    expect(await tool.save(edit, fields)).toMatchObject({ http, code, message: expect.any(String) });
  const lowered: Edit = ({ u }) => Object.assign(u.ata, { milyem: 6.5 });
  expect((await tool.save(lowered, { buyukOnay: ['ata'] })).urunler).toEqual(['besli']);

  const body = await tool.draft(fine);
  chamber.world.source.has.lose();
  expect((await tool.post('', body)).code).toBe('KAYNAK_YOK');
  expect((await tool.status())._surum).toBe(_surum);
  chamber.world.goldRules.unmigrate();
  expect((await tool.post('', body)).code).toBe('GECIS_YOK');
});

test('a jeweler can’t pick the admin’s step, but can undo his own change of it', async () => {
  const tool = await jeweler();
  const step =
    (adim: number): Edit =>
    (kural) =>
      Object.assign(kural.u.besli, { adim });
  expect((await tool.undo((await tool.save(step(100))).kayit.id)).http).toBe(200);
  const { kayit } = await (await admin()).save(step(100));
  expect((await tool.save(step(250))).code).toBe('GECERSIZ_YUVARLA');
  expect((await tool.undo(kayit.id)).code).toBe('GECERSIZ_YUVARLA');
});

test('a jeweler moves a product by 20 % a day at most; the admin’s moves don’t block him', async () => {
  chamber.world.source.putOnAir('kendi');
  const tool = await jeweler();
  expect((await tool.save(spread('gram', 1000), CONFIRMED)).http).toBe(200);
  const { gunlukSinir } = await tool.post('/onizle', await tool.draft(spread('gram', 1900)));
  expect(gunlukSinir.asim).toEqual(['gram']);
  expect(await tool.save(spread('gram', 1900), CONFIRMED)).toMatchObject({
    code: 'GUNLUK_SINIR',
    message: gunlukSinir.metin,
  });
  expect((await (await admin()).save(spread('gram', 1900), CONFIRMED)).http).toBe(200);
  expect((await tool.save(spread('ceyrek', 320))).http).toBe(200);
  expect((await tool.save(spread('gram', 2000), CONFIRMED)).code).toBe('GUNLUK_SINIR');
  wait(6 * HOUR); // past midnight in Turkey
  expect((await tool.save(spread('gram', 2000), CONFIRMED)).http).toBe(200);
});

test('only the super admin and a permitted shop’s main account write; a proxy reads', async () => {
  const tool = await admin();
  const body = await tool.draft(spread('ceyrek', 320));
  const secretary = await call('/api/admin/login', null, {
    username: 'sekreter',
    password: 'oda-baskani',
    from: 'admin',
  });
  const desk = await login('fiyatmasasi');
  const denied = { http: 403, code: 'YETKI_YOK' };
  const shutOut = async (base: string, token: string) => {
    const other = editor(base, token);
    const asked = [
      other.status(),
      other.history(),
      ...['', '/onizle', '/geri-al'].map((path) => other.post(path, body)),
    ];
    for (const answer of await Promise.all(asked)) expect(answer).toMatchObject(denied);
  };
  await shutOut(ADMIN_PATH, secretary.token);
  await shutOut(ADMIN_PATH, desk);
  await shutOut(JEWELER_PATH, await login('isiklar'));
  Object.assign(chamber.world.members.jewelers.get(1)?.yetkiler ?? {}, { altinFiyat: true });
  await shutOut(JEWELER_PATH, await login('isiklarayse'));

  const proxy = editor(JEWELER_PATH, (await call('/api/admin/jewelers/1/vekil', tool.token, {})).token);
  expect([(await proxy.status()).http, (await proxy.history()).http]).toEqual([200, 200]);
  for (const path of ['', '/geri-al']) expect(await proxy.post(path, body)).toMatchObject(denied);
  for (const token of [desk, secretary.token]) {
    expect(await call(`${ADMIN_PATH}/gecis`, token, { islem: 'geri-al' })).toMatchObject(denied);
    expect(await call('/api/admin/has-esik', token, { oran: 0 }, 'PUT')).toMatchObject(denied);
    expect(await call('/api/admin/fiyat-kaynak', token, { mod: 'kendi' })).toMatchObject(denied);
  }
  expect((await tool.status())._surum).toBe(body._surum);
});
