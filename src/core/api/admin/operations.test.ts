import { fakeServer } from '@/core/api/fake-server';
import {
  bildirimZamanla,
  gunlukOzetAyarla,
  herkeseBildirimGonder,
  istatistikV2Al,
  surumAyarla,
} from './operations';

test('an operation sends its own fields only, and no field can rename it', async () => {
  const requests = fakeServer({});
  await herkeseBildirimGonder('a', 'B', 'M');
  await herkeseBildirimGonder('a', 'B', 'M', '/rehber', 'kuyumcu');
  await bildirimZamanla('a', 'B', 'M', 5, null, 'herkes');
  await gunlukOzetAyarla('a', 'pazar', false, '09:30');
  await surumAyarla('a', { minVersion: '', latestVersion: '2.1', islem: 'bildirimGonder' } as object);
  expect(requests.map(({ body }) => body)).toEqual([
    { islem: 'bildirimGonder', title: 'B', body: 'M' },
    { islem: 'bildirimGonder', title: 'B', body: 'M', yol: '/rehber', kitle: 'kuyumcu' },
    { islem: 'zamanla', title: 'B', body: 'M', zaman: 5 },
    { islem: 'gunlukAyarla', gun: 'pazar', acik: false, saat: '09:30' },
    { islem: 'surumAyarla', minVersion: '', latestVersion: '2.1' },
  ]);
});

test('statistics: numbers or 0, days in their form, null when the counting failed', () => {
  const cihaz = { toplam: 12, aktif30g: 5, ios: '3', yeni7g: -1 };
  const veri = istatistikV2Al({
    v2: {
      cihaz: { ...cihaz, yeniGunluk: [{ gun: '2026-03-01', yeni: 2 }, { gun: '2026-3-1' }, null] },
      bildirim: { izinli: 4 },
      gecmis: [{ gun: '2026-03-01', toplam: 11 }],
      hesaplama: { sureMs: 90, kesik: 1, hata: 5 },
    },
  });
  expect(veri).toMatchObject({
    cihaz: {
      toplam: 12,
      ios: 0,
      yeni7g: -1,
      yeniGunluk: [{ gun: '2026-03-01', yeni: 2 }],
      geriDonus: { kohort: 0, donen: 0 },
    },
    bildirim: { izinli: 4, fiyatAcik: 0 },
    gecmis: [{ gun: '2026-03-01', toplam: 11, yeni: 0 }],
  });
  expect(veri?.hesaplama).toStrictEqual({ okunanCihaz: 0, sureMs: 90, kesik: false });
  for (const bozuk of [
    null,
    {},
    { v2: { cihaz } },
    { v2: { cihaz: { ...cihaz, toplam: '12' }, bildirim: {} } },
  ])
    expect(istatistikV2Al(bozuk)).toBeNull();
});
