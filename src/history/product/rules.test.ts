import { fakeServer } from '@/core/api/fake-server';
import type { YayinEtiketi } from '@/core/text/times';
import { tarihAdi } from '@/history/days';
import { degisimMetni, gecmisSatiri, haftalikOrnekle, kapanislariGetir, urunGrafigi } from './rules';

/** From a Wednesday to the Tuesday 13 days later, with a low on the first Friday. */
const gunler = Array.from({ length: 14 }, (_, i) => ({
  date: `2025-03-${String(5 + i).padStart(2, '0')}`,
  sell: i === 2 ? 50 : 100 + i,
}));

test('a year is drawn by its weeks, and measured by all its days', () => {
  expect(haftalikOrnekle(gunler).map(({ date }) => date.slice(8))).toEqual(['05', '09', '16', '18']);
  expect(urunGrafigi(gunler, 125, true)).toEqual({
    series: [100, 104, 111, 113, 125],
    uclar: { min: 50, max: 125 },
    degisim: { fark: 25, yuzde: 25, ilkTarih: '2025-03-05' },
  });
  expect(urunGrafigi(gunler, 113, true).series).toEqual([100, 104, 111, 113]);
  expect(urunGrafigi([], 7, false)).toEqual({ series: [7, 7], uclar: { min: 7, max: 7 }, degisim: null });
});

test('closings are the dated days before today, in their order', async () => {
  const dates = ['2020-01-02', undefined, '2020-1-3', '2020-01-01', '2999-01-01'];
  fakeServer({ body: { data: dates.map((date) => ({ date, prices: [{ id: 'ATA', sell: 1 }] })) } });
  expect((await kapanislariGetir('ATA', 7)).map(({ date }) => date)).toEqual(['2020-01-01', '2020-01-02']);
});

test('a day that closed at 0 makes no low', async () => {
  const data = [5, 0, -1, 6].map((sell, i) => ({ date: `2020-01-0${i + 1}`, prices: [{ id: 'ATA', sell }] }));
  fakeServer({ body: { data } });
  expect(urunGrafigi(await kapanislariGetir('ATA', 7), 7, false).uclar).toEqual({ min: 5, max: 7 });
});

test.each([
  [null, 113, ' + bugünkü fiyat'],
  [{ tur: 'son' }, 113, ' + son fiyat'],
  [{ tur: 'kapanis', bugun: true }, 120, ' + bugünkü kapanış'],
  [{ tur: 'kapanis', bugun: false }, 120, ' + son kapanış'],
  [{ tur: 'kapanis', bugun: true }, 113, ''],
])('the history line under %j at %i', (etiket, satis, ek) =>
  expect(gecmisSatiri({ gunler, failed: false, haftalik: true, satis, etiket: etiket as YayinEtiketi })).toBe(
    `Son 14 günün haftalık kapanış fiyatları${ek}`,
  ),
);

test.each([
  [-1250, -2.345, '▼ 1.250 ₺ (%2,3)'],
  [12.5, 0.04, '▲ 12,50 ₺ (%0,0)'],
  [0, 3, 'değişmedi'],
])('a change of %d', (fark, yuzde, metin) => expect(degisimMetni({ fark, yuzde, ilkTarih: '' })).toBe(metin));

test('a day of another year says its year', () => {
  const now = new Date(2025, 5, 1).getTime();
  expect([tarihAdi('2025-01-03', now), tarihAdi('2024-01-03', now)]).toEqual(['3 Ocak', '3 Ocak 2024']);
});
