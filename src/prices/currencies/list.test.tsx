import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { sleep } from '@/core/base/async';
import { dovizCoz } from '@/core/rates/document';
import { kurOkunan } from '@/core/rates/format';
import { dovizBelgesi } from '@/shell/live/rates-store';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { DovizListesi } from './list';

jest.mock('expo-router', () => ({ router: { navigate: jest.fn() } }));
jest.mock('@/core/rates/format', () => {
  const asil = jest.requireActual('@/core/rates/format');
  return { ...asil, kurOkunan: jest.fn(asil.kurOkunan) };
});

/** 8 April 2026, 12:00 in Turkey. */
const SIMDI = Date.parse('2026-04-08T09:00:00Z');
const DAKIKA = 60_000;
const GUN = 24 * 60 * DAKIKA;
const iso = (once: number) => new Date(Date.now() - once).toISOString();
const kur = (satis: number) => ({ alis: satis - 0.5, satis });
const belge = (ek: object = {}) => ({
  kurlar: {
    USDTRY: kur(46.2),
    EURTRY: kur(54),
    GBPTRY: kur(62),
    CHFTRY: kur(58),
    AUDTRY: kur(30),
    ONS: kur(1),
  },
  elle: { CHFTRY: { at: iso(2 * GUN), bayat: false }, AUDTRY: { at: iso(4 * GUN), bayat: false } },
  updatedAt: iso(0),
  eski: false,
  duzenlendi: false,
  ...ek,
});
const DUNKU = {
  bugun: '2026-04-08',
  date: '2026-04-07',
  dunku: { USDTRY: kur(46), EURTRY: kur(54.001), GBPTRY: kur(63), CHFTRY: kur(50) },
};

type Cevap = { status?: number; body?: unknown } | Error;
let sunucu: Cevap | Promise<Cevap>;
let istekler: string[];
const akit = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers({ now: SIMDI });
  jest.clearAllMocks();
  istekler = [];
  globalThis.fetch = jest.fn(async (adres: unknown) => {
    const yol = String(adres).replace(/^.*\/api/, '');
    istekler.push(yol);
    const cevap = yol.startsWith('/doviz/dunku') ? { body: DUNKU } : await sunucu;
    if (cevap instanceof Error) throw cevap;
    return new Response(JSON.stringify(cevap.body ?? {}), { status: cevap.status });
  }) as typeof fetch;
});
afterEach(() => jest.useRealTimers());

const ac = () =>
  render(
    <AppContext value={{ store: createAppStore(), actions: {} as AppEylemleri }}>
      <DovizListesi />
    </AppContext>,
  );
const etiketler = () => screen.getAllByRole('button').map((satir) => satir.props.accessibilityLabel);

// The store outlives the list, as in the app: the tests follow one another like a day with the phone.

test('from "loading" over a failure and a retry to the rates', async () => {
  sunucu = sleep(0).then(() => new TypeError('Network request failed'));
  await ac();
  expect(screen.getByText('Yükleniyor…')).toBeTruthy();
  await akit();
  expect(screen.getByText('Döviz fiyatları şu an alınamadı.')).toBeTruthy();
  sunucu = sleep(0).then(() => ({ body: belge() }));
  await tap(screen.getByRole('button', { name: 'Tekrar dene' }));
  expect(screen.getByRole('button', { name: 'Tekrar dene', busy: true, disabled: true })).toBeTruthy();
  await akit();
  expect(istekler.at(-1)).toBe(`/doviz?t=${SIMDI}`);
  expect(etiketler()).toEqual([
    'USD, ABD Doları: alış 45,700 lira, satış 46,200 lira, bugün yüzde 0,43 yükseldi',
    'EUR, Euro: alış 53,500 lira, satış 54,000 lira, bugün değişmedi',
    'GBP, İngiliz Sterlini: alış 61,500 lira, satış 62,000 lira, bugün yüzde 1,59 düştü',
    "CHF, İsviçre Frangı: alış 57,500 lira, satış 58,000 lira, 6 Nisan'da güncellendi",
    "AUD, Avustralya Doları: alış 29,500 lira, satış 30,000 lira, son fiyat, 4 Nisan'da güncellendi",
  ]);
  for (const yazi of ['bugün ▲ %0,43', 'bugün • %0,00', 'güncelleme 6 Nis', 'son fiyat 4 Nis', '46,200 ₺'])
    expect(screen.getByText(yazi)).toBeTruthy();
});

test('a row opens its history on a long press and for a screen reader, not on a tap', async () => {
  await ac();
  const satir = screen.getByRole('button', { name: /^USD/ });
  await tap(satir);
  expect(router.navigate).not.toHaveBeenCalled();
  await fireEvent(satir, 'longPress');
  await fireEvent(satir, 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  expect(jest.mocked(router.navigate).mock.calls).toEqual(
    Array(2).fill([{ pathname: '/doviz/[kod]', params: { kod: 'USDTRY' } }]),
  );
  await akit();
});

test('a new document redraws only the rows whose rate changed', async () => {
  await ac();
  await akit();
  jest.mocked(kurOkunan).mockClear();
  await act(() => dovizBelgesi.set(dovizCoz(belge({ kurlar: { ...belge().kurlar, EURTRY: kur(55) } }))));
  expect(jest.mocked(kurOkunan).mock.calls.flat()).toEqual([54.5, 55]);
});

test('it polls while it is there; when the network is gone the rates stay, grow stale and say so', async () => {
  sunucu = { body: belge() };
  const { unmount } = await ac();
  await akit(DAKIKA);
  expect(istekler.filter((yol) => yol === '/doviz').length).toBeGreaterThan(0);
  expect(screen.getByText(/^Son güncelleme \d\d:\d\d\. Piyasa verisidir; banka/)).toBeTruthy();
  sunucu = { status: 502 };
  await akit(DAKIKA);
  expect(
    screen.getByText(/^Bağlantı kurulamadı; son alınan fiyatlar gösteriliyor\. Son güncelleme/),
  ).toBeTruthy();
  expect(screen.getByText('bugün • %0,00')).toBeTruthy();
  await akit(20 * DAKIKA);
  expect(
    screen.getByText(/gösteriliyor\. Döviz fiyatları bir süredir güncellenemedi\. Son güncelleme/),
  ).toBeTruthy();
  expect(screen.queryByText(/^bugün/)).toBeNull();
  await unmount();
  istekler = [];
  await akit(5 * DAKIKA);
  expect(istekler).toEqual([]);
});

test('a document without rates, or without any row left, offers another try', async () => {
  sunucu = { status: 502 };
  await act(() => dovizBelgesi.set(dovizCoz({ updatedAt: iso(0) })));
  await ac();
  expect(screen.getByRole('button', { name: 'Tekrar dene' })).toBeTruthy();
  await act(() => dovizBelgesi.set(dovizCoz(belge({ kurlar: { ONS: kur(1) } }))));
  expect(screen.getByRole('button', { name: 'Tekrar dene' })).toBeTruthy();
  await akit();
});
