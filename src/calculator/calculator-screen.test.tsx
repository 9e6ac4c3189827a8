import { act, render, screen } from '@testing-library/react-native';
import { sleep } from '@/core/base/async';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { shareText } from '@/platform/share';
import { storage } from '@/platform/storage';
import { type AppDegerleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap, touch } from '@/ui/test-screen';
import { acikHesap, counter } from './account/open-account';
import { bill, CEYREK, ONDORT } from './bills/fixtures';
import { ADISYON_ANAHTAR } from './bills/keys';
import { HesaplaScreen } from './calculator-screen';

jest.mock('expo-router', () => ({
  useIsFocused: () => true,
  useFocusEffect: (effect: () => void) => require('react').useEffect(effect, [effect]),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
jest.mock('@/platform/share', () => ({ shareText: jest.fn(async () => {}) }));
jest.mock('@/platform/documents/documents', () => ({ documents: null }));
jest.mock('@/shell/device/review-prompt', () => ({ degerliEylem: async () => {} }));
jest.mock('@/shell/live/rates-store', () => ({
  dovizOnYukle: () => {},
  useDoviz: () => ({ kurlar: null, elle: {}, eski: false }),
}));

const settle = () => act(() => sleep(0));
const control = (name: string | RegExp) => screen.getAllByRole(/^(button|radio)$/, { name }).at(-1)!;
async function press(...names: (string | RegExp)[]) {
  for (const name of names) await tap(control(name));
  await settle();
}
const addLine = (count = '1') => press('Çeyrek', count, /^Ekle/);
const lastAlert = () => jest.mocked(showAlert).mock.lastCall!;
const confirm = () => act(async () => void (await lastAlert()[2]?.[1]?.onPress?.()));
const stored = async () => JSON.parse((await storage.get(ADISYON_ANAHTAR)) ?? '[]');
const keep = (...bills: object[]) => storage.set(ADISYON_ANAHTAR, JSON.stringify(bills));
const fail = (call: 'getMany' | 'setMany') =>
  jest.spyOn(storage, call).mockRejectedValueOnce(new Error('disk'));

async function receiptNo() {
  await press('Makbuz');
  const no = screen.queryByText(/ · No \d{4}$/)?.props.children.slice(-4);
  await press('Kapat');
  return no;
}

async function open() {
  const jeweler = { id: 1, name: 'Işıklar' };
  const store = createAppStore({
    oturumYuklendi: true,
    kuyumcuMu: true,
    kuyumcuPanelAnahtari: 'a',
    jeweler,
    products: [CEYREK, ONDORT],
  });
  counter(store).start();
  const show = async () => {
    await render(
      <AppContext value={{ store, actions: {} as never }}>
        <HesaplaScreen />
      </AppContext>,
    );
    await settle();
  };
  await show();
  return { show, change: (changes: Partial<AppDegerleri>) => act(async () => store.patch(changes)) };
}

beforeEach(async () => {
  acikHesap('nobody', null);
  jest.clearAllMocks();
  await storage.removeMany(await storage.keys());
});

test('a receipt that lay open over night is shared with the time of its prices', async () => {
  await open();
  await addLine();
  await press('Makbuz');
  const [shown] = screen.getByText(/ · No \d{4}$/).props.children.split(' · No');
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_000);
  await press('Metin paylaş');
  clock.mockRestore();
  expect(jest.mocked(shareText).mock.lastCall?.[0]).toContain(`${shown} itibarıyladır.`);
});

/** The chamber's settings for this counter. */
function settings(record: object) {
  const reply = async () => Response.json({ status: true, ...record });
  jest.spyOn(globalThis, 'fetch').mockImplementation(reply);
}

test("a counter that is open as the chamber closes takes the shop's own prices at once", async () => {
  const { alis, code, satis } = CEYREK;
  const own = { code, kapanisSatis: satis, satis: satis + 150, kapanisAlis: alis, alis };
  settings({ fiyatTabani: 'oda' });
  const { change } = await open();
  await change({ jewelerToken: 'a' });
  await settle();
  settings({ fiyatTabani: 'kapali-makas', kapaliFiyat: { prices: [own] } });
  await change({ yayin: { durum: 'kapali', tabela: true, acilis: null } });
  await settle();
  await addLine();
  expect(screen.getByLabelText('müşteri ödeyecek: 10.950,00 lira')).toBeTruthy();
});

test('taps that come before a drawing all count; the account goes with its jeweler', async () => {
  const { change } = await open();
  await act(async () => {
    for (const name of ['Çeyrek', '1', '2', 'Ekle']) touch(control(name));
  });
  expect(screen.getByLabelText('müşteri ödeyecek: 129.600,00 lira')).toBeTruthy();
  await press('ALIŞ (bozdurma)');
  expect(screen.getByLabelText('14 Ayar')).toBeDisabled();
  await change({ kuyumcuPanelAnahtari: 'b' });
  expect(screen.getByLabelText('hesap: kalem yok')).toBeTruthy();
});

test('without a screen the account waits for its jeweler, until he logs out', async () => {
  const { change, show } = await open();
  await addLine();
  await screen.unmount();
  await show();
  expect(screen.getByLabelText('müşteri ödeyecek: 10.800,00 lira')).toBeTruthy();
  await screen.unmount();
  await change({ kuyumcuMu: false, kuyumcuPanelAnahtari: 'yok' });
  await change({ kuyumcuMu: true, kuyumcuPanelAnahtari: 'a' });
  await show();
  expect(screen.getByLabelText('hesap: kalem yok')).toBeTruthy();
});

test('after a failed read the receipt has no number, and a save loses no stored bill', async () => {
  await keep(bill(41));
  fail('getMany');
  await open();
  expect(screen.getByText('Bir sorun oluştu')).toBeTruthy();
  await addLine();
  expect(await receiptNo()).toBeUndefined();
  await press('Adisyonu kaydet');
  expect(await stored()).toMatchObject([{ makbuzNo: 42 }, { makbuzNo: 41 }]);
  expect(screen.queryByText('Tekrar dene')).toBeNull();
});

test('a failed save keeps account and number; a slow one saves once and spares a newer line', async () => {
  await open();
  await addLine();
  fail('setMany');
  await press('Adisyonu kaydet');
  expect(lastAlert()).toEqual(['Olmadı', YAZILAMADI]);
  expect(screen.queryByText('Adisyon kaydedildi ✓')).toBeNull();
  const { setMany } = storage;
  let write = () => {};
  jest.spyOn(storage, 'setMany').mockImplementationOnce(
    (entries) =>
      new Promise((done) => {
        write = () => done(setMany(entries));
      }),
  );
  await press('Adisyonu kaydet', 'Adisyonu kaydet', '3', /^Ekle/);
  write();
  await settle();
  expect(await stored()).toMatchObject([{ makbuzNo: 1, net: 10_800 }]);
  expect(screen.getByText('Adisyon kaydedildi ✓')).toBeTruthy();
  expect(screen.getByLabelText('müşteri ödeyecek: 32.400,00 lira')).toBeTruthy();
});

test('clearing moves the number only after a share, even when that cannot be written', async () => {
  await open();
  await addLine();
  await press('Tüm kalemleri sil');
  await confirm();
  await addLine();
  expect(await receiptNo()).toBe('0001');
  await press('Makbuz', 'Metin paylaş', 'Kapat', 'Tüm kalemleri sil');
  fail('setMany');
  await confirm();
  await addLine();
  await press('Adisyonu kaydet');
  expect(await stored()).toMatchObject([{ makbuzNo: 2 }]);
});

test('a damaged bill opens, shares no day, and stays until its deletion is written', async () => {
  await keep({ makbuzNo: 7, zaman: 'dün', net: -5, ozet: {}, kalemler: [1], detay: 3 });
  await open();
  await press('Bugünkü ciron: 0,00 lira, bugün kayıt yok', 'Tarihi okunamadı gün sonu özetini paylaş');
  expect(screen.getByText('Bu gün için kayıtlı adisyon yok')).toBeTruthy();
  expect(shareText).not.toHaveBeenCalled();
  await press('makbuz 7: eksi 5,00 lira');
  expect(screen.getByLabelText('Özet: yok')).toBeTruthy();
  await press('Makbuz');
  expect(screen.getByText('Kalem ayrıntısı saklanmamış')).toBeTruthy();
  expect(screen.getByText('MÜŞTERİYE ÖDENECEK')).toBeTruthy();
  await press('Kapat', 'Adisyonu sil');
  expect(lastAlert()[1]).toBe('No 7 · −5,00 ₺\nBu kayıt geri alınamaz.');
  fail('setMany');
  await confirm();
  expect(lastAlert()[0]).toBe('Olmadı');
  await press('Adisyonu sil');
  await confirm();
  expect([await stored(), screen.queryByText('BUGÜNKÜ CİRON')]).toEqual([[], null]);
});

test('the turnover starts again at midnight', async () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 23, 59, 50), advanceTimers: true });
  await keep(bill(1));
  await open();
  expect(screen.getByText('1 adisyon')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(screen.getByText('Bugün kayıt yok')).toBeTruthy();
  jest.useRealTimers();
});
