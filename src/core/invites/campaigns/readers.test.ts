import { kampanyaCoz } from '@/core/invites/state';
import { davetlilerCoz, kampanyaListesiCoz, kazananlarCoz, siralamaCoz, teslimCoz } from './readers';

test('a list without its parts is empty; ids stay as they came, and a campaign without one is left out', () => {
  expect(kampanyaListesiCoz({ kampanyalar: {}, ozet: 3, davetSistemi: { acik: 1 } })).toEqual({
    kampanyalar: [],
    ozet: null,
    davetSistemi: null,
  });
  const { kampanyalar, ozet } = kampanyaListesiCoz({
    kampanyalar: [null, { baslik: 'Adsız' }, { id: '7', sponsorId: 12, durum: 'arsiv', kazananlar: 'yok' }],
    ozet: { kodSayisi: 0, onayliToplam: 'çok' },
  });
  expect(kampanyalar).toMatchObject([
    { id: '7', sponsorId: 12, durum: 'arsiv', kazananSayisi: 1, teslimGun: 30, kazananlar: [] },
  ]);
  expect(ozet).toEqual({ kodSayisi: 0 });
});

test('an end at the midnight after the last day is its last millisecond', () => {
  const midnight = '2026-03-20T21:00:00.000Z';
  const kazananlar = [{ kod: 'A', sonTeslim: midnight }];
  const { kampanyalar } = kampanyaListesiCoz({
    kampanyalar: [{ id: 7, baslangic: midnight, bitis: midnight, etkinBitis: midnight, kazananlar }],
  });
  const end = '2026-03-20T20:59:59.999Z';
  expect(kampanyalar).toMatchObject([
    { baslangic: midnight, bitis: end, etkinBitis: end, kazananlar: [{ sonTeslim: end }] },
  ]);
  expect(teslimCoz({ sonTeslim: midnight })?.sonTeslim).toBe(end);
});

test('prizes and sponsors read as they were written, also where a server keeps them escaped', () => {
  const sent = { id: 7, odul: 'Oda&#39;nın &quot;Ata&quot;sı', sponsor: { name: 'Ağaoğlu &amp; Kızları' } };
  const read = { odul: `Oda'nın "Ata"sı`, sponsor: { name: 'Ağaoğlu & Kızları' } };
  expect(kampanyaListesiCoz({ kampanyalar: [sent] }).kampanyalar).toMatchObject([read]);
  expect(kampanyaCoz(sent)).toMatchObject(read);
  expect(teslimCoz(sent)).toMatchObject({ odul: read.odul });
});

test('a null deadline is not a missing one', () => {
  const winners = kazananlarCoz([{ kod: 'A', pin: '012345', sonTeslim: null }, { kod: 'B' }]);
  expect(winners.map(({ pin, sonTeslim }) => [pin, sonTeslim])).toEqual([
    ['012345', null],
    ['', undefined],
  ]);
});

test('a ranking row gets its defaults, and a flag keeps its count', () => {
  const [row] = siralamaCoz([
    { kod: 'A', puan: 9, azKullanim: true, supheli: { hizli: 4, kume: 'evet', ayni_ag: 0, baska: 1 } },
  ]);
  expect(row).toMatchObject({ hamPuan: 9, yukleyen: 0, azKullanim: 0, platform: { ios: 0, android: 0 } });
  expect(row?.supheli).toEqual({ hizli: 4, kume: true });
});

test('an invite counts, does not count, or nothing is said', () => {
  const { davetliler, toplam } = davetlilerCoz({
    davetliler: [true, false, null].map((sayilir) => ({ cihazId: 'c', sayilir })),
  });
  expect(davetliler.map(({ sayilir }) => sayilir)).toEqual([true, false, undefined]);
  expect(toplam).toBeNull();
});
