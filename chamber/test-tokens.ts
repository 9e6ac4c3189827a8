// For tests that need many sessions: tokens as a login gives them, without the wait for a password's hash.
import type { World } from './world';

export function tokenOf({ accounts }: World, name: string): string {
  const user = accounts.jewelerUsers.find(({ username }) => username === name);
  if (user) return accounts.sessions.issue({ id: user.id, jewelerId: user.jewelerId, username: name });
  const admin = accounts.admins.find(({ username }) => username === name);
  if (admin) return accounts.sessions.issue({ id: admin.id, username: name, role: admin.role });
  throw new Error(`Nobody is called ${name}`);
}
