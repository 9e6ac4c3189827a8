import { ApiHata } from '@/core/api/client';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { withSpreads } from '../../state/test-state';
import { duzenlemeEngeli } from '../screen-context';
import { alerts, CUT, disk, durum, freshPhone, KEY, NO_ANSWER, openSession, wait } from './test-session';

jest.mock('@/platform/alert');
jest.mock('@/platform/storage');
beforeEach(freshPhone);

/** Çeyrek's sell rises by more than 1 %. */
const MINE = withSpreads({ ceyrek: 200 });
const RECORD = { id: 'k1', zaman: '2026-03-10T06:59:00Z', geriAlSon: '2026-03-10T07:09:00Z' };
const SAVED = { kural: MINE, _surum: 's2', kayit: RECORD, sonuc: 'yayinda' };
const refusal = (code: string, veri = {}) => new ApiHata('Sunucunun sözü', code, 409, veri);

async function reviewing(first?: AltinAyarDurumu) {
  const tool = await openSession(first);
  tool.d({ tur: 'taslagaAl', kural: MINE });
  await wait(300);
  return tool;
}

async function sending(first?: AltinAyarDurumu) {
  const tool = await reviewing(first);
  void tool.yayinla();
  return tool;
}

describe("the review's check", () => {
  const tablo = hesapTablosu(MINE, ORNEK_HAM);
  const oneLiraOff = { ...tablo, gram: { ...tablo.gram, satis: 4401 } };

  test.each([
    [{ tablo, gunlukSinir: { asim: [], metin: 'x' } }, 'tamam', null],
    [{ tablo: oneLiraOff }, 'farkli', null],
    [{ tablo, gunlukSinir: { asim: ['ceyrek'], metin: 'Bugünlük bu kadar' } }, 'tamam', 'Bugünlük bu kadar'],
    [
      { tablo, gunlukSinir: { asim: ['ceyrek'] } },
      'tamam',
      expect.stringMatching(/^Bugün bu üründe en çok %20/),
    ],
    [NO_ANSWER, 'yok', null],
  ])('answer %#', async (reply, denetim, gunlukSinir) => {
    const tool = await reviewing();
    await tool.poll(durum());
    expect([tool.st().denetim, tool.sent('onizle')]).toEqual(['bekliyor', [{ kural: MINE, ham: ORNEK_HAM }]]);
    await tool.answer('onizle', reply);
    expect(tool.st()).toMatchObject({ denetim, gunlukSinir });
  });

  test('gives up after 8 s, and ignores the late answer', async () => {
    const tool = await reviewing();
    await wait(7699);
    expect(tool.st().denetim).toBe('bekliyor');
    await wait(1);
    await tool.answer('onizle', { tablo: oneLiraOff });
    expect(tool.st().denetim).toBe('yok');
  });

  test("starts again for a merged draft, deaf to the old check's answer and timer", async () => {
    const tool = await reviewing();
    await wait(7000);
    await tool.poll(durum({ kural: withSpreads({ ata: 350 }), _surum: 's2' }));
    await tool.answer('onizle', { tablo });
    await wait(2000);
    expect(tool.st().denetim).toBe('bekliyor');
    await tool.answer('onizle', { tablo: hesapTablosu(tool.st().taslak, ORNEK_HAM) });
    expect(tool.st().denetim).toBe('tamam');
  });

  test('cannot be got rid of by recomputing at the same has', async () => {
    const tool = await reviewing();
    await tool.answer('onizle', { tablo: oneLiraOff });
    tool.d({ tur: 'hamGuncelle', ham: tool.st().ham });
    expect([tool.st().denetim, tool.sent('onizle').length]).toEqual(['bekliyor', 2]);
  });
});

describe('a save', () => {
  test('goes out once, and no refresh from before its answer takes it back', async () => {
    const tool = await reviewing();
    void tool.tazele();
    void tool.yayinla();
    void tool.yayinla();
    void tool.tazele();
    expect(tool.sent('kaydet')).toEqual([
      { _surum: 's1', kural: MINE, beklenenMod: 'kendi', ham: ORNEK_HAM, buyukOnay: ['ceyrek'] },
    ]);
    await tool.answer('kaydet', SAVED);
    await tool.answer('durum', durum());
    await tool.answer('durum', durum());
    expect(tool.held()).toMatchObject({
      durum: { _surum: 's2', mod: 'kendi' },
      st: { yayin: MINE, gozden: false },
    });
    await tool.answer('durum', durum({ kural: MINE, _surum: 's2' }));
    const son = Date.parse(RECORD.geriAlSon);
    expect(tool.st().bildirim).toEqual({ metin: 'Yayına alındı · 09:59', geriAl: true, id: 'k1', son });
    expect(disk.size).toBe(0);

    await tool.poll(durum({ kural: MINE, _surum: 's2', mod: 'oda' }));
    expect(tool.st().bildirim).toBeNull();
  });

  test.each([
    [{ sonuc: 'yedek' }, 'Kaydedildi · 09:59 · müşteriye gitmedi', true],
    [{ kayit: { ...RECORD, geriAlSon: null } }, 'Yayına alındı · 09:59', false],
    [{ degisiklikYok: true }, 'Değişiklik yok · liste yayındakiyle aynı', false],
  ])('answered with %j', async (change, metin, geriAl) => {
    const tool = await sending();
    await tool.answer('kaydet', { ...SAVED, ...change });
    expect(tool.st().bildirim).toMatchObject({ metin, geriAl });
  });

  test.each([0, 2000])('is not sent with a spread of %i', async (ceyrek) => {
    const tool = await openSession();
    tool.d({ tur: 'taslagaAl', kural: withSpreads({ ceyrek }) });
    await tool.yayinla();
    expect(tool.sent('kaydet')).toEqual([]);
  });

  test("after a colleague's keeps its values, gets his, and passes with the next press", async () => {
    const tool = await sending();
    await tool.answer('kaydet', refusal('SURUM_DEGISTI'));
    await tool.answer('durum', durum({ kural: withSpreads({ ceyrek: 130, ata: 350 }), _surum: 's2' }));
    expect(tool.st()).toMatchObject({
      cakisan: ['u.ceyrek.fark'],
      serit: 'Liste bu arada değişti (ör. odaya eşitleme). Değişiklikleriniz korundu; yeniden bakın.',
    });
    void tool.yayinla();
    expect(tool.sent('kaydet')[1]).toMatchObject({
      _surum: 's2',
      kural: withSpreads({ ceyrek: 200, ata: 350 }),
    });
  });

  test('under another source goes on at the has that is on air now', async () => {
    const tool = await sending();
    await tool.answer('kaydet', refusal('MOD_DEGISTI'));
    const typed = { alis: 4400, satis: 4420 };
    await tool.answer('durum', durum({ mod: 'manuel', kaynak: { ham: typed } }));
    expect(tool.st()).toMatchObject({ ham: typed, gozden: true, gonderiliyor: false });
  });

  test.each([
    ['shows first what the has of now gives', { alis: 4400, satis: 4420 }, 0],
    ['goes out when the has still stands', ORNEK_HAM, 1],
  ])('after an hour in which the app was put away %s', async (_, ham, sent) => {
    const tool = await reviewing();
    await wait(3_600_000);
    void tool.yayinla();
    void tool.yayinla();
    expect(tool.sent('kaydet')).toEqual([]);
    await tool.answer('durum', durum({ kaynak: { ham } }));
    expect(tool.sent('kaydet')).toHaveLength(sent);
    expect(tool.st()).toMatchObject({ ham, gozden: true, gonderiliyor: sent > 0 });
    expect(tool.st().serit).toEqual(sent ? null : expect.stringMatching(/^Has bu arada değişti/));
  });

  test('after that hour is not sent either while nobody can tell the has of now', async () => {
    const tool = await reviewing();
    await wait(3_600_000);
    void tool.yayinla();
    await tool.answer('durum', CUT);
    expect([tool.sent('kaydet'), alerts()]).toEqual([[], [expect.stringMatching(/^Olmadı: /)]]);
    expect(tool.st()).toMatchObject({ taslak: MINE, gozden: true, gonderiliyor: false });
  });

  test('at a has that is known to give other prices shows those first', async () => {
    const tool = await reviewing();
    const ham = { alis: 4400, satis: 4420 };
    await tool.poll(durum({ kaynak: { ham } }));
    void tool.yayinla();
    expect([tool.sent('kaydet'), tool.st().ham]).toEqual([[], ham]);
    expect(tool.st().serit).toMatch(/^Has bu arada değişti/);
    void tool.yayinla();
    expect(tool.sent('kaydet')).toMatchObject([{ ham }]);
  });

  test('that no customer gets is not held up by a has that moves', async () => {
    const tool = await reviewing(durum({ mod: 'oda' }));
    await tool.poll(durum({ mod: 'oda', kaynak: { ham: { alis: 4400, satis: 4420 } } }));
    void tool.yayinla();
    expect(tool.sent('kaydet')).toHaveLength(1);
  });

  test('that mends rules which the has had turned over leaves the tool open', async () => {
    const turned = ornekKural(({ sabit }) => Object.assign(sabit, { s22: 390 }));
    const tool = await sending(durum({ kural: turned, kuralHatasi: '22 Ayar: satış alıştan yüksek olmalı' }));
    await tool.answer('kaydet', SAVED);
    expect(duzenlemeEngeli(tool.held().durum ?? {})).toBeNull();
  });

  test('at night no longer waits for the opening in the morning', async () => {
    const closed = { kural: MINE, _surum: 's2', piyasaAcik: false };
    const tool = await sending(durum({ piyasaAcik: false }));
    await tool.answer('kaydet', { ...SAVED, piyasaAcik: false, sonuc: 'piyasa-kapali' });
    await tool.answer('durum', durum(closed));
    expect(tool.st().bildirim?.metin).toBe('Kaydedildi · 09:59 · piyasa açılınca yayına girer');
    await wait(60_000);
    await tool.poll(durum({ ...closed, piyasaAcik: true }));
    expect(tool.st().bildirim?.metin).toBe('Kaydedildi · 09:59');
  });

  test('that a stop keeps from the customers is not called published', async () => {
    const tool = await sending(durum({ yayinDurdu: {} }));
    await tool.answer('kaydet', SAVED);
    expect(tool.st().bildirim?.metin).toBe('Kaydedildi · 09:59 · piyasa açılınca yayına girer');
  });

  test.each([
    [
      'a new has',
      {},
      { kaynak: { ham: { alis: 4400, satis: 4420 } } },
      /^Yayına alındı · 09:59 · değişen has fiyatıyla$/,
    ],
    ['the end of a stop', { yayinDurdu: {} }, {}, /^Yayına alındı · 09:59$/],
  ])('tells of %s that only the next status knows of', async (_, before, after, metin) => {
    const tool = await sending(durum(before));
    await tool.answer('kaydet', SAVED);
    await tool.answer('durum', NO_ANSWER);
    await wait(60_000);
    await tool.poll(durum({ ...after, kural: MINE, _surum: 's2' }));
    expect(tool.st().bildirim).toMatchObject({ metin: expect.stringMatching(metin), geriAl: true });
  });

  test.each([
    [
      refusal('MOD_DEGISTI', { message: 'Oda yayında.' }),
      { serit: 'Oda yayında. Değişiklikleriniz korundu.' },
      [],
    ],
    [refusal('MOD_DEGISTI'), { serit: 'Yayındaki kaynak bu arada değişti. Değişiklikleriniz korundu.' }, []],
    [
      refusal('ONAY_GEREKLI', { urunler: ['ata'] }),
      { kayitHata: { metin: expect.stringMatching(/^Ata güncel/) } },
      [],
    ],
    [refusal('ONAY_GEREKLI'), { kayitHata: null }, []],
    [refusal('GUNLUK_SINIR'), { kayitHata: { metin: 'Sunucunun sözü' } }, []],
    [refusal('OTURUM'), { kayitHata: null }, ['Olmadı: Sunucunun sözü']],
    [NO_ANSWER, { kayitHata: null }, [expect.stringMatching(/^Kayıt: .* kaydedilmiş olabilir/)]],
  ])('that fails leaves the draft, also when no status can be read: %#', async (error, shown, told) => {
    const tool = await sending();
    await tool.answer('kaydet', error);
    if (tool.sent('durum').length > 1) await tool.answer('durum', NO_ANSWER);
    expect(tool.st()).toMatchObject({
      ...shown,
      taslak: MINE,
      gozden: true,
      gonderiliyor: false,
      bildirim: null,
    });
    expect([alerts(), disk.has(KEY)]).toEqual([told, true]);
  });

  test.each([
    [NO_ANSWER, {}, 'Yayına alındı · 10:00'],
    [NO_ANSWER, { mod: 'oda', piyasaAcik: false }, 'Kaydedildi · 10:00 · müşteriye gitmedi'],
    [
      new ApiHata('Kaydedilemedi', null, 504),
      { piyasaAcik: false },
      'Kaydedildi · 10:00 · piyasa açılınca yayına girer',
    ],
    [new ApiHata('Kaydedilemedi', null, 200), {}, 'Yayına alındı · 10:00'],
  ] as const)('whose answer is lost is found in the status: %#', async (error, change, metin) => {
    const tool = await sending(durum(change));
    await tool.answer('kaydet', error);
    void tool.yayinla();
    await tool.answer('durum', durum({ ...change, kural: MINE, _surum: 's2' }));
    expect(tool.st()).toMatchObject({
      surum: 's2',
      gozden: false,
      gonderiliyor: false,
      bildirim: { metin, geriAl: false },
    });
    expect([alerts(), disk.size, tool.sent('kaydet').length]).toEqual([[], 0, 1]);
  });

  test("whose answer is lost may lie under a colleague's newer list", async () => {
    const tool = await sending();
    await tool.answer('kaydet', CUT);
    await tool.answer('durum', durum({ kural: withSpreads({ ata: 350 }), _surum: 's2' }));
    expect(tool.st()).toMatchObject({ taslak: withSpreads({ ceyrek: 200, ata: 350 }), bildirim: null });
    expect(alerts()).toEqual([expect.stringMatching(/^Kayıt: .* kaydedilmiş olabilir/)]);
  });
});

describe('an undo', () => {
  async function published() {
    const tool = await sending();
    await tool.answer('kaydet', SAVED);
    return tool;
  }

  test("goes out once, and the save's own late read does not bring the save back", async () => {
    const tool = await published();
    const results = Promise.all([tool.geriAl(), tool.geriAl()]);
    await tool.answer('geriAl', { kural: ornekKural(), _surum: 's3' });
    await tool.answer('durum', durum({ kural: MINE, _surum: 's2' }));
    expect([await results, await tool.geriAl()]).toEqual([[true, false], false]);
    expect(tool.sent('geriAl')).toEqual([{ id: 'k1', _surum: 's2', beklenenMod: 'kendi' }]);
    expect(tool.st()).toMatchObject({ surum: 's3', taslak: ornekKural(), gonderiliyor: false });
  });

  test('that is refused says why, withdraws the offer and reads the list again', async () => {
    const tool = await published();
    const result = tool.geriAl('k0');
    await tool.answer('geriAl', refusal('SURUM_DEGISTI'));
    expect([await result, alerts()]).toEqual([false, ['Geri alınamadı: Sunucunun sözü']]);
    expect(tool.st()).toMatchObject({ bildirim: null, gonderiliyor: false });
    await tool.answer('durum', durum({ _surum: 's3' }), 'newest');
    expect(tool.st().surum).toBe('s3');
  });

  const history = (...newer: string[]) => ({
    kayitlar: [...newer.map((tur) => ({ id: tur, tur })), { id: 'k1', tur: 'elle' }],
  });

  test('whose answer is lost is found in the history, and the draft keeps its conflict', async () => {
    const tool = await published();
    tool.d({ tur: 'taslagaAl', kural: withSpreads({ ceyrek: 210 }) });
    const result = tool.geriAl('k1');
    await tool.answer('geriAl', NO_ANSWER);
    await tool.answer('gecmis', history('geri-al', 'kaynak'));
    await tool.answer('durum', durum({ _surum: 's3' }), 'newest');
    expect([await result, alerts(), tool.sent('geriAl').length]).toEqual([true, [], 1]);
    expect(tool.st()).toMatchObject({
      surum: 's3',
      yayin: ornekKural(),
      cakisan: ['u.ceyrek.fark'],
      gonderiliyor: false,
      bildirim: { metin: 'Geri alındı · önceki liste geçerli' },
    });
  });

  test.each([
    ['never arrived', CUT, history(), /^Geri alınamadı: Sunucuya ulaşılamadı/],
    ["came after a colleague's save and undo", CUT, history('geri-al', 'elle'), /^Geri alınamadı/],
    ['may still arrive', NO_ANSWER, history(), /^Geri alma: .* geri alınmış olabilir/],
    ['cannot be traced', CUT, NO_ANSWER, /^Geri alma: .* geri alınmış olabilir/],
  ])('without an answer that %s claims no more than is known', async (_, error, reply, told) => {
    const tool = await published();
    const result = tool.geriAl();
    await tool.answer('geriAl', error);
    await tool.answer('gecmis', reply);
    expect([await result, alerts()]).toEqual([false, [expect.stringMatching(told)]]);
    expect(tool.st()).toMatchObject({ bildirim: null, gonderiliyor: false });
  });
});
