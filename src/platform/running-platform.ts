import { Platform } from 'react-native';

/** The phone's system, as the chamber's server counts it. The browser app plays an Android phone. */
export const RUNNING_PLATFORM: 'ios' | 'android' = Platform.OS === 'ios' ? 'ios' : 'android';
