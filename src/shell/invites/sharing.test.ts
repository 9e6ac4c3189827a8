import { act, renderHook } from '@testing-library/react-native';
import type { DavetYaniti } from '@/core/api/client';
import type { DavetDurumu, KampanyaOzeti } from '@/core/invites/state';
import { INDIRME_URL } from '@/core/settings';
import {
  createDavetIslemleri,
  type DavetServisi,
  kampanyaDavetMetni,
  paylasimImzasi,
  useIndirmeAlani,
} from './sharing';
import { davetDeposu } from './store';

const saat = 3_600_000;
const kampanya = {
  id: 1,
  durum: 'aktif',
  baslangic: new Date(Date.now() - saat).toISOString(),
  bitis: new Date(Date.now() + saat).toISOString(),
} as KampanyaOzeti;
const durum = {
  kod: 'K7QM4A',
  takmaAd: 'Işıl',
  takmaAdGizli: true,
  kodGirilebilir: true,
  davetEdildi: false,
  kapali: false,
  kampanya,
} as DavetDurumu;
const tut = (yeni: DavetDurumu | null) =>
  davetDeposu.set({ durum: yeni, erisim: yeni ? 'var' : 'bilinmiyor', kartKapali: false });

let yanit: DavetYaniti;
let bekleyen: string | null;
const servis: jest.Mocked<DavetServisi> = {
  onbellek: jest.fn(async () => undefined),
  kayit: jest.fn(async () => davetDeposu.get().durum),
  kaydet: jest.fn((yeni: DavetDurumu) => tut(yeni)),
  kodSakla: jest.fn(async (kod) => {
    const before = bekleyen;
    bekleyen = kod;
    return before;
  }),
  kodBirak: jest.fn(async (_kod, inPlace) => {
    bekleyen = inPlace;
  }),
  cihazId: jest.fn(async () => 'cihaz'),
  kullanIstek: jest.fn(async (_cihazId: string, _kod: string) => yanit),
  takmaAdIstek: jest.fn(async (_cihazId: string, _ad: string | null) => yanit),
};
const { davetKoduKullan, takmaAdKaydet, takmaAdiKaldir } = createDavetIslemleri(servis);

beforeEach(() => {
  jest.clearAllMocks();
  bekleyen = null;
  yanit = { tur: 'ag' };
  tut(durum);
});

test('shared texts carry the link only while a campaign runs', async () => {
  expect(paylasimImzasi(true)).toBe(`\n📲 Tolvaz Altın Fiyatları\n${INDIRME_URL}?d=K7QM4A`);
  expect(paylasimImzasi(false)).toMatch(/\/indir$/);
  expect(kampanyaDavetMetni()).toContain('davet kodumu yaz: K7QM4A\n');
  const { result, unmount } = await renderHook(() => useIndirmeAlani(true));
  expect(result.current).toBe(`${INDIRME_URL.replace(/^https?:\/\//, '')}?d=K7QM4A`);
  await act(async () => tut({ ...durum, kapali: true }));
  expect(result.current).toBeNull();
  await unmount();
  for (const ek of [
    { kampanya: null },
    { kampanya: { ...kampanya, bitis: kampanya.baslangic } },
    { kapali: true },
  ]) {
    tut({ ...durum, ...ek });
    expect([paylasimImzasi(true), kampanyaDavetMetni()]).toEqual(['', null]);
  }
});

test('a card that stays on screen loses the link when the campaign ends', async () => {
  jest.useFakeTimers();
  const { result, unmount } = await renderHook(() => useIndirmeAlani(false));
  expect(result.current).toMatch(/indir$/);
  await act(async () => jest.advanceTimersByTime(2 * saat));
  expect(result.current).toBeNull();
  await unmount();
  jest.useRealTimers();
});

test('a redeemed code closes the entry; what happened meanwhile stays', async () => {
  servis.kullanIstek.mockImplementationOnce(async () => {
    tut({ ...durum, takmaAd: 'Yeni' });
    return { tur: 'tamam', veri: { davetEden: '' } };
  });
  expect(await davetKoduKullan('abc-def')).toEqual({ tamam: true, davetEden: 'AB****' });
  expect(davetDeposu.get().durum).toMatchObject({
    davetEdildi: true,
    kodGirilebilir: false,
    takmaAd: 'Yeni',
  });
});

test('bad and own codes are refused without a request, a refusal of the server stores nothing', async () => {
  expect((await davetKoduKullan('K7QM')).mesaj).toBe('Davet kodu 6 karakterdir (ör. K7QM4A).');
  expect((await davetKoduKullan('k7qm4a')).mesaj).toBe('Kendi kodunu kullanamazsın');
  expect(servis.kullanIstek).not.toHaveBeenCalled();
  yanit = { tur: 'hata', mesaj: 'Kod bulunamadı' };
  expect(await davetKoduKullan('ABCDEF')).toEqual({ tamam: false, mesaj: 'Kod bulunamadı' });
  yanit = { tur: 'hata', mesaj: 'Kapalı', kapali: true };
  expect(await davetKoduKullan('ABCDEF')).toEqual({ tamam: false, mesaj: 'Kapalı', kapali: true });
  expect(davetDeposu.get().durum?.kapali).toBe(true);
  expect(bekleyen).toBeNull();
});

test('without the server the code is kept, and only then said to be', async () => {
  expect(await davetKoduKullan('ABCDEF')).toMatchObject({ tamam: false, sonraDenenecek: true });
  expect(bekleyen).toBe('ABCDEF');
  tut(null);
  servis.kayit.mockRejectedValueOnce(new Error());
  expect(await davetKoduKullan('ABCDEG')).toMatchObject({ sonraDenenecek: true });
  expect(bekleyen).toBe('ABCDEG');
  servis.kodSakla.mockRejectedValueOnce(new Error());
  const sonuc = await davetKoduKullan('ABCDEH');
  expect(sonuc.sonraDenenecek).toBeUndefined();
  expect(sonuc.mesaj).not.toContain('saklandı');
});

test('a code whose answer was lost is not called a used one by the next try', async () => {
  await davetKoduKullan('ABCDEF');
  yanit = { tur: 'hata', mesaj: 'Bu telefonda daha önce bir davet kodu kullanılmış.' };
  servis.kayit.mockResolvedValueOnce({ ...durum, davetEdildi: true });
  expect(await davetKoduKullan('ABCDEF')).toEqual({ tamam: true, davetEden: 'AB****' });
  expect(bekleyen).toBeNull();
});

test('nicknames are checked, saved and removed', async () => {
  expect(await takmaAdKaydet('a')).toEqual({ tamam: false, mesaj: 'Takma ad 2–20 karakter olmalı.' });
  expect((await takmaAdKaydet('Ali')).tamam).toBe(false);
  yanit = { tur: 'tamam', veri: { takmaAd: 'Ali' } };
  expect(await takmaAdKaydet(' Ali ')).toEqual({ tamam: true });
  expect(davetDeposu.get().durum).toMatchObject({ takmaAd: 'Ali', takmaAdGizli: true });
  yanit = { tur: 'tamam', veri: { takmaAd: '', takmaAdGizli: false } };
  expect(await takmaAdKaydet('  ')).toEqual({ tamam: true });
  expect(servis.takmaAdIstek).toHaveBeenLastCalledWith('cihaz', null);
  expect(davetDeposu.get().durum).toMatchObject({ takmaAd: null, takmaAdGizli: false });
});

test('removing a nickname tells what is known about it', async () => {
  await expect(takmaAdiKaldir()).rejects.toMatchObject({ message: 'Sunucuya ulaşılamadı', eski: 'Işıl' });
  yanit = { tur: 'hata', mesaj: 'Olmaz' };
  await expect(takmaAdiKaldir()).rejects.toMatchObject({ message: 'Olmaz', eski: undefined });
  yanit = { tur: 'yok', sayfa: true };
  await expect(takmaAdiKaldir()).rejects.toMatchObject({ eski: 'Işıl' });
  yanit = { tur: 'yok' };
  expect(await takmaAdiKaldir()).toBeNull();
  yanit = { tur: 'tamam', veri: {} };
  expect(await takmaAdiKaldir()).toBe('Işıl');
  expect(davetDeposu.get().durum?.takmaAd).toBeNull();
  servis.takmaAdIstek.mockClear();
  expect(await takmaAdiKaldir()).toBeNull();
  expect(servis.takmaAdIstek).not.toHaveBeenCalled();
  davetDeposu.set({ ...davetDeposu.get(), durum: null });
  expect(await takmaAdiKaldir()).toBeNull();
  expect(servis.takmaAdIstek).toHaveBeenCalledWith(expect.anything(), null);
  yanit = { tur: 'hata', mesaj: 'Kapalı', kapali: true };
  expect(await takmaAdiKaldir()).toBeNull();
});
