import { act, render, screen } from '@testing-library/react-native';
import { type PiyasaSonucu, piyasaCoz, piyasaGetir } from '@/core/api/market';
import { satirOkunusu } from '@/core/market/rows';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { PiyasaListesi } from './list';
import { piyasaTazele } from './store';

jest.mock('expo-router', () => ({
  useFocusEffect: (etki: () => () => void) => require('react').useEffect(etki, [etki]),
}));
jest.mock('@/core/api/market', () => ({
  ...jest.requireActual('@/core/api/market'),
  piyasaGetir: jest.fn(),
}));
jest.mock('@/core/market/rows', () => {
  const asil = jest.requireActual('@/core/market/rows');
  return { ...asil, satirOkunusu: jest.fn(asil.satirOkunusu) };
});
let mockGorunurluk = (_onde: boolean) => {};
jest.mock('@/platform/lifecycle/app-state', () => ({
  inBackground: () => false,
  onForegroundChange: (dinleyen: (onde: boolean) => void) => {
    mockGorunurluk = dinleyen;
    return () => undefined;
  },
}));

const getir = jest.mocked(piyasaGetir);

const HAS = { id: 'HAS', ad: 'Has Altın', birim: '₺/gr', alis: 6470, satis: 6490, yasSn: 2 };
const USD = { id: 'USDTRY', ad: 'Dolar', birim: '₺', alis: 46.1, satis: 46.2, yasSn: 1 };
const DIRHEM = { id: 'AEDTRY', ad: 'Dirhem', birim: '₺', satis: 12.7, yasSn: 2820 };
const GRUPLAR = [
  { id: 'altin', ad: 'Altın', kalemler: [HAS, USD] },
  { id: 'diger', ad: 'Diğer', kalemler: [DIRHEM] },
];
const tamam = (gruplar: object = GRUPLAR): PiyasaSonucu => ({
  tur: 'tamam',
  veri: piyasaCoz(Array.isArray(gruplar) ? { gruplar } : { ...gruplar }),
});

/** Waits and answers belong to a token: with a new one, every test starts afresh. */
let sayi = 0;
let jeton: string;

async function ac() {
  const store = createAppStore({ jewelerToken: jeton });
  const { unmount } = await render(
    <AppContext value={{ store, actions: {} as AppEylemleri }}>
      <PiyasaListesi />
    </AppContext>,
  );
  return { store, kapat: unmount };
}
/** Second by second: React draws only between the steps. */
async function gecsin(sn: number) {
  for (let kalan = sn * 1000; kalan >= 0; kalan -= 1000)
    await act(() => jest.advanceTimersByTimeAsync(Math.min(kalan, 1000)));
}
/** An answer that comes when the test says so. */
function bekletilen() {
  let yanitla = (_: PiyasaSonucu) => {};
  getir.mockReturnValueOnce(new Promise((coz) => (yanitla = coz)));
  return (sonuc: PiyasaSonucu) => act(async () => yanitla(sonuc));
}

beforeEach(() => {
  jest.useFakeTimers();
  jeton = `jeton${++sayi}`;
  getir.mockReset().mockImplementation(async () => tamam());
});
afterEach(() => jest.useRealTimers());

test('asks every five seconds from start to start, also when the page was left in between', async () => {
  const yanitla = bekletilen();
  const { kapat } = await ac();
  expect(screen.getByText('Piyasa verisi yükleniyor…')).toBeTruthy();
  await gecsin(2);
  // The new list joins the request that the old one began.
  await kapat();
  const { kapat: yineKapat } = await ac();
  await gecsin(4);
  expect(getir).toHaveBeenCalledTimes(1);
  await yanitla(tamam());
  expect(screen.getByText('Canlı')).toBeTruthy();
  // It took longer than five seconds, so the next one follows at once.
  await gecsin(0);
  expect(getir).toHaveBeenCalledTimes(2);
  await gecsin(1);
  await yineKapat();
  await ac();
  expect(screen.getByText('HAS ALTIN')).toBeTruthy();
  await gecsin(3.9);
  expect(getir).toHaveBeenCalledTimes(2);
  await gecsin(0.2);
  expect(getir).toHaveBeenCalledTimes(3);
});

test('after a pull the next request comes five seconds later, not at its old time', async () => {
  await ac();
  await gecsin(3);
  await act(() => piyasaTazele());
  await gecsin(4.5);
  expect(getir).toHaveBeenCalledTimes(2);
  await gecsin(1);
  expect(getir).toHaveBeenCalledTimes(3);
});

test('asked too often: counts down, keeps quiet until then, and shows the last quotes meanwhile', async () => {
  const { kapat } = await ac();
  await gecsin(1);
  getir.mockResolvedValueOnce({ tur: 'sinir', bekleSn: 12 });
  await gecsin(4);
  expect(screen.getByText('Çok sık yenilendi; 12 sn sonra yeniden denenecek.')).toBeTruthy();
  expect(screen.getByText('HAS ALTIN')).toBeTruthy();
  await kapat();
  await ac();
  await gecsin(5);
  expect(screen.getByText('Çok sık yenilendi; 7 sn sonra yeniden denenecek.')).toBeTruthy();
  await act(() => piyasaTazele());
  await gecsin(6.9);
  expect(getir).toHaveBeenCalledTimes(2);
  const yanitla = bekletilen();
  await gecsin(1.1);
  expect(getir).toHaveBeenCalledTimes(3);
  expect(screen.getByText('Yeniden deneniyor…')).toBeTruthy();
  await yanitla(tamam());
  expect(screen.queryByText('Yeniden deneniyor…')).toBeNull();
});

test.each<[PiyasaSonucu, string]>([
  [{ tur: 'yetki', mesaj: 'Aidat ödenene kadar kapalı' }, 'Aidat ödenene kadar kapalı.'],
  [{ tur: 'oturum' }, 'Oturum süresi doldu, yeniden giriş yap.'],
  [{ tur: 'yok' }, 'Canlı piyasa henüz kullanıma açılmadı.'],
])('after the refusal %j nobody asks again until the user pulls', async (sonuc, mesaj) => {
  await ac();
  await gecsin(1);
  getir.mockResolvedValueOnce(sonuc);
  await gecsin(60);
  expect(screen.getByText(mesaj)).toBeTruthy();
  expect(screen.queryByText('HAS ALTIN')).toBeNull();
  expect(getir).toHaveBeenCalledTimes(2);
  await act(() => piyasaTazele());
  expect(screen.getByText('HAS ALTIN')).toBeTruthy();
  await gecsin(5);
  expect(getir).toHaveBeenCalledTimes(4);
});

test('without a connection the last quotes stay, never as live, and it goes on trying', async () => {
  getir.mockResolvedValueOnce({ tur: 'ag', neden: 'sunucu' });
  await ac();
  await gecsin(0);
  expect(screen.getByText('Piyasa verisi şu an alınamıyor; yeniden denenecek.')).toBeTruthy();
  await gecsin(5);
  getir.mockResolvedValue({ tur: 'ag', neden: 'baglanti' });
  await gecsin(10);
  expect(screen.getByText('Bağlantı kurulamadı; son alınan değerler gösteriliyor.')).toBeTruthy();
  expect(screen.getByLabelText('Son piyasa verisi 12 sn önce')).toBeTruthy();
  expect(screen.queryByText('Canlı')).toBeNull();
  expect(getir).toHaveBeenCalledTimes(4);
});

test('another account: the quotes go at once, the late answer for the old one is dropped', async () => {
  const { store } = await ac();
  await gecsin(1);
  const yanitla = bekletilen();
  await gecsin(4);
  const yeni = `${jeton}-yeni`;
  await act(async () => store.patch({ jewelerToken: yeni }));
  expect(screen.getByText('Piyasa verisi yükleniyor…')).toBeTruthy();
  const yeniyiYanitla = bekletilen();
  await yanitla(tamam());
  await gecsin(0);
  expect(screen.getByText('Piyasa verisi yükleniyor…')).toBeTruthy();
  expect(getir.mock.calls).toEqual([[jeton], [jeton], [yeni]]);
  await yeniyiYanitla(tamam());
  expect(screen.getByText('HAS ALTIN')).toBeTruthy();
});

test('in the background nothing is asked; on the return old quotes are not taken for live', async () => {
  await ac();
  await gecsin(1);
  await act(() => mockGorunurluk(false));
  await gecsin(600);
  expect(getir).toHaveBeenCalledTimes(1);
  const yanitla = bekletilen();
  await act(() => mockGorunurluk(true));
  expect(screen.getByText('Son veri 10 dk önce')).toBeTruthy();
  await gecsin(0);
  expect(getir).toHaveBeenCalledTimes(2);
  await yanitla(tamam());
  expect(screen.getByText('Canlı')).toBeTruthy();
});

test('a phone clock that is set back stops neither the requests nor the ageing', async () => {
  await ac();
  await gecsin(1);
  jest.setSystemTime(Date.now() - 3_600_000);
  const yanitla = bekletilen();
  await gecsin(4);
  expect(getir).toHaveBeenCalledTimes(2);
  await gecsin(60);
  expect(screen.getByText('Son veri 1 dk önce')).toBeTruthy();
  await yanitla(tamam());
});

test('each second redraws no row, a new price its own; the groups keep their order', async () => {
  await ac();
  await gecsin(4);
  jest.mocked(satirOkunusu).mockClear();
  const yeni = [
    {
      ...GRUPLAR[0],
      kalemler: [
        { ...HAS, yasSn: 1 },
        { ...USD, satis: 46.9 },
      ],
    },
    GRUPLAR[1],
  ];
  getir.mockResolvedValue(tamam(yeni));
  await gecsin(4);
  expect(screen.getByText('46,900 ₺')).toBeTruthy();
  expect(jest.mocked(satirOkunusu).mock.calls.map(([{ id }]) => id)).toEqual(['USDTRY']);
  expect(screen.getAllByRole('heading').map(({ props }) => props['aria-label'])).toEqual(['Altın']);
});

test('the miscellaneous group is closed until it is opened, and stays open for the next visit', async () => {
  const { kapat } = await ac();
  await gecsin(1);
  const baslik = () => screen.getByRole('button', { name: 'Diğer, 1 kalem' });
  expect(baslik()).toBeCollapsed();
  expect(screen.queryByText('DİRHEM')).toBeNull();
  await tap(baslik());
  expect(baslik()).toBeExpanded();
  // Its quote is older than the rest.
  expect(screen.getByLabelText(/^Dirhem: .*, bu kalemin son verisi 47 dk önce$/)).toBeTruthy();
  await kapat();
  await ac();
  expect(baslik()).toBeExpanded();
  await tap(baslik());
});

test('a group that is alone, or comes from an older server, is simply shown', async () => {
  getir.mockResolvedValueOnce(tamam([GRUPLAR[1]]));
  await ac();
  await gecsin(1);
  expect(screen.getByText('DİRHEM')).toBeTruthy();
  expect(screen.queryByRole('button')).toBeNull();
  getir.mockResolvedValueOnce(tamam({ kalemler: [HAS] }));
  await gecsin(5);
  expect(screen.getByText('HAS ALTIN')).toBeTruthy();
  expect(screen.queryByRole('heading')).toBeNull();
  getir.mockResolvedValueOnce(tamam([]));
  await gecsin(5);
  expect(screen.getByText('Piyasa verisi alınamadı.')).toBeTruthy();
});
