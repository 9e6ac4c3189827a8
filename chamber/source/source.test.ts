/** @jest-environment node */
import { hesapTablosu } from '@/core/gold/pricing';
import { SYSTEM } from '../gold/records';
import { testTool } from '../gold-rules/test-tool';
import { SOURCE_PATH, THRESHOLD_PATH } from './routes';

const { chamber, call, board, admin, wait } = testTool();
const MINUTE = 60_000;

async function sourceSheet() {
  const tool = await admin();
  return {
    ...tool,
    health: () => call(SOURCE_PATH, tool.token),
    switchTo: (mod: string, fields = {}) => call(SOURCE_PATH, tool.token, { mod, ...fields }),
  };
}

test('the rounded has is taken once a minute, and each side waits for its threshold', async () => {
  const tool = await admin();
  const { prices, source } = chamber.world;
  source.putOnAir('kendi');
  const a24After = async (pureGram: number, ms = MINUTE) => {
    prices.board.moveTo(pureGram);
    prices.publish(true);
    wait(ms);
    const { alis, satis } = (await board()).table.a24;
    return [alis + 20, satis - 20];
  };
  expect(await a24After(6482)).toEqual([6460, 6480]); // 6463.20 and 6483.30: under 3.75 away
  expect(await a24After(6482.5)).toEqual([6460, 6485]); // 6463.70 and 6483.80
  expect(await a24After(6500, MINUTE - 1)).toEqual([6460, 6485]);
  expect(await a24After(6500, 1)).toEqual([6480, 6500]);

  expect((await call(THRESHOLD_PATH, tool.token, { oran: 0.5 }, 'PUT')).http).toBe(400);
  expect((await call(THRESHOLD_PATH, tool.token, { oran: 0 }, 'PUT')).oran).toBe(0);
  expect(await a24After(6502)).toEqual([6485, 6505]);
});

test('the way to the own source shows its differences first, and publishes exactly its list', async () => {
  const sheet = await sourceSheet();
  const { prices } = chamber.world;
  const { gecisOnizleme, odaFeed } = await sheet.health();
  expect(odaFeed.fiyatlar.tam).toEqual({ alis: 43_100, satis: 44_150 });
  const shown = await sheet.switchTo('kendi');
  expect(shown).toMatchObject({ http: 409, code: 'GECIS_FARK', ...gecisOnizleme, esitleme: 'yapilacak' });
  expect(shown.farklar).toEqual([
    { id: 'a24', ad: '24 Ayar', alisFark: 0, satisFark: -10 },
    { id: 'a22', ad: '22 Ayar', alisFark: 0, satisFark: -10 },
  ]);

  prices.fiyatYayinla({ CEYREK: { sell: 11_500 } });
  const { _surum } = await sheet.status();
  const changed = await sheet.switchTo('kendi', { farkOnayKendi: true, farkOnayImza: shown.farkImza });
  expect(changed.farklar[2]).toMatchObject({ id: 'ceyrek', satisFark: -700, buyuk: true });
  expect(await sheet.status()).toMatchObject({ mod: 'oda', _surum });

  await sheet.switchTo('kendi', {
    farkOnayKendi: true,
    farkOnayImza: changed.farkImza,
    gerekce: ' kesinti ',
  });
  const own = await board();
  expect(own).toMatchObject({ kaynak: 'kendi', mode: 'live', table: changed.liste });
  expect((await sheet.history()).kayitlar.slice(0, 2)).toMatchObject([
    { tur: 'kaynak', kaynak: { once: 'oda', sonra: 'kendi', gerekce: 'kesinti' } },
    { tur: 'gecis-esitleme' },
  ]);
  expect(chamber.world.activity.entries[0]).toMatchObject({ action: 'fiyat-kaynak' });

  wait(1000);
  prices.fiyatYayinla({ ATA: { sell: 44_500 } });
  expect(await board()).toMatchObject({ table: own.table, degisimAt: own.degisimAt });
  expect((await sheet.switchTo('oda')).code).toBe('BUYUK_FARK');
  const { liste } = (await sheet.status()).oda;
  await sheet.switchTo('oda', { buyukOnay: true });
  expect(await board()).toMatchObject({ kaynak: 'oda', table: liste });
});

test('equal lists switch unasked, old own data never', async () => {
  const sheet = await sourceSheet();
  const { source } = chamber.world;
  source.matchChamberList();
  source.has.fallSilent(15);
  wait(1000);
  expect((await sheet.switchTo('kendi')).code).toBe('KAYNAK_YOK');
  expect((await sheet.status()).kaynak.hamTaze).toBe(false);
  source.has.resume();
  expect((await sheet.switchTo('kendi')).gecisOnizleme).toMatchObject({ esitleme: 'gerekmez', farklar: [] });
});

test('a chamber’s list that stops coming stands still, and can’t be equalised to', async () => {
  const sheet = await sourceSheet();
  const { table } = await board();
  chamber.world.source.loseChamberList();
  chamber.world.source.jump(0.01);
  wait(MINUTE);
  expect((await board()).table).toEqual(table);
  expect((await sheet.status()).oda).toMatchObject({ var: false, yasSn: 60 });
  expect((await sheet.health()).gecisOnizleme).toMatchObject({ esitleme: 'yapilamaz', yayinda: table });
});

test('rules whose prices turn over with the has leave the last good list on air, and can be mended', async () => {
  const sheet = await sourceSheet();
  const { goldRules, source } = chamber.world;
  const { guncelleme: _, ...kural } = structuredClone(goldRules.book.kural!);
  kural.sabit.s22 = 570; // 22 Ayar sells 20 lira above its buy
  goldRules.change(kural, { tur: 'elle', kim: SYSTEM });
  source.putOnAir('kendi');
  const before = await board();
  source.jump(-0.05);
  expect(await board()).toMatchObject({ kaynak: 'kendi', table: before.table, eski: true });
  expect((await sheet.status()).kuralHatasi).toBe('22 Ayar: satış alıştan yüksek olmalı');
  kural.sabit.s22 = 300;
  goldRules.change(kural, { tur: 'elle', kim: SYSTEM });
  const { kuralHatasi, kaynak } = await sheet.status();
  expect(kuralHatasi).toBeNull();
  expect((await board()).table).toEqual(hesapTablosu(kural, kaynak.hamEsikli));
});

test('prices of a source that is silent for more than 15 minutes are marked old, and get no younger by it', async () => {
  const { source } = chamber.world;
  const fresh = async () => !(await board()).eski;
  source.putOnAir('kendi');
  const { updatedAt } = await board();
  source.has.fallSilent(14);
  wait(MINUTE);
  expect(await fresh()).toBe(true);
  wait(MINUTE);
  expect(await board()).toMatchObject({ eski: true, updatedAt });
  source.putOnAir('manuel');
  expect(await fresh()).toBe(true);
  source.has.resume();
  source.putOnAir('oda');
  source.loseChamberList();
  wait(16 * MINUTE);
  expect(await fresh()).toBe(false);
  source.loseChamberList(false);
  expect(await fresh()).toBe(true);
});

test('a typed has is checked, and asked about when it is far from the live one', async () => {
  const sheet = await sourceSheet();
  const cases: [number | undefined, number, object, string][] = [
    [undefined, 6480, {}, 'GECERSIZ_ALAN'],
    [6480, 6481, {}, 'GECERSIZ_ALAN'],
    [6500, 6434.99, {}, 'GECERSIZ_ALAN'],
    [648, 646, { farkOnay: true, buyukOnay: true }, 'GECERSIZ_FIYAT'],
    [6700, 6690, {}, 'MANUEL_ONAY'],
    [7000, 6990, { farkOnay: true }, 'BUYUK_FARK'],
  ];
  for (const [bazFiyat, hasAlis, fields, code] of cases)
    expect((await sheet.switchTo('manuel', { bazFiyat, hasAlis, ...fields })).code).toBe(code);
  chamber.world.source.has.lose();
  const typed = { bazFiyat: 6503, hasAlis: 6437.97 }; // exactly 1 % apart
  expect((await sheet.switchTo('manuel', typed)).code).toBe('MANUEL_ONAY');
  expect((await board()).kaynak).toBe('oda');

  await sheet.switchTo('manuel', { ...typed, farkOnay: true });
  const { kural, kaynak } = await sheet.status();
  expect(kaynak).toMatchObject({
    ham: { alis: 6437.97, satis: 6503 },
    hamTaze: true,
    manuel: { hasSatis: 6503 },
  });
  expect(await board()).toMatchObject({
    mode: 'manual',
    kaynak: 'manuel',
    table: hesapTablosu(kural, kaynak.ham),
  });
});

test('price hours don’t close a typed has, a stop does, and it doesn’t outlast its mode', async () => {
  const sheet = await sourceSheet();
  const { prices, source } = chamber.world;
  prices.schedule.hours.enabled = true; // it is evening
  wait(1000);
  const closed = await board();
  source.jump(0.001);
  expect(await board()).toMatchObject({ mode: 'closed', table: closed.table });

  await sheet.switchTo('manuel', { bazFiyat: 6550, hasAlis: 6530 });
  expect(await board()).toMatchObject({ yayin: { durum: 'acik' }, table: { a24: { satis: 6570 } } });
  expect((await sheet.status()).piyasaAcik).toBe(true);
  prices.yayinDurdur();
  expect((await sheet.switchTo('manuel', { bazFiyat: 6600, hasAlis: 6580 })).uyari).toContain('durdurulmuş');
  expect(await board()).toMatchObject({ yayin: { durum: 'durduruldu' }, table: { a24: { satis: 6570 } } });

  prices.schedule.stop = null;
  wait(1000);
  const { liste } = (await sheet.status()).oda;
  await sheet.switchTo('oda');
  expect(await board()).toMatchObject({ mode: 'closed', kaynak: 'oda', table: liste });
});

test('every switch of the gold tool can be pressed, and all of it put right again', async () => {
  const sheet = await sourceSheet();
  const { world } = chamber;
  const groups = world
    .switches()
    .filter(({ title }) => /^(Altın fiyat kuralları|Fiyat kaynağı|Has fiyatı)$/.test(title));
  expect(groups).toHaveLength(3);
  for (const { turn } of groups.flatMap(({ switches = [] }) => switches)) {
    turn();
    expect((await sheet.health()).http).toBe(200);
  }
  for (const answer of [await sheet.status(), await sheet.history()])
    expect(answer).toEqual({ http: 404, status: false });
  world.duzelt();
  expect(await sheet.status()).toMatchObject({
    mod: 'oda',
    kaynak: { hamTaze: true },
    oda: { var: true },
    izin: { gecis: true },
  });
});

test('a preview prices the board at a typed has, by the sent rules or the published ones, and publishes nothing', async () => {
  const { token, status } = await admin();
  const { kural } = await status();
  const before = await board();
  const preview = (body: object) => call('/api/admin/fiyat-onizle', token, body);
  const pure = async (kurallar?: object) =>
    (await preview({ bazFiyat: 5000, kurallar })).prices.find(({ id }: { id: string }) => id === '24_AYAR')
      .sell;

  expect(await pure()).toBe(5000 + kural.sabit.s24);
  expect(await pure({ ...kural, sabit: { ...kural.sabit, s24: 75 } })).toBe(5075);
  for (const body of [{ bazFiyat: 0 }, { bazFiyat: 5000, kurallar: {} }])
    expect((await preview(body)).http).toBe(400);
  expect(await board()).toEqual(before);
});
