import type { FiyatUrunu, YayinDurumu } from '@/core/feed/types';
import { tahtaEtiketi } from '@/core/text/times';
import { anaSayiYaz } from '@/ui/picture/canvas';
import { paperTexture, tohumlu } from './figures/texture';
import { celenkKur, dalTablosu, endAngle, sayiOlcusu } from './milestone/wreath';
import { anaPunto, sayiPuntosu, splitPlus, sutunPunto } from './number-sizes';
import { gramSatisi, storyPropsKur } from './story-props';

test.each([
  ['toplam', true, '5.400+'],
  ['toplam', false, '5.432'],
  ['aktif', true, '800+'],
])('the headline of %s, rounded: %s', (kip, yuvarla, text) => {
  const props = storyPropsKur({ kip, yuvarla, toplam: 5432, aktif30g: 812, gramSatis: 0, tarih: new Date() });
  expect([anaSayiYaz(props), props.gramSatis]).toEqual([text, null]);
});

test('only today’s price is called so in a story', () => {
  const board = [
    { code: 'GRAM_24', satis: 2 },
    { code: '24_AYAR', satis: 1 },
  ] as FiyatUrunu[];
  const now = new Date(2026, 11, 24, 20).getTime();
  const price = (products: FiyatUrunu[], yayin: object, more = {}) => {
    const at = { updatedAtIso: null, degisimAtIso: null, fiyatEski: false, priceError: null, ...more };
    return gramSatisi(products, tahtaEtiketi({ yayin: yayin as YayinDurumu, ...at }, now));
  };
  const closed = (day: number) => ({ durum: 'kapali', kapanis: new Date(2026, 11, day, 18).toISOString() });
  expect(price(board, { durum: 'acik' })).toBe(1);
  expect(price(board.slice(0, 1), closed(24))).toBe(2);
  expect(price(board, closed(23))).toBeNull();
  expect(price(board, { durum: 'durduruldu' })).toBeNull();
  // The board of an earlier start, which nobody has confirmed yet.
  expect(price(board, { durum: 'acik' }, { fiyatTeyidi: 0 })).toBeNull();
});

test.each([
  ['950', 104, 108, 112, false],
  ['1.200+', 104, 108, 91, false],
  ['12.000+', 87, 91, 78, false],
  ['123.000+', 75, 79, 82, true],
  ['1.234.567', 69, 73, 73, true],
  ['1.234.000+', 64, 66, 68, true],
])('%s is drawn in each image’s own size', (text, plate, report, F, genis) => {
  const { digits, plus } = splitPlus(text);
  expect([sayiPuntosu(text), anaPunto(text), sayiOlcusu(digits, plus)]).toEqual([
    plate,
    report,
    { F, genis },
  ]);
});

test('a long price is smaller in a narrow column', () => {
  expect([125, 200].map((width) => sutunPunto({ deger: '987,65', birim: '₺' }, width))).toEqual([31, 34]);
});

test.each([
  [{ F: 91, genis: false }, -64, 331, 19],
  [{ F: 82, genis: true }, 16.3, 176, 9],
])('the wreath around %j', (fit, angle, length, pairs) => {
  const end = endAngle(fit);
  expect(end).toBeCloseTo(angle, 1);
  expect(dalTablosu(end).toplam).toBeCloseTo(length, 0);
  const { icYaprak, disYaprak, boncuk } = celenkKur(end);
  expect([icYaprak.length, disYaprak.length]).toEqual([2 * pairs, 2 * pairs + 2]);
  expect(boncuk[0]![0] + boncuk[3]![0]).toBeCloseTo(324);
});

test('the paper’s grain comes from its seed, specks first', () => {
  expect(tohumlu(1)()).toBe(0.6270739405881613);
  const draw = tohumlu(1453);
  for (let i = 0; i < 1300 * 4; i++) draw();
  const { dark, light, fibres } = paperTexture();
  expect((dark + light).match(/M/g)).toHaveLength(1300);
  expect(fibres.split('q')[0]).toBe(`M${(draw() * 324).toFixed(1)} ${(draw() * 576).toFixed(1)}`);
});
