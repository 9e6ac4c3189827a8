import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { kuralEsit } from '@/core/gold/rule-set';
import type { UrunId } from '@/core/gold/types';
import { canliDuzenHasi, duzenHasi, taslakTemiz } from './derived';
import { rolGecer, saltOkunurGecer } from './filters';
import { ilkDurum } from './initial';
import { play, played, prices, start, status, typed, withSpreads } from './test-state';
import type { DuzenlemeEylemi } from './types';

/** Rounds to 4400 / 4420. */
const JUMPED = { alis: 4401.2, satis: 4419.5 };
const NOTICE = { metin: 'Yayına alındı · 10:00', geriAl: true, id: 'k1', son: 1 };
const saved: DuzenlemeEylemi = { tur: 'kaydetBasarili', kural: ornekKural(), surum: 's1', bildirim: NOTICE };
const ceyrekUp: DuzenlemeEylemi = { tur: 'adimAt', id: 'ceyrek', yon: 1 };
const spread = (id: 'ceyrek' | 'ata', text: string) => [
  ...typed(id, text, 'fark'),
  { tur: 'tamam' } as const,
];

describe('single presses', () => {
  test.each<[string, DuzenlemeEylemi[], UrunId, (number | null)[]]>([
    ["a card's +", [{ tur: 'adimAt', id: 'ata', yon: 1 }], 'besli', [142750, 144250]],
    ["a card's + asks nothing", Array(10).fill(ceyrekUp), 'ceyrek', [7160, 7280]],
    [
      '+ in the milyem field',
      [...typed('ceyrek', '', 'milyem'), { tur: 'adimla', yon: 1 }],
      'ceyrek',
      [7070, 7190],
    ],
    ['− after typing', [...typed('ceyrek', '7100'), { tur: 'adimla', yon: -1 }], 'ceyrek', [7090, 7210]],
    ['+ on a spread', [...typed('yarim', '', 'fark'), { tur: 'adimla', yon: 1 }], 'yarim', [14120, 14370]],
    ["+ on 22 Ayar's spread", [...typed('a22', '', 'fark'), { tur: 'adimla', yon: 1 }], 'a22', [3975, 4295]],
    ["+ on 24 Ayar's buy", [{ tur: 'sabitDegis', k: 'a24', yon: 1 }], 'a24', [4310, 4360]],
    ["+ on 24 Ayar's sell", [{ tur: 'sabitDegis', k: 's24', yon: 1 }], 'a24', [4300, 4370]],
    ['− on 14 Ayar', [{ tur: 'sabitDegis', k: 's14', yon: -1 }], 'a14', [null, 3330]],
    ['no spread below 0', Array(3).fill({ tur: 'sabitDegis', k: 'a24', yon: 1 }), 'a24', [4320, 4360]],
    ['another step', [...typed('ceyrek', ''), { tur: 'yuvarlaSec', a: 50 }], 'ceyrek', [7050, 7170]],
    [
      'another base drops the entry',
      [...typed('ceyrek', '7000'), { tur: 'tabanSec', t: 'satis' }, { tur: 'tamam' }],
      'ceyrek',
      [7100, 7220],
    ],
    ['unbinding moves no price', [ceyrekUp, { tur: 'ayir', id: 'yarim' }, ceyrekUp], 'yarim', [14140, 14380]],
    [
      'binding again',
      [{ tur: 'ayir', id: 'yarim' }, ceyrekUp, { tur: 'bagla', id: 'yarim' }],
      'yarim',
      [14140, 14380],
    ],
    [
      '22 Ayar taken back',
      [
        { tur: 'sabitDegis', k: 's22', yon: 1 },
        { tur: 'adimAt', id: 'a22', yon: 1 },
        ...typed('a22', ''),
        { tur: 'urunuGeriAl' },
      ],
      'a22',
      [3975, 4290],
    ],
  ])('%s', (_, steps, id, expected) => {
    expect(prices(played(steps), id)).toEqual(expected);
  });

  test('a step that makes the list invalid is ignored on a card and refused on the keypad', () => {
    const tight = start(ornekKural(({ sabit }) => Object.assign(sabit, { s22: 360 })));
    expect(taslakTemiz(play(tight, { tur: 'adimAt', id: 'a22', yon: 1 }))).toBe(true);
    expect(taslakTemiz(play(tight, { tur: 'sabitDegis', k: 's22', yon: -1 }))).toBe(true);
    const st = play(tight, typed('a22', ''), { tur: 'adimla', yon: 1 });
    expect([st.bekleyen?.tur, taslakTemiz(st)]).toEqual(['hata', true]);
  });

  test('a list that the has has turned over is mended in as many steps as it takes', () => {
    const turned = start(ornekKural(({ sabit }) => Object.assign(sabit, { s22: 390 })));
    expect(prices(turned, 'a22')).toEqual([3975, 3950]);
    const up: DuzenlemeEylemi = { tur: 'sabitDegis', k: 's22', yon: 1 };
    expect(prices(play(turned, up, up, up), 'a22')).toEqual([3975, 3980]);
    const sixOnKeypad: DuzenlemeEylemi[] = Array(6).fill({ tur: 'adimla', yon: 1 });
    expect(prices(play(turned, typed('a22', '', 'fark'), sixOnKeypad), 'a22')).toEqual([3975, 3980]);
  });

  test('there and back, or unbound and bound again, is no change', () => {
    expect(taslakTemiz(played(ceyrekUp, { tur: 'adimAt', id: 'ceyrek', yon: -1 }))).toBe(true);
    expect(taslakTemiz(played({ tur: 'ayir', id: 'yarim' }, { tur: 'bagla', id: 'yarim' }))).toBe(true);
  });

  test('a change ends the notice; taking one back does not', () => {
    expect(played(saved, { tur: 'notDegisti', metin: 'x' }).bildirim).toBeNull();
    expect(played(saved, { tur: 'urunuGeriAl' }, { tur: 'vazgecOnay' }).bildirim).toEqual(NOTICE);
  });

  test('rules from the history open the review, unless they are the published ones', () => {
    const confirmed = played(typed('ceyrek', '7150'), { tur: 'tamam' }, { tur: 'uyariOnay' });
    const old = { ...withSpreads({ ata: 350 }), guncelleme: { id: 'k0' } };
    const st = play(confirmed, { tur: 'taslagaAl', kural: old });
    expect([st.gozden, st.sayfa, st.onaylar, st.taslak]).toEqual([
      true,
      false,
      {},
      withSpreads({ ata: 350 }),
    ]);
    expect(play(confirmed, { tur: 'taslagaAl', kural: ornekKural() }).gozden).toBe(false);
  });
});

describe('a has that moves', () => {
  const jump = status(ornekKural(), 's1', JUMPED);

  test('is followed at once while nothing is open, although the rules are the same', () => {
    expect(prices(played(jump), 'ceyrek')).toEqual([7190, 7310]);
  });

  test.each<DuzenlemeEylemi>([
    { tur: 'sayfaAc', id: 'ata' },
    { tur: 'gozdenAc' },
    { tur: 'gonderim', acik: true },
  ])('waits after $tur', (open) => {
    const st = played(open, jump);
    expect([duzenHasi(st), canliDuzenHasi(st)]).toEqual([ORNEK_HAM, JUMPED]);
  });

  test('changes no price that was typed or stepped in the open keypad, and every other one', () => {
    const st = played(typed('gram', ''), { tur: 'adimla', yon: 1 }, typed('ceyrek', '7100'), jump, {
      tur: 'tamam',
    });
    expect((['ceyrek', 'yarim', 'gram', 'ata'] as const).map((id) => prices(st, id)[0])).toEqual([
      7100, 14200, 4310, 29050,
    ]);
    // From then on they are rules like any other.
    expect(prices(play(st, status(ornekKural(), 's1', ORNEK_HAM)), 'ceyrek')[0]).toBe(6970);
  });

  test('does move a typed price that was taken back afterwards', () => {
    const st = played(typed('ceyrek', '7100'), { tur: 'ayrintiAc' }, { tur: 'urunuGeriAl' }, jump, {
      tur: 'tamam',
    });
    expect(taslakTemiz(st)).toBe(true);
  });

  test("another has step is computed from the source, not from the threshold's has", () => {
    const st = ilkDurum(ornekKural(), 's1', { alis: 4320, satis: 4340 }, null, { kaynakHam: ORNEK_HAM });
    const draft = play(st, { tur: 'kaynakSec', a: 1 });
    expect(prices(draft, 'a24')).toEqual([4301, 4359]);
    // Also once it is published, until the server's next has; and so back.
    const published = play(draft, { ...saved, kural: draft.taslak });
    expect(prices(published, 'a24')).toEqual([4301, 4359]);
    const undone = play(published, { tur: 'geriAlBasarili', kural: ornekKural(), surum: 's3' });
    expect(prices(undone, 'a24')).toEqual([4300, 4360]);
  });
});

describe("a colleague's list", () => {
  test('replaces a clean draft, and ends the undo offer but not its text', () => {
    const st = played(saved, status(withSpreads({ ata: 350 }), 's2'));
    expect([taslakTemiz(st), st.surum, st.bildirim]).toEqual([true, 's2', { ...NOTICE, geriAl: false }]);
  });

  test('with only a new stamp changes nothing else', () => {
    const before = played(saved);
    const stamped = { ...ornekKural(), guncelleme: { id: 'k2' } };
    expect(play(before, status(stamped, 's1'))).toEqual({ ...before, yayin: stamped });
  });

  test('is merged; conflicts add up, end with the published value, and are replaced by an undo', () => {
    const st = played(
      spread('ceyrek', '150'),
      spread('ata', '400'),
      status(withSpreads({ ceyrek: 130, gram: 110 }), 's2'),
      status(withSpreads({ ceyrek: 130, gram: 110, ata: 350 }), 's3'),
    );
    expect(st.taslak).toEqual(withSpreads({ ceyrek: 150, ata: 400, gram: 110 }));
    expect(st.cakisan).toEqual(['u.ceyrek.fark', 'u.ata.fark']);
    expect(play(st, typed('ata', ''), { tur: 'urunuGeriAl' }).cakisan).toEqual(['u.ceyrek.fark']);

    const undone = play(st, { tur: 'geriAlBasarili', kural: withSpreads({ ceyrek: 130 }), surum: 's4' });
    expect(kuralEsit(undone.taslak, withSpreads({ ceyrek: 150, ata: 400 }))).toBe(true);
    expect(undone).toMatchObject({
      cakisan: ['u.ata.fark'],
      surum: 's4',
      bildirim: { metin: 'Geri alındı · önceki liste geçerli', geriAl: false },
    });
  });

  test('leaves a price that the user has set, whatever it is made of now', () => {
    const mine = played(typed('ceyrek', '7100'), { tur: 'tamam' });
    const other = ornekKural(({ u }) => Object.assign(u.ceyrek, { taban: 'satis', milyem: 1.6275 }));
    expect(prices(play(mine, status(other, 's2')), 'ceyrek')).toEqual([7100, 7220]);
  });

  test('that comes under an open review is told there', () => {
    const mine = played(spread('ceyrek', '150'), { tur: 'gozdenAc' });
    expect(play(mine, status(withSpreads({ ceyrek: 130 }), 's2')).serit).toMatch(/^Liste bu arada değişti/);
    expect(play(mine, status(withSpreads({ ceyrek: 150 }), 's2')).serit).toBeNull();
  });

  test('that holds the same change leaves nothing to confirm', () => {
    const mine = played(typed('ceyrek', '7150'), { tur: 'tamam' }, { tur: 'uyariOnay' });
    expect(play(mine, status(mine.taslak, 's2')).onaylar).toEqual({});
  });
});

test('confirmations that the server withdraws are asked again, or blamed on the has', () => {
  const mine = played(
    typed('ceyrek', '7150'),
    { tur: 'tamam' },
    { tur: 'uyariOnay' },
    { tur: 'gonderim', acik: true },
  );
  const st = play(mine, { tur: 'onayIptal', urunler: ['ceyrek'] });
  expect([st.onaylar, st.kayitHata, st.gonderiliyor]).toEqual([{ yarim: '14300/14540' }, null, false]);
  expect(
    play(mine, { tur: 'onayIptal', urunler: ['ceyrek', 'ata', 'constructor'] }).kayitHata?.metin,
  ).toMatch(/^Ata, constructor güncel has fiyatına göre yayındakinden %1’den fazla oynuyor\./);
});

test('a jeweler picks the offered steps and the published one; a reader changes nothing', () => {
  const st = start(ornekKural(({ u }) => Object.assign(u.ceyrek, { adim: 25 })));
  const passes = (a: number) => rolGecer('kuyumcu', st, { tur: 'yuvarlaSec', a });
  expect([25, 50, 250].map(passes)).toEqual([true, true, false]);
  expect(rolGecer('super', st, { tur: 'yuvarlaSec', a: 250 })).toBe(true);
  expect([saltOkunurGecer(ceyrekUp), saltOkunurGecer({ tur: 'sabitAcKapa' })]).toEqual([false, true]);
});
