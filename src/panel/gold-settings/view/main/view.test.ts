import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import { ilkDurum } from '@/panel/gold-settings/state/initial';
import { duzenle } from '@/panel/gold-settings/state/reducer';
import type { DuzenlemeDurumu, DuzenlemeEylemi } from '@/panel/gold-settings/state/types';
import type { EkranBaglami } from '../pages/context';
import { kayitBildirimi } from './bar';
import { yalinHasBlogu } from './status';
import { gorunum } from './view';

/** 14:05 in Turkey. */
const NOW = Date.UTC(2026, 8, 7, 11, 5);

const after = (...actions: DuzenlemeEylemi[]) =>
  actions.reduce(duzenle, ilkDurum(ornekKural(), 'v1', ORNEK_HAM, null, { simdiMs: NOW }));

const view = (st: DuzenlemeDurumu, baglam: Partial<EkranBaglami> = {}) =>
  gorunum(st, {
    oda: null,
    odaGoster: false,
    mod: 'kendi',
    piyasaAcik: true,
    esitleme: null,
    hamSaat: '14:04',
    hamTaze: true,
    simdiMs: NOW,
    rol: 'super',
    ...baglam,
  });

const ceyrekUp: DuzenlemeEylemi = { tur: 'adimAt', id: 'ceyrek', yon: 1 };

test('the cards carry the prices of the rules', () => {
  const v = view(after());
  expect(v.kartlar.map((k) => [k.ad, k.alis, k.satis, k.satisAlt, k.bagli.fiyat])).toEqual([
    ['Çeyrek', '7.060', '7.180', 'fark 120', '14.120 / 14.360'],
    ['Ata', '28.500', '28.800', 'fark 300', '142.500 / 144.000'],
    ['22 Ayar', '3.975', '4.290', 'has satış −50', ''],
    ['24 Ayar 1 Gram', '4.300', '4.400', 'fark 100', ''],
  ]);
  expect(v.sabitSatirlari.map((row) => `${row.etiket}: ${row.formul} = ${row.sonuc}`)).toEqual([
    '24 Ayar alış: has alış − 20 = 4.300',
    '24 Ayar satış: has satış + 20 = 4.360',
    '22 Ayar satış: has satış − 50 = 4.290',
    '14 Ayar satış: has satış − 1.000 = 3.340',
  ]);
  expect(v.yuvSatirlari.map((row) => row.deger)).toEqual([
    '5 ₺',
    '10 ₺',
    '= Çeyrek × 2',
    '50 ₺',
    '= Ata × 5',
    '10 ₺',
  ]);
  expect(v.hasEtiketErisim).toBe(
    'Canlı has, 14:04: alış 4.320, satış 4.340; yuvarlanmadan 4.321,37 ve 4.338,90',
  );
});

test('a bound coin counts as a change, but gives its card no draft look', () => {
  const stepped = view(after(ceyrekUp));
  expect(stepped.gozdenYazi).toBe('Gözden geçir (2)');
  expect(stepped.kartlar[0]).toMatchObject({
    alis: '7.070',
    taslak: true,
    taslakYazi: 'TASLAK · yayında 7.060 / 7.180',
  });
  const unbound = view(after({ tur: 'ayir', id: 'yarim' }));
  expect(unbound.gozdenYazi).toBe('Gözden geçir (1)');
  expect(unbound.kartlar[0]).toMatchObject({ taslak: false, bagli: { bagliMi: false } });
});

test('another has step rounds the source has, while the published list keeps the steadied one', () => {
  const st = { ...after(), ham: { alis: 4315, satis: 4335 }, kaynakHam: ORNEK_HAM };
  expect(view({ ...st, taslak: { ...st.taslak, kaynakAdim: 1 } })).toMatchObject({
    hasAlis: '4.321',
    gunlukAlt: 'has satış 4.339 ile',
    kaynakTaslak: true,
    kaynakTaslakYazi: 'TASLAK · yayında adım 5 (4.315 / 4.335)',
  });
});

test.each([
  [7060, 7180, { odaTur: 'ayni', odaYazi: 'odayla aynı', odaVar: true, odaSatisVar: false }],
  [7050, 7170, { odaTur: 'farkli', odaYazi: 'odadan 10 yukarı', odaYukari: true, odaSatisVar: false }],
  [7060, 7175, { odaTur: 'ayni', odaSatisVar: true, odaSatisYazi: 'satış odadan 5 yukarı' }],
  [7080, 7180, { odaAsagi: true, odaSatisVar: true, odaSatisAyni: true, odaSatisYazi: 'satış odayla aynı' }],
  [null, 7180, { odaTur: 'bos', odaYazi: '', odaVar: false, odaSatisVar: false }],
])("Çeyrek beside the chamber's %s / %s", (alis, satis, expected) => {
  const oda = { ...hesapTablosu(ornekKural(), ORNEK_HAM), ceyrek: { alis, satis } };
  expect(view(after(), { oda, odaGoster: true }).kartlar[0]).toMatchObject(expected);
  expect(view(after(), { oda }).kartlar[0]).toMatchObject({ odaVar: false, odaSatisVar: false });
});

test.each([
  ['u.yarim.fark', ['ceyrek'], false],
  ['u.ata.milyem', ['ata'], false],
  ['sabit.s22', ['a22'], false],
  ['kaynakAdim', [], true],
  ['not14', [], true],
])('a conflict on %s is said in one place', (path, cards, general) => {
  const v = view({ ...after(), cakisan: [path] });
  expect(v.kartlar.filter((k) => k.cakismaNotu).map((k) => k.id)).toEqual(cards);
  expect(v.genelCakisma !== '').toBe(general);
});

test.each<[DuzenlemeEylemi, boolean]>([
  [{ tur: 'sabitDegis', k: 's14', yon: 1 }, true],
  [{ tur: 'notDegisti', metin: 'Sorunuz' }, true],
  [ceyrekUp, false],
])('the spreads card is marked by its own changes only: %j', (action, marked) => {
  expect(view(after(action)).sabitTaslak).toBe(marked);
});

test('the bar has one form at a time', () => {
  const bildirim = { metin: 'Yayına alındı', geriAl: false };
  const states = [
    after(),
    { ...after(), bildirim },
    { ...after(ceyrekUp), bildirim },
    after(ceyrekUp, { tur: 'vazgec' }),
  ];
  const forms = ['barBos', 'barBildirim', 'barDegisiklik', 'barSor'] as const;
  expect(states.map((st) => forms.filter((form) => view(st)[form]))).toEqual(forms.map((form) => [form]));
});

test.each([
  [{ geriAl: true, id: 'k1', son: NOW + 1 }, true],
  [{ geriAl: true, id: 'k1' }, true],
  [{ geriAl: true, id: 'k1', son: NOW }, false],
  [{ geriAl: true }, false],
  [{ geriAl: false, id: 'k1' }, false],
])('undo of %j', (offer, geriAlVar) => {
  expect(view({ ...after(), bildirim: { metin: 'Kaydedildi', ...offer } })).toMatchObject({
    geriAlVar,
    bildirimYazi: 'Kaydedildi',
  });
});

test.each([
  ['yedek', 'no date', 'Kaydedildi · 14:05 · müşteriye gitmedi'],
  ['piyasa-kapali', '2026-09-07T18:30:00Z', 'Kaydedildi · 21:30 · piyasa açılınca yayına girer'],
  ['yayinda', 0, 'Yayına alındı · 03:00'],
  [undefined, null, 'Yayına alındı · 14:05'],
])('the notice of a save: %s at %s', (sonuc, zaman, text) => {
  expect(kayitBildirimi(sonuc, zaman, NOW)).toBe(text);
});

test('without rules the has is shown as it counts', () => {
  const kaynak = { ham: ORNEK_HAM, hamEsikli: { alis: 4320, satis: 4340 } };
  expect(yalinHasBlogu(kaynak, 'oda')).toEqual({
    alis: '4.320',
    satis: '4.340',
    alt: 'yuvarlanmadan: 4.321,37 / 4.338,90',
  });
  expect(yalinHasBlogu(kaynak, 'manuel')).toEqual({ alis: '4.321,37', satis: '4.338,90', alt: null });
  expect(yalinHasBlogu({ hamEsikli: kaynak.hamEsikli }, 'oda')).toBeNull();
});
