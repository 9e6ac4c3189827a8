// The store's rating sheet, and the update service of a build that names none.
import type { Play } from '../engine/modules';

export const play: Play = () => ({
  expo: {
    ExpoStoreReview: { isAvailableAsync: async () => true, async requestReview() {} },
    ExpoUpdates: {
      isEnabled: false,
      isEmbeddedLaunch: true,
      localAssets: {},
      initialContext: {},
      manifest: undefined,
      manifestString: undefined,
      commitTime: undefined,
      updateId: undefined,
      // The run restarts the app itself, when it has seen this call.
      async reload() {},
    },
  },
});
