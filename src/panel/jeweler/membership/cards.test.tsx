// The cards that tell a shop about itself, against late, failed and odd answers.
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { paketBilgisiCoz } from '@/core/members/packages';
import { takipciSayilariniDinle } from '@/directory/follows/counts';
import { lastAlert, press, testPanel } from '@/panel/access/test-panel';
import { pictureSize } from '@/platform/media/capture';
import { canShareFiles, shareText } from '@/platform/share';
import { storage } from '@/platform/storage';
import { pieces } from '@/ui/test-screen';
import { KuyumcuDuyurulari } from '../announcements/card';
import { MagazaIstatistikKarti } from '../statistics/card';
import { VitrinHikayeleri } from '../stories/row';
import { HikayeGorselPaylas } from '../stories/share-dialog';
import { useFreshAccount } from './use-fresh-account';
import { useHaftaOzeti } from './use-week';

let mockFocused = true;
jest.mock('expo-router', () => ({ router: {}, useIsFocused: () => mockFocused }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert');
jest.mock('@/platform/media/capture');
// An iPhone's window stays open after a share.
jest.mock('@/platform/running-platform', () => ({ RUNNING_PLATFORM: 'android' }));
jest.mock('@/platform/share');
jest.mock('@/platform/documents/documents', () => ({ documents: null }));
jest.mock('@/directory/follows/counts');
jest.mock('@/shell/notifications/reminders');
jest.mock('@/shell/notifications/push');
jest.mock('@/ui/picture/fonts', () => ({ useKartFontlari: () => true }));

const { requests, answer, open } = testPanel();
const shows = (text: string | RegExp) => screen.queryAllByText(text).length;

async function refocus(element: () => React.ReactElement) {
  for (const focused of [false, true]) {
    mockFocused = focused;
    await screen.rerender(element());
  }
}

afterEach(() => jest.useRealTimers());

test('figures that could not be read are unknown, and a failed listener keeps its last count', async () => {
  const Week = () => <Text>{JSON.stringify(useHaftaOzeti({ hazir: true, gizli: false }))}</Text>;
  await open(<Week />);
  const [onCounts, onError] = jest.mocked(takipciSayilariniDinle).mock.lastCall!;
  await answer('/stats', { status: true });
  await act(() => onError!());
  expect(shows('{"gor":null,"ulasan":null,"trend":null,"takipci":null}')).toBe(1);
  await act(() => onCounts({ 1: 7 }));
  await act(() => onError!());
  expect(shows(/"takipci":7/)).toBe(1);
});

test("the panel's fresh package costs no request; a return reads it again", async () => {
  const fresh = paketBilgisiCoz({});
  const onRead = jest.fn();
  const Card = () => useFreshAccount(fresh, onRead) ?? null;
  await open(<Card />);
  expect(requests).toEqual([]);
  await refocus(() => <Card />);
  await answer('/me', { premium: true });
  expect([onRead.mock.lastCall, requests.length]).toEqual([[{ premium: true }], 1]);
});

test('after a failed read of the marks nothing is written until they can be read', async () => {
  const KEY = 'tavu_kuyumcu_duyuru_okunan';
  const older = Array.from({ length: 99 }, (_, i) => 1000 + i);
  await storage.setMany({ [KEY]: JSON.stringify(older) });
  const read = jest.spyOn(storage, 'getMany').mockRejectedValue(new Error('locked'));
  await open(<KuyumcuDuyurulari />);
  const announcements = [1, 2, 3, 4, 5, 6, 7].map((id) => ({
    id,
    title: id === 7 ? ' ' : `A&amp;${id}`,
    audience: 'jeweler',
    active: true,
  }));
  await answer('/announcements', { announcements });
  expect([shows('5 yeni'), shows('A&3'), shows('A&2')]).toEqual([1, 1, 0]);
  await press(/^Duyuru/);
  expect(shows('4 yeni')).toBe(1);
  read.mockRestore();
  const stored = async () => JSON.parse((await storage.getMany([KEY]))[KEY] ?? '');
  expect(await stored()).toEqual(older);
  await press(/^A&3/);
  expect(await stored()).toEqual([3, 7, ...older.slice(0, 98)]);
});

test('a reply without its periods is a failed read; without file sharing the report goes as a text', async () => {
  await open(<MagazaIstatistikKarti anaHesap={false} />);
  await answer('/stats', { status: true, week: {} });
  expect(shows('İstatistikler alınamadı')).toBe(1);
  await press('Tekrar dene');
  await answer('/stats', { week: {}, month: { view: 9, web: 1 }, urunBakilma: { 1: { month: 4 } } });
  const products = [
    { id: 1, name: 'Burma', likes: 1 },
    { id: 2, name: 'Küpe' },
    { id: 3, name: 'Yüzük', active: false },
  ];
  await answer('/products', { products }, { newest: true });
  for (const text of [
    /^Yayındaki 1 ürününe/,
    /^2 ürününe hiç beğeni/,
    /^Instagram yakın zamana/,
    'Hazırlanıyor…',
  ])
    expect(shows(text)).toBe(1);
  expect([shows('Instagram'), shows('Yol tarifi'), shows(/hatırlat/)]).toEqual([0, 0, 0]);

  await answer('/stories', new TypeError('Network request failed'));
  jest.mocked(canShareFiles).mockResolvedValue(false);
  jest.mocked(shareText).mockResolvedValue();
  await press('Aylık raporu görsel olarak paylaş');
  await press('📤 Paylaş');
  expect(shareText).toHaveBeenCalledWith(expect.stringContaining('Burma (4)'));
  expect([shows('AYLIK MAĞAZA RAPORU'), lastAlert()]).toEqual([0, undefined]);
});

test('the row leaves out pending stories, shows ten, and takes no failed read for an empty list', async () => {
  await open(<VitrinHikayeleri />);
  await answer('/stories', new TypeError('Network request failed'));
  expect(shows('Henüz hikâye paylaşmadın')).toBe(0);
  await press(/^Hikâyeler alınamadı/);
  const hikayeler = ['bekliyor', ...Array(12).fill('yayinda'), 'bitti', 'reddedildi'].map((durum, id) => ({
    id: String(id),
    durum,
  }));
  await answer('/stories', { hikayeler });
  await refocus(() => <VitrinHikayeleri />);
  await answer('/stories', { status: true });
  expect([shows('12 yayında · 1 bitti'), shows('YAYINDA'), shows('Paylaş')]).toEqual([1, 10, 0]);
});

describe("a story's picture", () => {
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const kapat = jest.fn();

  beforeEach(async () => {
    jest.useFakeTimers();
    jest.mocked(pictureSize).mockResolvedValue({ width: 100, height: 125 });
    const h = { gorsel: 'http://127.0.0.1/a.jpg', baslik: 'Burma', etiket: null };
    await open(<HikayeGorselPaylas h={h as never} kapat={kapat} />, (actions) =>
      actions.setJeweler({ id: 1, name: 'ali usta evi', logo: 'http://127.0.0.1/l.png' }),
    );
    await pass(0);
    await fireEvent(screen.getByTestId('story-photo'), 'load');
  });

  test('fails when its blurred copy never comes', async () => {
    await pass(19_999);
    expect(shows('Görsel hazırlanıyor…')).toBe(1);
    await pass(1);
    expect(shows('Paylaşılamıyor')).toBe(1);
  });

  test('waits three seconds for the logo, and stays open where nothing can be shared', async () => {
    await fireEvent(screen.getByTestId('blurred-photo'), 'load');
    await pass(2999);
    expect(shows('📤 Paylaş')).toBe(0);
    await pass(1);
    await fireEvent(pieces('Image').at(-1)!, 'error');
    expect(shows('AU')).toBe(1);
    jest.mocked(canShareFiles).mockResolvedValue(false);
    await press('Hikâyeyi görsel olarak paylaş');
    await pass(120);
    expect([lastAlert(), shows('📤 Paylaş'), kapat.mock.calls]).toEqual([
      'Olmadı: Bu cihazda paylaşım açılamadı.',
      1,
      [],
    ]);
  });
});
