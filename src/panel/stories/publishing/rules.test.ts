import type { FiyatUrunu } from '@/core/feed/types';
import { type Draft, NEW_DRAFT, objection, quotaTexts, storiesAllowed, storyRequest } from './draft';
import { contacts, dayBars } from './statistics';

const products = [{ code: 'ATA', satis: 1000 }] as FiyatUrunu[];
const draft = (fields: Partial<Draft>): Draft => ({
  ...NEW_DRAFT,
  photo: 'a.jpg',
  baslik: ' Ata ',
  kod: 'ATA',
  miktar: '1,5',
  ...fields,
});

test.each<[Partial<Draft>, string | undefined]>([
  [{ photo: null, baslik: '' }, 'Bir fotoğraf seç.'],
  [{ baslik: '  ' }, 'Kısa bir başlık yaz.'],
  [{ miktar: '1,5,2' }, 'Fiyat etiketi için gram ya da adet gir — ya da etiketi kaldır.'],
  [{ fark: '501' }, 'Birim fiyattan en fazla yarısı kadar indirim yazılabilir.'],
  [{ fark: '500' }, undefined],
  [{ fark: '5000', sign: 1 }, undefined],
  [{ kod: null, miktar: '' }, undefined],
])('%j is met with %s', (fields, text) => {
  expect(objection(draft(fields), products)?.[1]).toBe(text);
});

test.each<[Partial<Draft>, unknown]>([
  [{ fark: '0' }, { kod: 'ATA', miktar: 1.5 }],
  [{ fark: '40' }, { kod: 'ATA', miktar: 1.5, fark: -40 }],
  [{ kod: null, fark: '40' }, null],
])('%j sends the tag %j', (fields, etiket) => {
  expect(storyRequest(draft(fields), 'url')).toStrictEqual({
    baslik: 'Ata',
    aciklama: '',
    kampanya: '',
    gorsel: 'url',
    dugmeler: ['wa', 'ara'],
    etiket,
  });
});

test.each([
  [
    { kalanHak: 0, sinir: 1 },
    true,
    'Hikâye hakkın doldu (24 saatte 1). Hikâye hakkın doldu, yarın yeniden paylaşabilirsin.',
  ],
  [{ kalanHak: 0, sinir: 'sinirsiz' as const }, true, null],
  [{ kalanHak: 100 }, false, null],
  [{}, false, null],
])('the quota %j', (answer, full, warning) => {
  expect(quotaTexts({ hikayeler: [], ...answer })).toMatchObject({ full, warning });
});

test('premium decides only when the package says nothing', () => {
  const answers = [{ acik: false, premium: true }, { premium: true }, {}];
  expect(answers.map((answer) => storiesAllowed({ hikayeler: [], ...answer }))).toEqual([false, true, false]);
});

test('statistics', () => {
  const rate = (gor: number) =>
    contacts({ hikaye: 0, kisi: 0, begen: 0, wa: 1, ara: 0, magaza: 0, gor }).rate;
  expect([0, 3, 8].map(rate)).toEqual([null, 33, 13]);
  const bars = dayBars([0, 5, 10].map((gor, i) => ({ gun: `2026-03-0${i + 1}`, gor })));
  expect(bars.map(({ label, height }) => `${label} ${height}`)).toEqual(['Pa 3', 'Pt 32', 'Bugün 64']);
});
