import AsyncStorage from '@react-native-async-storage/async-storage';
import { storeReview } from '@/platform/links/store-review';
import { storage } from '@/platform/storage';
import { degerlendirmeKontrol, degerliEylem, istemZamaniUygun, magazaIstemiAc } from './review-prompt';

jest.mock('@/platform/links/store-review', () => ({ storeReview: { available: jest.fn(), ask: jest.fn() } }));
const sor = jest.mocked(storeReview.ask);

const GUN = 86_400_000;
const SIMDI = Date.UTC(2026, 5, 1);
const once = (gun: number) => String(SIMDI - gun * GUN);
const kur = (kayit: Record<string, string>) => storage.setMany(kayit);

beforeEach(async () => {
  jest.spyOn(Date, 'now').mockReturnValue(SIMDI);
  jest.mocked(storeReview.available).mockReset().mockResolvedValue(true);
  sor.mockReset().mockResolvedValue(undefined);
  await AsyncStorage.clear();
});

test('the eighth start asks once the first days are over, and then not for months', async () => {
  for (let i = 0; i < 8; i++) await degerlendirmeKontrol();
  expect(sor).not.toHaveBeenCalled();
  expect(await storage.get('tavu_ilk_acilis_at')).toBe(String(SIMDI));
  jest.mocked(Date.now).mockReturnValue(SIMDI + 3 * GUN);
  await degerlendirmeKontrol();
  expect(sor).toHaveBeenCalledTimes(1);
  jest.mocked(Date.now).mockReturnValue(SIMDI + 122 * GUN);
  await degerlendirmeKontrol();
  expect(sor).toHaveBeenCalledTimes(1);
  jest.mocked(Date.now).mockReturnValue(SIMDI + 123 * GUN);
  await degerlendirmeKontrol();
  expect(sor).toHaveBeenCalledTimes(2);
});

test('records of earlier versions count, and are folded into one', async () => {
  await kur({ tavu_puan_ilk_acilis: once(300), tavu_puan_son_at: once(5), tavu_degerlendirme_at: once(200) });
  expect(await istemZamaniUygun()).toBe(false);
  expect(await storage.get('tavu_puan_istemi_son_at')).toBe(once(5));
  expect(await storage.keys()).toEqual(['tavu_puan_ilk_acilis', 'tavu_puan_istemi_son_at']);
});

test('eight valuable actions ask; the count starts over only when they really did', async () => {
  await kur({ tavu_ilk_acilis_at: once(10) });
  jest.mocked(storeReview.available).mockResolvedValue(false);
  // At the same moment, as from two screens: none gets lost.
  await Promise.all(Array.from({ length: 9 }, degerliEylem));
  expect(sor).not.toHaveBeenCalled();
  expect(await storage.get('tavu_puan_sayac')).toBe('9');
  jest.mocked(storeReview.available).mockResolvedValue(true);
  await degerliEylem();
  expect(sor).toHaveBeenCalledTimes(1);
  expect(await storage.get('tavu_puan_sayac')).toBe('0');
  await degerliEylem();
  expect(await storage.get('tavu_puan_sayac')).toBe('0');
});

test('one prompt at a time; a failed one leaves no trace, and a phone without storage no error', async () => {
  await kur({ tavu_ilk_acilis_at: once(10) });
  sor.mockRejectedValueOnce(new Error('no store'));
  expect(await Promise.all([magazaIstemiAc(), magazaIstemiAc()])).toEqual([false, false]);
  expect(sor).toHaveBeenCalledTimes(1);
  expect(await storage.get('tavu_puan_istemi_son_at')).toBeNull();
  expect(await magazaIstemiAc()).toBe(true);
  const okuma = jest.spyOn(storage, 'getMany').mockRejectedValue(new Error('full'));
  await degerliEylem();
  await degerlendirmeKontrol();
  expect(await magazaIstemiAc()).toBe(false);
  okuma.mockRestore();
});
