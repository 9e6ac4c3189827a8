import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { yayinCoz } from '@/core/feed/feed';
import { choose, lastAlert, press, testPanel, type } from '@/panel/access/test-panel';
import { flip, tap } from '@/ui/test-screen';
import { KapaliMakasKarti } from './closed-hours/card';
import { FiyatYayiniKarti } from './feed/card';
import { FiyatSaatleriKarti } from './feed/hours-card';
import { BildiriKarti } from './notice-card';
import { HesapAyarlariKarti } from './treats/card';
import { PanoDovizKarti } from './tv-band-card';

let mockFocused = true;
jest.mock('expo-router', () => ({ router: {}, useIsFocused: () => mockFocused }));
jest.mock('@/ui/screen/use-window-insets', () => ({ useWindowInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/ui/icon', () => ({ Icon: () => null }));
jest.mock('@/platform/alert');
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');
jest.mock('@/shell/live/rates-store', () => ({
  useDoviz: () => ({ kurlar: null }),
  dovizOnYukle() {},
}));

const { requests, answer, open } = testPanel();
const OFFLINE = new TypeError('Network request failed');
const NO = { status: false, message: 'Olmaz' };

const asAdmin = (element: ReactElement) =>
  open(element, ({ setAdminInfo, setAdminToken }) => {
    setAdminInfo({ id: 1, username: 'yonetici', role: 'superadmin' });
    setAdminToken('admin');
  });
const turn = (label: string, on: boolean) => flip(screen.getByLabelText(label), on);
const fill = (label: RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('a stop that fails keeps the words and the choices for the next try', async () => {
  const OPEN = { fiyatYayini: { neden: 'bakim' } };
  await asAdmin(<FiyatYayiniKarti />);
  await answer('fiyat-yayini', OPEN);
  await tap(screen.getByText('Özel metin'));
  await type(/kısa not/, '<>');
  await press('Fiyat Yayınını Durdur');
  expect(lastAlert()).toBe('Eksik: Mesaj yazın');
  await type(/kısa not/, ' <b>Toplantı ');
  await turn('Site ve TV panolarında da göster', false);
  await turn("Kapalı saatlerde 'Kapalıyız' tabelası", false);
  expect(screen.getByPlaceholderText(/kısa not/).props.editable).toBe(true);
  expect((await answer('fiyat-yayini', OFFLINE)).body).toEqual({ kapaliTabela: false });
  await answer('fiyat-yayini', OFFLINE);
  expect(screen.getByLabelText(/^Kapalı saatlerde/).props.value).toBe(true);
  for (const _ of ['first try', 'second try']) {
    await press('Fiyat Yayınını Durdur');
    await choose('Durdur');
    expect(screen.getByPlaceholderText(/kısa not/).props.editable).toBe(false);
    expect((await answer('fiyat-yayini', NO)).body).toEqual({
      durduruldu: true,
      neden: 'ozel',
      mesaj: 'bToplantı',
      otomatikDk: 0,
      siteTv: false,
      alarmDurdur: true,
    });
    expect(lastAlert()).toBe('Olmadı: Olmaz');
    await answer('fiyat-yayini', OPEN);
  }
});

test('hours need all their days; a save changes single fields, and leaves a colleague’s as they are now', async () => {
  const day = { open: true, openTime: '09:00', closeTime: '18:00', mola: 1 };
  const priceHours = { enabled: true, weekday: day, saturday: day, sunday: day, bolge: 'TR' };
  await asAdmin(<FiyatSaatleriKarti />);
  await answer('price-hours', { priceHours: { ...priceHours, sunday: null } });
  await press('Tekrar dene');
  await answer('price-hours', { priceHours });
  await fill(/^Cumartesi: Açılış/, '9:00');
  await press('Saatleri Kaydet');
  expect(lastAlert()).toBe('Saat hatalı: Cumartesi için saatleri SS:DD biçiminde girin (örn. 09:00).');
  expect(requests).toHaveLength(2);
  await fill(/^Cumartesi: Açılış/, '09:00');
  await turn('Pazar', false);
  await fill(/^Hafta içi: Açılış/, '08:45');
  await press('Saatleri Kaydet');
  const later = { ...priceHours, weekday: { ...day, closeTime: '19:00' } };
  await answer('price-hours', { priceHours: later });
  const { body } = await answer('price-hours', NO);
  const weekday = { ...day, openTime: '08:45', closeTime: '19:00' };
  expect(body).toEqual({ priceHours: { ...later, weekday, sunday: { ...day, open: false } } });
  expect(lastAlert()).toBe('Olmadı: Olmaz');

  await press('Saatleri Kaydet');
  await answer('price-hours', { priceHours: { ...later, weekday: { ...day, closeTime: '08:30' } } });
  expect(lastAlert()).toContain('Hafta içi için kapanış saati açılıştan sonra olmalı (08:45 – 08:30).');
});

test.each([
  ['Bakım var', /^Bildiri yayında ✓/],
  ['Başkasının notu', /^Olmadı/],
])('a notice without an answer is read again, and shows "%s"', async (metin, alert) => {
  await asAdmin(<BildiriKarti />);
  await answer('/yonetim', { acik: false, metin: '', tur: 'bilgi' });
  await type(/gösterilecek not/, '  ');
  await press('Bildiriyi Yayınla');
  expect(lastAlert()).toBe('Eksik: Bildiri metni gerekli.');
  await type(/gösterilecek not/, 'Bakım var');
  await press('Bildiriyi Yayınla');
  await answer('/yonetim', OFFLINE);
  await answer('/yonetim', { acik: true, metin, tur: 'bilgi' });
  expect(lastAlert()).toMatch(alert);
  expect(screen.getByText('Bildiriyi Kaldır')).toBeOnTheScreen();
  expect(screen.getByText(metin)).toBeOnTheScreen();
  expect(screen.getByDisplayValue('Bakım var')).toBeOnTheScreen();
});

test('an empty answer to the notice is no failure: what stands tells', async () => {
  await asAdmin(<BildiriKarti />);
  await answer('/yonetim', { acik: true, metin: 'Bakım var', tur: 'bilgi' });
  for (const [name, now, alert] of [
    ['Metni Güncelle', { acik: true, metin: 'Bakım var', tur: 'bilgi' }, /^Bildiri yayında ✓/],
    ['Bildiriyi Kaldır', { acik: false, metin: '', tur: 'bilgi' }, /^Bildiri kaldırıldı ✓/],
  ] as const) {
    await press(name);
    await answer('/yonetim', {});
    await answer('/yonetim', now);
    expect(lastAlert()).toMatch(alert);
  }
});

test('a notice goes out as it stands on the screen, whatever is stored since', async () => {
  await asAdmin(<BildiriKarti />);
  await answer('/yonetim', { acik: false, metin: 'Bakım var', tur: 'uyari' });
  await press('Bildiriyi Yayınla');
  const { body } = await answer('/yonetim', {});
  expect(body).toMatchObject({ acik: true, metin: 'Bakım var', tur: 'uyari' });
});

test('the TV band: a failed change, a failed read, then a server without the setting', async () => {
  await asAdmin(<PanoDovizKarti />);
  await answer('pano-ayar', { panoDovizBandi: true });
  await turn('Panolarda döviz bandı', false);
  await answer('pano-ayar', NO);
  expect(lastAlert()).toBe('Olmadı: Olmaz');
  await answer('pano-ayar', OFFLINE);
  await press('Yeniden dene');
  await answer('pano-ayar', { message: 'Yok' }, { status: 404 });
  expect(screen.getByText(/henüz tanımıyor/)).toBeOnTheScreen();
});

test('treats stay through a lost answer and give way to a newer record', async () => {
  await asAdmin(<HesapAyarlariKarti />);
  await answer('hesap-ayarlari', { ikram: {}, surum: 3 });
  await press(/^Hızlı Hesap ikramlı/);
  await fill(/^Dolar.* satış ikramı/, '0.05');
  await press('Kaydet');
  await press('Kapat');
  expect(screen.getByLabelText(/^Dolar.* alış ikramı/)).toBeDisabled();
  await answer('hesap-ayarlari', OFFLINE);
  await answer('hesap-ayarlari', OFFLINE);
  expect(screen.getByText(/işlem yapılmış olabilir/)).toBeOnTheScreen();
  await press('Kaydet');
  const newer = (satis: number, surum: number) => ({
    message: 'Çakıştı',
    ikram: { USDTRY: { satis } },
    surum,
  });
  // The lost one had gone through.
  await answer('hesap-ayarlari', newer(-0.05, 4), { status: 409 });
  expect(screen.getByText(/^Kaydedildi ✓/)).toBeOnTheScreen();
  await fill(/^Dolar.* satış ikramı/, '0.1');
  await press('Kaydet');
  const { body } = await answer('hesap-ayarlari', newer(-0.2, 5), { status: 409 });
  expect(body).toEqual({ ikram: { USDTRY: { satis: -0.1, alis: 0 } }, ondortAlisMilyem: null, _surum: 4 });
  expect(screen.getByDisplayValue('0,2')).toBeOnTheScreen();
  expect(screen.getByText('Çakıştı')).toBeOnTheScreen();
});

test('typed treats outlast a read that finds no setting any more', async () => {
  await asAdmin(<HesapAyarlariKarti />);
  await answer('hesap-ayarlari', { ikram: {}, surum: 3 });
  await press(/^Hızlı Hesap ikramlı/);
  await fill(/^Dolar.* satış ikramı/, '5');
  for (const focused of [false, true]) {
    mockFocused = focused;
    await screen.rerender(<HesapAyarlariKarti />);
  }
  await answer('hesap-ayarlari', { message: 'Not Found' }, { status: 404 });
  expect(screen.getByDisplayValue('5')).toBeOnTheScreen();
});

test('a treat that is put back after a save without an answer goes out', async () => {
  await asAdmin(<HesapAyarlariKarti />);
  await answer('hesap-ayarlari', { ikram: {}, surum: 3 });
  await press(/^Hızlı Hesap ikramlı/);
  await fill(/^Dolar.* satış ikramı/, '5');
  await press('Kaydet');
  await answer('hesap-ayarlari', OFFLINE);
  await answer('hesap-ayarlari', OFFLINE);
  await fill(/^Dolar.* satış ikramı/, '');
  await press('Kaydet');
  expect((await answer('hesap-ayarlari', NO)).body).toMatchObject({ ikram: {}, _surum: 3 });
});

const spreads = (satis = 500) => ({
  kurallar: {},
  surum: 1,
  onizleme: [{ code: 'CEYREK', ad: 'Çeyrek', kapanisSatis: satis * 20, sinir: { satis } }],
});

async function openSpreads(saltOkunur = false) {
  await open(<KapaliMakasKarti saltOkunur={saltOkunur} />);
  await answer('kapali-makas', spreads());
  await press('Kapalı Saat Fiyatım');
  await answer('kapali-makas', spreads());
}

test('a refused spread stays under the new limit; a lost right takes the card away', async () => {
  await openSpreads();
  await fill(/^Çeyrek satış farkı, lira/, '1.250');
  await press('Kaydet');
  await answer('kapali-makas', { code: 'SINIR_ASILDI', message: 'Sınır aşıldı' }, { status: 400 });
  await answer('kapali-makas', spreads(450));
  expect(screen.getByDisplayValue('500')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Hatalı değer var' })).toBeDisabled();
  await press('Çeyrek satış farkı: eksi 50 lira');
  await press('Kaydet');
  expect(requests.at(-1)?.body).toEqual({
    acik: false,
    kurallar: { CEYREK: { alis: 0, satis: 450 } },
    _surum: 1,
  });
  await answer('kapali-makas', { code: 'IZIN_YOK', message: 'İznin yok' }, { status: 403 });
  expect(screen.queryByText('Kapalı Saat Fiyatım')).toBeNull();
  await waitFor(() => expect(lastAlert()).toBe('Kapalı Saat Fiyatım: İznin yok'));
});

test('a spread that is put back after a save without an answer goes out', async () => {
  await openSpreads();
  await fill(/^Çeyrek satış farkı, lira/, '100');
  await press('Kaydet');
  await answer('kapali-makas', OFFLINE);
  await answer('kapali-makas', OFFLINE);
  await fill(/^Çeyrek satış farkı, lira/, '');
  await press('Kaydet');
  expect((await answer('kapali-makas', NO)).body).toEqual({ acik: false, kurallar: {}, _surum: 1 });
});

test('a proxy only looks', async () => {
  await openSpreads(true);
  expect(screen.getByRole('button', { name: /artı 50 lira/ })).toBeDisabled();
  expect(screen.getByLabelText(/farkı, lira/).props.editable).toBe(false);
  expect(screen.queryByText(/^(Değişiklik yok|Tüm farkları sıfırla)$/)).toBeNull();
});

describe('as time passes', () => {
  const MINUTE = 60_000;
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  /** Winds the clock until something more is asked, and no further: the request has a time limit. */
  async function untilAsked(most: number) {
    const before = requests.length;
    for (let left = most; left > 0 && requests.length === before; left -= 1000) await pass(1000);
    expect(requests).toHaveLength(before + 1);
  }
  const stoppedFor = (minutes: number, since?: number) => ({
    fiyatYayini: {
      durduruldu: true,
      neden: 'bakim',
      baslangic: since && new Date(Date.now() + since * MINUTE).toISOString(),
      otomatikAc: new Date(Date.now() + minutes * MINUTE).toISOString(),
    },
  });

  beforeEach(() => void jest.useFakeTimers({ advanceTimers: true }));
  afterEach(() => {
    jest.useRealTimers();
    mockFocused = true;
  });

  test('the stop card looks again after the latest reopening time, and leaves the typing alone', async () => {
    await asAdmin(<FiyatYayiniKarti />);
    await answer('fiyat-yayini', stoppedFor(15));
    await tap(screen.getByText('30 dk'));
    expect((await answer('fiyat-yayini', stoppedFor(30))).body).toEqual({ otomatikDk: 30 });
    await type(/kısa not/, 'Yarım kalan');
    await pass(25 * MINUTE);
    expect(requests).toHaveLength(2);
    await untilAsked(6 * MINUTE);
    await answer('fiyat-yayini', { fiyatYayini: {} });
    expect(screen.getByText('Yayında')).toBeOnTheScreen();
    expect(screen.getByDisplayValue('Yarım kalan')).toBeOnTheScreen();
  });

  test('a read that a save has overtaken does not undo it', async () => {
    const stopped = stoppedFor(-1);
    const { store } = await asAdmin(<FiyatYayiniKarti />);
    await act(() => store.patch({ yayin: yayinCoz({ durum: 'durduruldu' }) }));
    await answer('fiyat-yayini', stopped);
    await answer('fiyat-yayini', stopped);
    await untilAsked(5000);
    await press('Fiyat Yayınını Aç');
    await answer('PUT /api/admin/fiyat-yayini', { fiyatYayini: {} });
    await answer('GET /api/admin/fiyat-yayini', stopped);
    expect(screen.getByText('Yayında')).toBeOnTheScreen();
  });

  test('a stop whose time has passed is over once the board is on air, whatever its record says', async () => {
    const { store } = await asAdmin(<FiyatYayiniKarti />);
    await act(() => store.patch({ yayin: yayinCoz({ durum: 'durduruldu' }) }));
    const stopped = stoppedFor(1);
    await answer('fiyat-yayini', stopped);
    await answer('fiyat-yayini', stopped);
    await untilAsked(2 * MINUTE);
    await answer('fiyat-yayini', stopped);
    expect(screen.getByText('Durduruldu')).toBeOnTheScreen();
    await act(() => store.patch({ yayin: yayinCoz({ durum: 'acik' }) }));
    await answer('fiyat-yayini', stopped);
    expect(screen.getByText('Fiyat Yayınını Durdur')).toBeOnTheScreen();
  });

  test.each([
    ['open already', () => ({ fiyatYayini: {} })],
    ['about to open', () => stoppedFor(-10, -40)],
  ])(
    'minutes that have run out as they are chosen: the admin hears that the prices are %s',
    async (_, now) => {
      await asAdmin(<FiyatYayiniKarti />);
      await answer('fiyat-yayini', { fiyatYayini: { durduruldu: true } });
      await tap(screen.getByText('30 dk'));
      await answer('fiyat-yayini', now());
      expect(lastAlert()).toMatch(/^Yayın açıldı: .* yeniden durdur\.$/);
      expect(screen.getByText('Fiyat Yayınını Durdur')).toBeOnTheScreen();
    },
  );

  test('a phone whose clock is an hour ahead does not take a new stop for one that is over', async () => {
    await asAdmin(<FiyatYayiniKarti />);
    await answer('fiyat-yayini', { fiyatYayini: {} });
    await tap(screen.getByText('30 dk'));
    await press('Fiyat Yayınını Durdur');
    await choose('Durdur');
    await answer('fiyat-yayini', stoppedFor(-30, -60));
    const told = lastAlert();
    expect(told).toMatch(/^Yayın durduruldu/);
    await tap(screen.getByText('15 dk'));
    await answer('fiyat-yayini', stoppedFor(-35, -60));
    expect(lastAlert()).toBe(told);
  });

  test('a stop that fails after a long question does not bring an older state back', async () => {
    const { store } = await asAdmin(<FiyatYayiniKarti />);
    await answer('fiyat-yayini', { fiyatYayini: {} });
    await press('Fiyat Yayınını Durdur');
    await act(() => store.patch({ yayin: yayinCoz({ durum: 'durduruldu' }) }));
    await answer('fiyat-yayini', { fiyatYayini: { durduruldu: true } });
    await choose('Durdur');
    await answer('fiyat-yayini', OFFLINE);
    await answer('fiyat-yayini', OFFLINE);
    expect(screen.getByText('Durduruldu')).toBeOnTheScreen();
  });

  test('the closed-hours card polls while in view, drops an older version and returns with its right', async () => {
    const on = { ...spreads(), acik: true, kurallar: { CEYREK: { satis: 50 } }, surum: 2 };
    await open(<KapaliMakasKarti />);
    await answer('kapali-makas', on);
    for (const reply of [spreads(), OFFLINE]) {
      await untilAsked(MINUTE);
      await answer('kapali-makas', reply);
      expect(screen.getByText('Açık · 1 üründe makas')).toBeOnTheScreen();
    }
    await untilAsked(MINUTE);
    // A firewall's, and then the chamber's own.
    await answer('kapali-makas', {}, { status: 403 });
    expect(screen.getByText('Açık · 1 üründe makas')).toBeOnTheScreen();
    await untilAsked(MINUTE);
    await answer('kapali-makas', { message: 'İznin yok' }, { status: 403 });
    expect(screen.queryByText('Kapalı Saat Fiyatım')).toBeNull();
    await untilAsked(MINUTE);
    await answer('kapali-makas', on);
    expect(screen.getByText('Açık · 1 üründe makas')).toBeOnTheScreen();
    mockFocused = false;
    await screen.rerender(<KapaliMakasKarti saltOkunur />);
    await pass(3 * MINUTE);
    expect(requests).toHaveLength(6);
  });

  test('the open sheet polls alone, and a refresh that a save has overtaken is dropped', async () => {
    await openSpreads();
    await fill(/^Çeyrek satış farkı, lira/, '100');
    await untilAsked(MINUTE);
    await pass(2000);
    expect(requests).toHaveLength(3);
    await press('Kaydet');
    expect(screen.getByRole('button', { name: 'Tüm farkları sıfırla' })).toBeDisabled();
    await answer('GET /api/kuyumcu/kapali-makas', { ...spreads(), surum: 2 });
    await answer('PUT /api/kuyumcu/kapali-makas', NO);
    expect(screen.getByText('Olmaz')).toBeOnTheScreen();
    expect(screen.getByDisplayValue('100')).toBeOnTheScreen();
  });
});
