import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { setOturumDustuHandler } from '@/core/api/client';
import { getMe } from '@/core/api/jeweler';
import { jeton } from '@/shell/session/test-phone';
import { flip, onlyPiece } from '@/ui/test-screen';
import { SozlesmeYenidenOnayKarti } from '../contract/cards';
import { choose, lastAlert, press, TOKEN, testPanel, type } from '../test-panel';
import { SetupCard } from './card';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
  initialWindowMetrics: { insets: { top: 59 } },
}));
jest.mock('@/platform/alert');
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

const { requests, answer, open } = testPanel();

const contract = (surum = 3) => ({
  uyeAd: 'Işıklar',
  surum,
  ek: { paket: 'premium', listeFiyat: 15_000, indirim: 0, bedel: 15_000 },
  maddeler: [{ baslik: 'Konu', fikralar: ['Bir.'] }],
});
const APPROVE = 'Okudum, kabul ediyorum';
const approveButton = () => screen.getByRole('button', { name: APPROVE });
const turn = (name: RegExp, on = true) => flip(screen.getByLabelText(name), on);
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('sozlesme-metni'), {
    nativeEvent: { layoutMeasurement: { height: 600 }, contentOffset: { y }, contentSize: { height: 2000 } },
  });
async function fillIn(password = 'altiha') {
  await type(/en az 6/, password);
  await type(/tekrar/, password);
  await turn(/^KVKK/);
}

test('the contract is approved only at the end of a text, each time it is opened', async () => {
  await open(<SetupCard onDone={jest.fn()} />);
  await fillIn();
  await turn(/^Üyelik/);
  expect(approveButton()).toBeDisabled();
  await answer('/sozlesme-metin', { ...contract(), maddeler: [] });
  expect(approveButton()).toBeDisabled();
  await press('Sözleşme metni alınamadı. Tekrar denemek için dokun.');
  await answer('/sozlesme-metin', contract());
  expect(screen.queryByText('İndirim')).toBeNull();
  await scrollTo(1359);
  expect(approveButton()).toBeDisabled();
  await scrollTo(1360);
  await scrollTo(0);
  expect(approveButton()).toBeEnabled();

  await press('Kapat');
  await press('Kurulumu Tamamla');
  expect(lastAlert()).toMatch(/^Onay gerekli: Her iki/);
  await press(/Üyelik Sözleşmesini Oku.*15\.000\s₺\s\/\syıl/);
  expect(approveButton()).toBeDisabled();
  await fireEvent(screen.getByTestId('sozlesme-metni'), 'contentSizeChange', 390, 640);
  expect(approveButton()).toBeDisabled();
  await fireEvent(screen.getByTestId('sozlesme-metni'), 'layout', {
    nativeEvent: { layout: { height: 600 } },
  });
  expect(approveButton()).toBeEnabled();
});

test('opened from an iPhone’s sheet, the reader keeps its way out below the status bar', async () => {
  await open(<SetupCard onDone={jest.fn()} />);
  await turn(/^Üyelik/);
  const views = onlyPiece('Modal').queryAll(({ type }) => type === 'View');
  expect(views.map(({ props }) => StyleSheet.flatten(props.style)?.paddingTop)).toContain(59);
});

test('the address goes out with the new token, also when the card has gone, and may fail', async () => {
  const onDone = jest.fn();
  const { store } = await open(<SetupCard onDone={onDone} />);
  await answer('/sozlesme-metin', contract());
  await fillIn();
  await type(/adresi/, ' Çarşı 4 ');
  await turn(/^Üyelik/);
  await scrollTo(1400);
  await press(APPROVE);
  await press('Kurulumu Tamamla');
  await answer('/sozlesme-metin', contract());
  await screen.rerender(<View />);
  const renewed = jeton(1, 1, 2);
  await answer('/complete-setup', { token: renewed });
  expect(store.get().jewelerToken).toBe(renewed);
  expect(await answer('/profile', new TypeError('x'))).toMatchObject({
    token: renewed,
    body: { address: 'Çarşı 4' },
  });
  expect(lastAlert()).toMatch(/^Tamamlandı/);
  expect(onDone).toHaveBeenCalledTimes(1);
});

test.each([
  [new TypeError('x'), false, /^Tamamlandı/],
  [{ status: false, message: 'Sunucu hatası' }, false, /^Tamamlandı/],
  // The temporary password, typed as the new one, logs in also where the setup has not gone through.
  [new TypeError('x'), true, /^Olmadı: .*yeni şifren kaydedilmiş olabilir/],
])(
  'after a setup that ends in %j a login (temporary: %s) tells how it went',
  async (reply, mustChangePassword, alert) => {
    const token = jeton(1, 1, 1, 'isiklar');
    const { store } = await open(<SetupCard calisan onDone={jest.fn()} />, ({ kuyumcuGiris }) => {
      kuyumcuGiris(token, { id: 1 });
    });
    await fillIn();
    await press('Kurulumu Tamamla');
    // Another password than the one on its way must not come to stand there.
    expect(screen.getByLabelText('Yeni şifre (tekrar)').props.editable).toBe(false);
    await answer('/complete-setup', reply, { status: 500 });
    // On a return to the app the panel asks as well, with a token that may be dead by now.
    const sessionEnded = jest.fn();
    setOturumDustuHandler(sessionEnded);
    getMe(token).catch(() => {});
    await answer('/me', { status: false }, { status: 401 });
    expect(sessionEnded).not.toHaveBeenCalled();
    const renewed = jeton(1, 1, 2, 'isiklar');
    const login = await answer('/login', { token: renewed, mustChangePassword });
    expect(login.body).toEqual({ username: 'isiklar', password: 'altiha' });
    expect(lastAlert()).toMatch(alert);
    expect(store.get().jewelerToken).toBe(mustChangePassword ? token : renewed);
  },
);

test('a password that an earlier try may have saved is not called unsaved, and the next try looks for it', async () => {
  await open(<SetupCard calisan onDone={jest.fn()} />, ({ kuyumcuGiris }) => {
    kuyumcuGiris(jeton(1, 1, 1, 'isiklar'), { id: 1 });
  });
  await fillIn();
  await press('Kurulumu Tamamla');
  await answer('/complete-setup', { message: 'Bu hesabın kurulumu zaten tamamlanmış.' }, { status: 409 });
  await answer('/login', { message: 'Çok fazla hatalı giriş denendi.' }, { status: 429 });
  expect(lastAlert()).toMatch(/yeni şifren kaydedilmiş olabilir/);
  await press('Kurulumu Tamamla');
  await answer('/me', { status: false }, { status: 401 });
  await answer('/login', { token: jeton(1, 1, 2, 'isiklar') });
  expect(lastAlert()).toMatch(/^Tamamlandı/);
});

test('who types another password after a lost answer is sent to the login, and not kept on a dead card', async () => {
  const token = jeton(1, 1, 1, 'ustaoglu');
  await open(<SetupCard onDone={jest.fn()} />, ({ kuyumcuGiris }) => {
    kuyumcuGiris(token, { id: 1 });
  });
  await answer('/sozlesme-metin', contract());
  await fillIn();
  await turn(/^Üyelik/);
  await scrollTo(1400);
  await press(APPROVE);
  await press('Kurulumu Tamamla');
  await answer('/sozlesme-metin', contract());
  for (const call of ['/complete-setup', '/login']) await answer(call, new TypeError('x'));
  const sessionEnded = jest.fn();
  setOturumDustuHandler(sessionEnded);
  await fillIn('bilezik');
  await press('Kurulumu Tamamla');
  await answer('/me', { status: false }, { status: 401 });
  await answer('/login', { message: 'Hatalı şifre' }, { status: 401 });
  await answer('/sozlesme-metin', { status: false }, { status: 401 });
  expect(sessionEnded).toHaveBeenCalledWith(token);
});

test('a consent holds for the text and the fee that were read', async () => {
  await open(<SetupCard onDone={jest.fn()} />);
  await answer('/sozlesme-metin', contract());
  await fillIn();
  await turn(/^Üyelik/);
  await scrollTo(1400);
  await press(APPROVE);
  await press('Kurulumu Tamamla');
  await answer('/sozlesme-metin', new TypeError('x'));
  // Nothing was sent: no new password can hold.
  expect(lastAlert()).toMatch(/^Olmadı: Sunucuya ulaşılamadı/);
  await press('Kurulumu Tamamla');
  await answer('/sozlesme-metin', { ...contract(), ek: { ...contract().ek, bedel: 18_000 } });
  expect(lastAlert()).toMatch(/^Sözleşme güncellendi/);
  expect(screen.getByLabelText(/^Üyelik/)).not.toBeChecked();
  screen.getByText(/Üyelik Sözleşmesini Oku.*18\.000/);
  expect(requests).toHaveLength(3);
});

test.each([
  [{ calisan: true }, { kvkk: true, terms: true }],
  [{ gizli: true }, { kvkk: true }],
])('the short form %j asks for no contract and sends %j', async (props, consents) => {
  const { store } = await open(<SetupCard onDone={jest.fn()} {...props} />);
  await fillIn('beşha');
  await press('Kurulumu Tamamla');
  expect(lastAlert()).toMatch(/^Şifre kısa/);
  await fillIn();
  await press('Kurulumu Tamamla');
  await answer('/complete-setup', { status: true });
  expect(requests).toMatchObject([{ body: { newPassword: 'altiha', consents } }]);
  expect(store.get().jewelerToken).toBe(TOKEN);
});

test.each([
  [new TypeError('x'), /^Olmadı: .*yeni şifren kaydedilmiş olabilir/, 0],
  [{ message: 'KURULUMU ZATEN TAMAMLANMIŞ' }, /^Kurulum zaten tamamlanmış: Yazdığın/, 1],
  [{ message: 'Süresi doldu', code: 'GECICI_SIFRE_SURESI_DOLDU' }, /^Yeni şifre gerekli: Süresi doldu/, 0],
])('a setup that ends in %j', async (reply, alert, done) => {
  const onDone = jest.fn();
  const { store, actions } = await open(<SetupCard calisan onDone={onDone} />);
  await fillIn();
  await press('Kurulumu Tamamla');
  await answer('/complete-setup', reply, { status: 403 });
  expect(lastAlert()).toMatch(alert);
  expect(onDone).toHaveBeenCalledTimes(done);
  expect(screen.getAllByDisplayValue('altiha')).toHaveLength(2);
  if (!('code' in reply)) return;
  await act(() => void actions.kuyumcuGiris(jeton(2, 2), { name: 'Öbürü' }));
  await choose('Tamam');
  expect(store.get().kuyumcuHesaplari).toMatchObject([{ ad: 'Öbürü' }]);
});

test('a text that changed while it was read is fetched and read again', async () => {
  const onaylandi = jest.fn();
  await open(<SozlesmeYenidenOnayKarti neden="paket" onaylandi={onaylandi} />);
  expect(screen.getByText(/^Üyelik paketin değişti\./)).toBeTruthy();
  const approve = async (surum: number) => {
    await answer('/sozlesme-metin', contract(surum));
    await press(/^Sözleşmeyi Oku ve Onayla/);
    expect(approveButton()).toBeDisabled();
    await scrollTo(1400);
    await press(APPROVE);
  };
  await approve(3);
  expect(screen.getByText(/^Üyeliğin Premium’a geçti\./)).toBeTruthy();
  await answer('/sozlesme-onay', { message: 'OKURKEN GÜNCELLENDİ' }, { status: 409 });
  expect(lastAlert()).toMatch(/^Onay kaydedilmedi/);
  expect(screen.getByRole('button', { name: 'Yükleniyor…' })).toBeDisabled();
  expect(onaylandi).not.toHaveBeenCalled();
  await approve(4);
  await answer('/sozlesme-onay', new TypeError('x'));
  await answer('/me', new TypeError('x'));
  expect(lastAlert()).toMatch(/^Olmadı: .*yapılmış olabilir/);
  await press(/^Sözleşmeyi Oku ve Onayla/);
  await scrollTo(1400);
  await press(APPROVE);
  expect((await answer('/sozlesme-onay', {})).body).toEqual({ surum: 4, paket: 'premium', bedel: 15_000 });
  expect(onaylandi).toHaveBeenCalled();
});
