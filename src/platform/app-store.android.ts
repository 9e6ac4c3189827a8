import { Linking } from 'react-native';
import { quietly } from '@/core/base/async';
import { ANDROID_PAKET } from '@/core/settings';

/** Opens the app's page in the phone's store; without the store's app, its page on the web. */
export const magazayaGit = (): void =>
  quietly(
    Linking.openURL(`market://details?id=${ANDROID_PAKET}`).catch(() =>
      Linking.openURL(`https://play.google.com/store/apps/details?id=${ANDROID_PAKET}`),
    ),
  );
