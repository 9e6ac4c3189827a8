import { readText } from '@/core/base/readers';
import { Accounts } from '../accounts/accounts';
import type { Ground } from '../base/ground';
import type { Call } from '../http/call';
import { demoActivity } from './demo';
import type { ActivityEntry } from './entry';

const KEPT = 500;

/** The one log of what admins, jewelers with a permission and the chamber's own jobs have done. */
export class Activity {
  /** Newest first. */
  readonly entries: ActivityEntry[];
  readonly #now: () => number;

  constructor({ now }: Ground) {
    this.#now = now;
    this.entries = demoActivity(now());
  }

  /** Without an actor it was the chamber itself. Never give a password or a token as `detail`. */
  add(action: string, detail = '', { username = '', role = 'sistem' } = {}) {
    this.entries.unshift({ action, date: new Date(this.#now()).toISOString(), user: username, role, detail });
    this.entries.splice(KEPT);
  }
}

/** Logs what a call has done, in the name of whoever made it: an admin, a jeweler, or the admin by proxy. */
export function logActivity({ use, token }: Call, action: string, detail = '') {
  const { username, role, vekil } = use(Accounts).sessions.read(token ?? '') ?? {};
  use(Activity).add(action, detail, {
    username: readText(username),
    role: vekil === true ? 'vekil' : readText(role) || 'jeweler',
  });
}
