import { gunEkle } from '@/core/text/days';
import {
  baslangicDegis,
  kayittanTaslak,
  type TvDuyurusu,
  type TvDuyuruTaslagi,
  tvDurumu,
  tvKaydiCoz,
  tvListesiCoz,
  tvOnizleme,
  tvTaslakHatasi,
  yeniTaslak,
} from './tv';

// Already the 2nd of March in Turkey.
const simdi = new Date('2026-03-01T21:30:00Z');
const taslak = (ek: Partial<TvDuyuruTaslagi> = {}): TvDuyuruTaslagi => ({
  ...yeniTaslak(simdi),
  baslik: 'Yeni vitrin',
  ...ek,
});
const kayit = (id: number, ek: Partial<TvDuyuruTaslagi> = {}): TvDuyurusu => ({
  ...taslak(ek),
  id,
  olusturma: null,
  guncelleme: null,
});

test('records without a usable id are dropped, the others come newest first', () => {
  const duyurular = [{ id: 3 }, { id: '17', baslangic: '2026-3-1' }, { id: null }, { id: '' }, {}, null];
  expect(tvListesiCoz({ duyurular }).map(({ id }) => id)).toEqual([17, 3]);
  expect(tvKaydiCoz(duyurular[1])).toMatchObject({ baslik: '', baslangic: '', aktif: true, olusturma: null });
  expect(tvListesiCoz({ duyurular: {} })).toEqual([]);
});

test('an announcement that is opened and saved again stays as it was typed', () => {
  const stored = { id: 3, baslik: 'Cumartesi 10:00&#39;da açığız', metin: 'Alış &amp; satış' };
  expect(kayittanTaslak(tvKaydiCoz(stored)!, simdi)).toMatchObject({
    baslik: "Cumartesi 10:00'da açığız",
    metin: 'Alış & satış',
  });
});

test('day arithmetic', () => {
  expect(yeniTaslak(simdi)).toMatchObject({ baslangic: '2026-03-02', bitis: '2026-03-08', aktif: true });
  expect(gunEkle('2026-02-28', 1)).toBe('2026-03-01');
  expect(gunEkle('28.02.2026', 1)).toBe('');
  expect(gunEkle('2026-02-30', 1)).toBe('');
  const bitisi = (yeni: string) => baslangicDegis(taslak({ bitis: '2026-05-20' }), yeni).bitis;
  expect(['2026-05-25', '2026-04-01', '2026-05-01'].map(bitisi)).toEqual([
    '2026-05-25',
    '2026-05-01',
    '2026-05-20',
  ]);
});

test.each([
  [{ aktif: false }, 'kapali'],
  [{ baslangic: '', bitis: '' }, 'bitti'],
  [{ baslangic: '2026-02-23', bitis: '' }, 'bitti'],
  [{ baslangic: '2026-02-24', bitis: '' }, 'yayinda'],
  [{ baslangic: '2026-03-03' }, 'bekliyor'],
  [{ bitis: '2026-03-01' }, 'bitti'],
])('a record with %p is %s', (ek, durum) => {
  expect(tvDurumu(kayit(1, ek), simdi)).toBe(durum);
});

const bes = [1, 2, 3, 4, 5].map((id) => kayit(id));

test.each<[Partial<TvDuyuruTaslagi>, TvDuyurusu[], number | null, RegExp | null]>([
  [{}, [], null, null],
  [{ baslik: '\u200B \uFEFF' }, [], null, /^Başlık yaz\.$/],
  [{ baslik: 'a'.repeat(121) }, [], null, /^Başlık en çok 120/],
  [{ metin: 'a'.repeat(301) }, [], null, /^Metin en çok 300/],
  [{ bitis: '' }, [], null, /günü seç/],
  [{ bitis: '2026-03-01' }, [], null, /önce olamaz/],
  [{ baslangic: '2026-03-01', bitis: '2026-03-31' }, [], null, null],
  [{ baslangic: '2026-03-01', bitis: '2026-04-01' }, [], null, /en çok 30 gün sürebilir/],
  [{ baslangic: '2026-02-20', bitis: '2026-03-01' }, [], null, /geçmiş/],
  [{ aktif: false }, Array.from({ length: 50 }, (_, i) => kayit(i, { aktif: false })), null, /En çok 50/],
  [{}, bes, null, /en çok 5 TV duyurusu/],
  [{ aktif: false }, bes, null, null],
  [{}, [...bes, kayit(6)], 6, null],
  [{}, [...bes, kayit(6, { aktif: false })], 6, /en çok 5 TV duyurusu/],
])('draft %p with %p, editing %p', (ek, liste, id, hata) => {
  const sonuc = tvTaslakHatasi(taslak(ek), liste, id, simdi);
  if (hata) expect(sonuc).toMatch(hata);
  else expect(sonuc).toBeNull();
});

test('the preview says how the band shortens the text', () => {
  expect(tvOnizleme('Bu hafta', 'İşçilik  yok')).toEqual({
    b: 'Bu hafta',
    o: 'İşçilik yok',
    metinTuru: 'tam',
  });
  expect(tvOnizleme('Bu hafta', 'söz '.repeat(70))?.metinTuru).toBe('kesik');
  expect(tvOnizleme('\u200B', '')).toBeNull();
});
