import { act, render, screen, within } from '@testing-library/react-native';
import { kuyumculariDonustur, trackJeweler } from '@/core/api/public';
import { sleep } from '@/core/base/async';
import { GELISTIRICI_TEL } from '@/core/settings';
import { telefonAra, whatsappAc } from '@/platform/links/links';
import { storage } from '@/platform/storage';
import { type AppDegerleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { takipleriYaz } from '../follows/follows';
import { StoreScreen } from './screen';

let mockId: string | string[];
jest.mock('expo-router', () => ({ useLocalSearchParams: () => ({ id: mockId }), useIsFocused: () => true }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/core/api/public', () => ({
  ...jest.requireActual('@/core/api/public'),
  trackJeweler: jest.fn(),
}));
jest.mock('@/platform/links/links');
jest.mock('@/platform/documents/documents', () => ({ documents: null }));
jest.mock('@/ui/picture/fonts', () => ({ useKartFontlari: () => true }));
jest.mock('../rings/use-rings', () => ({ useHikayeliKuyumcular: () => new Map() }));

const shops = (fields: object = {}) =>
  kuyumculariDonustur([
    { id: 7, active: true, name: 'ay Takı Evi', membership: 'standart', phone: '05320001122', ...fields },
  ]);
const buttons = () =>
  screen
    .getAllByRole('button')
    .map((each) => each.props.accessibilityLabel ?? within(each).getByText(/./).props.children);

async function open(
  values: Partial<AppDegerleri>,
  id: string | string[] = '7',
  rehberYenile = async () => {},
) {
  mockId = id;
  const store = createAppStore({ oturumYuklendi: true, ...values });
  await render(
    <AppContext value={{ store, actions: { rehberYenile } as never }}>
      <StoreScreen />
    </AppContext>,
  );
  await act(() => sleep(0));
  return (changes: Partial<AppDegerleri>) => act(async () => store.patch(changes));
}

beforeEach(() => jest.clearAllMocks());

test('a shop that arrives late is counted once, and only when the sessions are known', async () => {
  const change = await open({ oturumYuklendi: false }, ['7', '8'], () => new Promise(() => {}));
  expect(screen.getByLabelText('Yükleniyor')).toBeTruthy();
  await change({ shops: shops() });
  expect(screen.getByText('aT', { includeHiddenElements: true })).toBeTruthy();
  await tap(screen.getByText('Ara'));
  expect(trackJeweler).not.toHaveBeenCalled();
  await change({ oturumYuklendi: true });
  await change({ shops: [] });
  await change({ shops: shops({ address: 'Çarşı' }) });
  expect(jest.mocked(trackJeweler).mock.calls).toEqual([
    ['7', 'view'],
    ['7', 'call'],
  ]);
});

test('an id that is no number shows its shop uncounted; a call is counted before it begins', async () => {
  await open({ shops: shops({ id: 'x7' }) }, 'x7');
  await tap(screen.getByText('Ara'));
  expect(jest.mocked(trackJeweler).mock.calls).toEqual([['x7', 'call']]);
  expect(jest.mocked(trackJeweler).mock.invocationCallOrder[0]).toBeLessThan(
    jest.mocked(telefonAra).mock.invocationCallOrder[0]!,
  );
});

test.each([
  [{}, ['0532 000 11 22, ara', 'WhatsApp', 'Ara', 'Yol Tarifi']],
  [{ phone: '02120001122', instagram: 'ay' }, ['0212 000 11 22, ara', 'Ara', 'Yol Tarifi', 'Instagram']],
  [{ phone: '-', whatsapp: '05320001122' }, ['WhatsApp', 'Yol Tarifi']],
  [{ phone: '' }, ['Yol Tarifi']],
])('a member with %j offers %j', async (fields, contacts) => {
  await open({ shops: shops(fields) });
  expect(buttons()).toEqual(['Geri', 'Takip Et', 'Paylaş', ...contacts]);
  expect(screen.queryByText('Vitrin')).toBeNull();
});

test('a shop without a membership has no contacts, and can only be unfollowed', async () => {
  await storage.setMany({ tavu_takipler: '["7"]' });
  await open({ shops: shops({ membership: 'yok' }) });
  await tap(screen.getByText('Takipte'));
  await act(() => sleep(0));
  expect(buttons()).toEqual([
    'Geri',
    'Burası benim işletmem',
    'Bilgilerini biliyorum, bildir',
    'Kaydımın kaldırılmasını istiyorum',
  ]);
  await tap(screen.getByText('Bilgilerini biliyorum, bildir'));
  expect(whatsappAc).toHaveBeenCalledWith(
    GELISTIRICI_TEL,
    GELISTIRICI_TEL,
    'Merhaba, ay Takı Evi işletmesinin bilgilerini biliyorum:\n\nTelefon:\nAdres:\nÇalışma saatleri:',
  );
  expect(trackJeweler).toHaveBeenCalledTimes(1);
});

test('"Takip Et", drawn after a read that failed, does not end the follow that is stored', async () => {
  await takipleriYaz([]);
  await storage.set('tavu_takipler', '["7"]');
  jest.spyOn(storage, 'getMany').mockRejectedValueOnce(new Error('disk'));
  await open({ shops: shops() });
  await tap(screen.getByText('Takip Et'));
  await act(() => sleep(0));
  expect(screen.getByText('Takipte')).toBeTruthy();
  expect(await storage.get('tavu_takipler')).toBe('["7"]');
});

test.each([
  [{}, 'güncel fiyat'],
  [{ fiyatEski: true }, 'son fiyat'],
  [{ priceError: 'Fiyat servisine ulaşılamadı' }, 'son fiyat'],
  [{ fiyatEski: true, yayin: { durum: 'kapali', tabela: true, acilis: null } as const }, 'kapanış fiyatı'],
])('on a board with %j a live price is called %j', async (board, word) => {
  const products = [{ code: 'HAS', name: 'HAS', satis: 3000 }] as AppDegerleri['products'];
  await open({
    ...board,
    products,
    shops: shops({ products: [{ id: 1, name: 'Burma', gram: 5, baseCode: 'HAS' }] }),
  });
  expect(screen.getByText(`15.000 ₺ · ${word}`)).toBeTruthy();
});

test.each([
  [{ jeweler: { id: 8 } }, 'Mağaza yüklenemedi'],
  [{ jeweler: { id: 8 }, shops: shops() }, 'Mağazan henüz rehberde yayında değil'],
  [{ shops: shops() }, 'Bu mağaza şu an rehberde yok'],
])('a missing shop is explained: %#', async (values, title) => {
  await open(values, '8');
  expect(screen.getByText(title)).toBeTruthy();
});
