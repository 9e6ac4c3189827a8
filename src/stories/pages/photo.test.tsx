import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Hikaye } from '@/core/stories/feed';
import { pieces } from '@/ui/test-screen';
import { KuyumcuSayfa } from './photo';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/media/capture', () => ({ pictureSize: async () => ({ width: 9, height: 16 }) }));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each(['loadEnd', 'error'])('a photo that is slow shows that it loads, until its %s', async (event) => {
  const onPhoto = jest.fn();
  const waits = () => screen.queryByLabelText('Yükleniyor', { includeHiddenElements: true }) !== null;
  await render(
    <KuyumcuSayfa
      h={{ id: 1, gorsel: 'https://oda.example/a.jpg' } as unknown as Hikaye}
      onPhoto={onPhoto}
    />,
  );
  expect(waits()).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(waits()).toBe(true);
  await fireEvent(pieces('Image')[0]!, event);
  expect([waits(), onPhoto.mock.calls.length]).toEqual([false, 1]);
});
