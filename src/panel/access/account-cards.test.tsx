import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { yetkilerOku } from '@/core/api/jeweler';
import { jeton } from '@/shell/session/test-phone';
import type { AppEylemleri } from '@/shell/state/app-state';
import { touch } from '@/ui/test-screen';
import { AccountCards } from './account-cards';
import { VekaletSeridi } from './accounts/strips';
import { SozlesmeYenidenOnayKarti } from './contract/cards';
import { choose, lastAlert, press, TOKEN, testPanel, type } from './test-panel';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

const { requests, answer, open } = testPanel();

const cards = (props: Partial<ComponentProps<typeof AccountCards>> = {}) => (
  <AccountCards
    hesapSeridi={null}
    hesapEkle={jest.fn()}
    anaHesap
    gizli={false}
    sunucuVekil={false}
    yetkiler={yetkilerOku({ doviz: true })}
    sozlesmeNeden="yok"
    sozlesmeOnaylandi={jest.fn()}
    {...props}
  />
);

test.each([
  ['an owner', {}, 'Çalışan Şifre 📄 Hesap'],
  ['an employee', { anaHesap: false }, 'Şifre Hesap'],
  ['a management account', { gizli: true }, 'Çalışan Şifre Hesap'],
  ['one without the currencies', { gizli: true, yetkiler: yetkilerOku({}) }, 'Şifre Hesap'],
  ['one that the server calls a proxy', { gizli: true, sunucuVekil: true }, 'Hesap'],
])('the cards of %s', async (_, props, titles) => {
  await open(cards(props));
  expect(
    screen
      .getAllByRole('heading')
      .map(({ props }) => props.children.split(' ')[0])
      .join(' '),
  ).toBe(titles);
});

test('a proxy asks for nothing, approves nothing, and leaves without logging the admin out', async () => {
  const byProxy = (actions: AppEylemleri) => {
    actions.setAdminToken('a.b.c');
    actions.vekaletenGir('v.e.k', { id: 2, name: 'Çınaraltı' });
  };
  const { store } = await open(
    <>
      <VekaletSeridi leave={(go) => go()} />
      <SozlesmeYenidenOnayKarti neden="surum" onaylandi={jest.fn()} />
      {cards()}
    </>,
    byProxy,
  );
  expect(screen.getByText(/^Sözleşme metni güncellendiği için kuyumcudan/)).toBeTruthy();
  expect(screen.getByText(/^Vekaleten girişte hesap silme/)).toBeTruthy();
  expect(screen.queryByText('Şifre Değiştir')).toBeNull();
  expect(requests).toEqual([]);
  const strip = screen.getByText('Çınaraltı adına görüntülüyorsun');
  await act(async () => {
    touch(strip);
    touch(strip);
  });
  expect(store.get()).toMatchObject({ role: 'admin', adminToken: 'a.b.c', vekil: null });
});

test('late answers concern the account that asked, not the one in use by then', async () => {
  const { store, actions } = await open(cards({ anaHesap: false }));
  await type('Mevcut şifre', 'eski');
  await type(/en az 6/, 'altiha');
  await type(/tekrar/, 'altiha');
  await press('Şifreyi Değiştir');
  const [other, renewed] = [jeton(2, 2), jeton(1, 1, 2)];
  const goToOther = () => act(() => void actions.kuyumcuGiris(other, { name: 'Öbürü' }));
  await goToOther();
  expect((await answer('/change-password', { token: renewed })).token).toBe(TOKEN);
  expect(store.get().jewelerToken).toBe(other);

  await act(() => actions.kuyumcuHesabinaGec('1'));
  await press('Tüm cihazlardan çıkış yap');
  await choose('Tümünden Çık');
  await goToOther();
  expect((await answer('/logout-all', {})).token).toBe(renewed);
  expect(store.get().kuyumcuHesaplari).toMatchObject([{ ad: 'Öbürü' }]);
});

test('a new password whose answer is lost throws nobody out: the next try looks for it', async () => {
  const { store } = await open(cards(), ({ kuyumcuGiris }) => {
    kuyumcuGiris(jeton(1, 1, 1, 'isiklar'), { id: 1 });
  });
  await type('Mevcut şifre', 'eski');
  await type(/en az 6/, 'altiha');
  await type(/tekrar/, 'altiha');
  await press('Şifreyi Değiştir');
  for (const call of ['/change-password', '/login']) await answer(call, new TypeError('x'));
  expect(lastAlert()).toMatch(/^Olmadı: .*kaydedilmiş olabilir/);
  await press('Şifreyi Değiştir');
  await answer('/me', new TypeError('x'));
  await press('Şifreyi Değiştir');
  const renewed = jeton(1, 1, 2, 'isiklar');
  await answer('/me', { status: false }, { status: 401 });
  await answer('/login', { token: renewed });
  expect(lastAlert()).toMatch(/^Değişti/);
  expect(store.get().jewelerToken).toBe(renewed);
});

test('a deletion request without an answer may have arrived, and logs nobody out', async () => {
  const { store } = await open(cards());
  await press('Hesabımı Sil');
  await choose('Silme Talebi Gönder');
  expect((await answer('/contact', new TypeError('x'))).token).toBeUndefined();
  expect(lastAlert()).toMatch(/^Olmadı: .*silme talebin iletilmiş olabilir/);
  expect(screen.getByRole('button', { name: 'Hesabımı Sil' })).toBeEnabled();
  expect(store.get().jewelerToken).toBe(TOKEN);
});
