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

const SPREADS = '/api/kuyumcu/kapali-makas';

test('spreads are saved within the limit, on the current version, by those who may', async () => {
  chamber.world.prices.fiyatYayinla({ CEYREK: { sell: 1010, buy: 990 } });
  const owner = await login('isiklar');
  const proxy = (await call('/api/admin/jewelers/1/vekil', await adminLogin(), {})).token;
  const put = async (token: string, kurallar: object, _surum = 1) => {
    const { http, code } = await call(SPREADS, token, { acik: true, kurallar, _surum }, 'PUT');
    return `${http} ${code ?? ''}`.trim();
  };
  const kept = { CEYREK: { alis: -100, satis: 150 } };
  expect([
    await put(proxy, kept),
    await put(await login('isiklarayse'), kept),
    await put(await login('cinaralti'), kept),
    await put(owner, { CEYREK: { alis: 0, satis: 51 } }),
    await put(owner, { '14_AYAR': { alis: -10, satis: 0 } }),
    await put(owner, { ATA: { alis: 10, satis: 10 } }),
    await put(owner, kept),
    await put(owner, kept),
  ]).toEqual([
    '403 YETKI_YOK',
    '403 IZIN_YOK',
    '403 YETKI_YOK',
    '400 SINIR_ASILDI',
    '400 FIYAT_YOK',
    '400',
    '200',
    '409 CAKISMA',
  ]);
  const seen = await call(SPREADS, proxy);
  expect(seen).toMatchObject({ surum: 2, tvPanosu: true, kurallar: { ...kept, '22_AYAR': { satis: 0 } } });
  expect(seen.onizleme[6]).toMatchObject({ sinir: { alis: 49, satis: 50 }, sinirli: true });
});

test('treats are the super admin’s, and a second save of one version gets the current record', async () => {
  const body = { ikram: { ATA: { satis: -5, alis: 0 } }, ondortAlisMilyem: null, _surum: 1 };
  const put = (token: string) => call('/api/admin/hesap-ayarlari', token, body, 'PUT');
  const admin = await adminLogin();
  expect((await put(await login('isiklar'))).http).toBe(403);
  expect(await put(admin)).toMatchObject({ http: 200, ondortAlis: { fiyat: null } });
  expect(await put(admin)).toMatchObject({ http: 409, ikram: body.ikram, surum: 2 });
});
