import type { Play } from '../engine/modules';
import { underSystemScreen } from './system';

export class PhotoLibrary {
  allowed = true;
  /** The address of the photo that the user picks, from `Files.add`; without one they cancel. */
  choice: string | null = null;
}

export const play: Play = (host) => {
  const library = host.device.use(PhotoLibrary);
  return {
    expo: {
      ExponentImagePicker: {
        requestMediaLibraryPermissionsAsync: async () => ({
          status: library.allowed ? 'granted' : 'denied',
          granted: library.allowed,
          canAskAgain: library.allowed,
          expires: 'never',
        }),
        launchImageLibraryAsync: async () =>
          underSystemScreen(host, () =>
            library.choice
              ? { canceled: false, assets: [{ uri: library.choice, type: 'image', width: 600, height: 600 }] }
              : { canceled: true, assets: null },
          ),
      },
    },
  };
};
