import {
  durumSatiri,
  erisimKalktiMi,
  farkYaz,
  type KapaliMakas,
  kapaliMakasCoz,
  kayitOzeti,
} from './closed-spreads';
import {
  adimAt,
  govdeKur,
  kirp,
  metindenDeger,
  onizle,
  taslakHatasi,
  taslakKur,
  tazeDurumUygula,
} from './closed-spreads-draft';

const CEVAP = {
  acik: true,
  kurallar: {
    '24_AYAR': { alis: -50, satis: 0 },
    ATA: { alis: 50, satis: 12.5 },
    YENI: { alis: -1, satis: 1 },
  },
  _surum: 5,
  surum: 4,
  guncelleme: { zaman: '2026-04-08', kim: 7 },
  simdi: { yayinDurumu: 'kapali', uygulaniyor: true },
  tvPanosu: false,
  tvNeden: 'gorunurluk',
  kapanis: { updatedAt: '2026-04-07' },
  onizleme: [
    {
      code: '24_AYAR',
      ad: '24 Ayar',
      kapanisSatis: 3000,
      kapanisAlis: 2900,
      sinir: { alis: 25, satis: 1500 },
    },
    { code: '24_AYAR', ad: 'İkinci' },
    {
      code: '14_AYAR',
      ad: '14 Ayar',
      kapanisSatis: 1900,
      kapanisAlis: 1900,
      not: 'Sorunuz',
      sinir: { alis: 9, satis: 95 },
    },
  ],
};
const DURUM = kapaliMakasCoz(CEVAP);

test('reads the record, and defaults for everything missing or malformed', () => {
  expect(DURUM).toMatchObject({
    surum: 5,
    guncelleme: { zaman: '2026-04-08', kim: null },
    tvNeden: 'gorunurluk',
    kapanis: '2026-04-07',
  });
  expect(DURUM.kurallar).toMatchObject({ '24_AYAR': { alis: -50, satis: 0 }, ATA: { alis: 0, satis: 0 } });
  expect(DURUM.satirlar.map((satir) => satir.code).join()).toBe(
    '24_AYAR,22_AYAR,14_AYAR,BESLI,ATA,YARIM,CEYREK,GRAM_24',
  );
  expect(DURUM.satirlar[2]).toEqual({
    code: '14_AYAR',
    ad: '14 Ayar',
    kapanisSatis: 1900,
    kapanisAlis: null,
    not: 'Sorunuz',
    sinir: { alis: 0, satis: 95 },
    sinirli: false,
  });
  const bos = kapaliMakasCoz(undefined);
  expect(bos).toMatchObject({
    acik: false,
    surum: 0,
    yayinDurumu: 'bilinmiyor',
    tvNeden: 'paket',
    kapanis: null,
  });
  expect(Object.values(bos.kurallar)).toEqual(Array(8).fill({ alis: 0, satis: 0 }));
});

test('differences stay whole, on their side and within the limit', () => {
  expect([
    adimAt('alis', -20, -1, 10, 25),
    adimAt('satis', 0, -1, 10, 25),
    adimAt('alis', undefined, 1, 10, 25),
    metindenDeger('alis', '1.250 ₺', 500),
    metindenDeger('satis', '12345678901', Number.POSITIVE_INFINITY),
    metindenDeger('alis', '', 500),
    kirp('alis', -7.9, 10.9),
    kirp('satis', Number.NaN, 10),
  ]).toEqual([-25, 0, 0, -500, 123456789, 0, -7, 0]);
  expect(onizle(DURUM.satirlar[0]!, { alis: -50, satis: 100 })).toEqual({ alis: 2875, satis: 3100 });
  expect(onizle(DURUM.satirlar[2]!, undefined)).toEqual({ alis: null, satis: 1900 });
});

test.each([
  ['the saved rules, beyond today’s limit', true, {}, null],
  [
    'another value beyond it',
    true,
    { '24_AYAR': { alis: -26, satis: 0 } },
    '24 Ayar alış farkı en çok −25 ₺ olabilir (%5)',
  ],
  [
    'too high a sell',
    true,
    { '24_AYAR': { alis: 0, satis: 1501 } },
    '24 Ayar satış farkı en çok +1.500 ₺ olabilir (%5)',
  ],
  ['half a lira', true, { '24_AYAR': { alis: -0.5, satis: 0 } }, '24 Ayar alış farkı tam lira olmalı'],
  [
    'a narrower spread',
    true,
    { '24_AYAR': { alis: 5, satis: 0 } },
    '24 Ayar alış farkı yalnız makası açabilir',
  ],
  [
    'a note for a price',
    true,
    { '14_AYAR': { alis: -5, satis: 0 } },
    '14 Ayar: alışta fiyat yerine not var — alış farkı girilemez',
  ],
  [
    'no price at all',
    true,
    { ATA: { alis: -5, satis: 0 } },
    'ATA: Oda fiyatı şu an okunamıyor — fark girilemez',
  ],
  [
    'nothing, switched on',
    true,
    { '24_AYAR': undefined },
    'Açmak için en az bir üründe alış ya da satış farkı girin',
  ],
  ['nothing, switched off', false, { '24_AYAR': undefined }, null],
])('checking %s', (_ad, acik, degisen, hata) => {
  expect(taslakHatasi(DURUM, acik, { ...taslakKur(DURUM), ...degisen })).toBe(hata);
});

test('a save sends only products with a difference', () => {
  const taslak = {
    ...taslakKur({ kurallar: {} }),
    ATA: { alis: -100, satis: -5 },
    YENI: { alis: -1, satis: 1 },
  };
  expect(govdeKur(true, taslak, 5)).toEqual({
    acik: true,
    kurallar: { ATA: { alis: -100, satis: 0 } },
    _surum: 5,
  });
});

test('a refresh keeps the draft of the same version and replaces that of an older one', () => {
  const taslak = { ...taslakKur(DURUM), ATA: { alis: -100, satis: 0 } };
  const surumle = (surum: number): KapaliMakas => ({ ...DURUM, surum, acik: false });
  expect(tazeDurumUygula(DURUM, surumle(4), true, taslak)).toBeNull();
  expect(tazeDurumUygula(DURUM, surumle(5), true, taslak)).toEqual({
    taban: surumle(5),
    taslak: null,
    acik: null,
    uyari: null,
  });
  const yeni = { taban: surumle(6), taslak: taslakKur(DURUM), acik: false };
  expect(tazeDurumUygula(DURUM, surumle(6), true, taslak)).toEqual({
    ...yeni,
    uyari:
      'Bu arada aynı mağazanın başka bir hesabı kaydetti; güncel ayar yüklendi. Değişikliğini yeniden yap.',
  });
  expect(tazeDurumUygula(DURUM, surumle(6), true, taslakKur(DURUM))).toEqual({ ...yeni, uyari: null });
});

test('what the screens say', () => {
  expect([-50, 1000, 0, -0, null].map(farkYaz)).toEqual(['−50', '+1.000', '0', '0', '0']);
  expect(durumSatiri(DURUM)).toEqual({
    metin: "Şu an kapalı saat — Hızlı Hesap'ınızda bu fiyatlar",
    ton: 'isletme',
  });
  expect(durumSatiri({ ...DURUM, uygulaniyor: false, tvPanosu: true })).toEqual({
    metin: "Şu an kapalı saat — makas kapalı, panonuzda Oda'nın kapanış fiyatları",
    ton: 'oda',
  });
  expect(
    kayitOzeti({
      acik: true,
      kurallar: { CEYREK: { satis: 100 }, '24_AYAR': { alis: -50, satis: 20 } },
      guncelleme: { zaman: '', kim: 'Ayşe' },
    }),
  ).toEqual({
    acik: true,
    metin: '24 Ayar alış −50 / satış +20 · Çeyrek satış +100',
    zaman: null,
    kim: 'Ayşe',
  });
  expect([kayitOzeti({})?.metin, kayitOzeti([])]).toEqual(['fark yok', null]);
  expect(erisimKalktiMi(Object.assign(new Error(), { durum: 403, kod: 'IZIN_YOK' }))).toBe(true);
  expect([erisimKalktiMi({ durum: 403 }), erisimKalktiMi(null)]).toEqual([false, false]);
});
