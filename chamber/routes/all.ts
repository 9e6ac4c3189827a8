import type { Routes } from '../http';
import { adminAccount } from './admin-account';
import { contact } from './contact';
import { eventKey } from './event-key';
import { history } from './history';
import { invites } from './invites';
import { jewelerAccount } from './jeweler-account';
import { jewelers } from './jewelers';
import { market } from './market';
import { prices } from './prices';
import { rates } from './rates';

/** Every family of endpoints; a new file joins here. */
export const families: Routes[] = [
  prices,
  rates,
  history,
  market,
  jewelers,
  contact,
  jewelerAccount,
  eventKey,
  adminAccount,
  invites,
];
