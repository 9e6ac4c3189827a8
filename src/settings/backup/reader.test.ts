import type { YedekVerisi } from './document';
import { yedekCoz } from './reader';
import { geriYuklemeMetni, hazirMetni } from './texts';

const text = (veri: unknown, more = {}) => JSON.stringify({ tur: 'tavu-yedek', surum: 1, veri, ...more });

function read(veri: object, more = {}) {
  const result = yedekCoz(`Ayşe: yedeğim\n${text(veri, more)}\nsevgiler`);
  if (!result.ok) throw new Error(result.baslik);
  return result.yedek;
}

const many = (count: number, item: object) => Array.from({ length: count }, () => item);

const KALEM = { code: 'ATA', miktar: 0, yeni: { alan: 1 } };
const GRUP = {
  id: 'g',
  ad: '',
  birim: 'TL',
  miktar: 1,
  baslangic: '2026-01-05',
  siklik: 'ay',
  uyeler: [],
  getirenler: {},
};
const ALARM = { kod: 'ATA', ad: 'Ata', yon: 'ust', esik: 5 };
const ZEKAT = { tarih: '2026', matrah: 40, zekat: 1 };
const ADISYON = {
  id: 'a',
  zaman: 'x',
  ozet: '',
  kalemSayisi: 1,
  satisToplam: 1,
  alisToplam: 0,
  nakitAlinan: 0,
  nakitVerilen: 0,
  net: 1,
};

test.each([
  ['Panoda yedek yok', [undefined, ' ', 'merhaba', '} {', '{"tur":"başka"}']],
  [
    'Yedek eksik ya da bozuk',
    [
      text({ birikim: [KALEM] }).slice(0, -3),
      text([]),
      text({}, { surum: 0 }),
      text({}, { surum: '1' }),
      text({ takip: null }),
      text({ birikim: {} }),
    ],
  ],
  ['Uygulamayı güncelle', [text({}, { surum: 1.5 }), text({ birikim: null }, { surum: 2 })]],
  ['Yedek okunamadı', [text({}, { dolgu: 'x'.repeat(3_000_000) })]],
])('%s', (baslik, pasted) => {
  for (const each of pasted) expect(yedekCoz(each)).toMatchObject({ ok: false, baslik });
});

test.each([
  ['birikim', KALEM, 500, [{ miktar: '1' }, { miktar: -1 }, { code: '' }, { maliyet: '5' }, { id: null }]],
  ['zekatKayitlari', ZEKAT, 500, [{ tarih: '' }, { zekat: '1' }, { odenen: null }]],
  ['alarmlar', ALARM, 10, [{ kod: 'A/B' }, { yon: 'yan' }, { esik: 0 }, { ad: '' }]],
  ['adisyonlar', ADISYON, 200, [{ net: null }, { makbuzNo: '4' }]],
  [
    'altinGunleri',
    GRUP,
    50,
    [
      { ortak: { kod: '../admin' } },
      { ortak: { kod: 'abc\n' } },
      { ortak: null },
      { birim: 'ONS' },
      { uyeler: many(101, { id: 'u', ad: '' }) },
      { getirenler: { u: [1] } },
      { sira: [] },
    ],
  ],
])('%s: bad items are counted, and use up none of the limit', (section, item, limit, faults) => {
  const { veri, atlanan } = read({
    [section]: [null, ...faults.map((fault) => ({ ...item, ...fault })), ...many(limit + 1, item)],
  });
  expect(veri).toMatchObject({ [section]: many(limit, item) });
  expect([Object.keys(veri), atlanan]).toEqual([[section], faults.length + 2]);
});

test('each jeweler keeps 200 bills', () => {
  const { veri, atlanan } = read({
    adisyonlar: [...many(201, { ...ADISYON, kuyumcu: 1 }), ...many(200, { ...ADISYON, kuyumcu: 2 }), ADISYON],
  });
  expect([veri.adisyonlar?.length, atlanan]).toEqual([401, 1]);
});

test('what is cleaned on the way in', () => {
  expect(
    read(
      {
        alarmlar: [{ ...ALARM, taraf: 'satis', fazla: 1 }],
        altinGunleri: [
          { ...GRUP, hatirlat: 1, bildirimler: ['x'] },
          // An edit waited to be sent when the backup was made.
          { ...GRUP, ortak: { kod: 'a', anahtar: 'k', guncelleme: 1, bekliyor: true, isaretSifirla: true } },
        ],
        takip: [12, '12', 1.5, 'a b', '7'],
        birikimHedefi: { ad: '', kod: 'ATA', adet: 0 },
        makbuzNo: '7',
      },
      { olusturma: 'dün' },
    ),
  ).toEqual({
    olusturma: null,
    atlanan: 3,
    veri: {
      alarmlar: [ALARM],
      altinGunleri: [
        { ...GRUP, hatirlat: false, bildirimler: [] },
        { ...GRUP, hatirlat: false, bildirimler: [], ortak: { kod: 'a', anahtar: 'k' } },
      ],
      takip: ['12', '7'],
      birikimHedefi: null,
    },
  });
  const ids = (width: number) => Array.from({ length: 150 }, (_, i) => String(i).padStart(width, '0'));
  expect([read({ takip: ids(3) }).atlanan, read({ takip: ids(40) }).atlanan]).toEqual([50, 77]);
});

const owned = (kod: string) => ({ ...GRUP, ortak: { kod, anahtar: 'k' } });
const telefon = read({ altinGunleri: [owned('a'), owned('b')], takip: [1] }).veri as YedekVerisi;

test("the question warns of a group that the backup has only as a participant's", () => {
  const olusturma = new Date(2026, 11, 17, 15, 50).toISOString();
  const yedek = read(
    { altinGunleri: [owned('a'), { ...GRUP, ortak: { kod: 'b' } }, 5], birikimHedefi: null, takip: [] },
    { olusturma },
  );
  expect(geriYuklemeMetni(yedek, telefon).split('\n\n')).toEqual([
    'Yedek: 17 Aralık 2026 15:50\n• 2 altın günü',
    'Şu an bu telefonda: 2 altın günü, 1 takip edilen kuyumcu.',
    'Yedekteki 1 kayıt okunamadı; atlanacak.',
    'Dikkat: yöneticisi olduğun 1 ortak altın günü yedekte yok; üzerine yazılırsa bu telefondan yönetemezsin.',
    'BİRLEŞTİRİLMEZ: bu telefondaki kayıtlar silinir, yerine yedektekiler yazılır. Bu geri alınamaz. (Yedekte olmayan Birikimim, zekat kayıtları, fiyat alarmları, adisyonlar olduğu gibi kalır.) Ardından uygulama yeniden başlar.',
  ]);
  expect(geriYuklemeMetni(read({}), telefon)).toMatch(
    /^• Yedekte kayıt yok \(boş\)\n\nŞu an [^\n]+\n\nBİRLEŞTİRİLMEZ/,
  );
});

test('a backup is long from 60001 characters', () => {
  expect([60_000, 60_001].map((length) => hazirMetni(telefon, length).includes('Yedek uzun'))).toEqual([
    false,
    true,
  ]);
});
