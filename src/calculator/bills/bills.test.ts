import { hesapTL } from '@/core/bill/amounts';
import { makbuzMetni } from '@/core/bill/receipt';
import { gunSonu } from './day-summary';
import { gunEksikOlabilir, gunEtiketi, gunGruplari, isoGun } from './days';
import { kayitDetayiKur, kayitDetayiOku } from './detail';
import { BILEZIK, bill, CEYREK, DOLAR, draft, GUMUS, line, payment, SALE } from './fixtures';
import { adisyonKalemleri } from './lines';
import { adisyonListesindenCikar, adisyonListesineEkle, kayitListesiSigdir } from './list';
import { adisyonlariAc, makbuzSirasiIlerlet, sahiplikCoz } from './numbering';
import { kayitGorunumu, kayitMakbuzMetni } from './view';

const stored = <T>(value: T): T => JSON.parse(JSON.stringify(value));
const at = (day: number, hour: number, minute = 0) => new Date(2026, 2, day, hour, minute).getTime();
const options = { tl: hesapTL, dukkanAd: 'Işıklar', zaman: 'şimdi' };

test('a saved bill gives the same receipt again', () => {
  const saved = stored(bill(12, 7, { makbuzAn: at(5, 14) }));
  expect(saved).toMatchObject({
    ozet: '12,5 22 AYAR BİLEZİK, 2 ÇEYREK ALTIN, −kart',
    net: 35_482.5,
    ikram: 250,
    kuyumcu: 7,
  });
  const view = kayitGorunumu({ ...saved, net: 1 });
  expect(view).toMatchObject({ tur: 'tam', ozet: { net: 35_482.5 }, makbuzZamani: new Date(at(5, 14)) });
  expect(kayitMakbuzMetni(view, options)).toBe(
    makbuzMetni({ ...options, kalemler: SALE, baslik: 'Işıklar · Makbuz No 0012' }),
  );
});

test('a detail is kept up to 60 lines and 16000 characters', () => {
  const long = bill(1, 1, { kalemler: Array.from({ length: 61 }, () => payment('Nakit', 1)) });
  expect(long).toMatchObject({ detayYok: 'uzun', kalemler: [{ miktar: 61, odeme: true }] });
  expect(long.ozet).toHaveLength(120);
  expect(long).not.toHaveProperty('detay');
  const named = (length: number) => kayitDetayiKur([payment('ş'.repeat(length), 1)], draft());
  const room = 16_000 - JSON.stringify(named(0)).length;
  expect([named(room), named(room + 1)].map(Boolean)).toEqual([true, false]);
});

test.each([{ kod: 7 }, { kod: 'x'.repeat(25) }, { ad: ' ' }, { yon: 'al' }, { birim: null }, { tutar: '5' }])(
  'one line with %j makes the whole detail unusable',
  (damage) => {
    const detay = stored(bill(1)).detay!;
    expect(kayitDetayiOku({ ...detay, kalemler: [...detay.kalemler, { ...SALE[1], ...damage }] })).toBeNull();
  },
);

test('without its detail a bill shows its merged lines, and without those its summary', () => {
  const kalemler = [payment('Nakit', 5), line(GUMUS, 1), line(DOLAR, 1), line(BILEZIK, 1)];
  const saved = { ...bill(1, 1, { kalemler }), detay: { surum: 2 }, makbuzNo: 12.7, detayYok: 'yer' };
  expect(kayitGorunumu(saved)).toMatchObject({
    tur: 'toplanmis',
    makbuzNo: 12,
    kisaltma: 'yer',
    kalemler: [
      { id: 'e0', birim: 1, nakit: true },
      { kod: 'GUMUSTRY', gumus: true },
      { kod: 'USDTRY', doviz: true },
      { kod: '', birim: Number.NaN, birimAd: 'gr' },
    ],
  });
  const bare = kayitGorunumu({ ozet: ' a\n b ', satisToplam: 9, nakitAlinan: 4, makbuzNo: -1, zaman: 5 });
  expect(bare).toMatchObject({
    tur: 'ozet',
    ozetMetni: 'a b',
    ozet: { net: 5 },
    makbuzNo: null,
    zaman: null,
  });
  expect(kayitMakbuzMetni(kayitGorunumu(null), options)).toMatch(/^Işıklar\n\nKalem ayrıntısı saklanmamış/);
});

test('the cap and a deletion touch only the own bills', () => {
  const liste = [bill(3), bill(2, 9), bill(2), bill(1, null), bill(1)];
  expect(adisyonListesineEkle(liste, bill(4), 3)).toEqual([bill(4), ...liste.slice(0, 4)]);
  expect(adisyonListesindenCikar(liste, bill(2), 1)).toEqual(liste.filter((_, i) => i !== 2));
  expect(adisyonListesindenCikar([{ net: 1 }, { net: 2 }], { net: 2 }, null)).toEqual([{ net: 1 }]);
});

test('a list that is too long gives up the oldest details, and no more than it must', () => {
  const liste = [bill(3), bill(2), bill(1), { id: 'old' }];
  const before = stored(liste);
  const length = JSON.stringify(liste).length;
  const reasons = (limit: number) => kayitListesiSigdir(liste, limit).map(({ detayYok }) => detayYok ?? '');
  expect(kayitListesiSigdir(liste, length)).toBe(liste);
  expect(reasons(length - 1)).toEqual(['', '', 'yer', '']);
  expect(reasons(0)).toEqual(['yer', 'yer', 'yer', '']);
  expect(liste).toEqual(before);
});

test('the first jeweler inherits the old bills and counter; the next one starts at 1', () => {
  const none = sahiplikCoz({ eski: 1.5, makbuz: { 7: 0, 8: 1e9, x: 3 } });
  expect(none).toEqual({ eski: null, makbuz: {} });
  const old = [{ makbuzNo: 40 }, 'x', { makbuzNo: 1e9 }];
  expect(adisyonlariAc(old, none, null, null)).toMatchObject({ makbuzNo: 41, yaz: false });
  const first = adisyonlariAc(old, none, 57, 7);
  expect(first).toMatchObject({ makbuzNo: 57, yaz: true, gorunen: [{ kuyumcu: 7 }, { kuyumcu: 7 }] });
  expect(adisyonlariAc(old, first.sahiplik, 57, 9)).toMatchObject({ makbuzNo: 1, yaz: false, gorunen: [] });
  expect(makbuzSirasiIlerlet(first.sahiplik, 57, 9, 2)).toEqual({
    sahiplik: { eski: 7, makbuz: { 9: 2 } },
    eskiMakbuz: 57,
  });
});

test('lines merge by Turkish lower case, side and unit', () => {
  const one = { ad: 'ALTIN', miktar: 0.1, birim: 'gr', yon: 'satis', tutar: 0.1 } as const;
  const others = [{ ad: 'altin' }, { birim: 'adet' }, { yon: 'alis' }, { odeme: true }] as const;
  const merged = adisyonKalemleri([
    one,
    ...others.map((other) => ({ ...one, ...other })),
    { ...one, ad: 'altın', miktar: 0.2, tutar: 0.2 },
  ]);
  expect(merged).toHaveLength(5);
  expect(merged?.[0]).toEqual({ ...one, miktar: 0.3, tutar: 0.3 });
  expect(adisyonKalemleri(Array.from({ length: 61 }, (_, i) => ({ ...one, ad: `${i}` })))).toBeUndefined();
});

test("the day's summary", () => {
  const adisyonlar = [
    bill(5, 1, { now: at(6, 0, 5) }),
    { ...bill(4, 1, { now: at(5, 23, 30), kalemler: [payment('Nakit', 5)] }), kalemler: [{ tutar: '5' }] },
    bill(3, 1, {
      now: at(5, 15),
      kalemler: [payment('Havale', 100, 'satis'), line(DOLAR, 2000), line(CEYREK, 1, 'alis')],
    }),
    bill(2),
    { zaman: 'dün' },
  ];
  const girdi = {
    gun: '2026-03-05',
    adisyonlar,
    dukkan: ' Işıklar\n',
    eksikOlabilir: true,
    simdi: at(6, 9, 3),
  };
  expect(gunSonu(girdi).metin).toBe(`Işıklar · GÜN SONU ÖZETİ
5 Mart 2026 Perşembe

Adisyon sayısı: 3
Toplam satış: 160.212,50 ₺
Toplam alış (bozdurma / takas): 31.470,00 ₺
Alınan ödeme: 20.005,00 ₺
Müşteriye verilen: 100,00 ₺
İkram (müşteri lehine, fiyatlara dahil): 250,00 ₺

KALEM DÖKÜMÜ
Satış
• Dolar ($) — 2.000 — 83.750,00 ₺
• 22 AYAR BİLEZİK — 12,5 gr — 76.462,50 ₺
Alış (bozdurma / takas)
• ÇEYREK ALTIN — 3 adet — 31.470,00 ₺
Ödemeler
• Kart ile alınan — 20.000,00 ₺
• Müşteriye verilen (havale) — 100,00 ₺
(1 adisyon bu özellikten önce kaydedildiği için dökümde yok; üstteki toplamlara dahildir, özetleri aşağıdaki listede.)

ADİSYONLAR
14:07 · No 0002 · 12,5 22 AYAR BİLEZİK, 2 ÇEYREK ALTIN, −kart · satış 76.462,50 ₺ · alış 20.980,00 ₺
15:00 · No 0003 · 1 ÇEYREK ALTIN, 2000 Dolar ($), +havale · satış 83.750,00 ₺ · alış 10.490,00 ₺
23:30 · No 0004 · −nakit · yalnız ödeme

Not: Telefonda yalnız son adisyonlar saklandığı için bu günün ilk adisyonları silinmiş olabilir.

Hazırlandı: 6 Mart 2026 · 09:03
Hızlı Hesap kayıtlarından; kayıtlar yalnız bu telefonda tutulur. Bilgi amaçlıdır.`);
  expect(gunSonu({ ...girdi, gun: '' }).adisyonSayisi).toBe(0);
});

test('days: bills without a readable time form one group, which is never the oldest day', () => {
  const days = [6, 5, 5, 1].map((day) => bill(day, 1, { now: at(day, 10) }));
  const liste = [...days, { zaman: 'dün', satisToplam: '9' }, { satisToplam: 4 }];
  expect(gunGruplari(liste).map(({ gun, ciro }) => [gunEtiketi(gun, at(6, 0)), ciro])).toEqual([
    ['Bugün', 76_462.5],
    ['Dün', 152_925],
    ['1 Mart', 76_462.5],
    ['Tarihi okunamadı', 4],
  ]);
  expect(isoGun(Number.NaN)).toBe('');
  const full = [...liste, ...Array.from({ length: 194 }, () => ({}))];
  expect(gunEksikOlabilir(full, '2026-03-01')).toBe(true);
  expect(gunEksikOlabilir(full, '2026-03-05')).toBe(false);
  expect(gunEksikOlabilir(full.slice(0, -1), '2026-03-01')).toBe(false);
});
