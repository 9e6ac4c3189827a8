import { Platform } from 'react-native';

/** Whether animations can run outside JavaScript; the browser has no such driver and would warn. */
export const NATIVE_DRIVER = Platform.OS !== 'web';
