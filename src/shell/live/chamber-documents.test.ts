import AsyncStorage from '@react-native-async-storage/async-storage';
import { fakeServer } from '@/core/api/fake-server';
import type { DocumentData } from '@/platform/documents/documents.types';
import { createAppStore } from '@/shell/state/app-state';
import { chamberDocuments } from './chamber-documents';

const mockBelgeler: Record<string, (belge?: DocumentData) => void> = {};
jest.mock('@/platform/documents/documents', () => ({
  documents: {
    listen: (yol: string, veri: never) => {
      mockBelgeler[yol] = veri;
      return () => {
        delete mockBelgeler[yol];
      };
    },
  },
}));

const kuyumcu = (id: number, ek: object = {}) => ({ id, name: `Kuyumcu ${id}`, active: true, ...ek });
const akit = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let bitir: () => void = () => undefined;
function baslat() {
  const store = createAppStore();
  const oda = chamberDocuments(store);
  bitir = oda.start();
  return { store, ...oda, adlar: () => store.get().shops.map((k) => k.name) };
}

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
});
afterEach(() => {
  bitir();
  jest.useRealTimers();
});

test('the directory comes from the server and the live document, and survives a bad entry', async () => {
  fakeServer({ body: { status: true, jewelers: [kuyumcu(1), kuyumcu(2)] } });
  const { store, adlar } = baslat();
  await akit();
  const [ilk] = store.get().shops;
  mockBelgeler['app/rehber']?.({ jewelers: [kuyumcu(1), null, kuyumcu(3)] });
  expect(adlar()).toEqual(['Kuyumcu 1', 'Kuyumcu 3']);
  expect(store.get().shops[0]).toBe(ilk);
  mockBelgeler['app/rehber']?.({ baska: 1 });
  expect(adlar()).toHaveLength(2);
});

test('an answer that was asked for before the live document does not undo it', async () => {
  fakeServer({ body: { status: true, jewelers: [kuyumcu(1)] } });
  const { adlar } = baslat();
  mockBelgeler['app/rehber']?.({ jewelers: [kuyumcu(2)] });
  await akit();
  expect(adlar()).toEqual(['Kuyumcu 2']);
});

test('offline, the directory and the chamber information are the kept ones; an empty directory is never kept', async () => {
  fakeServer({ body: { status: true, jewelers: [kuyumcu(1)] } }, { body: { status: true, jewelers: [] } });
  const once = baslat();
  await akit();
  mockBelgeler['app/oda']?.({ info: { mobil: { nisapGram: 85 } } });
  await akit(1000);
  await once.actions.rehberYenile();
  expect(once.adlar()).toEqual([]);
  await akit(1000);
  bitir();

  fakeServer(new TypeError('Network request failed'));
  const { store, adlar, actions } = baslat();
  await akit();
  await expect(actions.rehberYenile()).resolves.toBeUndefined();
  expect(adlar()).toEqual(['Kuyumcu 1']);
  expect(store.get().odaInfo).toEqual({ mobil: { nisapGram: 85 } });
});

test('a directory that an earlier version kept as the server sent it is read like a fresh one', async () => {
  fakeServer(new TypeError('Network request failed'));
  const raw = {
    name: 1453,
    whatsapp: 905321453,
    products: [{ id: 1, name: null, gram: '8.45', images: null }],
  };
  const shop = { id: '1', semt: 'Çarşı', tel: 3121453, tier: 'premium', ...raw };
  await AsyncStorage.setItem('tavu_rehber_cache', JSON.stringify([shop, null, { tier: 'yok' }]));
  const { store } = baslat();
  await akit();
  const fresh = {
    ...raw,
    id: 1,
    active: true,
    address: 'Çarşı',
    phone: 3121453,
    membership: 'premium',
    featured: 1,
  };
  const [kept] = store.get().shops;
  expect(kept).toMatchObject({ name: '1453', tel: '3121453', products: [{ name: '', gram: 8.45 }] });
  mockBelgeler['app/rehber']?.({ jewelers: [fresh] });
  expect(store.get().shops).toEqual([kept]);
  expect(store.get().shops[0]).toBe(kept);
});

test('a notice stands from the first drawing of the next start on, until it is taken down or the day is over', async () => {
  fakeServer(new TypeError('Network request failed'));
  const notice = { acik: true, metin: 'Yarın kapalıyız', tur: 'bilgi' };
  const startAfter = async (document: DocumentData, days = 0) => {
    mockBelgeler['app/bildiri']?.(document);
    await akit(1000);
    bitir();
    jest.setSystemTime(Date.now() + days * 86_400_000);
    const { store } = baslat();
    await akit();
    return store.get().bildiri;
  };
  baslat();
  expect(await startAfter(notice)).toEqual(notice);
  expect(await startAfter({ ...notice, acik: false })).toBeNull();
  expect(await startAfter(notice, 1)).toBeNull();
});

test('the chamber information keeps its identity while its content stays', async () => {
  const { store } = baslat();
  mockBelgeler['app/oda']?.({ info: { paketOzet: { a: 1 } } });
  const once = store.get().odaInfo;
  mockBelgeler['app/oda']?.({ info: { paketOzet: { a: 1 } } });
  mockBelgeler['app/oda']?.({});
  expect(store.get().odaInfo).toBe(once);
});

test.each([
  [
    { acik: true, metin: 'Yarın kapalıyız', tur: 'uyari' },
    { acik: true, metin: 'Yarın kapalıyız', tur: 'uyari' },
  ],
  [
    { acik: true, metin: 'Duyuru', tur: 'baska' },
    { acik: true, metin: 'Duyuru', tur: 'bilgi' },
  ],
  [{ acik: true, metin: '' }, null],
  [{ acik: 1, metin: 'Duyuru' }, null],
  [undefined, null],
])('the notice %j is shown as %j', (belge, bildiri) => {
  const { store } = baslat();
  store.patch({ bildiri: { acik: true, metin: 'Eski', tur: 'bilgi' } });
  mockBelgeler['app/bildiri']?.(belge);
  expect(store.get().bildiri).toEqual(bildiri);
});
