import type { OdulTeslimi, SponsorKampanyasi } from '@/core/invites/campaigns/records';
import { deadlineLine, deliveredEarlier, surenDurumu } from './texts';

/** 10 December, 00:30 in Turkey. */
const NOW = Date.parse('2026-12-09T21:30:00Z');
const endOf = (day: string) => `${day}T20:59:59.999Z`;
const RUNNING: SponsorKampanyasi = {
  id: 1,
  baslik: 'Arkadaşını Getir',
  odul: 'Çeyrek altın',
  baslangic: '2026-11-01T21:00:00.000Z',
  bitis: endOf('2026-12-19'),
  durum: 'aktif',
  kazanan: 0,
  teslimEdilen: 0,
  suresiDolan: 0,
};

test.each<[Partial<SponsorKampanyasi>, string | null]>([
  [{}, 'Bitiş 19 Aralık · sürüyor (9 gün kaldı)'],
  [{ bitis: endOf('2026-12-10') }, 'Bitiş 10 Aralık · sürüyor (bugün son gün)'],
  [{ bitis: '' }, 'Bitiş — · sürüyor'],
  [
    { baslangic: '2026-12-11T21:00:00Z', bitis: endOf('2027-01-04') },
    'Başlangıç 12 Aralık · bitiş 4 Ocak 2027',
  ],
  [{ durum: 'durduruldu' }, 'Bitiş 19 Aralık · şu an durduruldu'],
  [{ durum: 'bitti' }, 'Bitiş 19 Aralık · kampanya bitti, kazananlar seçilecek'],
  [{ bitis: endOf('2026-11-26') }, 'Bitiş 26 Kasım · kampanya bitti, kazananlar seçilecek'],
  [{ bitis: endOf('2026-11-25') }, null],
  [{ durum: 'bitti', bitis: '' }, null],
  [{ durum: 'taslak', bitis: endOf('2026-12-08') }, null],
  [{ durum: 'arsiv' }, null],
  [{ kazanan: 1 }, null],
])('the status of a campaign with %j', (fields, line) => {
  expect(surenDurumu({ ...RUNNING, ...fields }, NOW)).toBe(line);
});

test("a deadline follows the Turkish day, a handover the phone's clock", () => {
  const teslim: OdulTeslimi = { baslik: '', odul: '', kazanan: '', teslimEdildi: false };
  const until = (day: string) => deadlineLine({ ...teslim, sonTeslim: endOf(day) }, NOW);
  expect(['2026-12-13', '2026-12-10', '2026-12-09'].map(until)).toEqual([
    'Son teslim: 13 Aralık · 3 gün kaldı',
    'Son teslim: 10 Aralık · bugün son gün',
    null,
  ]);
  const teslimZamani = new Date(2026, 1, 5, 9, 7).toISOString();
  expect(deliveredEarlier({ ...teslim, teslimZamani })).toBe(
    'Bu ödül 5 Şubat 09:07 tarihinde teslim edilmiş',
  );
  expect(deliveredEarlier(teslim)).toBe('Bu ödül daha önce teslim edilmiş');
});
