import { Linking } from 'react-native';

/** Whether the system opened this address of the app's own; the user is told nothing. */
export const opensDirectly = (address: string): Promise<boolean> =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  );
