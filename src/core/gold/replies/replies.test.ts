/*
 * Feeds replies that are malformed, partial or sound to the admin price calls and to the readers
 * behind them. A call must reject a body that lacks its essential part, since some readers only
 * cast that part. The readers themselves are forgiving field by field, except for a switch's
 * preview, which one bad difference makes null.
 */
import * as calls from '@/core/api/admin/prices';
import { fakeServer } from '@/core/api/fake-server';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import { gecmisYanitiOku } from './history';
import { gecisOnizlemeOku } from './source';
import { altinAyarDurumuOku } from './status';

const TABLE = hesapTablosu(ornekKural(), ORNEK_HAM);

/**
 * `lacking` is a body that is valid JSON but short of what the call needs; without one, an empty
 * object is used. "constructor" is a key that plain objects inherit, so a mode checked by mere key
 * lookup would let it through.
 */
const CALLS: [name: string, call: () => Promise<unknown>, good: object, lacking?: object][] = [
  ['status', () => calls.altinAyarDurum('t'), { mod: 'oda' }],
  ['preview', () => calls.altinAyarOnizle('t', {}), { tablo: TABLE }, { status: true }],
  ['save', () => calls.altinAyarKaydet('t', {}), { kural: ornekKural() }, { kural: { u: {} } }],
  ['undo', () => calls.altinAyarGeriAl('t', {}), { kural: ornekKural() }, { _surum: 's2' }],
  ['history', () => calls.altinAyarGecmis('t'), { status: true }],
  ['migration', () => calls.altinAyarGecis('t', 'yap'), { status: true }],
  ['threshold', () => calls.hasEsikKaydet('t', 1), { oran: 1 }],
  ['switch', () => calls.fiyatKaynakGec('t', {}), { mod: 'kendi' }, { mod: 'constructor' }],
  ['health', () => calls.fiyatKaynakDurum('t'), { mod: 'oda' }],
];

test.each(CALLS)('%s: a reply that says nothing is no success', async (_name, call, good, lacking = {}) => {
  for (const body of ['<html>Otel girişi</html>', 'OK', lacking]) {
    fakeServer({ body });
    await expect(call()).rejects.toThrow();
  }
  // The same call must succeed with a good body, which shows that the rejections above came from
  // the reply.
  fakeServer({ body: good });
  await expect(call()).resolves.toBeDefined();
});

test('a status keeps what is missing missing, and a rule set as it came', () => {
  // One side sent as text drops the whole `ham` pair, while a table keeps its other prices and
  // puts null for what it can't read. `hamZamani` 0 is a real time, the epoch, and must not be
  // taken for missing. A buy for `a14` is discarded, as that product has none.
  const durum = altinAyarDurumuOku({
    kural: { surum: 3 },
    mod: 7,
    kaynak: { ham: { alis: '4321', satis: 4338 }, hamEsikli: ORNEK_HAM, hamZamani: 0 },
    oda: { liste: { a14: { alis: 5, satis: 3340 }, ata: 'yok' } },
    yayinda: [],
  });
  expect(durum).toMatchObject({
    kural: { surum: 3 },
    mod: undefined,
    kaynak: {
      ham: undefined,
      hamEsikli: ORNEK_HAM,
      hamTaze: undefined,
      hamZamani: '1970-01-01T00:00:00.000Z',
    },
    oda: { liste: { a14: { alis: null, satis: 3340 }, ata: { alis: null, satis: null } } },
    yayinda: undefined,
  });
});

test('a history entry needs only its id', () => {
  // The null and the entry without an id are dropped, and so are the unreadable summary line and
  // change. The number 5 becomes the text "5", and the text "true" does not count as a flag.
  const kayitlar = [
    null,
    { tur: 'elle' },
    { id: 5, ozet: ['a', {}], degisenler: [{ id: 'ATA', sonra: { satis: 9 } }, 1] },
  ];
  expect(gecmisYanitiOku({ kayitlar, dahaVar: 'true' })).toEqual({
    kayitlar: [
      {
        id: '5',
        tur: '',
        ozet: ['a'],
        degisenler: [{ id: 'ATA', once: { alis: null, satis: null }, sonra: { alis: null, satis: 9 } }],
      },
    ],
    dahaVar: false,
  });
});

describe("a switch's preview", () => {
  const good = { id: 'CEYREK', alisFark: 0, satisFark: 5 };

  // A missing `alisFark` is allowed and reads as null, but one that is present and no number, such
  // as "5", is a fault. A missing `satisFark` always is.
  test.each([
    [{ esitleme: 'tamam' }],
    [{ farklar: {} }],
    [{ farklar: [good, { ...good, alisFark: '5' }] }],
    [{ farklar: [good, { ...good, id: '' }] }],
    [{ farklar: [good, { id: 'ATA' }] }],
    [{ farklar: [good, null] }],
  ])('is rejected whole for %j', (fault) => {
    // Each fault replaces one field of a preview that is otherwise sound, so nothing else can
    // cause the null.
    expect(gecisOnizlemeOku({ esitleme: 'gerekmez', farklar: [good], ...fault })).toBeNull();
  });

  test('drops what changes nothing and leaves out what is unsound', () => {
    // ATA goes because its buy difference is null and its sell difference 0. `yayinda` lacks one
    // buy and is left out whole, as is `odaHas` with its zero side; `buyuk` counts only when it is
    // exactly true.
    const preview = gecisOnizlemeOku({
      esitleme: 'yapilacak',
      neden: ' bayat ',
      farklar: [
        { ...good, ad: ' Çeyrek ', buyuk: 1 },
        { id: 'ATA', satisFark: 0 },
      ],
      liste: TABLE,
      yayinda: { ...TABLE, ata: { alis: null, satis: 1 } },
      odaHas: { alis: 0, satis: 1 },
      canliHas: ORNEK_HAM,
    });
    expect(preview).toEqual({
      esitleme: 'yapilacak',
      neden: 'bayat',
      farklar: [{ ...good, ad: 'Çeyrek' }],
      liste: TABLE,
      canliHas: ORNEK_HAM,
    });
  });
});
