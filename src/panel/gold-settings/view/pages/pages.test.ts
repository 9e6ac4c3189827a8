import { karsilastir } from '@/core/gold/compare';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapla, hesapTablosu } from '@/core/gold/pricing';
import { perProduct } from '@/core/gold/products';
import type { FiyatKurali, FiyatTablosu, KuralAlani, MilyemliId } from '@/core/gold/types';
import { HAS_DEGISTI } from '../../state/answers';
import { duzenHasi } from '../../state/derived';
import { ilkDurum } from '../../state/initial';
import { duzenle } from '../../state/reducer';
import type { DuzenlemeDurumu, DuzenlemeEylemi } from '../../state/types';
import { odaCumle } from './chamber';
import type { EkranBaglami } from './context';
import { ayrintiVerisi } from './detail';
import { sayfaVerisi } from './keypad';
import { gozdenVerisi } from './review';

const CLEAN = ilkDurum(ornekKural(), 'v1', ORNEK_HAM);
const JUMPED = { canliHam: { alis: 4331, satis: 4349 } };

const after = (st: DuzenlemeDurumu, ...actions: DuzenlemeEylemi[]) => actions.reduce(duzenle, st);
const typed = (id: MilyemliId, alan: KuralAlani, keys = '') =>
  after(CLEAN, { tur: 'sayfaAc', id, alan }, ...[...keys].map((k) => ({ tur: 'tus', k }) as const));
const drafted = (change: (kural: FiyatKurali) => void) => ({ ...CLEAN, taslak: ornekKural(change) });

/** The chamber is the source, and its list is the published one but for `other`. */
const chamber = (other: Partial<FiyatTablosu> = {}) => ({
  mod: 'oda',
  odaGoster: true,
  oda: { ...hesapTablosu(ornekKural(), ORNEK_HAM), ...other },
});

function pages(st: DuzenlemeDurumu, context: Partial<EkranBaglami> = {}) {
  const baglam: EkranBaglami = {
    oda: null,
    odaGoster: false,
    mod: 'kendi',
    piyasaAcik: true,
    esitleme: null,
    hamSaat: null,
    hamTaze: true,
    simdiMs: 0,
    rol: 'super',
    ...context,
  };
  const [yayinda, liste] = [hesapla(st.yayin, st.ham), hesapla(st.taslak, duzenHasi(st))];
  const rows = karsilastir(st.yayin, st.taslak, yayinda, liste);
  const changed = rows.filter((row) => row.degisti).length;
  return {
    sy: sayfaVerisi(st, liste, baglam),
    ay: ayrintiVerisi(
      st,
      liste,
      perProduct((id) => rows.find((row) => row.id === id)!),
    ),
    gg: gozdenVerisi(st, yayinda, liste, rows, changed, st.taslak.kaynakAdim !== st.yayin.kaynakAdim, baglam),
  };
}

test.each([
  [5, null, ''],
  [0, 0, 'odayla aynı'],
  [null, 0, 'odayla aynı'],
  [null, 10, 'satış odadan 10 yukarı'],
  [5, 5, 'odadan 5 yukarı'],
  [0, 5, 'alış odayla aynı · satış odadan 5 yukarı'],
  [-5, 10, 'alış odadan 5 aşağı · satış odadan 10 yukarı'],
])('a buy %s and a sell %s from the chamber read "%s"', (dA, dS, text) => {
  expect(odaCumle(dA, dS)).toBe(text);
});

describe('the keypad', () => {
  test.each([
    ['ceyrek', 'alis', '', '7.060 | 7.180 | 1,6350 | 120', 'Satış = alış + 120 · Yarım 14.120 / 14.360'],
    ['ceyrek', 'alis', '71', '71 | … | … | …', 'Satış = alış + 120 · Yarım …'],
    ['ceyrek', 'alis', '7100', '7.100 | 7.220 | 1,6435 | 120', 'Satış = alış + 120 · Yarım 14.200 / 14.440'],
    ['ceyrek', 'alis', '7105', '7.105 | 7.225 | 1,6447 | 120', 'Satış = alış + 120 · Yarım …'],
    ['gram', 'milyem', '0,99', '4.280 | 4.380 | 0,99 | 100', 'Satış = alış + 100'],
    ['a22', 'alis', '39', '39 | 4.290 | … | …', 'Satış = has satış 4.340 − 50 (sabit fark)'],
    ['a22', 'fark', '6', '… | … | … | 6', 'Satış = has satış 4.340 − … (sabit fark)'],
    ['besli', 'fark', '1600', '142.500 | 144.100 | bağlı | 1.600', 'Satış = alış + 1.600'],
  ] as const)('%s, %s, "%s" shows %s', (id, alan, keys, registers, line) => {
    const { sy } = pages(typed(id, alan, keys));
    expect([sy.alisMetin, sy.satisMetin, sy.milyemMetin, sy.farkMetin].join(' | ')).toBe(registers);
    expect(sy.satisSatiri).toBe(line);
  });

  test.each([
    ['yarim', 'alis', '', 'Çeyrek 7.060 × 2 = 14.120', false],
    ['ceyrek', 'alis', '', 'has alış 4.320 × 1,6350 = 7.063,2 → 7.060', false],
    ['ceyrek', 'alis', '7', 'Yazılıyor… Tamam ile uygulanır', false],
    ['ceyrek', 'alis', '7065', '7.065 yuvarlamaya oturmuyor · 7.060 ya da 7.070', false],
    ['ceyrek', 'alis', '7155', '7.155 yuvarlamaya oturmuyor · 7.150 ya da 7.160', true],
    ['ceyrek', 'alis', '6900', 'Yanlış tuş olabilir · 160 ₺ aşağı (%2,3)', true],
    ['ceyrek', 'fark', '320', 'Yanlış tuş olabilir · 200 ₺ yukarı (%2,8)', true],
    ['ceyrek', 'alis', '9060', 'Kabul edilmez · 2.000 ₺ yukarı (%28,3)', true],
    ['a22', 'alis', '4300', 'Kabul edilmez · 22 Ayar: satış alıştan yüksek olmalı', true],
  ] as const)('%s, %s, "%s" is explained as "%s"', (id, alan, keys, seritMetin, red) => {
    expect(pages(typed(id, alan, keys)).sy).toMatchObject({ seritMetin, seritKirmizi: red, kirmizi: red });
  });

  test.each([
    [
      '',
      {},
      { odaTur: 'ayni', odaYazi: 'odayla aynı', ustYazi: 'yayında 7.060 / 7.180 · oda 7.060 / 7.180' },
    ],
    ['7', {}, { odaTur: 'bos', odaYazi: 'oda farkı yazınca görünür', odaAsagi: false }],
    ['7050', {}, { odaTur: 'farkli', odaYazi: 'odadan 10 aşağı', odaAsagi: true, odaYukari: false }],
    ['', { ceyrek: { alis: 7060, satis: 7170 } }, { odaTur: 'farkli', odaYukari: true }],
    [
      '',
      { ceyrek: { alis: null, satis: 7170 } },
      { odaTur: 'bos', odaYukari: false, ustYazi: 'yayında 7.060 / 7.180 · oda not / 7.170' },
    ],
  ])('compares "%s" with the chamber’s %j', (keys, other, expected) => {
    expect(pages(typed('ceyrek', 'alis', keys), chamber(other)).sy).toMatchObject({
      odaVar: true,
      ...expected,
    });
  });

  test('leaves the chamber out while it is not the source', () => {
    expect(pages(CLEAN, { ...chamber(), odaGoster: false }).sy).toMatchObject({
      odaVar: false,
      ustYazi: 'yayında 7.060 / 7.180',
    });
  });

  test('offers the steps of the role, and says what the step keys move', () => {
    const steps = (rol: EkranBaglami['rol']) =>
      pages(
        {
          ...CLEAN,
          secili: 'besli',
          yayin: ornekKural((k) => {
            k.u.besli.adim = 25;
          }),
          taslak: ornekKural((k) => {
            k.u.besli.adim = 50;
          }),
        },
        { rol },
      ).sy.yuvarlaCipleri.map((chip) => chip.deger);
    expect(steps('super')).toEqual([5, 10, 20, 50, 100, 250]);
    expect(steps('kuyumcu')).toEqual([5, 10, 20, 25, 50, 100]);
    expect(pages(typed('a22', 'fark')).sy.artiEtiket).toBe('Satışı 5 lira artır');
    expect(pages(typed('ata', 'fark')).sy.eksiEtiket).toBe('Farkı 50 lira azalt');
    expect(pages(typed('ata', 'milyem')).sy.artiEtiket).toBe('Alışı 50 lira artır');
  });
});

test('a waiting has is named only when it rounds to another', () => {
  const { sy, gg } = pages({ ...CLEAN, ...JUMPED });
  expect(sy.hamNotu).toMatch(/^Has değişti: 4.320 \/ 4.340 → 4.330 \/ 4.350 · yazdıklarınız/);
  const moved =
    'Has bu arada değişti: liste has alış 4.320 / satış 4.340 ile, canlı has şimdi 4.330 / 4.350.';
  expect(gg).toMatchObject({
    hamNotu: `${moved} Yayında canlı has kullanılır; yeniden hesaplayıp bakın.`,
    yenidenHesaplaVar: true,
  });
  expect(pages({ ...CLEAN, ...JUMPED }, chamber()).gg.hamNotu).toBe(moved);
  const recomputed = { ...CLEAN, serit: HAS_DEGISTI };
  expect([recomputed, { ...recomputed, ...JUMPED }].map((st) => pages(st).gg.seritMetin)).toEqual([
    HAS_DEGISTI,
    '',
  ]);
  expect(pages({ ...CLEAN, canliHam: { alis: 4322, satis: 4341 } })).toMatchObject({
    sy: { hamNotu: '' },
    gg: { hamNotu: '', yenidenHesaplaVar: false },
  });
});

test('the detail sets the draft beside what is published', () => {
  expect(pages(after(typed('ceyrek', 'alis'), { tur: 'tabanSec', t: 'satis' })).ay).toMatchObject({
    tabanSecenekleri: [
      { deger: '4.320', basili: 'false' },
      { deger: '4.340', basili: 'true' },
    ],
    tabanSonuc: 'Alış = has satış 4.340 × 1,6350 = 7.095,9 → 7.100',
    yayindakiMetin: '7.060 / 7.180 · milyem 1,6350 · yuvarla 10 · taban has alış',
    urunDegisti: true,
    ayri: false,
  });
  expect(pages(after(typed('besli', 'alis'), { tur: 'ayir', id: 'besli' })).ay).toMatchObject({
    yayindakiMetin: '142.500 / 144.000 · bağlı',
    tekrarBaglaMetin: 'Tekrar bağla · Ata × 5',
    ayri: true,
  });
});

describe('the review', () => {
  const BIG = after(typed('ceyrek', 'alis', '7150'), { tur: 'tamam' }, { tur: 'uyariOnay' });
  const UNCONFIRMED = { ...BIG, onaylar: {} };
  const INVALID = drafted((k) => {
    k.u.ceyrek.fark = 0;
  });
  const BIG_14 = {
    ...drafted((k) => {
      k.sabit.s14 = 900;
    }),
    onaylar: { a14: 'null/3440' },
  };
  const lines = (...given: Parameters<typeof pages>) => pages(...given).gg.kontroller.map(({ yazi }) => yazi);

  test('shows each product against the published list and the chamber', () => {
    const { gg } = pages(
      BIG,
      chamber({ a14: { alis: null, satis: 3350 }, ata: { alis: 28500, satis: 28700 } }),
    );
    const [a24, , a14, ceyrek, , ata] = gg.satirlar;
    expect(gg.altBaslik).toBe('2 ürün değişiyor · renkli satırlar değişenler');
    expect(a24).toMatchObject({ degisti: false, alisFark: '0', odaA: 'aynı', odaS: '' });
    expect(a14).toMatchObject({
      alis: 'yazı',
      alisEski: '',
      alisFark: '',
      alisFarkYon: 'yok',
      odaA: '',
      odaS: '−10',
    });
    expect(ceyrek).toMatchObject({
      buyuk: true,
      alis: '7.150',
      alisEski: '7.060',
      alisFark: '+90',
      satisFarkYon: 'yukari',
      odaAria: 'Odaya göre odadan 90 yukarı',
    });
    expect(ata).toMatchObject({ odaA: 'aynı', odaS: '+100', odaAAyni: true, odaSAyni: false });
    expect(gg.kontroller[2]?.yazi).toMatch(/^Odadan farklı: 14 Ayar, Çeyrek, Yarım, Ata\. /);
  });

  test('names a new has rounding, side by side', () => {
    expect(
      pages({
        ...drafted((k) => {
          k.kaynakAdim = 1;
        }),
        kaynakHam: { alis: 4320.2, satis: 4338.9 },
      }).gg.kaynakYazi,
    ).toBe('Kaynak yuvarlaması 5 → 1 · has alış 4.320 (aynı), has satış 4.340 → 4.339');
  });

  test('lists what blocks it in a fixed order, and nothing twice', () => {
    const st: DuzenlemeDurumu = {
      ...drafted((k) => {
        k.u.ata.adim = 25;
        k.u.gram.fark = 2000;
      }),
      denetim: 'farkli',
      kayitHata: { metin: 'Olmadı' },
      gunlukSinir: 'Günlük sınır',
    };
    const all = lines(st, { rol: 'kuyumcu', piyasaAcik: false });
    expect(all).toEqual([
      'Sunucu hesabı farklı çıktı; ekranı yenileyin.',
      'Olmadı',
      expect.stringMatching(/^Ata: yuvarlama yalnız/),
      'Günlük sınır',
      '24 Ayar 1 Gram: fiyat tek seferde %20’den fazla değişiyor. Düzeltmeden kaydedilemez.',
      '24 Ayar 1 Gram: yayındakinden %1’den fazla oynuyor. Kırmızı satırlara bakın.',
      'Kendi kaynağımız yayında: piyasa açılınca herkes bu listeyi görür. 10 dk içinde geri alınabilir.',
    ]);
    expect(lines({ ...st, kayitHata: { metin: 'Günlük sınır' } }).slice(0, 3)).toEqual([
      all[0],
      all[3],
      all[4],
    ]);
  });

  test.each<[string, DuzenlemeDurumu, Partial<EkranBaglami>, string, boolean]>([
    ['confirmed on the keypad', BIG, {}, 'Yayına Al | 1 dk içinde herkese', false],
    ['market closed', BIG, { piyasaAcik: false }, 'Yayına Al | piyasa açılınca herkese', false],
    ['in reserve', BIG, chamber(), 'Kaydet | oda yayında · müşteriye gitmez', false],
    ['unconfirmed', UNCONFIRMED, {}, 'Evet, yine de yayına al | 2 ürün %1’den fazla oynuyor', false],
    ['14 Ayar', BIG_14, chamber(), 'Evet, yine de kaydet | 14 Ayar %1’den fazla oynuyor', false],
    [
      'being checked',
      { ...BIG, denetim: 'bekliyor' },
      {},
      'Denetleniyor… | sunucu hesabı karşılaştırılıyor',
      true,
    ],
    [
      'invalid, being checked',
      { ...INVALID, denetim: 'bekliyor' },
      {},
      'Yayına Al | 1 dk içinde herkese',
      true,
    ],
    ['over the daily limit', { ...BIG, gunlukSinir: 'Sınır' }, {}, 'Yayına Al | 1 dk içinde herkese', true],
    ['being sent', { ...UNCONFIRMED, gonderiliyor: true }, {}, 'Yayına alınıyor… | ', true],
  ])('the button: %s', (_, st, context, texts, off) => {
    const { gg } = pages(st, context);
    expect([`${gg.dugmeYazi} | ${gg.dugmeAlt}`, gg.yayinKapali]).toEqual([texts, off]);
  });
});
