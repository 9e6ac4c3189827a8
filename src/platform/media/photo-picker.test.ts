import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { pickPhoto } from './photo-picker';

jest.mock('expo-image-picker', () => ({
  requestMediaLibraryPermissionsAsync: jest.fn(async () => ({ granted: true })),
  launchImageLibraryAsync: jest.fn(async () => ({ assets: [{ uri: 'file:///a.jpg' }] })),
  UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
}));

test('a double tap opens one library, and the next tap another', async () => {
  const photo = { kind: 'photo', uri: 'file:///a.jpg' };
  const taps = [pickPhoto({ quality: 0.7 }), pickPhoto({ quality: 0.7 })];
  expect(await Promise.all(taps)).toEqual([photo, { kind: 'cancelled' }]);
  expect(launchImageLibraryAsync).toHaveBeenCalledTimes(1);

  jest.mocked(requestMediaLibraryPermissionsAsync).mockRejectedValueOnce(new Error('no'));
  expect(await pickPhoto({ quality: 0.7 })).toEqual({ kind: 'failed' });
  expect(await pickPhoto({ quality: 0.7 })).toEqual(photo);
});
