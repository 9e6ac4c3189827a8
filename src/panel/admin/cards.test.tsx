import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { choose, lastAlert, press, TOKEN, testPanel, type } from '@/panel/access/test-panel';
import { adminOzetTazele, ISTATISTIK_KEY, ISTATISTIK_OLAY } from '@/panel/kit/changes/summary-events';
import { storage } from '@/platform/storage';
import { flip, tap } from '@/ui/test-screen';
import { YoneticiGunluguKarti } from './activity/card';
import { AdminDikkat } from './home/attention-list';
import { AdminBasi } from './home/header';
import { HaftalikRaporKarti } from './report/card';
import { AdminAyarlar } from './settings/account-card';
import { MobilAyarKarti } from './settings/sharing-card';
import { SurumKapisiKarti } from './settings/version-gate-card';
import { useAdminOzet } from './summary/use-summary';

let mockFocused = true;
jest.mock('expo-router', () => ({ router: {}, useIsFocused: () => mockFocused }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
const mockReturns = new Set<() => void>();
jest.mock('@/platform/lifecycle/app-state', () => ({
  onReturn(listener: () => void) {
    mockReturns.add(listener);
    return () => mockReturns.delete(listener);
  },
}));
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');

const { requests, answer, open } = testPanel();
const OFFLINE = new TypeError('Network request failed');
const OK = { status: true };

const openAsAdmin = (element: ReactElement, role = 'superadmin') =>
  open(element, ({ setAdminInfo, setAdminToken, setRole }) => {
    setAdminInfo({ id: 1, username: 'yonetici', role });
    setAdminToken('eski');
    setRole('admin');
  });

function Home() {
  const veri = useAdminOzet();
  return (
    <>
      <AdminBasi veri={veri} kapat={jest.fn()} />
      <AdminDikkat veri={veri} git={jest.fn()} />
    </>
  );
}

test('the all-clear waits for every answer, and a slow older one undoes no newer', async () => {
  await openAsAdmin(<Home />);
  await answer('/stories', { hikayeler: [{ id: 1, durum: 'yayinda' }] });
  await answer('/fiyat-kaynak', {}, { status: 404 });
  await answer('/doviz-fark', { fark: {} });
  expect(screen.getByText('Yükleniyor…')).toBeVisible();
  await answer('/inquiries', {});
  expect(screen.getByText('Gelen kutusu alınamadı')).toBeVisible();
  expect(screen.getByLabelText('hikâye: 1')).toBeVisible();

  await act(adminOzetTazele);
  await answer('/inquiries', OK);
  expect(screen.getByText('Yükleniyor…')).toBeVisible();
  await answer('/jewelers', { jewelers: [{ id: 1, membership: 'premium' }] }, { newest: true });
  await answer('/jewelers', { jewelers: [] });
  expect(screen.getByLabelText('üye: 1')).toBeVisible();
  expect(screen.getByText('✓ Acil bir iş yok')).toBeVisible();

  await answer('/stories', OFFLINE);
  expect(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  expect(screen.getByLabelText('hikâye: 1')).toBeVisible();
});

test('failed calls are named also beside other rows, and a return to the app asks again', async () => {
  await openAsAdmin(<Home />);
  await answer('/fiyat-kaynak', { mod: 'oda' });
  await answer('/stories', {});
  await answer('/inquiries', {});
  expect(screen.getByText('Fiyat: Oda kaynağı')).toBeVisible();
  expect(screen.getByText('Hikâyeler alınamadı\nGelen kutusu alınamadı')).toBeVisible();

  await act(async () => mockReturns.forEach((listener) => void listener()));
  await answer('/inquiries', { inquiries: [{ id: 1, message: 'HESAP SİLME TALEBİ' }] });
  expect(screen.getByText('1 hesap silme talebi (doğrulanmamış)')).toBeVisible();
  expect(screen.queryByText(/Gelen kutusu/)).toBeNull();
});

test('a measurement is read without a call; coming back to the screen loads again', async () => {
  await openAsAdmin(<Home />, 'admin');
  await storage.set(
    ISTATISTIK_KEY,
    JSON.stringify({ gecmis: [{ guncellendi: Date.now(), kayitliCihaz: 1500 }] }),
  );
  await act(async () => DeviceEventEmitter.emit(ISTATISTIK_OLAY));
  await screen.findByLabelText('kurulum: 1.500');
  // The spreads are the super admin's alone.
  expect(requests).toHaveLength(4);
  for (mockFocused of [false, true]) await act(async () => screen.rerender(<Home />));
  expect(requests).toHaveLength(8);
});

test('the log is filtered, then limited, then folded, and stays under an error', async () => {
  await openAsAdmin(<YoneticiGunluguKarti />);
  const activity = [
    { action: 'takipci-uyari', user: '', role: 'kuyumcu', date: new Date(2027, 0, 5, 14, 5).toISOString() },
    { action: 'constructor', user: 'oda', role: 'vekil' },
    ...Array(30).fill({ action: 'login', user: 'oda' }),
    ...Array(38).fill({ action: 'ayar', user: 'oda', role: 'superadmin' }),
  ];
  await answer('/activity', { activity });
  for (const text of [
    '⚠ Takipçi artışı uyarısı · — (kuyumcu)',
    '5 Oca 14:05',
    'constructor · oda (vekaleten)',
    'Tümünü göster (50) ▼',
  ])
    expect(screen.getByText(text)).toBeVisible();
  await tap(screen.getByText('Girişler hariç'));
  expect(screen.getAllByText('Ayar · oda')).toHaveLength(8);
  await press('Tümünü göster (40) ▼');
  await press('↻ Yenile');
  await answer('/activity', OFFLINE);
  expect(screen.getByText(/^Sunucuya ulaşılamadı/)).toBeVisible();
  expect(screen.getAllByText('Ayar · oda')).toHaveLength(38);
});

test('the gate is saved only after a real read, trimmed, and on top of a colleague’s', async () => {
  await openAsAdmin(<SurumKapisiKarti />);
  await answer('/yonetim', {});
  await press('Okunamadı — tekrar dene');
  expect(screen.getByRole('button', { name: 'Yükleniyor…' })).toBeDisabled();
  await answer('/yonetim', { minVersion: '1.0.5' });
  await type(/uyarı yok/, '1.0.6 ');
  await press('Kapıyı Uygula');
  await answer('/yonetim', { minVersion: '1.0.7' });
  expect((await answer('/yonetim', OK)).body).toEqual({
    islem: 'surumAyarla',
    minVersion: '1.0.7',
    latestVersion: '1.0.6',
    guncellemeNotu: '',
  });
  expect(lastAlert()).toBe('Kaydedildi: Kapı ayarı cihazlara anında yansır.');
});

test('a gate whose save got no answer can be opened again', async () => {
  await openAsAdmin(<SurumKapisiKarti />);
  await answer('/yonetim', { minVersion: '', latestVersion: '' });
  await type(/engelleme yok/, '9.9.9');
  await press('Kapıyı Uygula');
  await answer('/yonetim', { minVersion: '', latestVersion: '' });
  for (const _ of ['the save', 'the look whether it went through']) await answer('/yonetim', OFFLINE);
  await type(/engelleme yok/, '');
  await press('Kapıyı Uygula');
  await answer('/yonetim', { minVersion: '9.9.9', latestVersion: '' });
  expect((await answer('/yonetim', OK)).body).toMatchObject({ islem: 'surumAyarla', minVersion: '' });
});

test('a refused switch goes back', async () => {
  await openAsAdmin(<MobilAyarKarti />);
  const toggle = () => screen.getByLabelText('Fiyat paylaşımı herkese açık');
  await flip(toggle(), true);
  expect(toggle().props).toMatchObject({ value: true, disabled: true });
  await answer('/mobil-ayar', { status: false, message: 'Olmaz' });
  expect(toggle().props).toMatchObject({ value: false, disabled: false });
  expect(lastAlert()).toBe('Olmadı: Olmaz');
});

async function changePassword(next: string, again = next) {
  await type('Mevcut şifre', 'bilinen');
  await type(/en az 6/, next);
  await type(/tekrar/, again);
  await press('Şifreyi Değiştir');
}

test('a password is checked first; logging out everywhere leaves the jeweler’s login', async () => {
  const { store } = await openAsAdmin(<AdminAyarlar />);
  await changePassword('beşli');
  expect(lastAlert()).toMatch(/^Şifre kısa/);
  await changePassword('altılı', 'başka!');
  expect(lastAlert()).toMatch(/^Uyuşmuyor/);
  expect(requests).toEqual([]);
  await changePassword('altılı');
  await answer('/users/1/password', OK);
  expect(lastAlert()).toMatch(/Sonraki girişte/);

  await press('Tüm cihazlardan çıkış yap');
  await choose('Tümünden Çık');
  expect((await answer('/logout-all', OK)).token).toBe('eski');
  expect(store.get()).toMatchObject({ adminToken: null, jewelerToken: TOKEN, role: 'kuyumcu' });
});

test('a renewed token that comes after a logout opens no login', async () => {
  const { store, actions } = await openAsAdmin(<AdminAyarlar />);
  await changePassword('altılı');
  await act(() => actions.jetonunOturumunuKapat('eski'));
  await answer('/password', { token: 'yeni.jeton.imza' });
  expect(lastAlert()).toMatch(/Başka cihazlardaki/);
  expect(store.get().adminToken).toBeNull();
});

test('a failed report is not "no members", and a failed list not "no phone"', async () => {
  const { actions } = await openAsAdmin(<HaftalikRaporKarti />);
  await answer('/jewelers-stats', {});
  expect(screen.getByText('Kuyumcu istatistikleri alınamadı')).toBeVisible();
  expect(screen.queryByText('Aktif üye kuyumcu yok.')).toBeNull();

  await act(() => actions.setAdminToken('yeni'));
  await answer('/jewelers-stats', { items: [{ id: 1, name: 'Işıklar', week: { view: 0 } }] });
  await answer('/jewelers', OFFLINE, { newest: true });
  await press('Rapor gönder: Işıklar');
  expect(lastAlert()).toBe('Olmadı: Kuyumcu listesi alınamadı');
});
