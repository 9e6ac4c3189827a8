import { DeviceEventEmitter } from 'react-native';

export const ADMIN_OZET_OLAY = 'tavu-admin-ozet';

/** A card has changed something that the admin's home counts. */
export function adminOzetTazele(): void {
  DeviceEventEmitter.emit(ADMIN_OZET_OLAY);
}
