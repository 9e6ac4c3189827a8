import type { ViewInstance } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { captureView } from './capture';

jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn(async () => '/tmp/kart.png') }));

test('an exact size is given in the points of this phone, and the picture has a whole address', async () => {
  const card = {} as ViewInstance;
  expect(await captureView(card, { width: 1080, height: 1920 })).toBe('file:///tmp/kart.png');
  // The test phone is an iPhone with two pixels to a point.
  expect(captureRef).toHaveBeenLastCalledWith(card, { format: 'png', quality: 1, width: 540, height: 960 });
  await captureView(card);
  expect(captureRef).toHaveBeenLastCalledWith(card, { format: 'png', quality: 1 });
  await expect(captureView(null)).rejects.toThrow();
});
