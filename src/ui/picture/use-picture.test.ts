import { act, renderHook } from '@testing-library/react-native';
import { pictureSize } from '@/platform/media/capture';
import { usePicture } from './use-picture';

jest.mock('@/platform/media/capture');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a picture that fails is none until it can be had, and another address is not taken for it', async () => {
  jest
    .mocked(pictureSize)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({ width: 1, height: 1 });
  const { result, rerender, unmount } = await renderHook(usePicture, { initialProps: 'a.png' });
  await act(async () => result.current.onError());
  expect(result.current.uri).toBeUndefined();
  await rerender('b.png');
  expect(result.current.uri).toBe('b.png');
  await rerender('a.png');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current.uri).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current.uri).toBe('a.png');

  await act(async () => result.current.onError());
  await unmount();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(pictureSize).toHaveBeenCalledTimes(2);
});
