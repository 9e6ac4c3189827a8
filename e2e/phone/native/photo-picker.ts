import type { Play } from '../engine/modules';

export class PhotoLibrary {
  allowed = true;
  /** The address of the photo that the user picks, from `Files.add`; without one they cancel. */
  choice: string | null = null;
}

export const play: Play = ({ device }) => {
  const library = device.use(PhotoLibrary);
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
          library.choice
            ? { canceled: false, assets: [{ uri: library.choice, type: 'image', width: 600, height: 600 }] }
            : { canceled: true, assets: null },
      },
    },
  };
};
