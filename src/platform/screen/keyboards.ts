import { Platform } from 'react-native';

/** Digits with dots, colons or a minus. Only an iPhone has such a keyboard by name; Android would open the letters. */
export const DIGITS_AND_DOTS = Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric';
