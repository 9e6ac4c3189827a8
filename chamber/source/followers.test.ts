/** @jest-environment node */
import { hesapAyarCoz } from '@/core/bill/quick-settings';
import { testTool } from '../gold-rules/test-tool';

const { chamber, call, login, board, admin, wait } = testTool();

// The demo's has rounds to 6460/6480, the typed one to 6500/6520; the chamber's list has neither result.
test.each([
  ['kendi', undefined, { buy: 6410, sell: 6540 }, 3750, 4760],
  ['manuel', { alis: 6501.2, satis: 6519.4 }, { buy: 6450, sell: 6580 }, 3770, 4800],
] as const)(
  'in mode %s all that reads the board has a save at once',
  async (mod, ham, a24, buy14, sell14) => {
    const { source, prices, documents, pushes } = chamber.world;
    const tool = await admin();
    const shop = await login('isiklar');
    source.putOnAir(mod, ham);
    const alarm = { kod: '24_AYAR', ad: '24 Ayar', yon: 'ust', esik: a24.sell };
    documents.set('pushTokens/a', { token: 'a', alarmlar: [alarm] });
    expect(pushes.alarmlariCal()).toEqual([]);

    wait(1000);
    await tool.save(({ sabit }) => Object.assign(sabit, { a24: 50, s24: 60, s14: 1720 }));
    const saved = await board();
    expect(saved).toMatchObject({ kaynak: mod, degisimAt: new Date(chamber.now).toISOString() });
    expect(saved.prices[0]).toMatchObject(a24);
    expect(pushes.alarmlariCal()).toHaveLength(1);
    const { entries } = await call('/api/prices/history?date=2026-12-10');
    const { data } = await call('/api/prices/history/range?days=7');
    expect([entries.at(-1).prices, data.at(-1).prices]).toEqual([saved.prices, saved.prices]);

    const calculator = async () => hesapAyarCoz(await call('/api/jeweler/hesap-ayarlari', shop));
    const open = await calculator();
    expect(open.ondortAlis).toMatchObject({ hasAlis: a24.buy, fiyat: buy14 });
    expect(open.kapaliFiyat?.fiyatlar['14_AYAR']).toEqual({
      kapanisSatis: sell14,
      satis: sell14 + 50,
      kapanisAlis: null,
      alis: null,
    });

    // Off the air, neither a save nor the market reaches them before the opening.
    if (mod === 'kendi') prices.yayinKapat();
    else prices.yayinDurdur();
    await tool.save(({ sabit }) => Object.assign(sabit, { a24: 20, s14: 1700 }));
    source.jump(0.005);
    expect(await calculator()).toMatchObject({
      ondortAlis: { fiyat: buy14 },
      kapaliFiyat: { fiyatlar: open.kapaliFiyat?.fiyatlar },
    });
    prices.yayinAc();
    expect((await calculator()).ondortAlis?.hasAlis).toBe(mod === 'kendi' ? 6475 : 6480);
  },
);
