import { act, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { kuyumculariDonustur } from '@/core/api/public';
import { sleep } from '@/core/base/async';
import { storage } from '@/platform/storage';
import { type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { onlyPiece, tap } from '@/ui/test-screen';
import { RehberScreen } from './directory-screen';

const mockReturns = new Set<() => void>();
jest.mock('expo-router', () => ({ router: { navigate: jest.fn() }, useIsFocused: () => true }));
jest.mock('@/shell/frame/tab-bar', () => ({ useAltBarPayi: () => 66 }));
jest.mock('./rings/use-rings', () => ({
  useHikayeliKuyumcular: () =>
    new Map([
      ['1', false],
      ['2', true],
    ]),
}));
jest.mock('@/platform/documents/documents', () => ({
  documents: { listen: (_: string, onData: (data: object) => void) => onData({ sayilar: { 1: 3, 2: 2 } }) },
}));
jest.mock('@/platform/lifecycle/app-state', () => ({
  onReturn: (listener: () => void) => {
    mockReturns.add(listener);
    return () => mockReturns.delete(listener);
  },
}));

const SHOPS = kuyumculariDonustur(
  [
    {
      id: 1,
      name: ' inci',
      address: 'Çarşı',
      membership: 'premium',
      featured: true,
      workHours: '09:00-19:00',
    },
    { id: 2, name: 'Ada', address: 'İskele', membership: 'standart' },
    { id: 3, name: 'Ege', membership: 'yok', geciciKapali: { bas: '2026-01-12', bit: '2026-01-12' } },
  ].map((shop) => ({ ...shop, active: true })),
);
const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const cards = () => screen.getAllByTestId('shop-card');

async function open(shops = SHOPS) {
  const store = createAppStore();
  store.patch({ shops });
  const rehberYenile = jest.fn(() => new Promise<void>((done) => setTimeout(done, 1000)));
  await render(
    <AppContext value={{ store, actions: { rehberYenile } as unknown as AppEylemleri }}>
      <RehberScreen />
    </AppContext>,
  );
  await pass();
  return rehberYenile;
}

beforeEach(() => jest.useFakeTimers({ now: Date.parse('2026-01-12T08:59:30+03:00') }));
afterEach(() => jest.useRealTimers());

test('cards say what is known, and flip at the whole minute and on return to the app', async () => {
  await open();
  expect(cards()[0]).toHaveTextContent(/İ inciPREMIUMKapalıÇarşı· 3 takipçi/);
  expect(cards()[1]).toHaveTextContent(/AdaÜYEİskele[^·]*$/);
  expect(cards()[2]).toHaveTextContent(/EgeKapalı/);
  expect(screen.getAllByLabelText('yeni hikâye')).toHaveLength(1);
  await pass(30_050);
  expect(cards()[0]).toHaveTextContent(/Açık/);
  jest.setSystemTime(Date.parse('2026-01-12T19:00:10+03:00'));
  await act(() => mockReturns.forEach((listener) => void listener()));
  expect(cards()[0]).toHaveTextContent(/Kapalı/);

  await tap(screen.getByText('Ada'));
  await tap(screen.getByLabelText('Ege mağazasını aç'));
  expect(jest.mocked(router.navigate).mock.calls).toEqual(
    ['2', '3'].map((id) => [{ pathname: '/magaza/[id]', params: { id } }]),
  );
});

test('a follow shows at once and flips back when it was not stored; a non-member can only be let go', async () => {
  await storage.set('tavu_takipler', '["3"]');
  await open();
  jest
    .spyOn(storage, 'setMany')
    .mockImplementationOnce(() => sleep(0).then(() => Promise.reject(new Error('disk'))));
  await tap(screen.getByLabelText('Ada, takip et'));
  expect(screen.getByLabelText('Ada, takipten çık')).toBeSelected();
  await pass();
  expect(screen.getByLabelText('Ada, takip et')).not.toBeSelected();

  await tap(screen.getByLabelText('Ege, takipten çık'));
  await pass();
  expect(screen.queryByLabelText(/^Ege, takip/)).toBeNull();
});

test('an empty directory is awaited, then explained, and pulled for again', async () => {
  const rehberYenile = await open([]);
  expect(screen.getByLabelText('Kuyumcular yükleniyor')).toBeTruthy();
  await pass(1000);
  expect(screen.getByText(/^Kuyumcu listesi yüklenemedi\./)).toBeTruthy();
  const control = () => onlyPiece('RCTRefreshControl').props;
  await act(() => void control().onRefresh());
  expect(control().refreshing).toBe(true);
  await pass(1000);
  expect([control().refreshing, rehberYenile.mock.calls.length]).toEqual([false, 2]);
});
