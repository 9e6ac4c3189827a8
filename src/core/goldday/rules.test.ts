import { katilimciMi, kuraCek } from './group';
import { isaretKoy, isaretleriSifirla, isaretleriTasi } from './marks';
import { hatirlatmaAdresi, takvimMetni, waNumara } from './messages';
import { grupBasinaSinir, hatirlatmaPlani, hatirlatmaYolu } from './reminder-plan';
import { at, sample } from './sample';
import { turlar, turuIsaretleyebilir, yeniTurMu } from './turns';

test.each([
  [at('2030-01-14', '23:59'), 'siradaki ileride ileride ileride'],
  [at('2030-02-15', '23:59'), 'gecti bugun ileride ileride'],
  [at('2030-02-16', '00:00'), 'gecti gecti siradaki ileride'],
  [at('2030-04-16'), 'gecti gecti gecti gecti'],
])('the turns at %p are %s', (now, states) => {
  expect(turlar(sample(), now).map(({ durum }) => durum)).toEqual(states.split(' '));
});

describe('marks', () => {
  const shown = (more: object) => turlar(sample(more)).map(({ getiren }) => getiren.join(''));

  test("a turn's number counts until the collector has a list of his own, and only for those who bring", () => {
    expect(shown({ getirenler: { 0: ['c', 'a', 'gone', 'b'], 1: ['a'], b: [] } })).toEqual([
      'cb',
      '',
      '',
      '',
    ]);
    expect(shown({ uyeler: [{ id: 'constructor' }, { id: '0' }], getirenler: { 0: ['0'] } })).toEqual([
      '',
      '',
    ]);
  });

  test('a new mark moves the older list under the collector', () => {
    const { getirenler } = isaretKoy(sample({ getirenler: { 1: ['a'] } }), {
      alan: 'b',
      uye: 'c',
      getirdi: true,
    });
    expect(getirenler).toEqual({ b: ['a', 'c'] });
  });

  test('they follow their collector through a new order, and go with him', () => {
    const stored = sample({ getirenler: { 0: ['b'], a: ['c'], 1: ['d'], d: ['a'] } });
    const edited = { ...stored, uyeler: stored.uyeler.slice(0, 3).reverse() };
    expect(isaretleriTasi(edited, stored)).toEqual({ a: ['c'], b: ['d'] });
  });

  test.each([
    ['2030-02-13', false],
    ['2030-02-14', true],
    ['2030-02-22', true],
    ['2030-02-23', false],
  ])('on %s a participant may mark his own turn: %p', (day, may) => {
    const allowed = (ortak: { kod: string; sahip?: boolean }) =>
      turlar(sample(), at(day)).map((tur) => turuIsaretleyebilir(sample({ ortak }), tur, at(day)));
    expect(allowed({ kod: 'k' })).toEqual([false, may, false, false]);
    expect(allowed({ kod: 'k', sahip: true })).toEqual([true, true, true, true]);
  });

  test.each([
    ['2030-04-16', '2030-04-16', ['b'], true],
    ['2030-04-16', '2030-04-15', ['b'], false],
    ['2030-04-15', '2030-06-01', ['b'], false],
    ['2030-04-16', '2030-06-01', [], false],
  ])('on %s, starting on %s with the marks %p is a new cycle: %p', (today, start, a, expected) => {
    expect(yeniTurMu(sample({ getirenler: { a } }), start, at(today))).toBe(expected);
  });

  test("a new cycle overwrites the server's marks, also while the owner's key can't be read", () => {
    const grup = sample({
      getirenler: { a: ['b'] },
      ortak: { kod: 'k', sahip: true, kaldirilanIsaretler: ['a>c'] },
    });
    expect(katilimciMi(grup)).toBe(false);
    expect(isaretleriSifirla(grup)).toEqual(
      sample({ ortak: { kod: 'k', sahip: true, isaretSifirla: true } }),
    );
  });
});

test('a draw can give every order, and leaves its input alone', () => {
  const members = Object.freeze(['a', 'b', 'c']);
  const draws = Array.from({ length: 600 }, () => kuraCek(members));
  expect(new Set(draws.map((each) => each.join())).size).toBe(6);
  for (const each of draws) expect([...each].sort()).toEqual(members);
});

describe('reminders', () => {
  test('the groups share the places', () => {
    expect([0, 3, 4, 5, 6, 8, 9, 11, 99].map(grupBasinaSinir)).toEqual([12, 12, 10, 8, 6, 5, 4, 3, 3]);
  });

  test('only what is still to come, and no turn in part', () => {
    const plan = hatirlatmaPlani(sample({ hatirlatma: 'ikisi' }), 4, at('2030-01-14', '10:00'));
    expect(plan.map(({ at, title, body }) => [at, title, body])).toEqual([
      [at('2030-01-15', '09:00'), 'Bugün altın günü · Kuzenler', 'Ayşe topluyor · kişi başı 2 çeyrek'],
      [at('2030-02-14', '10:00'), 'Yarın senin günün · Kuzenler', '6 çeyrek toplayacaksın'],
      [at('2030-02-15', '09:00'), 'Bugün senin günün · Kuzenler', '6 çeyrek toplayacaksın'],
    ]);
  });

  test('an odd id stays out of the route', () => {
    expect(['o_ab-1', 'a&b'].map(hatirlatmaYolu)).toEqual(['/altin-gunu?grup=o_ab-1', '/altin-gunu']);
  });
});

describe('messages', () => {
  test.each([
    ['0532 123 45 67', '905321234567'],
    ['532 123 45 67', '905321234567'],
    ['+90 532 123 45 67', '905321234567'],
    ['0090 532 123 45 67', '905321234567'],
    ['+90 (0532) 123 45 67', '905321234567'],
    ['+49 151 2345 6789', '4915123456789'],
    ['212 123 45 67', null],
    [undefined, null],
  ])('%p is %p on WhatsApp', (tel, number) => expect(waNumara(tel)).toBe(number));

  test.each([
    ['2030-02-10', '15 Şubat Cuma, Banu topluyor.\nKişi başı 2 çeyrek. Unutma lütfen!'],
    ['2030-02-15', 'bugün, Banu topluyor.\nKişi başı 2 çeyrek. Unutma lütfen!'],
    ['2030-02-16', '15 Şubat günüydü, Banu topladı.\nKişi başı 2 çeyrek. Henüz getirmediysen unutma lütfen!'],
  ])('a reminder on %s, to a name cut inside an emoji', (day, rest) => {
    const tur = turlar(sample(), at(day))[1]!;
    const url = new URL(hatirlatmaAdresi(sample(), tur, { id: 'c', ad: 'Ç&\ud83d' }, at(day)));
    expect(url.pathname).toBe('/');
    expect(url.searchParams.get('text')).toBe(`Merhaba Ç& 🙂\nKuzenler altın günü: ${rest}`);
  });

  test('the calendar in words', () => {
    const grup = sample({ baslangic: '2030-12-15', uyeler: sample().uyeler.slice(0, 2) });
    expect(takvimMetni(grup, at('2030-12-01'))).toBe(
      'Altın günü · Kuzenler\nKişi başı 2 çeyrek\n\n15 Aralık · Ayşe\n15 Ocak 2031 · Banu\n\nTolvaz Altın Fiyatları uygulamasıyla hazırlandı.',
    );
  });
});
