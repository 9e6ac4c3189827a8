import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState } from 'react-native';
import type { FiyatUrunu } from '@/core/feed/types';
import * as appState from '@/platform/lifecycle/app-state';
import { storage } from '@/platform/storage';
import { createAppStore } from '@/shell/state/app-state';

const mockIsler: string[] = [];
const mockIs = (ad: string) => async () => {
  mockIsler.push(ad);
  throw new Error(ad);
};
jest.mock('@/shell/notifications/push', () => ({ pushBaslat: mockIs('push'), renewShopKey: async () => {} }));
jest.mock('@/shell/notifications/push-registration', () => ({ registerIfOwed: async () => {} }));
jest.mock('@/shell/device/device', () => ({ cihazKaydet: mockIs('cihaz') }));
jest.mock('@/shell/invites/invites', () => ({ davetKayit: mockIs('davet') }));
jest.mock('@/shell/goldday/groups', () => ({ hatirlatmalariTazele: mockIs('altın günü') }));
jest.mock('@/shell/goldday/copies', () => ({ ortaklariIzle: async () => {} }));
jest.mock('@/shell/device/review-prompt', () => ({ degerlendirmeKontrol: mockIs('puan') }));
jest.mock('@/shell/updates/ota', () => ({ guncellemeyiUygula: mockIs('güncelleme') }));

const TANIDIK = { tavu_tanitim_gosterildi: '1', tavu_tanitim_bitti: '1' };
const products: FiyatUrunu[] = [{ code: 'ATA', name: 'ATA', alis: 1, satis: 4000, unit: 'adet', note: null }];

let durumDegis: (durum: string) => void;
let birak = () => {};
let startUp: typeof import('./start-up').startUp;
beforeEach(async () => {
  // Each test is another run of the app, on the same phone.
  jest.resetModules();
  jest.doMock('@/platform/storage', () => ({ storage }));
  jest.doMock('@/platform/lifecycle/app-state', () => appState);
  ({ startUp } = require('./start-up'));
  jest.useFakeTimers();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, dinleyen) => {
    durumDegis = dinleyen as typeof durumDegis;
    return { remove: () => (durumDegis = () => {}) } as never;
  });
  mockIsler.length = 0;
  await AsyncStorage.clear();
});
afterEach(() => {
  birak();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('the jobs leave the first prices alone, start once, and some of them again with each return', async () => {
  await storage.setMany(TANIDIK);
  const store = createAppStore();
  const parca = startUp(store);
  parca.start()();
  birak = parca.start();
  await jest.advanceTimersByTimeAsync(500);
  expect(mockIsler).toEqual([]);
  store.patch({ products });
  expect(mockIsler).toEqual([]);
  await jest.advanceTimersByTimeAsync(100);
  expect([...mockIsler].sort()).toEqual(['altın günü', 'cihaz', 'davet', 'güncelleme', 'puan', 'push']);
  expect(mockIsler.filter((ad) => ad !== 'push')).toEqual([
    'cihaz',
    'davet',
    'altın günü',
    'puan',
    'güncelleme',
  ]);
  await jest.advanceTimersByTimeAsync(5000);
  mockIsler.length = 0;
  for (const durum of ['inactive', 'active', 'background', 'active', 'background', 'active'])
    durumDegis(durum);
  await jest.advanceTimersByTimeAsync(0);
  expect(mockIsler).toEqual(['cihaz', 'davet', 'altın günü', 'cihaz', 'davet', 'altın günü']);
});

test('without prices they wait a short while only; notifications wait for an intro that has opened since', async () => {
  birak = startUp(createAppStore()).start();
  await storage.set('tavu_tanitim_gosterildi', '1');
  await jest.advanceTimersByTimeAsync(1500);
  expect(mockIsler).toEqual(['cihaz', 'davet', 'altın günü', 'puan', 'güncelleme']);
});

test('a phone whose storage fails still gets its notifications', async () => {
  jest.spyOn(storage, 'getMany').mockRejectedValue(new Error('locked'));
  birak = startUp(createAppStore()).start();
  await jest.advanceTimersByTimeAsync(1500);
  expect(mockIsler).toContain('push');
});
