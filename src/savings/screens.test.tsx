import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { sleep } from '@/core/base/async';
import type { DavetDurumu } from '@/core/invites/state';
import { YAZILAMADI } from '@/core/text/errors';
import { showAlert } from '@/platform/alert';
import { shareText } from '@/platform/share';
import { storage } from '@/platform/storage';
import { degerliEylem } from '@/shell/device/review-prompt';
import { davetDeposu } from '@/shell/invites/store';
import { type AppDegerleri, type AppEylemleri, createAppStore } from '@/shell/state/app-state';
import { AppContext } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';
import { NeAlirim } from './buying/screen';
import { Portfoy } from './holdings/screen';
import { TakiScreen } from './jewelry/screen';
import {
  BIRIKIM_ANAHTAR,
  HEDEF_ANAHTAR,
  TAKI_ANAHTAR,
  ZEKAT_GIRDI_ANAHTAR,
  ZEKAT_KAYIT_ANAHTAR,
} from './keys';
import { HesapYayinNotu } from './publication-note';
import { held, KURLAR, NOW, PRODUCTS } from './test-prices';
import { ZekatEkrani } from './zakat/screen';

let mockFocused = true;
jest.mock('expo-router', () => ({
  useIsFocused: () => mockFocused,
  useFocusEffect: (effect: () => () => void) => require('react').useEffect(effect, [effect]),
}));
jest.mock('@/shell/frame/tab-bar', () => ({ useAltBarPayi: () => 66 }));
jest.mock('@/ui/icon', () => ({ Icon: () => null }));
jest.mock('@/core/settings', () => ({ ...jest.requireActual('@/core/settings'), ZEKAT_ACIK: false }));
jest.mock('@/platform/alert');
jest.mock('@/platform/share');
jest.mock('@/shell/device/review-prompt', () => ({ degerliEylem: jest.fn(async () => undefined) }));

const READ_FAILED = 'Bilgiler okunamadı — tekrar dene';
const WRITE_FAILED = ['Olmadı', YAZILAMADI];

let disk: Record<string, string>;
/** What becomes of a read or write of a key: it fails, or takes so many milliseconds. */
let faults: Record<'read' | 'write', Record<string, 'fails' | number>>;

async function reach(kind: 'read' | 'write', key = '') {
  const fault = faults[kind][key];
  if (fault === 'fails') throw new Error('storage');
  if (fault) await sleep(fault);
}

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.clearAllMocks();
  mockFocused = true;
  disk = {};
  faults = { read: {}, write: {} };
  jest.spyOn(storage, 'getMany').mockImplementation(async ([key = '']) => {
    await reach('read', key);
    return { [key]: disk[key] ?? null };
  });
  jest.spyOn(storage, 'setMany').mockImplementation(async (values) => {
    await reach('write', Object.keys(values)[0]);
    Object.assign(disk, values);
  });
  jest.spyOn(storage, 'removeMany').mockImplementation(async ([key = '']) => {
    await reach('write', key);
    delete disk[key];
  });
  const closing = (date: string, sell: number) => ({ date, prices: [{ id: 'CEYREK', sell }] });
  const body = {
    status: true,
    kurlar: KURLAR,
    elle: {},
    data: [closing('2026-04-07', 4000), closing('2026-04-08', 5000)],
  };
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(body)));
});
afterEach(() => jest.useRealTimers());

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const keep = (key: string, value: unknown) => Object.assign(disk, { [key]: JSON.stringify(value) });
const stored = (key: string) => JSON.parse(disk[key] ?? 'null');
/** Of several the last: a sheet is drawn after its screen. */
const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1)!;
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
async function press(name: string | RegExp) {
  await tap(button(name));
  await wait();
}
async function confirm() {
  await act(() => void jest.mocked(showAlert).mock.lastCall?.[2]?.[1]?.onPress?.());
  await wait();
}

async function open(page: ReactElement, values: Partial<AppDegerleri> = {}) {
  const store = createAppStore({ products: PRODUCTS, ...values });
  await render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <AppContext value={{ store, actions: {} as AppEylemleri }}>{page}</AppContext>
    </SafeAreaInsetsContext>,
  );
  await wait();
  return store;
}

describe('the savings', () => {
  async function add() {
    await press(/^Ekle, /);
    await type('Miktar, gram', '8,5');
    await press(/^Ekle$/);
  }

  test('a holding added during a slow read joins the stored ones, once', async () => {
    keep(BIRIKIM_ANAHTAR, [held('CEYREK', 2)]);
    faults.read[BIRIKIM_ANAHTAR] = 1000;
    await open(<Portfoy />);
    expect(screen.getByText('Yükleniyor…')).toBeTruthy();
    await add();
    await press(/^Ekle$/);
    await wait(5000);
    expect(stored(BIRIKIM_ANAHTAR)).toMatchObject([{ code: 'CEYREK' }, { miktar: 8.5, tarih: '2026-04-08' }]);
    expect(screen.getByText('33.500 ₺')).toBeTruthy();
    expect(degerliEylem).toHaveBeenCalledTimes(1);
  });

  test.each(['read', 'write'] as const)(
    'a failed %s loses nothing, and nothing looks saved',
    async (kind) => {
      keep(BIRIKIM_ANAHTAR, [held('CEYREK', 2)]);
      faults[kind][BIRIKIM_ANAHTAR] = 'fails';
      await open(<Portfoy />);
      await add();
      expect(showAlert).toHaveBeenCalledWith(...WRITE_FAILED);
      expect(screen.getByDisplayValue('8,5')).toBeTruthy();
      expect(degerliEylem).not.toHaveBeenCalled();
      await press('Vazgeç');
      expect(screen.queryByText('Birikimin henüz boş')).toBeNull();
      faults[kind] = {};
      if (kind === 'read') await press(READ_FAILED);
      expect(screen.getByLabelText(/^Birikimimin değeri: 8.000 lira/)).toBeTruthy();
    },
  );

  test('a write that never ends keeps nobody in the sheet, and a second try is no second holding', async () => {
    faults.write[BIRIKIM_ANAHTAR] = 20_000;
    await open(<Portfoy />);
    await add();
    await press('Vazgeç');
    expect(button('Vazgeç')).toBeDisabled();
    await wait(8000);
    expect(showAlert).toHaveBeenCalledWith(...WRITE_FAILED);
    await press(/^Ekle$/);
    await wait(40_000);
    expect(stored(BIRIKIM_ANAHTAR)).toHaveLength(1);
  });

  test('restored holdings without an id are edited and deleted one by one', async () => {
    const coin = { code: 'CEYREK', tarih: '2025-01-01', not: 'annemden' };
    keep(BIRIKIM_ANAHTAR, [null, { ...coin, miktar: 1 }, 7, { ...coin, miktar: 2 }, { ...coin, miktar: 3 }]);
    await open(<Portfoy />);
    await press(/: 2 adet/);
    await type('Alım tarihi, isteğe bağlı, gün ay yıl', '');
    await press('Kaydet');
    await press(/: 1 adet/);
    await press('Bu varlığı sil');
    expect(showAlert).not.toHaveBeenCalled();
    await wait(1000);
    await confirm();
    const [edited, ...rest] = stored(BIRIKIM_ANAHTAR);
    expect(edited).toEqual({
      ...held('CEYREK', 2),
      id: expect.any(String),
      not: 'annemden',
      ad: 'ÇEYREK',
      birim: 'adet',
    });
    expect(rest).toMatchObject([{ ...coin, miktar: 3 }]);
  });

  test('after midnight, "today" is the new day', async () => {
    keep(BIRIKIM_ANAHTAR, [held('CEYREK', 1, { tarih: '2026-04-08' })]);
    await open(<Portfoy />);
    expect(screen.getByText('▲ 800,00 ₺ · %25,00 bugün')).toBeTruthy();
    jest.setSystemTime(new Date(2026, 3, 9, 0, 1));
    await wait(61_000);
    await wait();
    expect(screen.getByText('Düne göre değişim yok')).toBeTruthy();
    expect(screen.getByText('1 gün önce')).toBeTruthy();
  });

  test('out of sight, a new price draws nothing', async () => {
    keep(BIRIKIM_ANAHTAR, [held('CEYREK', 1)]);
    mockFocused = false;
    const store = await open(<Portfoy />);
    await act(() => store.patch({ products: [] }));
    expect(screen.getByLabelText(/^Birikimimin değeri: 4.000 lira/)).toBeTruthy();
  });

  test('in a build without zakat, "Ekle" has a row of its own', async () => {
    await open(<Portfoy />);
    expect(screen.queryByText('Zekât')).toBeNull();
    expect(button(/^Ekle, /)).toHaveStyle({ flexBasis: '100%' });
  });

  test('a goal is neither replaced unread nor shown unsaved', async () => {
    keep(HEDEF_ANAHTAR, { ad: 'Ev', kod: 'TL', adet: 5000 });
    faults = { read: { [HEDEF_ANAHTAR]: 'fails' }, write: { [HEDEF_ANAHTAR]: 'fails' } };
    await open(<Portfoy />);
    expect(screen.queryByText(/hedefi koy/)).toBeNull();
    faults.read = {};
    await press(READ_FAILED);
    await press(/^Hedef Ev/);
    await type('Hedef miktarı, lira', '9000');
    await press('Kaydet');
    expect(showAlert).toHaveBeenCalledWith(...WRITE_FAILED);
    expect(screen.getByText('0,00 ₺ / 5.000 ₺', { includeHiddenElements: true })).toBeTruthy();
    faults.write = {};
    await press('Hedefi kaldır');
    await confirm();
    expect(disk).toEqual({});
    expect(screen.getByText(/hedefi koy/)).toBeTruthy();
  });
});

describe('zakat', () => {
  test('says that savings could not be read, and keeps what is typed before its own read has ended', async () => {
    keep(BIRIKIM_ANAHTAR, [held('CEYREK', 100)]);
    keep(ZEKAT_GIRDI_ANAHTAR, { borc: '1.000', nakit: '' });
    faults.read = { [BIRIKIM_ANAHTAR]: 'fails', [ZEKAT_GIRDI_ANAHTAR]: 1000 };
    await open(<ZekatEkrani />);
    expect(screen.queryByText(/zekat gerekmiyor/)).toBeNull();
    await type('Nakit / banka, lira', '5000');
    await wait(1000);
    expect(screen.getByText(/zekat gerekmiyor/)).toBeTruthy();
    faults.read = {};
    await press(READ_FAILED);
    expect(stored(ZEKAT_GIRDI_ANAHTAR)).toMatchObject({ borc: '1.000', nakit: '5.000' });
    expect(screen.getByText('10.100 ₺')).toBeTruthy();
  });

  test('no result is given, saved or shared before the savings have been read', async () => {
    keep(BIRIKIM_ANAHTAR, [held('CEYREK', 100)]);
    faults.read[BIRIKIM_ANAHTAR] = 1000;
    await open(<ZekatEkrani />);
    expect(screen.queryByText(/zekat gerekmiyor/)).toBeNull();
    await wait(1000);
    expect(screen.getByText('10.000 ₺')).toBeTruthy();
  });

  test('what has no price is named beside the result, which calls nothing "not due" then', async () => {
    keep(BIRIKIM_ANAHTAR, [held('GBPTRY', 20_000)]);
    await open(<ZekatEkrani />);
    expect(screen.queryByText(/zekat gerekmiyor/)).toBeNull();
    expect(screen.getByText(/^20\.000 Sterlin bu hesapta yok/)).toBeTruthy();
  });

  test('a result or a payment counts only once it is stored, and a second tap adds nothing', async () => {
    keep(ZEKAT_GIRDI_ANAHTAR, { nakit: '400.000' });
    keep(ZEKAT_KAYIT_ANAHTAR, [null, { tarih: 'geçen yıl', matrah: {}, zekat: 0 }]);
    faults.write[ZEKAT_KAYIT_ANAHTAR] = 'fails';
    await open(<ZekatEkrani />);
    await press('Bu hesabı kaydet');
    expect(showAlert).toHaveBeenCalledWith(...WRITE_FAILED);
    expect(degerliEylem).not.toHaveBeenCalled();
    faults.write = {};
    await press('Bu hesabı kaydet');
    expect(button('geçen yıl hesabını sil')).toBeTruthy();

    await press('Verdiğin tutarı işaretle');
    await type('Verdiğin tutar', '1000');
    faults.write[ZEKAT_KAYIT_ANAHTAR] = 'fails';
    await press(/^Ekle$/);
    expect(screen.queryByText(/verildi/)).toBeNull();
    faults.write[ZEKAT_KAYIT_ANAHTAR] = 500;
    await press(/^Ekle$/);
    await fireEvent(screen.getByLabelText('Verdiğin tutar'), 'submitEditing');
    await wait(2000);
    expect(screen.getByText('1.000 ₺ verildi · kalan 9.000 ₺')).toBeTruthy();
    expect(stored(ZEKAT_KAYIT_ANAHTAR)).toMatchObject([{ odenen: 1000 }, { tarih: 'geçen yıl' }]);
  });
});

test('an answer that stands for three seconds is one valuable action for each opening', async () => {
  await open(<NeAlirim />);
  for (const [amount, ms, count] of [
    ['100', 2000, 0],
    ['1000', 2000, 0],
    ['1000', 1000, 1],
    ['5000', 5000, 1],
  ] as const) {
    await type('Tutar, Türk lirası', amount);
    await wait(ms);
    expect(degerliEylem).toHaveBeenCalledTimes(count);
  }
});

test('a campaign that comes while a calculator is open signs what is shared', async () => {
  await open(<NeAlirim />);
  await type('Tutar, Türk lirası', '50000');
  const kampanya = { durum: 'aktif', baslangic: '2026-01-01', bitis: '2027-01-01' };
  const durum = { kod: 'K7QM4A', kapali: false, kampanya } as DavetDurumu;
  await act(() => davetDeposu.set({ durum, erisim: 'var', kartKapali: false }));
  await press('Sonucu paylaş');
  expect(shareText).toHaveBeenCalledWith(expect.stringMatching(/\?d=K7QM4A$/));
});

test('jewelry counts that could not be read stay until the user changes one; no price, no total', async () => {
  keep(TAKI_ANAHTAR, { adet: { ATA: 3 } });
  faults.read[TAKI_ANAHTAR] = 'fails';
  await open(<TakiScreen />);
  expect(stored(TAKI_ANAHTAR)).toEqual({ adet: { ATA: 3 } });
  await type('Çeyrek, adet', '2,');
  await press('Boş');
  expect(screen.getByText('0,00 ₺')).toBeTruthy();
  await press('22 ayar bilezik, artır');
  expect(screen.getByText('—')).toBeTruthy();
  expect(screen.getByLabelText('Çeyrek, adet').props.value).toBe('0');
  expect(stored(TAKI_ANAHTAR)).toEqual({ adet: { '22_AYAR': 5 }, paket: null });
  expect(button('Paylaş')).toBeDisabled();
});

test("prices out of reach are the last ones, not today's", async () => {
  await open(<TakiScreen />, { priceError: 'Bağlantı yok' });
  expect(screen.getByText('TOPLAM · SON FİYAT')).toBeTruthy();
});

test.each([
  [
    { durum: 'kapali', kapanis: new Date(2026, 3, 3, 18).toISOString() },
    "Kapalı saat fiyatınızla hesaplanıyor — altın, Oda'nın Cuma kapanışı + makasınız.",
  ],
  [{ durum: 'kapali' }, "Kapalı saat fiyatınızla hesaplanıyor — altın, Oda'nın kapanışı + makasınız."],
  [{ durum: 'durduruldu' }, 'Fiyat yayını şu an duraklatıldı — hesaplar son doğru fiyatla yapılıyor.'],
])("a jeweler's note for %j", async (yayin, text) => {
  await open(<HesapYayinNotu isletme />, { yayin: yayin as never });
  expect(screen.getByLabelText(text)).toBeTruthy();
});
