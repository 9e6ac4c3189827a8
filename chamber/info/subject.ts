import { subject } from '../base/subject';
import { ChamberInfo } from './info';

export const info = subject({ state: ChamberInfo });
