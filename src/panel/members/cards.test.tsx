import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { VARSAYILAN } from '@/core/members/packages';
import { choose, lastAlert, press, testPanel } from '@/panel/access/test-panel';
import { jeton } from '@/shell/session/test-phone';
import type { AppContextValue } from '@/shell/state/use-app';
import { flip, tap } from '@/ui/test-screen';
import { UyelikYonetimi } from './list/list';
import { listeFiyatYaz, listeFiyatYukle } from './prices/store';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock('@/platform/alert');

const { open, answer, requests } = testPanel();
const [LIST, SETTINGS, PRICES] = ['GET /api/admin/jewelers', '/paket-ayarlari', '/liste-fiyat'];
const jewelers = [
  { id: 1, name: 'Işık', membership: 'premium', sortOrder: 1 },
  { id: 2, name: 'İnci', membership: 'premium', sortOrder: 2 },
  { id: 3, name: 'Sedef', membership: 'standart' },
];
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const writes = () => requests.filter(({ line }) => line.startsWith('PUT')).map(({ body }) => body);
const openCard = (index: number) => tap(screen.getAllByText(/● rehberde/)[index]!);
const premium = () => screen.getAllByRole('radio', { name: '★ Premium' })[1]!;
const LOST = new TypeError('Network request failed');
let sessions = 0;

/** A renewal first looks whether the end date is still the one on the screen. */
async function renew(id: number) {
  await press('+1 yıl');
  await answer(LIST, { jewelers }, { newest: true });
  return () => answer(`/${id}/renew`, {});
}

async function openList(role = 'superadmin') {
  const app = await open(<UyelikYonetimi />, (actions) => {
    actions.setAdminToken(jeton(9, ++sessions));
    actions.setAdminInfo({ id: 9, role });
  });
  await answer(LIST, { jewelers });
  if (role === 'superadmin') await answer(SETTINGS, { ayar: VARSAYILAN });
  return app;
}

test('a renewal stays locked until the newest read is in, also after the card was closed', async () => {
  await openList('admin');
  expect(screen.queryByText(/Panele Gir|Paket ayarları/)).toBeNull();
  await openCard(0);
  await (await renew(1))();
  await openCard(1);
  await (await renew(2))();
  await openCard(0);
  await answer(LIST, { jewelers });
  expect(button('+30 gün')).toBeDisabled();
  expect(button('+1 yıl')).toBeBusy();
  await answer(LIST, { jewelers });
  expect(button('+1 yıl')).toBeEnabled();
});

test('a renewal that ends after the tab was left and opened again unlocks only with its new end date', async () => {
  await openList('admin');
  await openCard(0);
  const renewed = await renew(1);
  await screen.rerender(<UyelikYonetimi key="again" />);
  await answer(LIST, { jewelers });
  await openCard(0);
  await renewed();
  expect(button('+1 yıl')).toBeDisabled();
  await answer(LIST, { jewelers: [{ ...jewelers[0], membershipExpiresAt: '2099-06-15T12:00:00Z' }] });
  expect(screen.getByText(/^Bitiş: 1\d Haz 2099/)).toBeOnTheScreen();
  expect(button('+1 yıl')).toBeEnabled();
});

test('"+30 gün" brings back a premium that the server has set to "inactive"; others get their end alone', async () => {
  const ended = { ...jewelers[0], membershipStatus: 'inactive', membershipExpiresAt: '2020-06-15T12:00:00Z' };
  const membershipExpiresAt = expect.any(String);
  await openList();
  await openCard(0);
  await press('+30 gün');
  await answer(LIST, { jewelers });
  expect((await answer('/jewelers/1', {})).body).toEqual({ membershipExpiresAt });
  await answer(LIST, { jewelers: [ended] });
  await press('+30 gün');
  await answer(LIST, { jewelers: [ended] });
  expect((await answer('/jewelers/1', {})).body).toEqual({ membershipExpiresAt, membershipStatus: 'active' });
});

test.each([
  ['a year that another admin has sold', 365, true],
  ['its own end', 30, false],
])("a lost '+30 gün', and then %s in the list", async (_, days, fails) => {
  await openList('admin');
  await openCard(0);
  await press('+30 gün');
  await answer(LIST, { jewelers });
  await answer('/jewelers/1', LOST);
  const membershipExpiresAt = new Date(Date.now() + days * 86_400_000).toISOString();
  await answer(LIST, { jewelers: [{ ...jewelers[0], membershipExpiresAt }] });
  expect(Boolean(lastAlert()?.startsWith('Olmadı'))).toBe(fails);
});

test('time that another admin has sold meanwhile is not written over', async () => {
  await openList();
  await openCard(2);
  for (const control of ['+30 gün', '+1 yıl']) {
    await press(control);
    await answer(LIST, { jewelers: [{ ...jewelers[2], membershipExpiresAt: '2099-06-15T12:00:00Z' }] });
    expect(lastAlert()).toMatch(/^Olmadı: Kayıt bu arada değişmiş; değişikliğin kaydedilmedi/);
    await answer(LIST, { jewelers });
  }
  // What could not be compared was not sent, and the other's year is not this one.
  await press('+1 yıl');
  await answer(LIST, LOST);
  expect(lastAlert()).toMatch(/^Olmadı: Sunucuya ulaşılamadı; değişikliğin kaydedilmedi/);
  expect(writes()).toEqual([]);
});

test('extras that wait to be saved outlast a new read of the list, but not what another admin has sold', async () => {
  await openList();
  await openCard(0);
  const member = { ...jewelers[0], paketDurum: { ad: 'premium' } };
  const reread = async () => {
    await (await renew(1))();
    await answer(LIST, { jewelers: [member] });
  };
  await reread();
  await press('Ekstra Vitrin artır');
  await reread();
  await press('Kaydet');
  for (const _ of ['the look before the write', 'the list after it'])
    await answer(LIST, { jewelers: [{ ...member, ekstraVitrin: 10 }] });
  expect(lastAlert()).toMatch(/^Olmadı: Kayıt bu arada değişmiş/);
  expect(screen.queryByRole('button', { name: 'Kaydet' })).toBeNull();
});

test('a step of the order waits for all its writes, and the next for the list', async () => {
  await openList();
  await openCard(1);
  await press('İnci yukarı');
  await answer(LIST, { jewelers });
  await answer('/jewelers/2', { message: 'Olmaz' }, { status: 409 });
  expect(lastAlert()).toBeUndefined();
  await answer('/jewelers/1', {});
  expect(lastAlert()).toBe('Olmadı: Olmaz');
  await openCard(0);
  expect(button('Işık aşağı')).toBeDisabled();
  await answer(LIST, { jewelers });
  expect(button('Işık aşağı')).toBeEnabled();
});

test('no limit is written unchecked, and a save without an answer is read back', async () => {
  await openList();
  await press('Paket ayarları');
  const lower = () => screen.getAllByRole('button', { name: 'Vitrin ürünü azalt' })[0]!;
  await tap(lower());
  await press('Kaydet');
  expect(lower()).toBeDisabled();
  await answer(SETTINGS, {});
  expect(lastAlert()).toBe('Olmadı: Paket ayarları kaydedilemedi');
  await press('Kaydet');
  await answer(SETTINGS, { ayar: VARSAYILAN, etkilenen: [] });
  await answer(SETTINGS, LOST);
  const body = { standart: { vitrin: 5 } };
  expect(writes()).toEqual([{ ...body, onizle: true }, { ...body, onizle: true }, body]);
  await answer(`GET /api/admin${SETTINGS}`, { ayar: body });
  expect(button('Kaydet')).toBeDisabled();
});

test('limits whose save got no answer are read again before they are called as they were', async () => {
  await openList();
  await press('Paket ayarları');
  await tap(screen.getAllByRole('button', { name: 'Vitrin ürünü azalt' })[0]!);
  await press('Kaydet');
  await answer(SETTINGS, { ayar: VARSAYILAN, etkilenen: [] });
  for (const _ of ['the save', 'the look whether it went through']) await answer(SETTINGS, LOST);
  await press('Geri al');
  await answer(`GET /api/admin${SETTINGS}`, { ayar: { standart: { vitrin: 5 } } });
  // The premium employees' limit is 5, too.
  expect(screen.getAllByText('5')).toHaveLength(2);
});

test('a read begun before a price was saved does not bring the old one back', async () => {
  await openList();
  await act(async () => {
    void listeFiyatYukle('t');
    void listeFiyatYaz('t', { standart: 7500 });
  });
  await answer(PRICES, { listeFiyat: { standart: 7500 } }, { newest: true });
  await answer(PRICES, { listeFiyat: { standart: 6000 } });
  expect(screen.getByText('7.500 ₺')).toBeOnTheScreen();
});

test('two presses on premium offer one push, and one without an answer is not to be sent again', async () => {
  await openList();
  await openCard(2);
  await tap(premium());
  expect(premium()).toBeBusy();
  await tap(premium());
  await answer(LIST, { jewelers });
  expect(writes()).toHaveLength(1);
  await answer('/jewelers/3', {});
  await answer(LIST, { jewelers });
  await choose('Gönder');
  const { body } = await answer('/yonetim', LOST);
  expect(body).toMatchObject({ islem: 'bildirimGonder', yol: '/magaza/3' });
  expect(lastAlert()).toMatch(/^Olmadı: Bildirim için sunucudan yanıt gelmedi/);
});

test('a password reset without an answer says that the old password may be gone', async () => {
  await openList();
  await press('Şifre: Sedef');
  await choose('Sıfırla');
  await answer('/3/reset-password', LOST);
  expect(lastAlert()).toMatch(/eski şifre geçersiz olmuş olabilir/);
});

test('a price that this admin has not touched is not sent', async () => {
  await openList();
  await press('Liste fiyatını düzenle');
  await fireEvent.changeText(screen.getByLabelText(/^Premium yıllık/), '17500');
  await act(async () => void listeFiyatYukle('t'));
  await answer(PRICES, { listeFiyat: { standart: 7000, premium: 15_000 } });
  await press('Liste fiyatını kaydet');
  expect(writes()).toEqual([{ premium: 17_500 }]);
});

test('a price with a zero too many, whose save got no answer, can be taken back', async () => {
  await openList();
  await press('Liste fiyatını düzenle');
  const premium = () => screen.getByLabelText(/^Premium yıllık/);
  await fireEvent.changeText(premium(), '150000');
  await press('Liste fiyatını kaydet');
  for (const _ of ['the save', 'the look whether it went through']) await answer(PRICES, LOST);
  await fireEvent.changeText(premium(), '15000');
  await press('Liste fiyatını kaydet');
  expect(writes()).toEqual([{ premium: 150_000 }, { premium: 15_000 }]);
});

test('a price that was refused after its tab was left is told of', async () => {
  await openList();
  await press('Liste fiyatını düzenle');
  await fireEvent.changeText(screen.getByLabelText(/^Premium yıllık/), '17500');
  await press('Liste fiyatını kaydet');
  await screen.unmount();
  await answer(PRICES, { message: 'Tavanı aşıyor' }, { status: 400 });
  expect(lastAlert()).toBe('Liste fiyatı: Tavanı aşıyor');
});

test('a strip whose switch got no answer stands as the chamber tells', async () => {
  const { store } = await openList();
  const strip = () => screen.getByLabelText('Öne çıkanlar şeridi');
  await flip(strip(), false);
  await answer('/mobil-ayar', LOST);
  expect(lastAlert()).toMatch(/yapılmış olabilir/);
  await act(() => store.patch({ odaInfo: { mobil: { oneCikanSerit: false } } }));
  expect(strip().props.value).toBe(false);
});

test.each([
  ['logged out', ({ actions }: AppContextValue) => act(() => actions.setAdminToken(null))],
  ['begun something in another tab', () => screen.rerender(<View />)],
])('a proxy login that comes after the admin has %s opens no panel', async (_, leave) => {
  const app = await openList();
  const { store } = app;
  await press('Panele Gir: Sedef');
  await choose('Gir');
  await leave(app);
  await answer('/3/vekil', { token: jeton(3, 3), jeweler: { id: 3, name: 'Sedef' } });
  expect(store.get().jeweler?.name).toBe('Işıklar');
});
