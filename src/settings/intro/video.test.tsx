import { act, render, screen } from '@testing-library/react-native';
import { tap } from '@/ui/test-screen';
import { TanitimVideoEkrani } from './video';

jest.mock('expo-router', () => ({ router: {} }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 47, bottom: 34 }) }));

type Dinleyen = (olay: object) => void;
const mockOynatici = {
  status: 'loading',
  playing: false,
  muted: false,
  dinleyenler: {} as Record<string, Dinleyen>,
  addListener(ad: string, dinleyen: Dinleyen) {
    this.dinleyenler[ad] = dinleyen;
    return { remove: () => undefined };
  },
  play: jest.fn(),
  pause: jest.fn(),
  replay: jest.fn(),
  replaceAsync: jest.fn(async () => undefined),
};
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockOynatici, VideoView: () => null }));

const olay = (ad: string, veri: object = {}) => act(() => mockOynatici.dinleyenler[ad]?.(veri));
const bas = (ad: string) => tap(screen.getByRole('button', { name: ad }));

test("the phone's player is steered by taps and followed by its events", async () => {
  await render(<TanitimVideoEkrani />);
  await olay('statusChange', { status: 'error' });
  await bas('Tekrar dene');
  await act(async () => undefined);
  expect(mockOynatici.replaceAsync).toHaveBeenCalledWith(
    expect.stringMatching(/\/video\/tanitim-2\.0\.mp4$/),
  );
  expect(mockOynatici.play).toHaveBeenCalledTimes(1);

  await olay('statusChange', { status: 'readyToPlay' });
  await olay('playingChange', { isPlaying: true });
  await bas('Duraklat');
  expect(mockOynatici.pause).toHaveBeenCalledTimes(1);
  await bas('Sesi kapat');
  expect(mockOynatici.muted).toBe(true);

  await olay('playToEnd');
  expect(screen.getByRole('button', { name: 'Kapat' })).toBeTruthy();
  await bas('↺ Tekrar izle');
  expect(mockOynatici.replay).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button', { name: 'Geç' })).toBeTruthy();
});
