import { trKucuk } from './turkish';

/** For a text that a further sentence follows. */
export const withStop = (text: string): string => (/[.!?…]$/.test(text) ? text : `${text}.`);

export const withoutStop = (text: string): string => text.replace(/\.$/, '');

/** What failed, and why. A reason that says the same in its own words stands alone. */
export const withReason = (what: string, reason: string, between = ' — '): string =>
  trKucuk(withoutStop(reason)).endsWith(trKucuk(what)) ? reason : `${what}${between}${reason}`;
