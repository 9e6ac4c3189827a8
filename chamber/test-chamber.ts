import './testing';
import { type Chamber, type ChamberOptions, startChamber } from './server';

/** Thursday, 18:40 in Turkey. */
export const EVENING = Date.parse('2026-12-10T15:40:00Z');
export const HOUR = 3_600_000;

/** A fresh chamber for each test of a file. Its clock stands at `EVENING` until the test sets `now`. */
export function testChamber(options: () => ChamberOptions = () => ({})) {
  let running: Chamber;

  /** The reply's fields, and its status as `http`. */
  async function call(path: string, token?: string | null, body?: object, method = body ? 'POST' : 'GET') {
    const response = await fetch(running.url + path, {
      method,
      headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
      body: body && JSON.stringify(body),
    });
    return { http: response.status, ...(await response.json()) };
  }

  const login = async (username: string, password = running.world.accounts.demoPassword(username)) =>
    (await call('/api/jeweler/login', null, { username, password })).token as string;
  const adminLogin = async () =>
    (
      await call('/api/admin/login', null, {
        username: 'yonetici',
        password: 'oda-baskani',
        from: 'superadmin',
      })
    ).token as string;

  const chamber = {
    now: EVENING,
    get url() {
      return running.url;
    },
    get world() {
      return running.world;
    },
  };

  beforeEach(async () => {
    chamber.now = EVENING;
    const passwords = { kuyumcu: 'altin-gun', yonetici: 'oda-baskani' };
    running = await startChamber({ now: () => chamber.now, passwords, stranger: false, ...options() });
  });
  afterEach(() => running.close());

  return { chamber, call, login, adminLogin };
}
