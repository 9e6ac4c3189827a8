/** @jest-environment node */
import { odaSutunu } from '@/core/gold/chamber-column';
import { hesapTablosu } from '@/core/gold/pricing';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import type { RuleRecord } from '../gold/records';
import { pricesAt } from '../prices/demo';
import { HOUR } from '../test-chamber';
import { testTool } from './test-tool';

const { chamber, board, admin, wait } = testTool();

test('the tool’s chamber column is what the phones show, wherever the market stands', async () => {
  const tool = await admin();
  for (const share of [0, 0.0037, -0.0121]) {
    chamber.world.source.jump(share);
    const status = await tool.status();
    const { table } = await board();
    expect(odaSutunu(status, status.kaynak.hamEsikli, status.kural.kaynakAdim)).toEqual(table);
    expect([table.yarim.alis, table.besli.alis]).toEqual([table.ceyrek.alis * 2, table.ata.alis * 5]);
  }
});

test('the demo’s history has every kind of record, in pages, newest first', async () => {
  const tool = await admin();
  const first = await tool.history('limit=30&tum=0');
  const second = await tool.history(`limit=30&tum=0&once=${first.kayitlar.at(-1).id}`);
  expect([first.kayitlar.length, first.dahaVar, second.dahaVar]).toEqual([30, true, false]);
  const all: RuleRecord[] = (await tool.history('limit=100&tum=1')).kayitlar;
  expect([...first.kayitlar, ...second.kayitlar]).toEqual(all.filter(({ tur }) => tur !== 'oto'));
  expect(new Set(all.map(({ tur, sonuc }) => sonuc ?? tur)).size).toBe(9);
  const times = all.map(({ zaman }) => zaman);
  expect(times).toEqual([...times].sort().reverse());
  expect(all.filter(({ kural, ozet }) => kural && !ozet?.length)).toEqual([]);
});

test('each hour the buy prices are drawn to the chamber’s, with a version only for a change', async () => {
  const tool = await admin();
  const { prices, source } = chamber.world;
  const before = await tool.status();
  const run = async () => {
    wait(HOUR);
    return { ...(await tool.status()), record: (await tool.history()).kayitlar[0] };
  };
  prices.fiyatYayinla({ CEYREK: { buy: 10_553, sell: 11_000 } });
  const drawn = await run();
  expect(drawn.record).toMatchObject({ tur: 'oto', sonuc: 'yapildi' });
  expect(drawn._surum).not.toBe(before._surum);
  expect(hesapTablosu(drawn.kural, drawn.kaynak.hamEsikli)).toMatchObject({
    ceyrek: { alis: 10_550, satis: 10_860 },
    gram: { alis: 6420 },
  });
  const quiet = await run();
  expect(quiet).toMatchObject({ _surum: drawn._surum, record: { sonuc: 'degisiklik-yok' } });
  expect(Date.parse(quiet.sonEsitleme)).toBe(chamber.now);

  prices.fiyatYayinla({ '22_AYAR': { buy: 6500, sell: 6750 } }); // above the rules' sell
  const skipped = await run();
  expect(skipped).toMatchObject({
    _surum: drawn._surum,
    sonEsitleme: quiet.sonEsitleme,
    record: { sonuc: 'atlandi' },
  });
  source.putOnAir('kendi');
  expect((await run()).record.id).toBe(skipped.record.id);
});

test('the migration and its reversal move no customer’s price, and need the chamber’s list on air', async () => {
  const tool = await admin();
  const migrate = (islem: string) => tool.post('/gecis', { islem });
  const before = await board();
  expect((await migrate('yap')).http).toBe(409);
  await migrate('geri-al');
  expect(await tool.status()).toMatchObject({ kural: null, gecis: { durum: 'geri-alindi' } });
  expect(await board()).toEqual(before);

  chamber.world.goldRules.mayMigrate = false;
  expect([(await tool.status()).izin.gecis, (await migrate('yap')).http]).toEqual([false, 403]);
  chamber.world.goldRules.mayMigrate = true;
  await migrate('yap');
  const { kural, kaynak } = await tool.status();
  expect(hesapTablosu(kural, kaynak.hamEsikli)).toEqual({
    ...before.table,
    a24: { alis: 6440, satis: 6500 },
    a22: { alis: 5890, satis: 6430 },
    a14: { alis: null, satis: 5480 },
  });
  expect(await board()).toEqual(before);
  chamber.world.source.putOnAir('kendi');
  expect((await migrate('geri-al')).code).toBe('MOD_DEGISTI');
});

test('without usable rules the own source publishes the chamber’s proportions', async () => {
  const tool = await admin();
  const { goldRules, source } = chamber.world;
  const demo = await board();
  source.putOnAir('manuel', { alis: 6990, satis: 7000 });
  goldRules.damage('gecersiz');
  expect((await tool.status()).kuralHatasi).toEqual(expect.any(String));
  expect((await board()).prices).toEqual(pricesAt(7000));
  goldRules.damage('okunmaz');
  const { kural, kuralHatasi } = await tool.status();
  expect([Boolean(kural), kuralBicimliMi(kural), kuralHatasi]).toEqual([true, false, null]);

  source.jump(0.02);
  chamber.world.duzelt();
  expect(await board()).toEqual(demo);
  expect(await tool.status()).toMatchObject({
    mod: 'oda',
    kural: { surum: 2 },
    kaynak: { hamEsikli: { satis: 6480 } },
  });
});
