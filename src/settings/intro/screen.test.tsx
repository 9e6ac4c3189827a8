import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { DavetDurumu } from '@/core/invites/state';
import { davetKoduKullan, gecReddiSoyle } from '@/shell/invites/invites';
import { type DavetKoduSonucu, panodanDavetKodu } from '@/shell/invites/sharing';
import { davetDeposu } from '@/shell/invites/store';
import { pieces, tap } from '@/ui/test-screen';
import { TanitimScreen } from './screen';

jest.mock('expo-router', () => ({
  router: { canGoBack: () => true, back: jest.fn() },
  useLocalSearchParams: () => ({}),
  useNavigation: () => ({ addListener: () => () => undefined }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 47, bottom: 34 }) }));
jest.mock('./session', () => ({ tanitimAcildi: () => () => undefined }));
jest.mock('@/platform/clipboard', () => ({ panoOkunabilir: true }));
jest.mock('@/shell/invites/sharing', () => ({ panodanDavetKodu: jest.fn() }));
jest.mock('@/shell/invites/invites', () => {
  const { useStore } = jest.requireActual('@/ui/use-store');
  const depo = jest.requireActual('@/shell/invites/store').davetDeposu;
  return { davetKoduKullan: jest.fn(), gecReddiSoyle: jest.fn(), useDavet: () => useStore(depo) };
});

const GENISLIK = 750; // of the test renderer's window
const ETIKET = 'Davet kodu, isteğe bağlı';
const gec = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const bas = async (yazi: string) => {
  await tap(screen.getByRole('button', { name: yazi }));
  await gec(0);
};
const yaz = (kod: string) => fireEvent.changeText(screen.getByLabelText(ETIKET), kod);
const yanit = (sonuc: DavetKoduSonucu | Promise<DavetKoduSonucu>) =>
  jest.mocked(davetKoduKullan).mockImplementation(async () => sonuc);
const kapandi = () => jest.mocked(router.back).mock.calls.length;

async function sonSayfa(durum: Partial<DavetDurumu> | null = null) {
  davetDeposu.set((eski) => ({ ...eski, durum: durum as DavetDurumu | null }));
  const uygulama = await render(<TanitimScreen />);
  const serit = pieces('RCTScrollView').find(({ props }) => props.pagingEnabled)!;
  await fireEvent(serit, 'momentumScrollEnd', { nativeEvent: { contentOffset: { x: 5 * GENISLIK - 3 } } });
  await gec(0);
  return uygulama;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('a refused code is sent again only when it was changed; "Başla" then goes on without it', async () => {
  await sonSayfa();
  yanit({ tamam: false, mesaj: 'Böyle bir davet kodu yok. ' });
  await yaz('k7-q m4a');
  await bas('Başla');
  expect(davetKoduKullan).toHaveBeenCalledWith('K7QM4A');
  expect(screen.getByText(/^Böyle bir davet kodu yok\. Düzelt ya da Başla'ya basıp geç;/)).toBeTruthy();
  await yaz('K7QM4B');
  expect(screen.queryByText(/Düzelt ya da/)).toBeNull();
  await bas('Başla');
  expect(davetKoduKullan).toHaveBeenCalledTimes(2);
  expect(kapandi()).toBe(0);
  await bas('Başla');
  expect(davetKoduKullan).toHaveBeenCalledTimes(2);
  expect(kapandi()).toBe(1);
});

test.each<[string, DavetKoduSonucu | Promise<never>, number]>([
  ['taken', { tamam: true, davetEden: 'Ayşe' }, 600],
  ['kept for later', { tamam: false, sonraDenenecek: true }, 0],
  ['sent when the scheme is closed', { tamam: false, kapali: true }, 0],
  ['sent into silence', new Promise<never>(() => undefined), 6000],
])('a code that is %s closes the intro in time, and once', async (_ad, sonuc, ms) => {
  await sonSayfa();
  yanit(sonuc);
  await yaz('K7QM4A');
  await bas('Başla');
  if (ms > 0) {
    await bas('Başla');
    await gec(ms - 1);
    expect(kapandi()).toBe(0);
    await gec(1);
  }
  expect(kapandi()).toBe(1);
  await bas('Atla');
  expect(kapandi()).toBe(1);
  expect(davetKoduKullan).toHaveBeenCalledTimes(1);
});

test('a refusal that comes after the longest wait is told of', async () => {
  await sonSayfa();
  yanit(new Promise((cevap) => setTimeout(cevap, 8000, { tamam: false, mesaj: 'Böyle bir kod yok' })));
  await yaz('K7QM4A');
  await bas('Başla');
  await gec(8000);
  expect(kapandi()).toBe(1);
  expect(gecReddiSoyle).toHaveBeenCalledWith({ tamam: false, mesaj: 'Böyle bir kod yok' });
});

test('an answer that comes after the intro has gone closes nothing else', async () => {
  const uygulama = await sonSayfa();
  yanit({ tamam: true });
  await yaz('K7QM4A');
  await bas('Başla');
  await uygulama.unmount();
  await gec(6000);
  expect(kapandi()).toBe(0);
});

test('a phone that was invited before is not asked for a code', async () => {
  await sonSayfa({ kodGirilebilir: true, davetEdildi: true });
  expect(screen.queryByLabelText(ETIKET)).toBeNull();
  await bas('Başla');
  expect(kapandi()).toBe(1);
});

test('a code is pasted, or the clipboard is said to hold none', async () => {
  await sonSayfa();
  jest.mocked(panodanDavetKodu).mockResolvedValueOnce(null).mockResolvedValueOnce('K7QM4A');
  await bas('Davet kodunu panodan yapıştır');
  const not = 'Panoda davet kodu bulunamadı. Kodu elle yazabilirsin.';
  expect(screen.getByText(not)).toBeTruthy();
  await bas('Davet kodunu panodan yapıştır');
  expect(screen.getByLabelText(ETIKET).props.value).toBe('K7QM4A');
  expect(screen.queryByText(not)).toBeNull();
});
