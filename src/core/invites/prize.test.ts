import {
  bekleyenOdul,
  kalanGun,
  kazandinBildirimi,
  odulHatirlatmalari,
  sonTeslimDurumu,
  trTarih,
} from './prize';
import { durumCoz, kampanyaCoz } from './state';

const simdi = new Date('2025-03-10T09:00:00Z');
const odul = (ek: object = {}) =>
  durumCoz({
    kod: 'k7qm4a',
    kazandi: { kampanyaId: 7, odul: 'Çeyrek altın', pin: '4821', sonTeslim: '2025-03-20T20:59:00Z', ...ek },
  });
const hatirlatmalar = (ek: object) => {
  const bekleyen = bekleyenOdul(odul(ek), simdi);
  return bekleyen && odulHatirlatmalari(bekleyen, simdi);
};

test('dates are days of the Turkish calendar', () => {
  expect(trTarih('2025-03-05T10:00:00Z', simdi)).toBe('5 Mart');
  expect(trTarih('2025-12-31T22:00:00Z', simdi)).toBe('1 Ocak 2026');
  expect([trTarih(null, simdi), trTarih('yakında', simdi), kalanGun('', simdi)]).toEqual([null, null, null]);
  expect(kalanGun('2025-03-10T06:00:00Z', simdi)).toBe(0);
  expect(kalanGun('2025-03-10T21:30:00Z', simdi)).toBe(1);
  expect(sonTeslimDurumu('2025-03-20T10:00:00Z', true, simdi)).toEqual({
    tarih: '20 Mart',
    doldu: true,
    kalan: 0,
  });
});

test.each([
  ['delivered', { teslimEdildi: true }],
  ['expired on the server', { suresiDoldu: true }],
  ['past its last day', { sonTeslim: '2025-03-10T08:59:00Z' }],
  ['without a code', { pin: '' }],
])('a prize %s does not wait', (_, ek) => expect(bekleyenOdul(odul(ek), simdi)).toBeNull());

test('the winner is told the day and the shop, as far as they are known', () => {
  expect(hatirlatmalar({ sponsor: { id: 1, name: 'Işıklar' } })).toEqual([
    {
      gun: 3,
      at: Date.parse('2025-03-17T07:00:00Z'),
      title: 'Ödülün seni bekliyor',
      body: 'Çeyrek altın için son teslim 20 Mart, 3 gün kaldı. Teslim kodunu Işıklar mağazasına söyle.',
    },
    {
      gun: 1,
      at: Date.parse('2025-03-19T07:00:00Z'),
      title: 'Ödülünü almak için yarın son gün',
      body: 'Çeyrek altın · son teslim 20 Mart. Teslim kodunu Işıklar mağazasına söyle; kod uygulamada.',
    },
  ]);
  const bekleyen = bekleyenOdul(odul({ odul: '', sonTeslim: null }), simdi);
  expect(bekleyen && kazandinBildirimi(bekleyen).body).toBe(
    'Ödülün seni bekliyor. Teslim kodun uygulamada: Ayarlar › Arkadaşını davet et.',
  );
  expect(hatirlatmalar({ sonTeslim: null })).toEqual([]);
});

test('reminders whose time has come are left out', () => {
  const gunler = (sonTeslim: string) => hatirlatmalar({ sonTeslim })?.map(({ gun }) => gun);
  expect(gunler('2025-03-12T12:00:00Z')).toEqual([1]);
  expect(gunler('2025-03-10T10:30:00Z')).toEqual([]);
});

// As a server says it that names the first moment that is too late, or whose database has whole seconds.
test('a last day that ends with the midnight after it is still that day', () => {
  const sonTeslim = '2025-03-20T21:00:00.000Z';
  const sonGun = new Date('2025-03-20T15:00:00Z');
  expect(bekleyenOdul(odul({ sonTeslim }), sonGun)?.sonTeslim).toEqual({
    tarih: '20 Mart',
    doldu: false,
    kalan: 0,
  });
  expect(hatirlatmalar({ sonTeslim })?.map(({ at }) => new Date(at).toISOString())).toEqual([
    '2025-03-17T07:00:00.000Z',
    '2025-03-19T07:00:00.000Z',
  ]);
  expect(kalanGun(kampanyaCoz({ id: 3, bitis: '2025-03-21T00:00:00+03:00' })?.bitis, sonGun)).toBe(0);
});

test('replies are read as far as they make sense', () => {
  expect(durumCoz({ kod: '' })).toBeNull();
  expect(durumCoz([])).toBeNull();
  expect(
    durumCoz({ kod: 'k7qm4a', kapali: 1, sayac: { yukleyen: 2.9, onayli: '3' }, ben: { puan: 4, sira: 0 } }),
  ).toMatchObject({
    kod: 'K7QM4A',
    kapali: false,
    sayac: { yukleyen: 2, onayli: 0, bekleyen: 0 },
    ben: { puan: 4, sira: null },
    kampanya: null,
    kazandi: null,
  });
  expect(kampanyaCoz({ baslik: 'Adsız' })).toBeNull();
  const kampanya = kampanyaCoz({
    id: 3,
    durum: 'x',
    liste: [null, { puan: 5 }, { ad: 1453 }, ...Array(12).fill({ ad: 'Ali' })],
  });
  expect(kampanya).toMatchObject({ durum: 'aktif', kazananSayisi: 1, teslimGun: null });
  expect(kampanya?.liste).toHaveLength(10);
  expect(kampanya?.liste.slice(0, 2)).toEqual([
    { ad: '—', puan: 5 },
    { ad: '1453', puan: 0 },
  ]);
  const sponsor = { id: '12', name: 'Işıklar' };
  expect(durumCoz({ kod: 'K', kazandi: { pin: 482_135, sponsor } })?.kazandi).toMatchObject({
    pin: '482135',
    sponsor: { id: 12 },
  });
});
