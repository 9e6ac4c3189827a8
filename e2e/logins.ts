// Logins at a chamber, made before the app starts: for the browser's journeys and the phones' runs alike.
import { readRecord, readText } from '@/core/base/readers';
import type { AdminKaydi } from '@/core/members/types';
import type { OturumVerisi } from '@/core/session/record';
import { girisEkle } from '@/core/session/sessions';
import type { Chamber } from '../chamber/server';

export interface Login {
  token: string;
  /** A phone's sessions with this one in use. */
  addTo(before: OturumVerisi): OturumVerisi;
}

async function logIn(address: string, body: object) {
  const response = await fetch(address, { method: 'POST', body: JSON.stringify(body) });
  if (!response.ok) throw new Error(`The chamber refused the login: ${await response.text()}`);
  const answer = readRecord(await response.json());
  return { answer, token: readText(answer.token) };
}

export async function logInJeweler({ url, world }: Chamber, username: string): Promise<Login> {
  const password = world.accounts.demoPassword(username);
  const { answer, token } = await logIn(`${url}/api/jeweler/login`, { username, password });
  return {
    token,
    addTo: (before) => ({
      ...before,
      role: 'kuyumcu',
      kuyumcu: girisEkle(before.kuyumcu, token, readRecord(answer.jeweler)).d,
    }),
  };
}

export async function logInAdmin({ url, world }: Chamber, username: string): Promise<Login> {
  const password = world.accounts.passwords.yonetici;
  const from = world.accounts.admins.find((admin) => admin.username === username)?.role;
  const { answer, token } = await logIn(`${url}/api/admin/login`, { username, password, from });
  return {
    token,
    addTo: (before) => ({
      ...before,
      role: 'admin',
      adminToken: token,
      adminInfo: answer.admin as AdminKaydi,
    }),
  };
}
