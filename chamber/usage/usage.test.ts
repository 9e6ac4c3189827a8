import { istatistikV2Al } from '@/core/api/admin/operations';
import { HOUR, testChamber } from '../test-chamber';

const { chamber, call, adminLogin } = testChamber();
const measure = async () => call('/yonetim', await adminLogin(), { islem: 'istatistik' });

test('a new phone is counted on top of the made-up ones, and so is the next day', async () => {
  const first = await measure();
  const before = istatistikV2Al(first)!;
  expect(before.cihaz.toplam).toBeGreaterThan(2000);
  expect(Object.keys(first.surumler)).toHaveLength(5);
  expect(before.cihaz.yeniGunluk.at(-1)).toEqual({ gun: '2026-12-10', yeni: before.cihaz.yeniBugun });
  expect(before.gecmis).toHaveLength(30);
  expect([before.gecmis[0]?.gun, before.gecmis[29]?.gun]).toEqual(['2026-11-08', '2026-12-09']);

  const { documents } = chamber.world;
  documents.set('cihazlar/a', {
    platform: 'ios',
    surum: '3.0.0',
    lastSeen: chamber.now,
    ag: { gun: 2, uye: 9 },
  });
  documents.set('pushTokens/a', { platform: 'ios', duyuru: true, fiyat: false, updatedAt: chamber.now });
  const second = await measure();
  expect(second.surumler['3.0.0']).toBe(1);
  expect(second.altinGunu.uye).toBe(first.altinGunu.uye + 9);
  expect(second.v2).toMatchObject({
    cihaz: {
      toplam: before.cihaz.toplam + 1,
      aktif30gIos: before.cihaz.aktif30gIos + 1,
      yeniBugun: before.cihaz.yeniBugun + 1,
    },
    bildirim: { duyuruAcik: before.bildirim.duyuruAcik + 1, fiyatAcik: before.bildirim.fiyatAcik },
  });

  chamber.now += 24 * HOUR;
  expect((await measure()).kayitliCihaz).toBeGreaterThan(second.kayitliCihaz);
});

test('the switches cut the count short, spoil the detailed block, or leave it out', async () => {
  const { usage } = chamber.world;
  usage.cutShort = true;
  expect((await measure()).v2.hesaplama).toMatchObject({ kesik: true, okunanCihaz: 1500 });
  usage.unreadable = true;
  const spoilt = await measure();
  expect([!!spoilt.v2, istatistikV2Al(spoilt)]).toEqual([true, null]);
  usage.olderForm = true;
  expect(await measure()).not.toHaveProperty('v2');
});
