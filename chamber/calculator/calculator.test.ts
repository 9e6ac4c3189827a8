import { hesapAyarCoz } from '@/core/bill/quick-settings';
import { testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();
const PATH = '/api/jeweler/hesap-ayarlari';

test('a shop gets its own closed-hours prices, made from the board of the moment and within the limit', async () => {
  chamber.world.prices.fiyatYayinla({
    '24_AYAR': { buy: 6400 },
    '14_AYAR': { sell: 4800 },
    CEYREK: { sell: 1010, buy: 990 },
  });
  const ayar = hesapAyarCoz(await call(PATH, await login('isiklar')));
  expect(ayar.ondortAlis).toMatchObject({ milyem: 0.585, hasAlis: 6400, fiyat: 3740 });
  expect(ayar.kapaliFiyat?.fiyatlar).toEqual({
    '22_AYAR': expect.anything(),
    '14_AYAR': { kapanisSatis: 4800, satis: 4850, kapanisAlis: null, alis: null },
    CEYREK: { kapanisSatis: 1010, satis: 1060, kapanisAlis: 990, alis: 941 },
  });
});

test('without spreads, or without the right to them, a shop has the treats alone; others have nothing', async () => {
  chamber.world.members.jewelers.get(1)!.yetkiler.kapaliMakas = false;
  for (const shop of ['isiklar', 'cinaralti']) {
    const reply = await call(PATH, await login(shop));
    expect(reply).toMatchObject({ fiyatTabani: 'oda', kapaliFiyat: null, ikram: { CEYREK: { satis: -50 } } });
  }
  expect([(await call(PATH)).http, (await call(PATH, await adminLogin())).http]).toEqual([401, 403]);
});
