/** @jest-environment node */
import { testChamber } from '../test-chamber';

const { chamber, call, login } = testChamber();

const copy = (token: string) =>
  fetch(`${chamber.url}/api/jeweler/sozlesme`, { headers: { Authorization: `Bearer ${token}` } });

test('an approval holds for the version, package and fee that were read', async () => {
  const { contracts } = chamber.world;
  const owner = await login('oztasli');
  const reason = async () => (await call('/api/jeweler/me', owner)).sozlesmeNeden;
  const approve = async (changes = {}) => {
    const { surum, ek } = await call('/api/jeweler/sozlesme-metin', owner);
    return call('/api/jeweler/sozlesme-onay', owner, { surum, paket: ek.paket, bedel: ek.bedel, ...changes });
  };
  expect(await reason()).toBeUndefined();
  contracts.newVersion();
  expect(await reason()).toBe('surum');
  contracts.upgrade(true);
  // By now version 4, premium and a fee of 15,000 are in force, so each of these mismatches alone
  // must bring the 409.
  for (const stale of [{ surum: 3 }, { paket: 'standart' }, { bedel: null }])
    expect(await approve(stale)).toMatchObject({
      http: 409,
      message: expect.stringContaining('okurken güncellendi'),
    });
  // Version 3 against 4 is outdated too, but `standing` compares the package before the version.
  expect(await reason()).toBe('paket');
  await approve();
  expect(await reason()).toBeUndefined();
  // One approval from the constructor and one from above; the three refused attempts left none.
  expect(contracts.approvals.filter(({ jewelerId }) => jewelerId === 5)).toHaveLength(2);

  contracts.mislaid = contracts.approvals.length;
  expect(await reason()).toBe('yok');
  expect((await copy(owner)).status).toBe(404);
  // Even with every approval mislaid this account passes, which `standing` grants only through
  // `rehberdeGizli`.
  expect(await call('/api/jeweler/me', await login('fiyatmasasi'))).toMatchObject({ sozlesmeGuncel: true });
});

test('the copy shows what was approved, with the name as text', async () => {
  const { contracts, members } = chamber.world;
  contracts.approve(Object.assign(members.jewelers.get(1)!, { name: '<b>Işık' }), '10.0.0.7');
  // Raised after the approval: the copy must keep 15,000 less 20 percent, which is 12,000, and not
  // work from the new price.
  contracts.listPrices.premium = 99_000;
  const html = await (await copy(await login('isiklar'))).text();
  for (const text of ['&#60;b&#62;Işık', '10.12.2026 18:40 · sürüm 3 · IP 10.0.0.7', '12.000 ₺ (KDV dahil)'])
    expect(html).toContain(text);
});
