import type { BekleyenOdul } from '@/core/invites/prize';
import type { KampanyaOzeti } from '@/core/invites/state';
import { campaignCardTexts, davetSatiri, prizeCardTexts } from './texts';

const day = (gun: number) => new Date(2026, 2, gun, 12).toISOString();
const running = { durum: 'aktif', odul: 'Çeyrek altın', baslangic: day(1), bitis: day(20) };
const prize = (odul: string, kalan?: number) =>
  ({ odul: { odul }, sonTeslim: kalan === undefined ? null : { tarih: '8 Mart', kalan } }) as BekleyenOdul;

test.each([
  [null, {}, 'Çeyrek altın kazanma fırsatı'],
  [null, { baslangic: day(9) }, 'Çeyrek altın kazanma fırsatı · 9 Mart tarihinde başlıyor'],
  [null, { bitis: day(4) }, 'Uygulamayı tanıdıklarına öner'],
  [null, { bitis: '' }, 'Uygulamayı tanıdıklarına öner'],
  [null, { durum: 'bitti' }, 'Uygulamayı tanıdıklarına öner'],
  [prize(''), {}, 'Ödülün seni bekliyor'],
  [prize('Gram altın', 3), {}, 'Gram altın seni bekliyor · son teslim 8 Mart · 3 gün kaldı'],
  [prize('Gram altın', 0), {}, 'Gram altın seni bekliyor · son teslim 8 Mart · bugün son gün'],
])('the line of the settings row, case %#', (bekleyen, more, line) => {
  expect(davetSatiri(bekleyen, { ...running, ...more } as KampanyaOzeti, Date.parse(day(5)))).toBe(line);
});

test.each([
  [{}, 'Davet et ›'],
  [{ bitis: '' }, 'Davet et ›'],
  [{ baslangic: day(9) }, '9 Mart tarihinde başlıyor ›'],
  [{ bitis: day(4) }, undefined],
  [{ durum: 'bitti' }, undefined],
  [{ odul: '' }, undefined],
])("the prices tab's card of a campaign with %j", (more, line) => {
  expect(campaignCardTexts({ ...running, ...more } as KampanyaOzeti, Date.parse(day(5)))?.line).toBe(line);
});

test("the prices tab's card of a prize without a name or a deadline", () => {
  expect(prizeCardTexts('', null)).toEqual({
    title: 'Ödülün seni bekliyor',
    line: 'Teslim kodunu gör ›',
    spoken: 'Kazandın. Ödülün seni bekliyor. Teslim kodunu görmek için dokun',
  });
});
