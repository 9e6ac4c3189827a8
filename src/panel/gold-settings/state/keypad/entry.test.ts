import { ornekKural } from '@/core/gold/example';
import type { KuralAlani } from '@/core/gold/types';
import { taslakTemiz } from '../derived';
import { keys, play, played, prices, start, status, typed } from '../test-state';
import { goster } from './preview';

test.each<[KuralAlani, string, string]>([
  ['alis', '0070', '70'],
  ['alis', '7,1', '71'],
  ['alis', '123456789', '1234567'],
  ['fark', '<12<<<5', '5'],
  ['milyem', ',', '0,'],
  ['milyem', '0,91605', '0,9160'],
  ['milyem', '009', '9'],
  ['milyem', '1,,6,', '1,6'],
  ['milyem', '12345,678', '12345,67'],
  ['milyem', '12345678,', '12345678'],
])('in the field %s the keys %s give %s', (alan, pressed, tampon) => {
  expect(played(typed('ceyrek', pressed, alan)).tampon).toBe(tampon);
});

test('keys do nothing under a question, nor for the buy of a bound coin', () => {
  expect(played(typed('ceyrek', '7155'), { tur: 'tamam' }, keys('<1')).tampon).toBe('7155');
  expect(played(typed('yarim', '1')).tampon).toBe('');
  expect(played(typed('yarim', '1', 'fark')).tampon).toBe('1');
});

test.each([
  ['nothing', typed('ceyrek', ''), { alis: 7060, satis: 7180, kismi: false, durum: 'tamam' }],
  ['too few digits', typed('ceyrek', '710'), { alis: 7060, kismi: true, da: 0 }],
  ['one decimal', typed('ceyrek', '1,7', 'milyem'), { milyem: 1.635, kismi: true }],
  ['a small change', typed('ceyrek', '7100'), { alis: 7100, satis: 7220, da: 40, durum: 'tamam' }],
  ['a milyem', typed('ceyrek', '1,70', 'milyem'), { alis: 7340, milyem: 1.7, durum: 'uyari' }],
  ['over 20 %', typed('ceyrek', '8830'), { durum: 'hata' }],
  ["22 Ayar's spread", typed('a22', '60', 'fark'), { fark: 60, satis: 4280, ds: -10 }],
  ["a bound coin's spread", typed('yarim', '250', 'fark'), { milyem: null, satis: 14370 }],
  [
    'a buy off the step',
    typed('ceyrek', '9155'),
    { adimDisi: true, secenekler: [9150, 9160], satis: 9275, milyem: 2.1192, ham: null, durum: 'uyari' },
  ],
  ['22 Ayar off the step', typed('a22', '3977'), { alis: 3977, satis: 4290, durum: 'tamam' }],
])('the preview of %s', (_, steps, preview) => {
  expect(goster(played(steps))).toMatchObject(preview);
});

test('"Tamam" takes a small change and closes; without a value it only closes', () => {
  const st = played(typed('ceyrek', '7100'), { tur: 'tamam' });
  expect([st.sayfa, st.tampon, prices(st, 'yarim')]).toEqual([false, '', [14200, 14440]]);
  const empty = played(typed('ceyrek', ',', 'milyem'), { tur: 'tamam' });
  expect([empty.sayfa, taslakTemiz(empty)]).toEqual([false, true]);
  expect(taslakTemiz(played(typed('ceyrek', '7100'), { tur: 'sayfaKapat' }))).toBe(true);
});

test.each([
  [typed('ceyrek', '7155'), { tur: 'adim', deger: 7155, adim: 10, secenekler: [7150, 7160] }],
  [typed('ceyrek', '5'), { tur: 'adim', secenekler: [10] }],
  [typed('ceyrek', '8830'), { tur: 'hata', metin: 'Fiyat tek seferde %20’den fazla değişiyor' }],
  [typed('a22', '4300'), { tur: 'hata', metin: '22 Ayar: satış alıştan yüksek olmalı' }],
  [
    typed('ceyrek', '7150'),
    {
      tur: 'uyari',
      satir1: 'Çeyrek alış 7.060 → 7.150',
      satir2: '90 ₺ yukarı (%1,3) · Yarım 180 ₺ yukarı',
      onay: 'Evet, 7.150 olsun',
    },
  ],
  [typed('ceyrek', '20', 'fark'), { satir1: 'Çeyrek satış 7.180 → 7.080', satir2: '100 ₺ aşağı (%1,4)' }],
])('a slipped key is held by a question: %#', (steps, question) => {
  const st = played(steps, { tur: 'tamam' });
  expect(st).toMatchObject({ sayfa: true, bekleyen: question });
  expect(st.tampon).not.toBe('');
  expect(taslakTemiz(st)).toBe(true);
  expect(play(st, { tur: 'tamam' })).toEqual(st);
  expect(play(st, { tur: 'duzelt' })).toMatchObject({ sayfa: true, bekleyen: null, tampon: '' });
});

test('a step choice raises the next question, and confirming records the bound coin too', () => {
  const asked = played(typed('ceyrek', '7155'), { tur: 'tamam' }, { tur: 'adimSecenek', v: 7150 });
  expect(asked.bekleyen?.tur).toBe('uyari');
  const st = play(asked, { tur: 'uyariOnay' });
  expect(st).toMatchObject({ sayfa: true, bekleyen: null, tampon: '' });
  expect(st.onaylar).toEqual({ ceyrek: '7150/7270', yarim: '14300/14540' });
});

test('an unfinished entry is asked about on a move alone, and confirming does not make the move', () => {
  const unfinished = typed('ceyrek', '90', 'fark');
  expect(prices(played(unfinished, { tur: 'tamam' }), 'ceyrek')).toEqual([7060, 7150]);

  const asked = played(unfinished, { tur: 'sonraki' });
  expect(asked).toMatchObject({ secili: 'ceyrek', bekleyen: { tur: 'uyari' } });
  const confirmed = play(asked, { tur: 'uyariOnay' });
  expect([confirmed.secili, prices(confirmed, 'ceyrek')]).toEqual(['ceyrek', [7060, 7150]]);

  const dropped = play(asked, { tur: 'sonraki' });
  expect([dropped.secili, dropped.tampon, taslakTemiz(dropped)]).toEqual(['ata', '', true]);
});

test('a move commits a finished entry to the product it was typed for', () => {
  const st = played(typed('ceyrek', '7100'), { tur: 'urunSec', id: 'gram' });
  expect([st.secili, st.tampon, prices(st, 'ceyrek')[0]]).toEqual(['gram', '', 7100]);
  expect(play(st, { tur: 'sonraki' }).secili).toBe('ceyrek');
  expect(played(typed('besli', ''), { tur: 'kaynagaGit' }).secili).toBe('ata');
});

test('a buy typed for a coin that a colleague has bound meanwhile goes nowhere', () => {
  const unbound = ornekKural(({ u }) => Object.assign(u.yarim, { bagli: false, milyem: 3.2685 }));
  const st = play(start(unbound), typed('yarim', '14150'), status(ornekKural(), 's2'), { tur: 'sonraki' });
  expect([st.secili, taslakTemiz(st)]).toEqual(['ata', true]);
});
