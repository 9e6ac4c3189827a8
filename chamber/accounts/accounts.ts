import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoAdmins, demoJewelerUsers, NEW_OWNER } from './demo';
import { Guesses } from './guesses';
import type { AdminUser, JewelerUser } from './logins';
import { hashPasswordNow, makePassword } from './passwords';
import { Sessions } from './sessions';
import { makeTemporaryPassword } from './temporary-passwords';

/** Who may log in, and their sessions. */
export class Accounts {
  readonly sessions: Sessions;
  readonly guesses = new Guesses();
  readonly jewelerUsers: Table<JewelerUser>;
  readonly admins: Table<AdminUser>;
  /** The demo accounts' passwords, for whoever started the chamber. */
  readonly passwords: { kuyumcu: string; yonetici: string; gecici: string };
  /** Makes every temporary password count as spent. */
  spoiled: 'expired' | 'withdrawn' | null = null;

  constructor({ now, options: { passwords = {} } }: Ground) {
    this.sessions = new Sessions(now);
    this.passwords = {
      kuyumcu: passwords.kuyumcu || process.env.CHAMBER_JEWELER_PASSWORD || makePassword(),
      yonetici: passwords.yonetici || process.env.CHAMBER_ADMIN_PASSWORD || makePassword(),
      gecici: makeTemporaryPassword(),
    };
    this.jewelerUsers = new Table(
      demoJewelerUsers(
        hashPasswordNow(this.passwords.kuyumcu),
        hashPasswordNow(this.passwords.gecici),
        now(),
      ),
    );
    this.admins = new Table(demoAdmins(hashPasswordNow(this.passwords.yonetici)));
  }

  /** What a demo jeweler logs in with at the start. */
  demoPassword(username: string): string {
    return username === NEW_OWNER ? this.passwords.gecici : this.passwords.kuyumcu;
  }

  /** The stem, if need be with the first number that makes it nobody's name, among jewelers and admins alike. */
  freeUsername(stem: string): string {
    const taken = new Set([...this.jewelerUsers.all(), ...this.admins.all()].map(({ username }) => username));
    if (!taken.has(stem)) return stem;
    let number = 2;
    while (taken.has(stem + number)) number += 1;
    return stem + number;
  }

  /** Ends one session on the server: its token answers "SESSION_REVOKED". */
  jetonIptal(token: string) {
    this.sessions.end(token);
  }

  /** Ends every session of a login, a jeweler's or an admin's. */
  oturumlariKapat(username: string) {
    for (const user of [...this.jewelerUsers.all(), ...this.admins.all()])
      if (user.username === username) this.sessions.endAll(user);
  }
}
