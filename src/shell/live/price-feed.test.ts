import AsyncStorage from '@react-native-async-storage/async-storage';
import { fakeServer } from '@/core/api/fake-server';
import type { DocumentData } from '@/platform/documents/documents.types';
import { readAhead } from '@/platform/lifecycle/first-reads';
import { tetiklenenAlarmlariAyikla } from '@/shell/alarms/alarms';
import { createAppStore } from '@/shell/state/app-state';
import { ILK_OKUNANLAR } from '@/shell/state/first-keys';
import { ilkPanoyuIste } from './first-board';
import { priceFeed } from './price-feed';

type Dinleyen = { veri: (belge?: DocumentData) => void; hata: (hata: Error) => void };
const mockBulut = {
  acik: true,
  yerelTest: false,
  onPlanda: true,
  dinleyen: null as Dinleyen | null,
  nabiz: jest.fn<Promise<DocumentData | undefined>, []>(),
  leave: (): void => undefined,
  don: (): void => undefined,
};

jest.mock('@/platform/documents/documents', () => ({
  get documents() {
    return mockBulut.acik
      ? {
          listen: (_yol: string, veri: never, hata: never) => {
            mockBulut.dinleyen = { veri, hata };
            return () => {
              mockBulut.dinleyen = null;
            };
          },
          get: () => mockBulut.nabiz(),
        }
      : null;
  },
}));
jest.mock('@/core/settings', () =>
  Object.defineProperty({ ...jest.requireActual('@/core/settings') }, 'YEREL_TEST', {
    get: () => mockBulut.yerelTest,
  }),
);
jest.mock('@/platform/lifecycle/app-state', () => ({
  inBackground: () => !mockBulut.onPlanda,
  onReturn: () => () => undefined,
  onForegroundChange: (change: (foreground: boolean) => void) => {
    mockBulut.leave = () => change(false);
    mockBulut.don = () => change(true);
    return () => undefined;
  },
}));
jest.mock('@/shell/alarms/alarms', () => ({ tetiklenenAlarmlariAyikla: jest.fn(async () => undefined) }));

const ONBELLEK = 'tavu_fiyat_cache';
const belge = (satis: number, ek: object = {}) => ({
  prices: [
    { id: 'ATA', title: 'Ata', buy: satis - 10, sell: satis },
    { id: 'CEYREK', title: 'Çeyrek', buy: null, sell: 100 },
  ],
  updatedAt: '2025-03-05T11:00:00Z',
  mode: 'live',
  ...ek,
});
const cevap = (satis: number, ek?: object) => ({ body: belge(satis, ek) });
const kopuk = new TypeError('Network request failed');
const akit = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let bitir: () => void = () => undefined;
function baslat() {
  const store = createAppStore();
  const akis = priceFeed(store);
  bitir = akis.start();
  return { store, ...akis, ata: () => store.get().products[0]?.satis };
}

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date('2025-03-05T11:05:00Z') });
  await AsyncStorage.clear();
  jest.clearAllMocks();
  Object.assign(mockBulut, { acik: true, yerelTest: false, onPlanda: true });
  mockBulut.nabiz.mockImplementation(async () => ({ kontrol: Date.now() }));
});
afterEach(() => {
  bitir();
  jest.useRealTimers();
});

describe('the live document', () => {
  test('a new price reaches the board, and what did not change keeps its identity', async () => {
    const istekler = fakeServer();
    const { store, ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000, { yayin: { durum: 'acik' } }));
    const once = store.get();
    mockBulut.dinleyen?.veri(belge(5000, { yayin: { durum: 'acik' }, updatedAt: '2025-03-05T11:01:00Z' }));
    expect(store.get().products).toBe(once.products);
    expect(store.get().yayin).toBe(once.yayin);
    mockBulut.dinleyen?.veri(belge(5001, { updatedAt: '2025-03-05T11:02:00Z' }));
    expect(ata()).toBe(5001);
    expect(store.get().products[1]).toBe(once.products[1]);
    expect(istekler).toHaveLength(0);
  });

  test.each([
    ['without a price list', { mode: 'live' }],
    ['with a malformed row', { prices: [null] }],
    ['that is missing', undefined],
  ])('a document %s leads to one fetch and no polling', async (_, bozuk) => {
    const istekler = fakeServer(cevap(7000));
    const { ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(bozuk);
    await akit(250_000);
    expect(ata()).toBe(7000);
    expect(istekler).toHaveLength(1);
  });

  test.each([
    ['that the server has stopped writing undoes nothing that was fetched since', 6000, '11:04'],
    ["from after the server's clock was set back still counts", 5100, '10:02'],
  ])('one %s', async (_, satis, time) => {
    const updatedAt = `2025-03-05T${time}:00Z`;
    fakeServer(cevap(6000, { updatedAt: '2025-03-05T11:04:00Z' }), cevap(satis, { updatedAt }));
    const { actions, ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000));
    await actions.refresh();
    mockBulut.dinleyen?.veri(belge(5100, { updatedAt: '2025-03-05T10:02:00Z' }));
    await akit();
    expect(ata()).toBe(satis);
  });

  test('a failed listener polls for the rest of the run, whatever the heartbeat says', async () => {
    const istekler = fakeServer(cevap(7000));
    baslat();
    await akit();
    mockBulut.dinleyen?.hata(new Error('permission-denied'));
    await akit(600_000);
    expect(istekler).toHaveLength(6);
    bitir();
    await akit(600_000);
    expect(istekler).toHaveLength(6);
  });
});

describe('the heartbeat', () => {
  test('an old one starts the polling and a fresh one ends it; none is read in the background', async () => {
    const istekler = fakeServer(cevap(7000));
    mockBulut.nabiz.mockResolvedValueOnce({ kontrol: Date.now() - 600_001 });
    baslat();
    await akit(130_000);
    expect(istekler).toHaveLength(2);
    mockBulut.leave();
    mockBulut.don();
    await akit(200_000);
    expect(istekler).toHaveLength(2);
    mockBulut.onPlanda = false;
    mockBulut.nabiz.mockClear();
    await akit(600_000);
    expect(mockBulut.nabiz).not.toHaveBeenCalled();
  });

  test.each([
    ['after a night', 36_000_000],
    ["after the phone's clock was set back", -3_600_000],
  ])('%s the board is fetched at once, without waiting for the documents', async (_, ms) => {
    const istekler = fakeServer(cevap(6000));
    const { ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000));
    jest.setSystemTime(Date.now() + ms);
    mockBulut.nabiz.mockReturnValueOnce(new Promise(() => undefined));
    mockBulut.don();
    await akit();
    expect([ata(), istekler.length]).toEqual([6000, 1]);
  });

  test('what was sent while the phone slept, and is heard as it wakes up, is not taken for news', async () => {
    const istekler = fakeServer(cevap(6000, { updatedAt: '2025-03-05T11:10:00Z' }));
    const { ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000));
    mockBulut.leave();
    jest.setSystemTime(Date.now() + 300_000);
    mockBulut.dinleyen?.veri(belge(5100, { updatedAt: '2025-03-05T11:06:00Z' }));
    mockBulut.don();
    await akit();
    expect([ata(), istekler.length]).toEqual([6000, 1]);
  });

  test('after five minutes away too, and again within seconds while the network is still coming', async () => {
    const istekler = fakeServer(kopuk, kopuk, cevap(6000));
    const { ata } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000));
    jest.setSystemTime(Date.now() + 300_000);
    mockBulut.don();
    await akit(6000);
    expect([ata(), istekler.length]).toEqual([6000, 3]);
  });

  test('a network that comes a moment after the return is not called lost, one that stays away is', async () => {
    fakeServer(kopuk, kopuk, cevap(6000), kopuk, kopuk);
    // The documents' client may know already that there is no connection.
    mockBulut.nabiz.mockReturnValueOnce(new Promise(() => undefined)).mockRejectedValue(new Error('offline'));
    const { store, ata } = baslat();
    const comeBack = async (away: number) => {
      mockBulut.leave();
      jest.setSystemTime(Date.now() + away);
      mockBulut.don();
      await akit(1000);
    };
    mockBulut.dinleyen?.veri(belge(5000));
    await comeBack(3_600_000);
    expect([store.get().priceError, ata()]).toEqual([null, 5000]);
    await akit(1000);
    expect([store.get().priceError, ata()]).toEqual([null, 6000]);
    await comeBack(60_000);
    expect(store.get().priceError).toBeNull();
    await akit(1000);
    expect(store.get().priceError).not.toBeNull();
  });

  test('nor is it after a first look so short that its second try is due at the next return', async () => {
    const fail = (ms: number) => new Promise<Response>((_, reject) => setTimeout(reject, ms, kopuk));
    global.fetch = jest.fn(() => fail(1000)).mockImplementationOnce(() => fail(0));
    mockBulut.nabiz.mockReturnValue(new Promise(() => undefined));
    const { store } = baslat();
    mockBulut.dinleyen?.veri(belge(5000));
    for (const look of [1900, 1500]) {
      mockBulut.leave();
      jest.setSystemTime(Date.now() + 60_000);
      mockBulut.don();
      await akit(look);
    }
    expect(store.get().priceError).toBeNull();
    await akit(5000);
    expect(store.get().priceError).not.toBeNull();
  });

  test('one that never comes counts as a failed one', async () => {
    const istekler = fakeServer(cevap(6000));
    mockBulut.nabiz.mockReturnValueOnce(new Promise(() => undefined));
    baslat();
    await akit(15_000);
    expect(istekler).toHaveLength(1);
  });

  test('a fresh one after a lost connection clears the error at once', async () => {
    fakeServer(kopuk, cevap(7000));
    mockBulut.nabiz.mockRejectedValueOnce(new Error('offline'));
    const { store } = baslat();
    await akit();
    expect(store.get().priceError).toBe('Sunucuya ulaşılamadı — internet bağlantını kontrol et.');
    mockBulut.don();
    await akit();
    expect(store.get()).toMatchObject({ priceError: null, lastUpdate: expect.stringMatching(/^\d\d:\d\d$/) });
  });
});

test('a failed refresh keeps the board, and the error goes by itself while no price changes', async () => {
  fakeServer({ status: 503 }, kopuk, cevap(5000));
  const { store, actions, ata } = baslat();
  await akit();
  mockBulut.dinleyen?.veri(belge(5000));
  const yenileme = actions.refresh();
  expect(store.get().refreshing).toBe(true);
  await yenileme;
  expect(store.get()).toMatchObject({ refreshing: false, priceError: 'Fiyat servisi yanıt vermedi (503)' });
  expect(ata()).toBe(5000);
  await akit(30_000 + 60_000);
  expect(store.get().priceError).toBeNull();
});

test('an answer overtaken by a newer live price does not bring the old price back, nor an error', async () => {
  let yanitla: (yanit: Response | Promise<Response>) => void = () => undefined;
  global.fetch = jest.fn(() => new Promise<Response>((coz) => (yanitla = coz)));
  const { store, actions, ata } = baslat();
  await akit();
  let yenileme = actions.refresh();
  mockBulut.dinleyen?.veri(belge(5100, { updatedAt: '2025-03-05T11:02:00Z' }));
  yanitla(new Response(JSON.stringify(belge(5000))));
  await yenileme;
  expect(ata()).toBe(5100);
  yenileme = actions.refresh();
  mockBulut.dinleyen?.veri(belge(5200, { updatedAt: '2025-03-05T11:03:00Z' }));
  yanitla(Promise.reject(kopuk));
  await yenileme;
  expect([ata(), store.get().priceError]).toEqual([5200, null]);
});

test('a refresh that is answered with an older board keeps the live price, and the alarms never see the old one', async () => {
  fakeServer(cevap(5000));
  const { store, actions, ata } = baslat();
  await akit();
  mockBulut.dinleyen?.veri(belge(5100, { updatedAt: '2025-03-05T11:02:00Z' }));
  await akit();
  jest.mocked(tetiklenenAlarmlariAyikla).mockClear();
  await actions.refresh();
  expect([ata(), store.get().priceError, store.get().refreshing]).toEqual([5100, null, false]);
  expect(tetiklenenAlarmlariAyikla).not.toHaveBeenCalled();
  // The same prices, which have grown old meanwhile.
  mockBulut.dinleyen?.veri(belge(5000, { updatedAt: '2025-03-05T11:03:00Z', eski: true }));
  await actions.refresh();
  expect(store.get().fiyatEski).toBe(true);
});

test('an answer that is stamped before the live document, but says the same, is the board of now', async () => {
  fakeServer(cevap(5000));
  const { store, actions } = baslat();
  await akit();
  const updatedAt = '2025-03-05T11:00:00.250Z';
  mockBulut.dinleyen?.veri(belge(5000, { updatedAt }));
  mockBulut.nabiz.mockRejectedValue(kopuk);
  await akit(1_200_000);
  const before = Date.now();
  await actions.refresh();
  expect(store.get()).toMatchObject({ updatedAtIso: updatedAt, fiyatTeyidi: before, priceError: null });
});

test('a live document that the server no longer writes does not pass for now, though it says what the board in hand does', async () => {
  fakeServer(
    cevap(5000, { updatedAt: '2025-03-05T11:03:00Z' }),
    cevap(5100, { updatedAt: '2025-03-05T11:05:00Z' }),
  );
  mockBulut.nabiz.mockResolvedValue(undefined);
  const { actions, ata } = baslat();
  await actions.refresh();
  mockBulut.dinleyen?.veri(belge(5000));
  await akit();
  expect(ata()).toBe(5100);
});

test.each([
  ['without a cloud backend it fetches every two minutes', { acik: false }, 120_000],
  ['against a test server it fetches every 15 seconds', { yerelTest: true }, 15_000],
])('%s', async (_, ayar, ms) => {
  Object.assign(mockBulut, ayar, { dinleyen: null });
  const istekler = fakeServer(cevap(5000));
  // Asked for while the app was loading: the first of them.
  ilkPanoyuIste();
  baslat();
  await akit(ms * 2);
  expect(istekler).toHaveLength(3);
  expect(mockBulut.dinleyen).toBeNull();
  expect(mockBulut.nabiz).not.toHaveBeenCalled();
});

describe('the kept board', () => {
  const sakla = (ek: object = {}) =>
    AsyncStorage.setItem(
      ONBELLEK,
      JSON.stringify({
        products: [{ code: 'ATA', name: 'ATA', alis: 1, satis: 4000, unit: 'adet', note: null }, null],
        lastUpdate: '09:10',
        updatedAtIso: '2025-03-05T06:10:00Z',
        degisimAtIso: '2025-03-05T06:11:00Z',
        mode: 'closed',
        modeText: 'KAPALI',
        ...ek,
      }),
    );

  test('is on screen before any answer, a stopped publication with it', async () => {
    await sakla({ yayin: { durum: 'durduruldu', neden: 'bakim' } });
    const { store } = baslat();
    await akit();
    expect(store.get()).toMatchObject({
      products: [{ satis: 4000 }],
      lastUpdate: '09:10',
      degisimAtIso: null,
      mode: 'closed',
      yayin: { durum: 'durduruldu', neden: 'bakim' },
      priceError: null,
    });
  });

  test('keeps its time too, when the live one is a stop without prices, which no older answer ends', async () => {
    await sakla({ updatedAtIso: '2025-03-02T06:10:00Z' });
    let answer: (reply: Response) => void = () => undefined;
    global.fetch = jest.fn(() => new Promise<Response>((resolve) => (answer = resolve)));
    const { store, actions, ata } = baslat();
    await akit();
    const refreshed = actions.refresh();
    const stop = { yayin: { durum: 'durduruldu' }, prices: [], updatedAt: '2025-03-05T11:01:00Z' };
    mockBulut.dinleyen?.veri({ ...belge(0), ...stop });
    answer(new Response(JSON.stringify(belge(5000))));
    await refreshed;
    const { yayin, updatedAtIso, lastUpdate } = store.get();
    expect([ata(), yayin.durum, updatedAtIso, lastUpdate]).toEqual([
      4000,
      'durduruldu',
      '2025-03-02T06:10:00Z',
      '09:10',
    ]);
  });

  test('yields to a live board, and a kept "closed" is not taken over', async () => {
    await sakla({ yayin: { durum: 'kapali' } });
    const { store, ata } = baslat();
    mockBulut.dinleyen?.veri(belge(5000));
    await akit();
    expect(ata()).toBe(5000);
    bitir();
    const sonraki = baslat();
    await akit();
    expect(sonraki.store.get().yayin.durum).toBe('acik');
    expect(store.get().modeText).toBe('');
  });

  test('is the last one with products', async () => {
    const { store } = baslat();
    await akit();
    mockBulut.dinleyen?.veri(belge(5000));
    mockBulut.dinleyen?.veri(belge(5001));
    await akit(1000);
    const stop = { yayin: { durum: 'durduruldu' }, prices: [] };
    mockBulut.dinleyen?.veri({ ...belge(0), ...stop });
    expect(store.get()).toMatchObject({ products: [{ satis: 5001 }, {}], yayin: { durum: 'durduruldu' } });
    mockBulut.dinleyen?.veri({ ...belge(0), prices: [] });
    await akit(1000);
    expect(store.get().products).toEqual([]);
    const kayit = JSON.parse((await AsyncStorage.getItem(ONBELLEK)) ?? '');
    expect(kayit).toMatchObject({ products: [{ satis: 5001 }, {}], mode: 'live', yayin: stop.yayin });
    // The two prices in one, and the stop.
    expect(AsyncStorage.setItem).toHaveBeenCalledTimes(2);
  });
});

test('alarms are checked against each board, unless they pause with the publication', async () => {
  const ayikla = jest.mocked(tetiklenenAlarmlariAyikla);
  baslat();
  await akit();
  mockBulut.dinleyen?.veri(belge(5000, { yayin: { durum: 'durduruldu' } }));
  await akit();
  expect(ayikla).not.toHaveBeenCalled();
  mockBulut.dinleyen?.veri(belge(5000, { yayin: { durum: 'durduruldu', alarmDurdur: false } }));
  await akit();
  const fiyat = ayikla.mock.calls[0]?.[0];
  expect([fiyat?.('ATA', 'alis'), fiyat?.('ATA', 'satis')]).toEqual([4990, 5000]);
  expect(fiyat?.('CEYREK', 'alis') ?? null).toBeNull();
  expect(fiyat?.('YOK', 'satis') ?? null).toBeNull();
});

describe('while the app is loading', () => {
  test.each([
    ['is there before the live one', {}, null, 5000],
    ['never undoes the live one', {}, 5100, 5100],
    ['nor a newer one that the phone has kept', { updatedAt: '2025-03-05T10:00:00Z' }, null, 4000],
  ])('the board that was asked for first %s', async (_, ek, canli, beklenen) => {
    const products = [{ code: 'ATA', name: 'ATA', alis: 1, satis: 4000, unit: 'adet', note: null }];
    const updatedAtIso = '2025-03-05T10:30:00Z';
    await AsyncStorage.setItem(ONBELLEK, JSON.stringify({ products, updatedAtIso }));
    let yanitla: (yanit: Response) => void = () => undefined;
    global.fetch = jest.fn(() => new Promise<Response>((coz) => (yanitla = coz)));
    readAhead(ILK_OKUNANLAR);
    ilkPanoyuIste();
    await akit();
    const { ata } = baslat();
    // What the phone has kept is read ahead, so that the first drawing has it.
    expect(ata()).toBe(4000);
    if (canli) mockBulut.dinleyen?.veri(belge(canli));
    yanitla(new Response(JSON.stringify(belge(5000, ek))));
    await akit();
    expect(ata()).toBe(beklenen);
    expect(fetch).toHaveBeenCalledTimes(1);
  });
});
