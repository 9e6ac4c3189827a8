import { act, fireEvent, screen } from '@testing-library/react-native';
import { choose, lastAlert, press, testPanel } from '@/panel/access/test-panel';
import { showAlert } from '@/platform/alert';
import { jeton } from '@/shell/session/test-phone';
import { KampanyaTeslimKarti } from './card';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/platform/alert');
jest.mock('@/platform/documents/documents', () => ({ documents: null }));
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

const { requests, answer, open } = testPanel();

const [LIST, CHECK, HANDOVER] = ['/kampanyalar', '/teslim-dogrula', '/teslim'];
const BUTTON = 'Ödülü teslim ettim';
const NOT_CHECKED = 'Şu an doğrulanamadı. Bağlantını kontrol edip tekrar dene.';
const OFFLINE = new TypeError('Network request failed');

const list = (fields = {}) => ({
  status: true,
  kampanyalar: [
    { id: 3, baslik: 'Güz', odul: 'Çeyrek', durum: 'bitti', kazanan: 3, teslimEdilen: 1, ...fields },
  ],
});
const prize = (teslimEdildi = false) => ({
  status: true,
  teslim: { baslik: 'Güz', odul: 'Çeyrek', kazanan: 'Işıl', teslimEdildi },
});
const refusal = (message: string) => ({ status: false, message });

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const field = () => screen.getByLabelText('Teslim kodu');
const sent = (end: string) => requests.filter(({ line }) => line.endsWith(end)).map(({ body }) => body);

async function checking() {
  const context = await open(<KampanyaTeslimKarti />);
  await answer(LIST, list());
  await fireEvent.changeText(field(), '012-345 6');
  await press('Doğrula');
  return context;
}

async function asked() {
  const context = await checking();
  await answer(CHECK, prize());
  await press(BUTTON);
  return context;
}

test.each([
  ['no campaigns', { status: true, kampanyalar: [] }, 200, []],
  ['a server without them', {}, 404, []],
  ['no network', OFFLINE, 0, []],
  ['no winners yet', list({ kazanan: 0, durum: 'aktif' }), 200, ['Tavsiye et kampanyası']],
  ['winners', list(), 200, ['Kampanya ödül teslimi']],
])('the cards of a shop with %s', async (_, body, status, titles) => {
  await open(<KampanyaTeslimKarti />);
  await answer(LIST, body, { status });
  expect(screen.queryAllByRole('heading').map(({ props }) => props.children)).toEqual(titles);
});

test('the verified code is handed over, once, whatever is typed or pressed meanwhile', async () => {
  await checking();
  expect(field().props).toMatchObject({ value: '012345', editable: false });
  expect(field().props.maxLength).toBeUndefined();
  await act(() => field().props.onChangeText('999999'));
  await act(async () => void field().props.onSubmitEditing());
  await answer(CHECK, prize());
  expect([shows('Kod geçerli'), shows('Kazanan: Işıl · Güz'), field().props.value]).toEqual([
    true,
    true,
    '012345',
  ]);

  await press(BUTTON);
  expect(lastAlert()).toBe(
    'Ödül teslim edildi olarak işaretlensin mi?: Çeyrek — Işıl. Bu işlem geri alınamaz (yalnız yönetim geri alabilir).',
  );
  await choose('Teslim ettim');
  await choose('Teslim ettim');
  await answer(HANDOVER, prize(true));
  await choose('Teslim ettim');
  expect([sent(CHECK), sent(HANDOVER)]).toEqual([[{ pin: '012345' }], [{ pin: '012345' }]]);
  expect([shows('Teslim kaydedildi ✓'), shows(BUTTON), field().props.value]).toEqual([true, false, '']);

  // The list that was asked for after the check comes last.
  await answer(LIST, list({ teslimEdilen: 2, suresiDolan: 1 }), { newest: true });
  await answer(LIST, list());
  expect([shows('Güz · Çeyrek · 2/3 teslim edildi'), shows('1 kişinin teslim süresi doldu')]).toEqual([
    true,
    true,
  ]);

  await fireEvent.changeText(field(), '12345');
  expect(shows('Teslim kaydedildi ✓')).toBe(false);
  await act(async () => fireEvent(field(), 'submitEditing'));
  expect([shows('Teslim kodu 6 hanelidir.'), sent(CHECK).length]).toEqual([true, 1]);
});

test.each([
  ['a used code', prize(true), 200, /teslim edilmiş$/, 2],
  ['a wrong code', refusal('Kod hatalı.'), 400, 'Kod hatalı.', 2],
  ['an expired code', refusal('Süre doldu.'), 410, /ödülü verme/, 2],
  ['too many tries', refusal('Çok denendi.'), 429, 'Çok denendi.', 1],
  ['a success without a prize', { status: true }, 200, NOT_CHECKED, 1],
  ['a server without the feature', {}, 404, NOT_CHECKED, 1],
  ['no network', OFFLINE, 0, NOT_CHECKED, 1],
])('%s offers no handover', async (_, body, status, text, loads) => {
  await checking();
  await answer(CHECK, body, { status });
  expect([shows(text), shows(BUTTON), field().props.value]).toEqual([true, false, '012345']);
  expect(sent(LIST)).toHaveLength(loads);
});

test('a handover whose answer is lost is looked up', async () => {
  await asked();
  await answer(LIST, OFFLINE);
  for (const lookUp of [prize(), OFFLINE]) {
    await choose('Teslim ettim');
    await answer(HANDOVER, OFFLINE);
    await answer(CHECK, lookUp);
    expect(lastAlert()).toBe('Olmadı: Şu an kaydedilemedi. Bağlantını kontrol edip tekrar dene.');
    await press(BUTTON);
  }
  await choose('Teslim ettim');
  jest.mocked(showAlert).mockClear();
  await answer(HANDOVER, OFFLINE);
  await answer(CHECK, prize(true));
  expect([shows('Teslim kaydedildi ✓'), field().props.value, lastAlert()]).toEqual([true, '', undefined]);
});

test('a refused handover is told, and the code looked up again', async () => {
  await asked();
  await choose('Teslim ettim');
  await answer(HANDOVER, refusal('Teslim edilmiş.'), { status: 409 });
  expect(lastAlert()).toBe('Olmadı: Teslim edilmiş.');
  await answer(CHECK, prize(true));
  expect([shows(/teslim edilmiş$/), shows('Kod geçerli')]).toEqual([true, false]);
});

test('a handover that came too late takes the result away', async () => {
  await asked();
  await choose('Teslim ettim');
  await answer(HANDOVER, refusal('Süre doldu.'), { status: 410 });
  expect([shows('Süre doldu.'), shows(/ödülü verme/), shows('Kod geçerli')]).toEqual([true, true, false]);
});

test('a handover that came too late is told of where its card has been left', async () => {
  await asked();
  await choose('Teslim ettim');
  await screen.unmount();
  await answer(HANDOVER, refusal('Süre doldu.'), { status: 410 });
  expect(lastAlert()).toBe('Olmadı: Süre doldu.');
});

test('nothing of a shop stays for the next account, not even its open question', async () => {
  const { actions } = await asked();
  await act(async () => void actions.kuyumcuGiris(jeton(2, 2), { id: 2, name: 'Çınaraltı' }));
  expect(screen.toJSON()).toBeNull();
  await answer(LIST, list({ baslik: 'Kış' }), { newest: true });
  await answer(LIST, list());
  await choose('Teslim ettim');
  expect([shows(/Güz/), shows(/^Kış/), field().props.value, sent(HANDOVER)]).toEqual([false, true, '', []]);
});
