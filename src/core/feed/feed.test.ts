import { BAGLANTI_YOK, hataMetni } from '@/core/text/errors';
import { paylasimZamani, saat } from '@/core/text/times';
import {
  degisimCoz,
  fetchPrices,
  kaynakMetinSatirlari,
  ODA_KAYNAK_METNI,
  odaKaynakliMi,
  parseFeed,
  sureliGetir,
  yayinCoz,
} from './feed';
import type { FiyatBelgesi } from './types';

const satir = (id: string, sell: unknown, buy: unknown = null, title: unknown = id) => ({
  id,
  title,
  buy,
  sell,
});
const belge = (prices: unknown[], ek: object = {}) => ({ prices, ...ek }) as FiyatBelgesi;

describe('parseFeed', () => {
  test('puts the products in order, unknown codes last as they came, and drops rows without a sell price', () => {
    const { products } = parseFeed(
      belge([
        satir('GRAM_24', 4),
        satir('YENI', 5),
        satir('CEYREK', '—'),
        satir('ATA', 0),
        satir('ESKI', 6),
        7,
        satir('24_AYAR', 1.239),
      ]),
    );
    expect(products.map((u) => [u.code, u.satis, u.unit])).toEqual([
      ['24_AYAR', 1.239, 'gram'],
      ['GRAM_24', 4, 'adet'],
      ['YENI', 5, 'adet'],
      ['ESKI', 6, 'adet'],
    ]);
  });

  test.each([
    ['14_AYAR', null, null, 'Marka ve özel takılar hariç, işçilik dahil'],
    ['14_AYAR', 'Sorunuz', null, 'Sorunuz'],
    ['14_AYAR', 2500.5, 2500.5, null],
    ['ATA', '  ', null, null],
    ['ATA', 0, null, null],
    ['constructor', null, null, null],
  ])('the buy price and note of %s with buy %p', (kod, buy, alis, note) => {
    expect(parseFeed(belge([satir(kod, 1, buy)])).products[0]).toMatchObject({ alis, note });
  });

  test('reads the rest of the board with its defaults', () => {
    expect(
      parseFeed(belge([satir('ATA', 1, 2, 'çift ışık')], { eski: 'true', kaynak: 'ODA', modeText: {} })),
    ).toEqual({
      lastUpdate: '—',
      updatedAtIso: undefined,
      degisimAtIso: null,
      mode: 'manual',
      modeText: '',
      kaynak: null,
      products: [{ code: 'ATA', name: 'ÇİFT IŞIK', alis: 2, satis: 1, unit: 'adet', note: null }],
      yayin: { durum: 'acik', tabela: true },
      eski: false,
    });
  });

  test.each([[null], [satir('ATA', 1, 2, 5)]])('a malformed row spoils the document: %p', (bozuk) => {
    expect(() => parseFeed(belge([satir('24_AYAR', 1), bozuk]))).toThrow();
  });
});

test.each([
  ['2025-03-05T14:07:00Z', '2025-03-05T14:07:00Z', true],
  ['2025-03-05T14:07:01Z', '2025-03-05T14:07:00Z', false],
  ['2025-03-05', '2025-03-06T00:00:00Z', false],
  ['2025-03-05T14:07', undefined, false],
  ['2025-03-05T99:99', '2025-03-06T00:00:00Z', false],
])('a change at %s in a document of %s counts: %s', (degisim, guncelleme, sayilir) => {
  expect(degisimCoz(degisim, guncelleme)).toBe(sayilir ? degisim : null);
});

test.each([
  [undefined, { durum: 'acik', tabela: true }],
  ['kapali', { durum: 'acik', tabela: true }],
  [
    { durum: 'acik ', tabela: false },
    { durum: 'acik', tabela: true },
  ],
  [
    { durum: 'durduruldu', mesaj: '  ', alarmDurdur: 0 },
    { durum: 'durduruldu', tabela: true, otomatikAc: null, siteTv: true, alarmDurdur: true },
  ],
  [
    {
      durum: 'durduruldu',
      tabela: false,
      neden: 'bakim',
      mesaj: ' Az sonra ',
      siteTv: false,
      alarmDurdur: false,
    },
    {
      durum: 'durduruldu',
      tabela: false,
      neden: 'bakim',
      mesaj: ' Az sonra ',
      otomatikAc: null,
      siteTv: false,
      alarmDurdur: false,
    },
  ],
  [
    {
      durum: 'kapali',
      acilis: { gun: 'Pazartesi', saat: '09:00', ne: 'gun' },
      kapanis: '2025-03-05T18:00:00Z',
    },
    {
      durum: 'kapali',
      tabela: true,
      acilis: { gun: 'Pazartesi', saat: '09:00', ne: 'gun' },
      kapanis: '2025-03-05T18:00:00Z',
    },
  ],
  [
    { durum: 'kapali', acilis: { gun: 'Pazartesi', saat: '09:00', ne: 'obur' } },
    { durum: 'kapali', tabela: true, acilis: null },
  ],
])('publication state %j', (ham, beklenen) => {
  expect(yayinCoz(ham)).toStrictEqual(beklenen);
});

// Written on a Monday, a minute before midnight in Turkey.
test.each([
  ['Yarın', 'yarin', 'Salı'],
  ['2025-03-04', 'yarin', 'Salı'],
  ['Çarşamba', 'yarin', 'Çarşamba'],
  ['bayramdan sonra', 'gun', 'bayramdan sonra'],
])('an opening on "%s" (%s) is one on "%s"', (gun, ne, beklenen) => {
  const ham = { durum: 'kapali', acilis: { gun, saat: '09:00', ne } };
  expect(yayinCoz(ham, '2025-03-03T20:59:00Z')).toMatchObject({ acilis: { gun: beklenen, ne } });
});

describe('the requests', () => {
  const yanit = (body: string | Promise<string>, status = 200) =>
    ({ status, ok: status < 300, headers: new Headers(), text: async () => body }) as Response;
  const fetchMock = jest.fn<Promise<Response>, []>();
  beforeEach(() => {
    global.fetch = fetchMock as never;
  });

  test.each([
    ['an error status', yanit('{}', 503), 'Fiyat servisi yanıt vermedi (503)'],
    ['a page instead of JSON', yanit('<html></html>'), 'Fiyat servisi geçersiz yanıt verdi'],
    ['no price list', yanit('{"prices":{}}'), 'Fiyat servisi geçersiz yanıt verdi'],
    ['a body that breaks off', yanit(Promise.reject(new TypeError('aborted'))), BAGLANTI_YOK],
  ])('%s', async (_, cevap, metin) => {
    fetchMock.mockResolvedValueOnce(cevap);
    await expect(fetchPrices()).rejects.toThrow(metin);
  });

  test('a body that stalls ends at the time limit', async () => {
    jest.useFakeTimers();
    fetchMock.mockResolvedValueOnce(yanit(new Promise<string>(() => undefined)));
    const sonuc = sureliGetir('http://x').catch((hata) => hata.message);
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await sonuc).toBe(BAGLANTI_YOK);
    jest.useRealTimers();
  });

  test('a good reply', async () => {
    fetchMock.mockResolvedValueOnce(yanit('{"prices":[{"id":"ATA","title":"ata","sell":5}]}'));
    expect((await fetchPrices()).products).toHaveLength(1);
  });
});

test('only a request that could not be made reads as no connection', () => {
  for (const message of ['Network request failed', 'Failed to fetch', 'Load failed'])
    expect(hataMetni(new TypeError(message), 'Olmadı')).toBe(BAGLANTI_YOK);
  expect(hataMetni(new Error('fetch failed: Unable to resolve host'), 'Olmadı')).toBe(BAGLANTI_YOK);

  expect.assertions(6);
  for (const row of [null, { id: 'ATA', title: 7, sell: 1 }])
    try {
      parseFeed({ prices: [row] } as never);
    } catch (error) {
      expect(hataMetni(error, 'Olmadı')).toBe('Olmadı');
    }
});

test('texts', () => {
  expect(saat(new Date(2025, 2, 5, 9, 7).getTime())).toBe('09:07');
  expect(saat('bozuk')).toBe('—');
  expect(paylasimZamani(new Date(2025, 2, 5, 14, 7))).toBe('5 Mart 2025 · 14:07');
  expect(hataMetni(new Error('Dolu'), 'Olmadı')).toBe('Dolu');
  expect(hataMetni(new Error(''), 'Olmadı')).toBe('Olmadı');
  expect(odaKaynakliMi({ kaynak: 'oda', mode: 'live' })).toBe(true);
  expect(odaKaynakliMi({ kaynak: 'oda', mode: 'manual' })).toBe(false);
  expect(odaKaynakliMi(null)).toBe(false);
  expect(kaynakMetinSatirlari(true, true)).toEqual([ODA_KAYNAK_METNI]);
  expect(kaynakMetinSatirlari(false, true)).toEqual([]);
});
