import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Image, StyleSheet } from 'react-native';
import { kuyumculariDonustur } from '@/core/api/public';
import type { RehberKuyumcusu } from '@/core/members/types';
import { palette } from '@/core/theme';
import { tap } from '@/ui/test-screen';
import { Banner } from './banner';
import { slaytKur } from './slides';
import { OneCikanlar } from './slideshow';

const mockPhone = { focused: true, reducedMotion: false, screenReader: false };
const mockSteps: unknown[][] = [];
jest.mock('expo-router', () => ({ useIsFocused: () => mockPhone.focused }));
jest.mock('@/platform/accessibility/reduce-motion', () => ({
  useHareketAzalt: () => mockPhone.reducedMotion,
}));
jest.mock('@/platform/accessibility/screen-reader', () => ({
  useScreenReader: () => mockPhone.screenReader,
}));
jest.mock('@/platform/links/links', () => ({
  telefonAra: (tel: string) => mockSteps.push(['dial', tel]),
  whatsappAc: (whatsapp: string) => mockSteps.push(['chat', whatsapp]),
}));
jest.mock('@/core/api/public', () => ({
  ...jest.requireActual('@/core/api/public'),
  trackJeweler: (...event: unknown[]) => mockSteps.push(event),
}));

const shop = (id: string, photos: number, fields: object = {}) =>
  kuyumculariDonustur([
    {
      id,
      name: id,
      active: true,
      products: Array.from({ length: photos }, (_, i) => ({ id: i, images: [`${id}${i}.jpg`] })),
      ...fields,
    },
  ])[0] as RehberKuyumcusu;

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const show = (shops: RehberKuyumcusu[]) => <OneCikanlar shops={shops} colors={palette.light} />;
const list = () => screen.getByTestId('slideshow');
const dots = () => screen.queryAllByTestId('slide-dot', { includeHiddenElements: true });
const litDot = () => dots().findIndex((dot) => StyleSheet.flatten(dot.props.style).width === 14);

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(mockPhone, { focused: true, reducedMotion: false, screenReader: false });
  mockSteps.length = 0;
  // Shuffles nothing, and starts on the last slide.
  jest.spyOn(Math, 'random').mockReturnValue(0.999);
  jest.spyOn(Image, 'prefetch').mockRejectedValue(new Error('offline'));
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('every shop is shown once before any is shown again, with eight photos at most', () => {
  const slides = slaytKur([shop('A', 2), shop('B', 0), shop('C', 12)]);
  expect(slides.map(({ anahtar }) => anahtar).join(' ')).toBe('A-0 B-0 C-0 A-1 C-1 C-2 C-3 C-4 C-5 C-6 C-7');
  expect(slides[1]?.foto).toBeNull();
  jest.spyOn(Math, 'random').mockReturnValue(0);
  expect(slaytKur([shop('A', 1), shop('C', 12)])[0]?.foto).toBe('C1.jpg');
});

test('it moves on by itself, fetches ahead, and waits six seconds from the start of a drag', async () => {
  const scrolled = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  await render(show([shop('A', 8), shop('B', 6)]));
  await pass(100);
  const width = scrolled.mock.calls[0]![0].offset / 13;
  expect([dots().length, litDot()]).toEqual([10, 3]);
  await pass(4400);
  expect(scrolled).toHaveBeenLastCalledWith({ offset: 0, animated: true });
  expect(Image.prefetch).toHaveBeenLastCalledWith('B0.jpg');

  await pass(3100);
  await fireEvent(list(), 'scrollBeginDrag');
  await fireEvent(list(), 'momentumScrollEnd', { nativeEvent: { contentOffset: { x: 4.1 * width } } });
  await pass(5900);
  expect(litDot()).toBe(4);
  await pass(4500);
  expect(scrolled).toHaveBeenLastCalledWith({ offset: 5 * width, animated: true });
});

test.each([{ focused: false }, { reducedMotion: true }, { screenReader: true }])(
  'it stands still while %j',
  async (setting) => {
    const before = { ...mockPhone };
    Object.assign(mockPhone, setting);
    await render(show([shop('A', 3)]));
    await pass(10_000);
    expect(litDot()).toBe(2);
    Object.assign(mockPhone, before);
    await screen.rerender(show([shop('A', 3)]));
    await pass(4500);
    expect(litDot()).toBe(0);
  },
);

test('a new photo and a new focus shuffle anew; a like and leaving do not', async () => {
  await render(show([shop('A', 2)]));
  const rebuilt = async (next: RehberKuyumcusu, focused = true) => {
    const before = list().props.data;
    mockPhone.focused = focused;
    await screen.rerender(show([next]));
    return list().props.data !== before;
  };
  const liked = { ...shop('A', 2), products: shop('A', 2).products.map((each) => ({ ...each, likes: 5 })) };
  expect([
    await rebuilt(liked),
    await rebuilt(shop('A', 3)),
    await rebuilt(shop('A', 3), false),
    await rebuilt(shop('A', 3)),
  ]).toEqual([false, true, false, true]);
  await screen.rerender(show([]));
  expect(screen.toJSON()).toBeNull();
});

const banner = (fields: object, hikaye = false) =>
  render(
    <Banner
      s={{ anahtar: '', shop: shop('inci', 0, fields), foto: null }}
      en={358}
      boy={200}
      hikaye={hikaye}
    />,
  );

test('a contact is counted before it opens', async () => {
  await banner({ phone: '0399 000 10 01', whatsapp: '0555 000 10 01' });
  await tap(screen.getByLabelText('inci WhatsApp'));
  await tap(screen.getByLabelText('inci ara'));
  expect(mockSteps).toEqual([
    ['inci', 'wa'],
    ['chat', '0555 000 10 01'],
    ['inci', 'call'],
    ['dial', '0399 000 10 01'],
  ]);
});

test('without a number there is nothing to press but the store', async () => {
  await banner({ phone: ' - ' }, true);
  expect(screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel)).toEqual([
    'Öne çıkan kuyumcu: inci, yeni hikâyesi var. Mağazayı aç',
  ]);
  expect(screen.getByText('İ', { includeHiddenElements: true })).toBeTruthy();
});
