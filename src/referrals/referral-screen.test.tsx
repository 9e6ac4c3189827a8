import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import type { ReactElement } from 'react';
import { Alert } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { DavetYaniti } from '@/core/api/client';
import * as api from '@/core/api/invites';
import { sleep } from '@/core/base/async';
import { DAY_MS } from '@/core/base/clock';
import { durumCoz } from '@/core/invites/state';
import { clipboardText, copyText } from '@/platform/clipboard';
import { inBackground } from '@/platform/lifecycle/app-state';
import { shareText } from '@/platform/share';
import { davetKaydiSil } from '@/shell/invites/record';
import { davetDeposu } from '@/shell/invites/store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { onlyPiece, pieces, tap, touch } from '@/ui/test-screen';
import { KampanyaKarti } from './cards/campaign-card';
import { DavetGirisKarti } from './cards/entry-card';
import { TavsiyeScreen } from './referral-screen';
import { campaign, daysFrom, prize, reply } from './test-replies';

const mockRoute = { focused: true, params: {} };
jest.mock('expo-router', () => ({
  useIsFocused: () => mockRoute.focused,
  useLocalSearchParams: () => mockRoute.params,
  router: { navigate: jest.fn(), replace: jest.fn(), canGoBack: () => false },
}));
jest.mock('@/ui/icon', () => ({ Icon: () => null }));
jest.mock('@/core/api/invites');
jest.mock('@/platform/share');
jest.mock('@/platform/lifecycle/app-state', () => ({
  inBackground: jest.fn(),
  onReturn: () => () => undefined,
}));
jest.mock('@/platform/clipboard', () => ({
  canCopy: true,
  panoOkunabilir: true,
  copyText: jest.fn(),
  clipboardText: jest.fn(),
}));
jest.mock('@/shell/device/device', () => ({ cihazIdAl: async () => 'cihaz' }));

const NOW = Date.parse('2026-03-10T09:00:00Z');
const OFFLINE: DavetYaniti = { tur: 'ag' };
const register = jest.mocked(api.davetKayitIstek);
const redeem = jest.mocked(api.davetKullanIstek);
const rename = jest.mocked(api.davetTakmaAdIstek);

const ok = (veri: object): DavetYaniti => ({ tur: 'tamam', veri: { status: true, ...veri } });
const refused = (mesaj: string, more = {}): DavetYaniti => ({ tur: 'hata', mesaj, httpDurum: 400, ...more });
const slowly = (answer: DavetYaniti) => () => sleep(1000).then(() => answer);
const serve = (more: object = {}) => register.mockResolvedValue(ok(reply(NOW, more)));
const hold = (more: object = {}) => davetDeposu.set((old) => ({ ...old, durum: durumCoz(reply(NOW, more)) }));

let tests = 0;
beforeEach(async () => {
  // Each test begins before the last one did, so that the invite service counts no pause from it.
  jest.useFakeTimers({ now: NOW - ++tests });
  jest.resetAllMocks();
  Object.assign(mockRoute, { focused: true, params: {} });
  await davetKaydiSil();
  davetDeposu.set({ durum: null, erisim: 'bilinmiyor', kartKapali: false });
  serve();
});
afterEach(() => jest.useRealTimers());

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const shows = (text: string | RegExp) => screen.queryAllByText(text).length > 0;
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const pull = () => pieces('RCTRefreshControl')[0]?.props;
async function press(name: string | RegExp) {
  await tap(button(name));
  await wait();
}

async function open(page: () => ReactElement = () => <TavsiyeScreen />, values: Partial<AppDegerleri> = {}) {
  const app = { store: createAppStore(values), actions: {} as AppEylemleri };
  const tree = () => (
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <AppContext value={app}>{page()}</AppContext>
    </SafeAreaInsetsContext>
  );
  await render(tree());
  await wait();
  return async function focus(focused: boolean) {
    mockRoute.focused = focused;
    await screen.rerender(tree());
    await wait();
  };
}

describe('the screen', () => {
  test('without a state and a network: a spinner, the offline card, and a retry that brings the code', async () => {
    register.mockImplementation(slowly(OFFLINE));
    await open();
    expect(screen.getByLabelText('Yükleniyor')).toBeTruthy();
    await wait(1000);
    expect([shows(/^Şu an bağlanılamadı/), pull()]).toEqual([true, undefined]);
    register.mockImplementation(slowly(ok(reply(NOW))));
    await press('Tekrar dene');
    expect(screen.getByLabelText('Yükleniyor')).toBeTruthy();
    await wait(1000);
    expect(screen.getByLabelText('Davet kodun K 7 Q M 4 A')).toBeTruthy();
  });

  test('a server without invites says so, also while it is asked again', async () => {
    hold();
    register.mockImplementation(slowly({ tur: 'yok' }));
    const focus = await open();
    await wait(1000);
    await focus(false);
    await focus(true);
    expect(register).toHaveBeenCalledTimes(2);
    expect([shows(/^Davet sistemi çok yakında/), pull()]).toEqual([true, undefined]);
    await wait(1000);
    await press('Kapat');
    expect(router.replace).toHaveBeenCalledWith('/(tabs)');
  });

  test('a held state stays through a failure; pulling asks again, but not twice within 20 s', async () => {
    hold();
    register.mockImplementation(slowly(OFFLINE));
    await open();
    expect(pull()?.refreshing).toBe(true);
    await wait(1000);
    expect([pull()?.refreshing, shows(/Senin davetinle 8 telefona/)]).toEqual([false, true]);
    serve({ sayac: { yukleyen: 1234, onayli: 1200, bekleyen: 34 } });
    for (const _ of [1, 2]) await act(() => pull()?.onRefresh());
    expect(shows('Senin davetinle 1.234 telefona yüklendi · 1.200 onaylı · 34 bekliyor')).toBe(true);
    expect([pull()?.refreshing, register.mock.calls.length]).toEqual([false, 2]);
    await wait(60_000);
    expect(register).toHaveBeenCalledTimes(2);
  });

  test('a waiting prize is asked after every 25 s: in front, with focus, and until it is delivered', async () => {
    serve({ kazandi: prize(NOW) });
    const focus = await open();
    const asked = () => register.mock.calls.length;
    register.mockImplementation(slowly(ok(reply(NOW, { kazandi: prize(NOW) }))));
    await wait(24_999);
    expect(asked()).toBe(1);
    await wait(1);
    expect([asked(), pull()?.refreshing]).toEqual([2, false]);
    jest.mocked(inBackground).mockReturnValue(true);
    await wait(50_000);
    jest.mocked(inBackground).mockReturnValue(false);
    await focus(false);
    await wait(50_000);
    expect(asked()).toBe(2);
    await focus(true);
    serve({ kazandi: prize(NOW, { teslimEdildi: true }) });
    await wait(25_000);
    expect([shows('ÖDÜLÜN TESLİM EDİLDİ'), shows('048215')]).toEqual([true, false]);
    await wait(100_000);
    expect(asked()).toBe(4);
  });

  test('a prize that runs out on the open screen loses its code, though the answers stay the same', async () => {
    serve({ kazandi: prize(NOW, { sonTeslim: new Date(NOW + 10_000).toISOString() }) });
    await open();
    expect(shows('Son teslim: 10 Mart · bugün son gün')).toBe(true);
    await wait(25_000);
    expect([shows('TESLİM SÜRESİ DOLDU'), shows('048215')]).toEqual([true, false]);
    await wait(100_000);
    expect(register).toHaveBeenCalledTimes(2);
  });

  test('a closed system shows the prize, with the way to its shop, and nothing else', async () => {
    serve({ kapali: true, kazandi: prize(NOW) });
    await open();
    expect(screen.getByLabelText('Teslim kodu 0 4 8 2 1 5')).toBeTruthy();
    expect(['Davet sistemi şu an kapalı.', 'DAVET KODUN', 'Nasıl çalışır?'].map(shows)).toEqual([
      true,
      false,
      false,
    ]);
    await press('Mağazaya git');
    expect(router.navigate).toHaveBeenCalledWith({ pathname: '/magaza/[id]', params: { id: '1' } });
  });

  test('a new phone reads that the system is closed, and not that it has no connection', async () => {
    register.mockResolvedValue(refused('Kapalı', { kapali: true }));
    const focus = await open();
    expect(['Davet sistemi şu an kapalı.', /^Şu an bağlanılamadı/].map(shows)).toEqual([true, false]);
    serve();
    await focus(false);
    await focus(true);
    expect(screen.getByLabelText('Davet kodun K 7 Q M 4 A')).toBeTruthy();
  });

  test('an unknown sponsor leads nowhere', async () => {
    serve({ kampanya: campaign(NOW, { sponsor: null }), kazandi: prize(NOW, { sponsor: null }) });
    await open();
    await press(/^Ödül katkısı/);
    expect(router.navigate).not.toHaveBeenCalled();
    expect([shows('Mağazaya git'), shows(/ödülü veren kuyumcu mağazasına/)]).toEqual([false, true]);
  });

  test("a sponsor without a logo gets the directory's", async () => {
    const shops = [{ id: '1', logo: 'https://example.com/logo.png' }] as AppDegerleri['shops'];
    await open(undefined, { shops });
    expect(onlyPiece('Image').props.source).toEqual({ uri: 'https://example.com/logo.png' });
  });

  test.each([
    [{ puan: 6, sira: 3 }, /1Işıl142GH\*{4}63K7\*{4} \(sen\)64Gülşen/, '6puanın3.sıran'],
    [{ puan: 1, sira: 12 }, /^(?!.*\(sen\))/, '1puanın12.sıran'],
    // Two with six points share the second place.
    [{ puan: 6, sira: 2 }, /3K7\*{4} \(sen\)6/, '6puanın2.sıran'],
    // The list is some minutes older.
    [{ puan: 15, sira: 1 }, /^(?!.*\(sen\))/, '15puanın1.sıran'],
    [null, /^(?!.*\(sen\))/, '0puanın—sıran'],
  ])('only his own row is marked as his: %j', async (ben, rows, standing) => {
    serve({ ben });
    await open();
    expect(screen.root).toHaveTextContent(rows);
    expect(screen.root).toHaveTextContent(standing, { exact: false });
  });

  test.each([
    [{ puan: 14, sira: 1 }, /1Işıl \(sen\)14/],
    [{ puan: 6, sira: 2 }, /^(?!.*\(sen\))/],
  ])(
    'a row that bears an older name of his is found by its place, unless others have his points: %j',
    async (ben, rows) => {
      serve({ ben, kod: 'ZZZZZZ', takmaAd: 'Yeni' });
      await open();
      expect(screen.root).toHaveTextContent(rows);
    },
  );

  test('official rules take the place of the explanation, in a card that stays open', async () => {
    serve({ kampanya: campaign(NOW, { kurallar: ' \n' }) });
    await open();
    expect(shows('Kim katılabilir?')).toBe(false);
    await press('Nasıl çalışır?');
    expect(['Kim katılabilir?', /bu kampanyaların/].map(shows)).toEqual([true, true]);
    await act(() => hold({ kampanya: campaign(NOW, { kurallar: 'Hile yasak.' }) }));
    expect(button('Kampanya kuralları')).toBeExpanded();
    expect(['RESMÎ KURALLAR · BAHAR DAVETLERİ', 'Hile yasak.', /bu kampanyaların/].map(shows)).toEqual([
      true,
      true,
      false,
    ]);
  });
});

describe('the own code', () => {
  test('"Kopyalandı" needs a copy that worked, and ends 2 s after the first', async () => {
    await open();
    jest.mocked(copyText).mockResolvedValueOnce(false).mockResolvedValue(true);
    await press('Kopyala');
    await press('Kopyala');
    await wait(1000);
    await press('Kopyalandı');
    await wait(999);
    expect(shows('Kopyalandı')).toBe(true);
    await wait(1);
    expect(shows('Kopyala')).toBe(true);
    expect(copyText).toHaveBeenLastCalledWith('K7QM4A');
  });

  test('a double tap opens one share sheet, and one that fails can be opened again', async () => {
    await open();
    jest.mocked(shareText).mockImplementation(() => sleep(500).then(() => Promise.reject(new Error('no'))));
    await press('Paylaş');
    await press('Paylaş');
    await wait(500);
    await press('Paylaş');
    expect(shareText).toHaveBeenCalledTimes(2);
  });
});

describe("a friend's code", () => {
  const field = () => screen.getByLabelText('Arkadaşının davet kodu');

  test.each([
    ['ark-234xy', 'ARK234'],
    [['ARK234', 'DST567'], ''],
  ])('the link parameter %j', async (d, text) => {
    mockRoute.params = { d };
    await open();
    expect(field()).toHaveDisplayValue(text);
  });

  test('a tap with the return key sends once, and the confirmation outlives the right to enter', async () => {
    await open();
    redeem.mockImplementation(slowly(ok({ davetEden: 'Işıl' })));
    await fireEvent.changeText(field(), ' ');
    expect(button('Kaydet')).toBeDisabled();
    await fireEvent.changeText(field(), 'ark 234');
    expect(field()).toHaveDisplayValue('ARK 234');
    const [save, input] = [button('Kaydet'), field()];
    await act(async () => {
      touch(save);
      input.props.onSubmitEditing();
    });
    expect(button('Davet kodunu panodan yapıştır')).toBeDisabled();
    expect(field().props.editable).toBe(false);
    await wait(1000);
    expect(redeem.mock.calls).toEqual([['cihaz', 'ARK234']]);
    expect(['Davet kodu kaydedildi — seni Işıl davet etti.', /^Sen de bir/].map(shows)).toEqual([true, true]);
  });

  test.each([
    ['ARKI34', null, 'Davet kodu 6 karakterdir (ör. K7QM4A).'],
    ['K7QM4A', null, 'Kendi kodunu kullanamazsın'],
    ['ARK234', refused('Böyle bir davet kodu yok.'), 'Böyle bir davet kodu yok.'],
    ['ARK234', OFFLINE, /^Şu an bağlanılamadı. Kodun saklandı/],
  ])('%s, answered %j, stays in the field under its error', async (code, answer, error) => {
    await open();
    if (answer) redeem.mockResolvedValue(answer);
    await fireEvent.changeText(field(), code);
    await press('Kaydet');
    expect([shows(error), redeem.mock.calls.length]).toEqual([true, answer ? 1 : 0]);
    expect(field()).toHaveDisplayValue(code);
    await fireEvent.changeText(field(), 'A');
    expect(shows(error)).toBe(false);
  });

  test('a refusal that comes after the page was left is told of', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
    await open();
    redeem.mockImplementation(slowly(refused('Böyle bir davet kodu yok.')));
    await fireEvent.changeText(field(), 'ARK234');
    await press('Kaydet');
    await screen.unmount();
    await wait(1000);
    expect(alert.mock.calls.map(([, text]) => text)).toEqual(['Böyle bir davet kodu yok.']);
    alert.mockRestore();
  });

  test('a system that closes meanwhile is told of by the page alone', async () => {
    const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
    await open();
    redeem.mockResolvedValue(refused('Kapalı', { kapali: true }));
    await fireEvent.changeText(field(), 'ARK234');
    await press('Kaydet');
    expect([shows('Davet sistemi şu an kapalı.'), alert.mock.calls]).toEqual([true, []]);
    alert.mockRestore();
  });

  test('a link that is tapped while the page is open fills the field', async () => {
    const focus = await open();
    mockRoute.params = { d: 'ARK234' };
    await focus(true);
    expect(field()).toHaveDisplayValue('ARK234');
  });

  test('pasting fills the field and sends nothing; the card goes when no code is allowed', async () => {
    await open();
    jest
      .mocked(clipboardText)
      .mockResolvedValueOnce('ARK234 ya da DST567')
      .mockResolvedValue('x.app/?d=dst567');
    await press('Davet kodunu panodan yapıştır');
    expect(shows(/^Panoda davet kodu bulunamadı/)).toBe(true);
    await press('Davet kodunu panodan yapıştır');
    expect(field()).toHaveDisplayValue('DST567');
    expect([shows(/^Panoda/), redeem.mock.calls]).toEqual([false, []]);
    await act(() => hold({ kodGirilebilir: false }));
    expect(shows('Davet kodun var mı?')).toBe(false);
  });
});

describe('the nickname', () => {
  const field = () => screen.getByLabelText('Takma ad');

  test('an empty text removes nothing, a failure keeps what was typed, and "Kaldır" removes', async () => {
    serve({ takmaAd: 'Şükran', takmaAdGizli: true, kodGirilebilir: false });
    await open();
    expect(shows(/^“Şükran” takma adın yönetim tarafından gizlendi/)).toBe(true);
    await press('Düzenle');
    expect(field()).toHaveDisplayValue('Şükran');
    await fireEvent.changeText(field(), '  ');
    await press('Kaydet');
    expect([shows('Takma ad 2–20 karakter olmalı.'), rename.mock.calls]).toEqual([true, []]);

    rename.mockImplementation(slowly(OFFLINE));
    await fireEvent.changeText(field(), ' Ayşe K. ');
    await press('Kaydet');
    await fireEvent(field(), 'submitEditing');
    expect(button('Vazgeç')).toBeDisabled();
    expect(field().props.editable).toBe(false);
    await wait(1000);
    expect([shows(/^Şu an kaydedilemedi/), rename.mock.calls]).toEqual([true, [['cihaz', 'Ayşe K.']]]);
    expect(field()).toHaveDisplayValue(' Ayşe K. ');

    rename.mockResolvedValue(ok({ takmaAd: '' }));
    await press('Kaldır');
    expect(rename).toHaveBeenLastCalledWith('cihaz', null);
    expect(shows('Takma ad yok — kodun gizli görünür')).toBe(true);
    await press('Ekle');
    expect([shows('Kaldır'), field().props.value]).toEqual([false, '']);
  });
});

test('a nickname that could not be taken away is told of, also where the page has been left', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  serve({ takmaAd: 'Şükran', kodGirilebilir: false });
  await open();
  await press('Düzenle');
  rename.mockImplementation(slowly(OFFLINE));
  await press('Kaldır');
  await screen.unmount();
  await wait(1000);
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([expect.stringMatching(/^Şu an kaydedilemedi/)]);
  alert.mockRestore();
});

describe('the cards that lead here', () => {
  const cards = () => (
    <>
      <KampanyaKarti />
      <DavetGirisKarti />
    </>
  );
  const drawn = () => [/›$/, 'Arkadaşını davet et', 'KODUN'].map(shows);

  test.each([
    [{}, [true, true, true]],
    [{ kampanya: null }, [false, true, true]],
    [{ kapali: true }, [false, false, false]],
    [{ kapali: true, kazandi: prize(NOW) }, [true, true, false]],
    [{ kapali: true, kazandi: prize(NOW, { sonTeslim: daysFrom(NOW, -1) }) }, [false, false, false]],
  ])('case %#: which of them show, without a registration', async (more, expected) => {
    hold(more);
    await open(cards);
    expect([drawn(), register.mock.calls]).toEqual([expected, []]);
  });

  test("closing the prices tab's card leaves the settings row", async () => {
    hold();
    await open(cards);
    await press('Çeyrek altın kazanma fırsatı. Arkadaşlarını davet et');
    expect(router.navigate).toHaveBeenCalledWith('/tavsiye');
    await press('Kampanya kartını kapat');
    expect(drawn()).toEqual([false, true, true]);
  });

  test('a new day counts down on both cards and the screen, without a word from the server', async () => {
    hold({ kazandi: prize(NOW) });
    mockRoute.focused = false;
    await open(() => (
      <>
        {cards()}
        <TavsiyeScreen />
      </>
    ));
    expect(screen.getAllByText(/13 Mart · 3 gün kaldı/)).toHaveLength(3);
    jest.setSystemTime(NOW + DAY_MS);
    await wait(30_000);
    expect(screen.getAllByText(/13 Mart · 2 gün kaldı/)).toHaveLength(3);
    expect(shows('Bitişe 8 gün · son gün 19 Mart')).toBe(true);
  });
});
