import { DAY_MS } from '@/core/base/clock';
import type { AdminUser, JewelerUser } from './logins';
import type { PasswordHash } from './passwords';
import { pendingSetup } from './temporary-passwords';

/** The owner who has not logged in yet. */
export const NEW_OWNER = 'ustaoglu';

const jewelerUser = (
  id: number,
  jewelerId: number,
  username: string,
  password: PasswordHash,
  now: number,
  fields: Partial<JewelerUser> = {},
): JewelerUser => ({
  id,
  jewelerId,
  username,
  password,
  validFrom: 0,
  main: true,
  perms: { vitrin: true, magaza: true, istatistik: true, doviz: true, kapaliMakas: true },
  mustChangePassword: false,
  createdAt: new Date(now - 200 * DAY_MS).toISOString(),
  ...fields,
});

export const demoJewelerUsers = (
  password: PasswordHash,
  temporary: PasswordHash,
  now: number,
): JewelerUser[] => [
  jewelerUser(1, 1, 'isiklar', password, now),
  jewelerUser(2, 1, 'isiklarayse', password, now, {
    main: false,
    perms: { vitrin: true, magaza: false, istatistik: true, doviz: true, kapaliMakas: false },
  }),
  jewelerUser(3, 2, 'cinaralti', password, now),
  jewelerUser(4, 5, 'oztasli', password, now),
  jewelerUser(5, 9, NEW_OWNER, password, now, pendingSetup(temporary, now)),
  jewelerUser(6, 17, 'fiyatmasasi', password, now),
  jewelerUser(7, 12, 'uckardesler', password, now),
  jewelerUser(8, 14, 'eskicarsi', password, now),
];

export const demoAdmins = (password: PasswordHash): AdminUser[] => [
  { id: 1, username: 'yonetici', password, role: 'superadmin', main: true, validFrom: 0 },
  { id: 2, username: 'sekreter', password, role: 'admin', validFrom: 0 },
];
