import AsyncStorage from '@react-native-async-storage/async-storage';
import { palette } from '@/core/theme';
import { createAppStore } from './app-state';
import { preferences } from './preferences';

const mockTelefon = { koyu: false, degisti: () => undefined as unknown };
jest.mock('@/platform/screen/color-scheme', () => ({
  phoneIsDark: () => mockTelefon.koyu,
  onPhoneScheme: (dinleyen: () => void) => {
    mockTelefon.degisti = dinleyen;
    return () => undefined;
  },
}));

const okunsun = () => new Promise((bitti) => setTimeout(bitti, 0));
async function baslat() {
  const store = createAppStore();
  const parca = preferences(store);
  const ilkIsDark = store.get().isDark;
  parca.start();
  await okunsun();
  return { store, ilkIsDark, ...parca.actions };
}

beforeEach(async () => {
  await AsyncStorage.clear();
  mockTelefon.koyu = false;
});

test('"sistem" follows the phone from the first drawing on, a choice of one look does not', async () => {
  mockTelefon.koyu = true;
  const { store, ilkIsDark, temaAyarla } = await baslat();
  expect(ilkIsDark).toBe(true);
  mockTelefon.koyu = false;
  mockTelefon.degisti();
  expect(store.get()).toMatchObject({ isDark: false, colors: palette.light });
  temaAyarla('koyu');
  mockTelefon.degisti();
  expect(store.get()).toMatchObject({ isDark: true, colors: palette.dark, temaTercih: 'koyu' });
});

test('choices are there after a restart', async () => {
  const once = await baslat();
  once.temaAyarla('acik');
  once.temaAyarla('koyu');
  once.buyukYaziAyarla(true);
  await okunsun();
  const { store } = await baslat();
  expect(store.get()).toMatchObject({ temaTercih: 'koyu', isDark: true, buyukYazi: true });
});

test('an unknown stored look is ignored', async () => {
  await AsyncStorage.setItem('tavu_tema', 'mor');
  expect((await baslat()).store.get().temaTercih).toBe('sistem');
});
