import { degisimYonu, dovizCoz, dovizDurumu, dovizEskiMi, dunkuCoz, gunlukDegisim } from './document';

const SIMDI = Date.parse('2026-04-08T09:00:00Z');
const DAKIKA = 60_000;
const kur = (satis: number) => ({ alis: satis - 0.1, satis });

test('without a map of manual rates only the codes that an older server knows are kept', () => {
  const kurlar = { USDTRY: kur(46), CHFTRY: kur(58), ONS: kur(4300), GBPTRY: null };
  expect(Object.keys(dovizCoz({ kurlar }).kurlar ?? {})).toEqual(['USDTRY', 'ONS']);
  const elle = { CHFTRY: { at: '2026-04-08T06:00:00Z', bayat: 1 }, CADTRY: { bayat: true } };
  const belge = dovizCoz({ kurlar, elle, kaynak: 'x' });
  expect(Object.keys(belge.kurlar ?? {})).toEqual(['USDTRY', 'CHFTRY', 'ONS']);
  expect(belge.elle).toEqual({ CHFTRY: { at: '2026-04-08T06:00:00Z', bayat: false } });
  expect(belge.kaynak).toBe('x');
});

test.each([undefined, null, [], 'kur', 5])('rates of the wrong kind (%p) are none', (kurlar) => {
  const belge = dovizCoz({ kurlar, elle: [], updatedAt: 7, eski: 'evet' });
  expect(dovizDurumu(belge, SIMDI)).toEqual({
    kurlar: null,
    saat: '',
    updatedAt: '',
    eski: false,
    duzenlendi: false,
    elle: {},
  });
});

test('rates are stale from twenty minutes on, or when the server says so', () => {
  const yasinda = (dakika: number, eski?: unknown) =>
    dovizEskiMi(
      dovizCoz({ kurlar: {}, updatedAt: new Date(SIMDI - dakika * DAKIKA).toISOString(), eski }),
      SIMDI,
    );
  expect([yasinda(19.9), yasinda(20), yasinda(0, true), yasinda(0, 'true')]).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

describe("today's change", () => {
  const dunku = dunkuCoz({
    bugun: '2026-04-08',
    date: '2026-04-07',
    dunku: { USDTRY: kur(40), EURTRY: kur(0), GBPTRY: { satis: 50 } },
  });
  const degisim = (updatedAt: string, simdi: number) =>
    gunlukDegisim('USDTRY', kur(41), updatedAt, dunku, simdi);

  test("compares with yesterday's sell rate", () => {
    expect(Object.keys(dunku?.kurlar ?? {})).toEqual(['USDTRY']);
    expect(degisim('2026-04-08T08:59:00Z', SIMDI)).toBeCloseTo(2.5);
    expect(gunlukDegisim('EURTRY', kur(41), '2026-04-08T08:59:00Z', dunku, SIMDI)).toBeNull();
  });

  test('is unknown unless rates and phone are on the same Turkish day as the server', () => {
    const geceyarisi = Date.parse('2026-04-08T21:00:00Z');
    expect(degisim('2026-04-08T20:59:59Z', geceyarisi - 1)).not.toBeNull();
    expect(degisim('2026-04-08T20:59:59Z', geceyarisi)).toBeNull();
    expect(degisim('2026-04-07T20:59:59Z', SIMDI)).toBeNull();
    expect(degisim('', SIMDI)).toBeNull();
  });

  test('below two decimals it is no change', () => {
    expect([0.004, -0.0049, 0.005, -0.005].map(degisimYonu)).toEqual([0, 0, 1, -1]);
  });
});

test.each([
  null,
  [],
  { bugun: '2026-4-8', date: '2026-04-07', dunku: { USDTRY: kur(40) } },
  { bugun: '2026-04-08', date: '2026-04-07', dunku: {} },
  { bugun: '2026-04-08', date: '2026-04-07', dunku: { USDTRY: { alis: '1', satis: '2' } } },
])('yesterday cannot be read from %j', (json) => {
  expect(dunkuCoz(json)).toBeNull();
});
