import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { ilkDurum } from '../initial';
import { play, played, start, typed, withSpreads } from '../test-state';
import { kuralBirlestir } from './merge';
import { type AltinAyarTaslagi, saklanacak, saklananCoz } from './record';

const at = (time: string) => Date.parse(`2026-03-${time}:00+03:00`);

const stored = (change: object = {}): AltinAyarTaslagi => ({
  v: 1,
  surum: 's1',
  taban: ornekKural(),
  taslak: withSpreads({ ceyrek: 150 }),
  onaylar: { ceyrek: '7060/7210' },
  ham: null,
  zaman: at('10T09:00'),
  ...change,
});

test('every field is merged on its own, and only a differing change of both sides is a conflict', () => {
  const mine = ornekKural((kural) => {
    Object.assign(kural, { kaynakAdim: 1, not14: 'benim' });
    kural.sabit.s22 = 60;
    kural.u.ceyrek.fark = 150;
    kural.u.ata.adim = 100;
  });
  const theirs = ornekKural((kural) => {
    Object.assign(kural, { kaynakAdim: 1, not14: 'onun', guncelleme: { id: 'k2' } });
    kural.sabit.s22 = 70;
    Object.assign(kural.u.ceyrek, { fark: 130, milyem: 1.64 });
    Object.assign(kural.u.yarim, { bagli: false, milyem: 3.27, taban: 'satis' });
  });
  const { kural, cakisan } = kuralBirlestir(ornekKural(), mine, theirs);
  expect(cakisan).toEqual(['sabit.s22', 'not14', 'u.ceyrek.fark']);
  expect(kural).toEqual({
    ...mine,
    u: { ...mine.u, ceyrek: { ...mine.u.ceyrek, milyem: 1.64 }, yarim: theirs.u.yarim },
  });
});

test('a draft comes back from its text with its confirmations; a clean one is not kept', () => {
  const st = played(typed('ceyrek', '7150'), { tur: 'tamam' }, { tur: 'uyariOnay' });
  const back = ilkDurum(ornekKural(), 's1', ORNEK_HAM, saklananCoz(JSON.stringify(saklanacak(st, 5))));
  expect([back.taslak, back.onaylar, back.cakisan]).toEqual([st.taslak, st.onaylar, []]);
  expect(saklanacak(start(), 5)).toBeNull();
  expect(
    saklanacak(played(typed('yarim', ''), { tur: 'ayir', id: 'yarim' }, { tur: 'bagla', id: 'yarim' }), 5),
  ).toBeNull();
});

test.each([{ v: 2 }, { taban: {} }, { taslak: null }, { ham: undefined }, { ham: { alis: 0, satis: 1 } }])(
  'a record with %j is invalid',
  (change) => {
    expect(saklananCoz(JSON.stringify(stored(change)))).toBeNull();
  },
);

test('what a record can do without is read tolerantly', () => {
  const read = (change: object) => saklananCoz(JSON.stringify(stored(change)));
  expect(read({ surum: 3, onaylar: 'x', zaman: '17' })).toEqual(
    stored({ surum: null, onaylar: {}, zaman: 17 }),
  );
  expect(read({ zaman: 'dün' })?.zaman).toBe(0);
  expect(['{', 'null', '[]'].map(saklananCoz)).toEqual([null, null, null]);
});

test('a stored draft meets a list that has changed since', () => {
  const open = (kural = ornekKural(), draft = stored()) =>
    ilkDurum(kural, 's2', ORNEK_HAM, draft, { simdiMs: at('12T09:00') });
  expect(open(withSpreads({ ceyrek: 130, ata: 350 }))).toMatchObject({
    taslak: withSpreads({ ceyrek: 150, ata: 350 }),
    cakisan: ['u.ceyrek.fark'],
  });
  const published = open(withSpreads({ ceyrek: 150 }));
  expect([published.onaylar, published.eskiTaslak]).toEqual([{}, null]);

  const samePrices = ornekKural(({ u }) => Object.assign(u.ceyrek, { milyem: 1.6351 }));
  expect(open(ornekKural(), stored({ taslak: samePrices, ham: ORNEK_HAM })).taslak).toEqual(ornekKural());
});

test.each([
  ['10T09:00', '10T21:00', false],
  ['10T09:00', '10T21:01', true],
  ['10T23:50', '11T00:10', true],
  ['10T02:50', '10T03:10', false],
])('a draft of %s is old at %s: %s', (written, opened, old) => {
  const st = ilkDurum(ornekKural(), 's1', ORNEK_HAM, stored({ zaman: at(written) }), { simdiMs: at(opened) });
  expect([st.taslak.u.ceyrek.fark, st.eskiTaslak]).toEqual([150, old ? at(written) : null]);
  // An old one is stored again as old as it is, until it is given up.
  expect(saklanacak(st, at(opened))?.zaman).toBe(at(old ? written : opened));
  expect(play(st, { tur: 'vazgecOnay' }).eskiTaslak).toBeNull();
});
