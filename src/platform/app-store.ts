import { Linking } from 'react-native';
import { quietly } from '@/core/base/async';
import { APP_STORE_ID } from '@/core/settings';

/** Opens the app's page in the phone's store. */
export const magazayaGit = (): void =>
  quietly(Linking.openURL(`https://apps.apple.com/app/id${APP_STORE_ID}`));
