import { router } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { DeviceEventEmitter, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sample } from '@/core/goldday/sample';
import { AltinGunuYonlendirme } from '@/goldday/gold-day-link';
import { GunlerScreen } from '@/goldday/gold-day-screen';
import { documents } from '@/platform/documents/documents';
import type { DocumentData } from '@/platform/documents/documents.types';
import { storage } from '@/platform/storage';
import { SayfaBulunamadi } from '@/shell/frame/not-found';
import { RootStack } from '@/shell/frame/root-stack';
import { TabsLayout } from '@/shell/frame/tabs-layout';
import { GUNLER_ANAHTARI } from '@/shell/goldday/list';
import { sekmeyeGit } from '@/shell/navigation/stacked-screens';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';

jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: { version: '2.0.0', extra: { router: { sitemap: false } } } },
}));
jest.mock('@/platform/notifications/notification-taps', () => ({
  notificationTaps: { launchTap: async () => null, listen: () => () => undefined },
}));
jest.mock('@/shell/navigation/due-screen', () => ({ openDueScreen: () => undefined }));
jest.mock('@/platform/documents/documents', () => ({
  documents: { listen: jest.fn(() => () => undefined) },
}));

const ekran = (ad: string) => () => <Text>{ad}</Text>;
const UstKenar = () => <Text>üst kenar {useSafeAreaInsets().top}</Text>;
const DIGERLERI = [
  ...['giris', 'gecmis', 'taki', 'hikaye-paylas', 'zekat', 'ne-alirim', 'tavsiye', 'tanitim', 'yenilikler'],
  ...['tanitim-video', 'hikaye', 'doviz/[kod]', 'urun/[code]', 'magaza/[id]', '(tabs)/rehber'],
  ...['(tabs)/index', '(tabs)/hesapla', '(tabs)/ayarlar'],
];

async function baslat(initialUrl: string, degerler: Partial<AppDegerleri> = {}) {
  const store = createAppStore(degerler);
  const uygulama = await renderRouter(
    {
      _layout: {
        unstable_settings: { anchor: '(tabs)' },
        default: () => (
          <AppContext value={{ store, actions: {} as AppEylemleri }}>
            <RootStack />
          </AppContext>
        ),
      },
      '(tabs)/_layout': TabsLayout,
      '(tabs)/gunler': GunlerScreen,
      '+not-found': SayfaBulunamadi,
      'altin-gunu': AltinGunuYonlendirme,
      ...Object.fromEntries(DIGERLERI.map((ad) => [ad, ekran(ad)])),
      'urun/[code]': UstKenar,
      'magaza/[id]': UstKenar,
    },
    { initialUrl },
  );
  return {
    store,
    adres: () => uygulama.getPathnameWithParams(),
    yigin: () => uygulama.getRouterState()?.routes[0]?.state?.routes ?? [],
  };
}
const gec = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('selecting a tab closes what lies over the tabs and keeps the one tab group', async () => {
  const { adres, yigin } = await baslat('/urun/CEYREK');
  await act(() => sekmeyeGit('/hesapla'));
  expect(adres()).toBe('/hesapla');
  const sekmeler = yigin()[0]?.key;
  await act(() => sekmeyeGit('/ayarlar'));
  await act(() => router.push('/magaza/7'));
  await act(() => router.push('/urun/CEYREK'));
  await act(() => sekmeyeGit('/?sekme=doviz'));
  expect(adres()).toBe('/?sekme=doviz');
  expect(yigin().map(({ key }) => key)).toEqual([sekmeler]);
});

test('a sheet has edges of its own, a whole screen those of the window', async () => {
  await baslat('/urun/CEYREK');
  const frame = { x: 0, y: 0, width: 390, height: 780 };
  await fireEvent(screen.getByText('üst kenar 0'), 'insetsChange', {
    nativeEvent: { frame, insets: { top: 7, bottom: 34, left: 0, right: 0 } },
  });
  expect(screen.getByText('üst kenar 7')).toBeTruthy();
  await act(() => router.push('/magaza/7'));
  expect(screen.getByText('üst kenar 0')).toBeTruthy();
});

test('in jeweler mode the bar has four tabs, and it leaves while the keyboard shows', async () => {
  const { store, adres } = await baslat('/');
  const adlar = () => screen.getAllByRole('tab').map((sekme) => sekme.props.accessibilityLabel);
  expect(adlar()).toEqual(['Fiyatlar', 'Kuyumcular', 'Altın Günü', 'Birikimim', 'Ayarlar']);
  await act(() => store.patch({ kuyumcuMu: true }));
  expect(adlar()).toEqual(['Fiyatlar', 'Kuyumcular', 'Hızlı Hesap', 'Ayarlar']);
  await tap(screen.getByLabelText('Hızlı Hesap'));
  await gec(0);
  expect(adres()).toBe('/hesapla');
  expect(screen.getByRole('tab', { selected: true }).props.accessibilityLabel).toBe('Hızlı Hesap');

  await act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(screen.queryAllByRole('tab')).toEqual([]);
  await act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(adlar()).toHaveLength(4);
});

describe('a path that leads nowhere', () => {
  test('from outside, goes to the prices after five seconds', async () => {
    const { adres, yigin } = await baslat('/yok');
    expect(screen.getByText('Fiyatlara dön')).toBeTruthy();
    await gec(4999);
    expect(adres()).toBe('/yok');
    await gec(1);
    expect(adres()).toBe('/');
    expect(yigin()).toHaveLength(1);
  });

  test('over another screen, goes back there; its time stands still while something lies above it', async () => {
    const { adres } = await baslat('/magaza/7');
    await act(() => router.push('/yok'));
    await gec(3000);
    await act(() => router.push('/giris'));
    await gec(9000);
    expect(adres()).toBe('/giris');
    await act(() => router.back());
    await gec(3000);
    await tap(screen.getByText('Geri dön'));
    await gec(0);
    expect(adres()).toBe('/magaza/7');
  });

  test('the return address of the map page leaves unseen', async () => {
    const { adres } = await baslat('/magaza/7');
    await act(() => router.push('/konum/'));
    expect(screen.queryByText('Sayfa bulunamadı')).toBeNull();
    await gec(0);
    expect(adres()).toBe('/magaza/7');
  });
});

test('a gold-day link moves on to its tab, but lies over any other screen as a sheet', async () => {
  const groups = [sample({ id: 'a-b_C9', ad: 'Kuzenler' }), sample({ id: 'd', ad: 'Komşular' })];
  await storage.set(GUNLER_ANAHTARI, JSON.stringify(groups));
  const shown = () =>
    screen.getByRole('heading', { name: /^(Kuzenler|Komşular|Altın Günü)$/ }).props.children;
  const { adres, yigin } = await baslat('/');
  await act(() => router.push('/altin-gunu?grup=a-b_C9&katil='));
  await gec(0);
  expect([adres(), shown()]).toEqual(['/gunler', 'Kuzenler']);
  expect(yigin()).toHaveLength(1);
  await act(() => router.push('/magaza/7'));
  await act(() => router.push('/altin-gunu?grup=d'));
  await gec(0);
  expect([adres(), shown()]).toEqual(['/altin-gunu', 'Komşular']);
  await tap(screen.getByLabelText('Kapat'));
  await gec(0);
  expect(adres()).toBe('/magaza/7');
});

describe('the update gate', () => {
  const ayarla = async (ayar: DocumentData) => {
    const dinle = jest.mocked(documents!.listen).mock.lastCall!;
    expect(dinle[0]).toBe('app/config');
    await act(() => dinle[1](ayar));
  };

  test('blocks a version below the minimum and closes every sheet, also one opened later', async () => {
    const { yigin, store } = await baslat('/urun/CEYREK');
    await ayarla({ minVersion: '2.0.1', guncellemeNotu: 'Fiyatlar değişti.' });
    await gec(0);
    expect(screen.getByText('Güncelleme gerekli')).toBeTruthy();
    expect(screen.getByText('Fiyatlar değişti.')).toBeTruthy();
    expect(screen.getByText('Yüklü sürüm 2.0.0')).toBeTruthy();
    expect(yigin()).toHaveLength(1);
    await act(() => router.push('/magaza/7'));
    await gec(0);
    expect(yigin()).toHaveLength(1);
    await act(() => store.patch({ adminToken: 'j' }));
    expect(screen.getByText('Yeni sürüm var')).toBeTruthy();
  });

  test('offers a newer version once in a run', async () => {
    await baslat('/');
    await ayarla({ minVersion: '2.0', latestVersion: '2.0.10' });
    await tap(screen.getByText('Sonra'));
    await ayarla({ latestVersion: '3' });
    expect(screen.queryByText('Yeni sürüm var')).toBeNull();
  });
});
