import { testChamber } from '../test-chamber';

const { chamber, call, login, adminLogin } = testChamber();
const [ADMIN, JEWELER] = ['/api/admin/doviz-fark', '/api/jeweler/doviz-fark'];
const NONE = { alis: 0, satis: 0 };
const baz = { fark: { USDTRY: NONE, EURTRY: NONE } };
const spread = (fark: object) => ({ fark: { ...baz.fark, ...fark }, baz });
const WIDER = { alis: -0.1, satis: 0.1 };

test('a save changes only its own codes, and is taken whole or not at all', async () => {
  const [admin, jeweler] = [await adminLogin(), await login('isiklar')];
  await call(ADMIN, admin, spread({ USDTRY: WIDER }), 'PUT');
  const other = { alis: 0, satis: 0.2 };
  const clash = await call(JEWELER, jeweler, spread({ USDTRY: other, EURTRY: other }), 'PUT');
  expect(clash).toMatchObject({ http: 409, code: 'CAKISMA', cakisan: ['USDTRY'], fark: { EURTRY: NONE } });
  expect((await call(JEWELER, jeweler, spread({ EURTRY: { alis: -9, satis: 0 } }), 'PUT')).http).toBe(400);
  const saved = await call(JEWELER, jeweler, spread({ EURTRY: other }), 'PUT');
  expect(saved).toMatchObject({ fark: { USDTRY: WIDER, EURTRY: other }, sonDegisiklik: { tur: 'kuyumcu' } });
  expect(await call('/api/doviz')).toMatchObject({ kurlar: saved.yayinda, duzenlendi: true });
  expect(chamber.world.activity.entries[0]).toMatchObject({ action: 'doviz-fark', user: 'isiklar' });
});

test('whoever lacks the right changes nothing', async () => {
  const { accounts, rates } = chamber.world;
  const proxy = (await call('/api/admin/jewelers/1/vekil', await adminLogin(), {})).token;
  expect((await call(JEWELER, proxy)).http).toBe(200);
  Object.assign(accounts.jewelerUsers.get(2)?.perms ?? {}, { doviz: false });
  const body = spread({ EURTRY: WIDER });
  for (const token of [proxy, await login('isiklarayse'), await login('cinaralti')])
    expect((await call(JEWELER, token, body, 'PUT')).http).toBe(403);
  rates.jewelerCodes = ['USDTRY'];
  const owner = await login('isiklar');
  for (const path of [JEWELER, ADMIN]) expect((await call(path, owner, body, 'PUT')).http).toBe(403);
  expect(rates.lastChange).toBeNull();
});

test('an odd manual rate is asked about; one can be renewed and removed', async () => {
  const admin = await adminLogin();
  const save = (fields: object) => {
    const elle = { CADTRY: chamber.world.rates.published('CADTRY') };
    return call(ADMIN, admin, { fark: {}, baz: { elle }, ...fields }, 'PUT');
  };
  const elle = { CADTRY: { alis: 45, satis: 46 } };
  expect(await save({ elle })).toMatchObject({ code: 'ONAY_GEREKLI', onaylar: [{ kod: 'CADTRY:sicrama' }] });
  await save({ elle, onay: ['CADTRY:sicrama'] });
  chamber.now += 60_000;
  const at = new Date(chamber.now).toISOString();
  expect((await save({ elleTazele: ['CADTRY'] })).elle.CADTRY).toMatchObject({ ...elle.CADTRY, at });
  await save({ elle: { CADTRY: null } });
  expect((await call('/api/doviz')).kurlar.CADTRY).toBeUndefined();
});

test('a saved spread rings the alarm that it reaches', async () => {
  const { documents, rates } = chamber.world;
  const esik = (rates.published('USDTRY')?.satis ?? 0) + 0.05;
  const alarmlar = [{ kod: 'USDTRY', ad: 'Dolar', yon: 'ust', esik }];
  documents.set('pushTokens/a', { token: 'a', alarmlar });
  expect(chamber.world.pushes.alarmlariCal()).toEqual([]);
  await call(ADMIN, await adminLogin(), spread({ USDTRY: WIDER }), 'PUT');
  expect(chamber.world.pushes.alarmlariCal()).toMatchObject([{ data: { yol: '/doviz/USDTRY' } }]);
});
