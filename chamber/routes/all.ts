import type { Routes } from '../http';
import { jewelers } from './jewelers';
import { prices } from './prices';

/** Every family of endpoints; a new file joins here. */
export const families: Routes[] = [prices, jewelers];
