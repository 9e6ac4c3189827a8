import { storage } from '@/platform/storage';
import { altinGunuSayilari, cihazIdAl, cihazKaydet } from './device';

const mockSet = jest.fn();
jest.mock('@/platform/documents/documents', () => ({
  documents: { set: (...a: unknown[]) => mockSet(...a) },
}));

let simdi = Date.parse('2026-03-05T20:59:00Z');
beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(Date, 'now').mockImplementation(() => simdi);
  mockSet.mockReset().mockResolvedValue(undefined);
  await storage.removeMany([...(await storage.keys())]);
});

test('one id for everybody who asks, given only once it is kept', async () => {
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('dolu'));
  await expect(cihazIdAl()).rejects.toThrow();
  const [a, b] = await Promise.all([cihazIdAl(), cihazIdAl()]);
  expect(a).toMatch(/^c_[0-9a-z]+_[0-9a-z]{8}$/);
  expect([b, await cihazIdAl(), await storage.get('tavu_cihaz_id')]).toEqual([a, a, a]);
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('kilitli'));
  await expect(cihazIdAl()).rejects.toThrow();
});

test('one record a Turkish day; a failed one is tried again', async () => {
  mockSet.mockRejectedValueOnce(new Error('olmadı'));
  await cihazKaydet();
  await Promise.all([cihazKaydet(), cihazKaydet()]);
  await cihazKaydet();
  expect(mockSet).toHaveBeenCalledTimes(2);
  simdi += 120_000;
  await storage.set('tavu_altin_gunleri', JSON.stringify([{ uyeler: [1, 2] }]));
  await cihazKaydet();
  expect(mockSet).toHaveBeenCalledTimes(3);
  expect(mockSet).toHaveBeenLastCalledWith(`cihazlar/${await cihazIdAl()}`, {
    platform: 'ios',
    surum: '?',
    lastSeen: simdi,
    ag: { gun: 1, kurulan: 0, katilinan: 0, uye: 2, kura: 0 },
  });
});

test('gold-day groups are counted, with limits; joined groups without their members', () => {
  const kurulan = { ortak: { anahtar: 'x' }, uyeler: Array(50).fill(0), sira: { tur: 'kura' } };
  const katilinan = { ortak: {}, uyeler: Array(9).fill(0) };
  expect(altinGunuSayilari([])).toBeNull();
  expect(altinGunuSayilari([{ ortak: { sahip: true }, uyeler: [] }])).toMatchObject({
    kurulan: 1,
    katilinan: 0,
  });
  expect(altinGunuSayilari([kurulan, katilinan])).toEqual({
    gun: 2,
    kurulan: 1,
    katilinan: 1,
    uye: 50,
    kura: 1,
  });
  expect(altinGunuSayilari(Array(120).fill(kurulan))).toMatchObject({ gun: 99, uye: 3999, kura: 99 });
});
