import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { demoAdmins, demoJewelerUsers } from './demo';
import type { AdminUser, JewelerUser } from './logins';
import { hashPasswordNow, makePassword } from './passwords';
import { Sessions } from './sessions';

/** Who may log in, and their sessions. */
export class Accounts {
  readonly sessions: Sessions;
  readonly jewelerUsers: Table<JewelerUser>;
  readonly admins: Table<AdminUser>;
  /** The demo accounts' passwords, for whoever started the chamber. */
  readonly passwords: { kuyumcu: string; yonetici: string };

  constructor({ now, options: { passwords = {} } }: Ground) {
    this.sessions = new Sessions(now);
    this.passwords = {
      kuyumcu: passwords.kuyumcu || process.env.CHAMBER_JEWELER_PASSWORD || makePassword(),
      yonetici: passwords.yonetici || process.env.CHAMBER_ADMIN_PASSWORD || makePassword(),
    };
    this.jewelerUsers = new Table(demoJewelerUsers(hashPasswordNow(this.passwords.kuyumcu), now()));
    this.admins = new Table(demoAdmins(hashPasswordNow(this.passwords.yonetici)));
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
