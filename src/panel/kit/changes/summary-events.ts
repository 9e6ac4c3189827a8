import { DeviceEventEmitter } from 'react-native';

export const ISTATISTIK_KEY = 'tavu_istatistik_son';
export const ISTATISTIK_OLAY = 'tavu-admin-istatistik';
export const ADMIN_OZET_OLAY = 'tavu-admin-ozet';

/** A card has changed something that the admin's home counts. */
export function adminOzetTazele(): void {
  DeviceEventEmitter.emit(ADMIN_OZET_OLAY);
}
