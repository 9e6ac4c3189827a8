import type { TextStyle } from 'react-native';
import { serif } from '@/core/theme';

/** The keypad's texts follow the phone's font scale this far. */
export const OLCEK = 1.3;

/** Figures: heavy, and of equal width so that a changing price stands still. */
export const RAKAM = { fontWeight: '800', fontVariant: ['tabular-nums'] } satisfies TextStyle;

export const SERIF = serif;
