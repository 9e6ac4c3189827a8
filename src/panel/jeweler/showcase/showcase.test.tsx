// The showcase against answers that come late, wrong or never.
import { act, screen } from '@testing-library/react-native';
import { choose, lastAlert, press, testPanel, type } from '@/panel/access/test-panel';
import { showAlert } from '@/platform/alert';
import { shareImage } from '@/ui/picture/share-image';
import { tap, touch } from '@/ui/test-screen';
import { UrunVitrini } from './showcase';
import { VitrinOzeti } from './summary';

jest.mock('expo-router', () => ({ router: {}, useIsFocused: () => true }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
jest.mock('@/ui/icon');
jest.mock('@/ui/picture/share-image');
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

afterEach(() => void jest.useRealTimers());
const { requests, answer, open } = testPanel();
const READ = 'GET /api/jeweler/products';
const ADD = 'POST /api/jeweler/products';
const LOST = new TypeError('Network request failed');

const list = (names: string, limit: number | null = 10) => ({
  products: [...names].map((name) => ({ id: name, name })),
  limit,
  acik: true,
});
const shown = () =>
  screen
    .queryAllByText(/^[A-Z]$/)
    .map(({ props }) => props.children)
    .join('');
const sent = (line: string) => requests.filter((request) => request.line.endsWith(line));
const refuse = (line: string) => answer(line, { status: false, message: 'Hayır' }, { status: 400 });

async function openWith(names: string, limit?: number | null) {
  await open(<UrunVitrini paketAdi="standart" />);
  await answer(READ, list(names, limit));
}

async function add(name: string) {
  await press('Ürün ekle');
  await type(/^Ürün adı/, name);
  await press('Ürünü Ekle');
}

test('the next story right, promised for tomorrow, is one for today after midnight', async () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-10T23:59:30+03:00') });
  const hak = { sinir: 1, kalanHak: 0, sonrakiHak: '2026-03-11T09:00:00+03:00' };
  const vitrin = { urun: null, urunEkle: () => undefined, urunEkleKapali: false };
  await open(<VitrinOzeti hikayeAcik hak={hak} {...vitrin} />);
  screen.getByText('yeni hak yarın 09:00');
  await act(async () => jest.advanceTimersByTime(60_000));
  screen.getByText('yeni hak bugün 09:00');
});

test('quick taps show at once and go out in turn; a failed one undoes only itself', async () => {
  await openWith('ABC');
  await press('C yukarı taşı');
  await press('A vitrinden gizle');
  await press('A aşağı taşı');
  expect(shown()).toBe('CAB');
  expect(requests.filter(({ line }) => line.startsWith('PUT'))).toHaveLength(0);

  // An employee has added D meanwhile.
  await answer(READ, list('ABCD'));
  expect((await answer('/sira', {})).body).toEqual({ sira: ['A', 'C', 'B', 'D'] });
  expect((await refuse('/products/A')).body).toEqual({ active: false });
  expect(lastAlert()).toBe('Olmadı: Hayır');
  screen.getByLabelText('A vitrinden gizle');
  expect(shown()).toBe('CABD');
  await answer(READ, list('ACBD'), { newest: true });
  expect((await answer('/sira', {})).body).toEqual({ sira: ['C', 'A', 'B', 'D'] });
  // This list was asked for before the last move: it is not believed, but read again.
  await answer(READ, list('ACBD'));
  expect(shown()).toBe('CABD');
  await answer(READ, list('CABDE'));
  expect(shown()).toBe('CABDE');
});

test('a failed move brings no deleted product back, and a failed read keeps the list but allows no adding', async () => {
  await openWith('ABC');
  await tap(screen.getAllByText('Sil')[0]!);
  await choose('Sil');
  await press('C yukarı taşı');
  await answer('DELETE /api/jeweler/products/A', {});
  for (let i = 0; i < 2; i++) await answer(READ, list('BC'));
  expect((await refuse('/sira')).body).toEqual({ sira: ['C', 'B'] });
  await refuse(READ);
  expect(shown()).toBe('BC');
  screen.getByText('Ürünler alınamadı — liste güncel olmayabilir. Tekrar denemek için dokun.');
  expect(screen.getByRole('button', { name: 'Ürün ekle' })).toBeDisabled();
});

test('an edit keeps the price that was saved a moment ago, and the one that an employee has set since', async () => {
  const products = (fields: object) => ({
    ...list(''),
    products: [{ id: 'A', name: 'A', iscilik: 150, ...fields }],
  });
  const edit = async (field: RegExp, text: string) => {
    await press('Düzenle');
    await type(field, text);
    await press('Değişiklikleri Kaydet');
  };
  await open(<UrunVitrini />);
  await answer(READ, products({}));
  await edit(/^İşçilik/, '900');
  await answer(READ, products({}));
  expect((await answer('/products/A', {})).body).toMatchObject({ iscilik: 900 });

  // The list after that save never comes.
  await press('Düzenle');
  screen.getByDisplayValue('900');
  await press('Vazgeç');
  await edit(/^Kısa açıklama/, 'Kutulu');
  await answer(READ, products({ iscilik: 10, iscilikTip: 'yuzde' }), { newest: true });
  expect((await answer('/products/A', {})).body).toMatchObject({
    iscilik: 10,
    iscilikTip: 'yuzde',
    description: 'Kutulu',
  });
});

test('an add without an answer is a success when the list has it, but not by an older namesake', async () => {
  await openWith('A');
  await add('A');
  await answer(ADD, LOST);
  await answer(READ, list('A'));
  expect(lastAlert()).toMatch(/^Olmadı: Sunucuya ulaşılamadı/);

  await press('Ürünü Ekle');
  await answer(READ, list('A'));
  await answer(ADD, LOST);
  await answer(READ, { products: [...list('A').products, { id: 2, name: 'A' }] });
  expect(shown()).toBe('AA');
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('when the list could not be read either, the second try changes the product that has arrived', async () => {
  await openWith('A');
  await add('B');
  await answer(ADD, LOST);
  await answer(READ, LOST);
  await type(/^Ürün adı/, 'C');
  await press('Ürünü Ekle');
  await answer(READ, list('AB'));
  expect((await answer('PUT /api/jeweler/products/B', {})).body).toMatchObject({ name: 'C' });
  expect(sent(ADD)).toHaveLength(1);
});

test('a double tap saves once, nothing is typed into a form on its way, and a slow save leaves the next one open', async () => {
  await openWith('A', null);
  await press('Ürün ekle');
  await type(/^Ürün adı/, 'B');
  const save = screen.getByRole('button', { name: 'Ürünü Ekle' });
  await act(async () => {
    touch(save);
    touch(save);
  });
  await type(/^Gram/, '8,5');
  expect(screen.queryByDisplayValue('8,5')).toBeNull();
  await press('Vazgeç');
  await press('Ürün ekle');
  await type(/^Ürün adı/, 'Sonraki');
  await answer(ADD, {});
  screen.getByDisplayValue('Sonraki');
  expect(sent(ADD)).toMatchObject([{ body: { name: 'B' } }]);
});

test('a save that ends after the tab was left and opened again shows at once', async () => {
  await openWith('A');
  await add('B');
  await screen.rerender(<UrunVitrini key="again" paketAdi="standart" />);
  await answer(READ, list('A'));
  await answer(ADD, {});
  await answer(READ, list('AB'));
  expect(shown()).toBe('AB');
});

test('a product over the limit is brought to the top, and pushes the last one out', async () => {
  await openWith('ABC', 2);
  screen.getByText('Vitrin sınırına ulaştın (2 ürün). Yeni ürün için birini silebilirsin.');
  screen.getByText(/Premium'da vitrin sınırsız/);
  await press('C en üste al, yayına girsin');
  screen.getByLabelText('B en üste al, yayına girsin');
});

test('the shared picture has the photo, also of a product that has nothing but its list of photos', async () => {
  await open(<UrunVitrini />);
  await answer(READ, { products: [{ id: 1, name: 'A', images: ['https://oda.example/a.jpg'] }] });
  await press('A ürününü paylaş');
  expect(screen.queryByText('💍')).toBeNull();
  screen.getByText('Görsel hazırlanıyor…');
});

test.each([
  ['no-sheet', 'Bu cihazda paylaşım açılamadı.'],
  ['no-picture', 'Görsel oluşturulamadı'],
] as const)('a share that ends in %s says so and stays open', async (result, text) => {
  jest.mocked(shareImage).mockResolvedValue(result);
  await openWith('A');
  await press('A ürününü paylaş');
  await press('📤 Paylaş');
  expect(lastAlert()).toBe(`Olmadı: ${text}`);
  screen.getByText('📤 Paylaş');
});
