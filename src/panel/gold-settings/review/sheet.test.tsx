import { screen, within } from '@testing-library/react-native';
import { ORNEK_HAM, ornekKural } from '@/core/gold/example';
import { hesapTablosu } from '@/core/gold/pricing';
import { press } from '@/panel/access/test-panel';
import { goBack } from '@/ui/test-screen';
import { ornekDurum, testTool } from '../provider/test-tool';
import { GozdenGecirSayfasi } from './sheet';

jest.mock('@/platform/alert');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const { agree, answer, answerStatus, dispatch, open, refresh, tool } = testTool();
const SAVE = 'POST /api/admin/altin-ayar';
const PUBLISHED = hesapTablosu(ornekKural(), ORNEK_HAM);
const RECOMPUTE = 'Güncel has fiyatıyla yeniden hesapla';
const row = (name: string) => within(screen.getByLabelText(name));
const mainButton = () => screen.getAllByRole('button').at(-1)!;

/** Ata goes up by so many steps of 50 lira, and Beşli with it. */
async function review(steps: number, durum = ornekDurum()) {
  await open(<GozdenGecirSayfasi />, { durum });
  await dispatch(...Array(steps).fill({ tur: 'adimAt', id: 'ata', yon: 1 }), { tur: 'gozdenAc' });
}

test("old and new prices stand side by side, and beside the chamber's while its list is on air", async () => {
  await review(1, ornekDurum({ mod: 'oda', oda: { var: true, liste: PUBLISHED } }));
  for (const text of ['28.550', '28.500 +50', '28.850', '28.800 +50'])
    expect(row('Ata').getByText(text)).toBeTruthy();
  expect(row('14 Ayar').getByText('yazı')).toBeTruthy();
  expect(row('Çeyrek').getByText('aynı')).toBeTruthy();
  expect(screen.getByText('ODA ±')).toBeTruthy();
  await agree();
  expect(screen.getByRole('button', { name: /^Kaydet/ })).toBeEnabled();
});

// By hand: 6.6 × 4320 is 28.512, and one step of 50 above 28.500 is 28.550.
const OLDER = { alis: 4121.37, satis: 4138.9 };
test.each([
  [
    'a typed has, with the live one beside it',
    { mod: 'manuel', kaynak: { ham: OLDER, manuel: { hasAlis: ORNEK_HAM.alis, hasSatis: ORNEK_HAM.satis } } },
  ],
  [
    'the live has, with an older one that the threshold once held',
    { kaynak: { ham: ORNEK_HAM, hamEsikli: OLDER, esikOrani: 0 } },
  ],
])('what is shown, checked and sent is priced by %s', async (_, more) => {
  await review(1, ornekDurum(more));
  for (const text of ['28.550', '28.500 +50']) expect(row('Ata').getByText(text)).toBeTruthy();
  expect((await agree()).body).toMatchObject({ ham: ORNEK_HAM });
  await press(/^Yayına Al/);
  expect((await answer(SAVE, {}, { status: 400 })).body).toMatchObject({ ham: ORNEK_HAM });
});

test('one press sends a big change, and the sheet stays until the answer can be read', async () => {
  await review(7);
  await agree();
  expect(screen.queryByText('ODA ±')).toBeNull();
  expect(screen.getAllByText('büyük değişiklik')).toHaveLength(2);
  expect(mainButton()).toHaveStyle({ backgroundColor: '#a3352a' });
  await press(mainButton().props.accessibilityLabel);
  await press('Geri dön');
  await press('Kapat');
  await goBack();
  const { body } = await answer(SAVE, { code: 'GUNLUK_SINIR', message: 'Bugünlük yeter.' }, { status: 400 });
  expect(body).toMatchObject({ buyukOnay: ['ata', 'besli'] });
  expect(screen.getByText('Bugünlük yeter.')).toBeTruthy();
  expect(mainButton()).toBeDisabled();
  await press('Geri dön');
  expect(tool().st?.gozden).toBe(false);
});

test('a has that moved only before rounding is offered once the server disagrees', async () => {
  await review(1);
  const ham = { ...ORNEK_HAM, alis: 4321.9 };
  await refresh(ornekDurum({}, ham));
  expect(screen.queryByText(RECOMPUTE)).toBeNull();
  await agree({ tablo: PUBLISHED });
  expect(mainButton()).toBeDisabled();
  await press(RECOMPUTE);
  expect((await agree()).body).toMatchObject({ ham });
  expect(mainButton()).toBeEnabled();
});

test('overtaken by a colleague, the sheet stays busy until his list and the reason are there', async () => {
  await review(1);
  await agree();
  await press(/^Yayına Al/);
  await answer(SAVE, { code: 'SURUM_DEGISTI' }, { status: 409 });
  expect(mainButton()).toBeDisabled();
  await press('Geri dön');
  await answerStatus(ornekDurum({ _surum: 's2' }));
  expect(screen.getByText(/^Liste bu arada değişti/)).toBeTruthy();
  await agree();
  expect(mainButton()).toBeEnabled();
});
