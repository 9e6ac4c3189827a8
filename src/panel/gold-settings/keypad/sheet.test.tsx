import { screen } from '@testing-library/react-native';
import { ornekKural } from '@/core/gold/example';
import type { KuralAlani, MilyemliId } from '@/core/gold/types';
import { goBack, tap } from '@/ui/test-screen';
import { ornekDurum, testTool } from '../provider/test-tool';
import { TusTakimiSayfasi } from './sheet';

jest.mock('@/platform/alert');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const { open, dispatch, refresh, tool } = testTool();

async function edit(id: MilyemliId, alan: KuralAlani = 'alis') {
  await open(<TusTakimiSayfasi />);
  await dispatch({ tur: 'sayfaAc', id, alan });
}

const button = (name: string) => screen.queryByRole('button', { name });
const press = async (...names: string[]) => {
  for (const name of names) await tap(screen.getByRole('button', { name }));
};
const choose = (name: string) => tap(screen.getByRole('radio', { name }));
const title = () => screen.queryByRole('heading');
const draft = () => tool().st!.taslak;

test('a typed price shows as it is typed, and "Tamam" takes it and closes', async () => {
  await edit('ceyrek');
  expect(button('Virgül')).toBeDisabled();
  await press('7', '1', '9');
  expect(button('Alış 719')).toBeSelected();
  await press('Sil', '0', '0');
  expect(screen.getByText('7.220')).toBeOnTheScreen();
  await press('Tamam');
  expect(title()).toBeNull();
  expect(draft().u.ceyrek.milyem).toBe(1.6435);
});

test('a key leaves the rest of the tool as it was drawn', async () => {
  await edit('ceyrek');
  const { st } = tool();
  await press('7');
  expect(button('Alış 7')).toBeOnTheScreen();
  expect(tool().st).toBe(st);
});

test('tabs, registers, chips and step keys each do their own', async () => {
  await edit('ata');
  await choose('Milyem');
  await press(
    '6',
    'Virgül',
    '6',
    '1',
    'Fark 300',
    'Farkı 50 lira artır',
    'Farkı 50 lira artır',
    'Farkı 50 lira azalt',
  );
  await choose('Yuvarla 100');
  expect(screen.getByRole('radio', { name: 'Yuvarla 100' })).toBeChecked();
  expect(draft().u.ata).toMatchObject({ milyem: 6.61, fark: 350, adim: 100 });
  await press('Sonraki: 22 Ayar');
  expect(title()).toHaveTextContent('22 Ayar');
  expect(screen.getByRole('radio', { name: 'Fark' })).toBeChecked();
});

test('a slipped key is held by the step panel, then by the warning; confirming keeps the sheet open', async () => {
  await edit('ceyrek');
  await press('7', '1', '5', '5', 'Tamam');
  expect(screen.getByText('7.155 yuvarlamaya oturmuyor')).toBeOnTheScreen();
  expect(button('7')).toBeNull();
  await press('7.150');
  expect(screen.getByText('90 ₺ yukarı (%1,3) · Yarım 180 ₺ yukarı')).toBeOnTheScreen();
  expect(draft()).toEqual(ornekKural());
  await press('Evet, 7.150 olsun');
  expect(button('7')).toBeOnTheScreen();
  expect(draft().u.ceyrek.milyem).toBe(1.6551);
});

test.each([
  ['7155', 'Çeyrek · yuvarlama 10 · hangisi olsun?', 'Düzelt'],
  ['7150', 'Çeyrek alış 7.060 → 7.150', 'Düzelt'],
  ['9150', 'Fiyat tek seferde %20’den fazla değişiyor', 'Düzelt'],
  ['7150', 'Yanlış tuş olabilir', 'Fark 120'],
])('%s raises "%s", and "%s" drops the value', async (keys, question, way) => {
  await edit('ceyrek');
  await press(...keys, 'Tamam');
  expect(screen.getByText(question)).toBeOnTheScreen();
  await press(way);
  expect(screen.queryByText(question)).toBeNull();
  expect(button('Alış 7.060')).toBeOnTheScreen();
  expect(draft()).toEqual(ornekKural());
});

test('a bound coin offers its source, its spread and a life of its own', async () => {
  await edit('besli');
  expect(button('Alış 142.500')).toBeDisabled();
  expect(button('Milyem bağlı')).toBeDisabled();
  expect([button('Ayrıntı'), button('Tekrar bağla'), button('7')]).toEqual([null, null, null]);

  await press('Farkı değiştir · 1.500');
  expect(screen.getByText('Alış Ata × 5 (bağlı) · yalnız fark yazılır')).toBeOnTheScreen();
  expect(screen.queryByText('Yuvarla')).toBeNull();
  await choose('Alış ₺');
  await press('Ayrı ayarla');
  expect(button('Alış 142.500')).toBeEnabled();

  await press('Tekrar bağla', 'Ayrı ayarla', 'Ayrıntı', 'Tekrar bağla · Ata × 5');
  expect(screen.getByText('28.500 × 5 = 142.500')).toBeOnTheScreen();
  await press('Ata’yı ayarla ›');
  expect(title()).toHaveTextContent('Ata');
});

test('the detail changes the base and takes the product back; "back" closes one sheet at a time', async () => {
  const REVERT = 'Bu üründeki değişikliği geri al';
  await edit('ceyrek');
  await press('Ayrıntı');
  expect(button(REVERT)).toBeNull();
  await choose('Has satış 4.340');
  await goBack();
  expect(button('Alış 7.100')).toBeOnTheScreen();

  await press('Ayrıntı', REVERT);
  expect(button('Alış 7.060')).toBeOnTheScreen();
  await press(...'7100');
  await goBack();
  expect(title()).toBeNull();
  expect(draft()).toEqual(ornekKural());
});

test('the entry outlasts a has that jumps, and one that goes missing', async () => {
  await edit('ceyrek');
  await press(...'7100');
  await refresh(ornekDurum({ kaynak: {} }));
  expect(title()).toBeNull();
  await refresh(ornekDurum({}, { alis: 4331, satis: 4349 }));
  expect(button('Alış 7.100')).toBeSelected();
  expect(screen.getByText(/^Has değişti: 4.320 \/ 4.340 → 4.330 \/ 4.350/)).toBeOnTheScreen();
});
