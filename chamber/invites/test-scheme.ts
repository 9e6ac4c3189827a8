// For tests: the invite scheme of a fresh chamber, as phones, the admin and the demo sponsor call it.

import { DAY_MS } from '@/core/base/clock';
import { testChamber } from '../test-chamber';
import { RUNNING } from './demo';

export function testScheme() {
  const { chamber, call, login, adminLogin } = testChamber();
  let adminToken = '';
  beforeEach(async () => {
    adminToken = await adminLogin();
  });

  const admin = (path: string, body?: object) => call(`/api/admin/${path}`, adminToken, body);
  const register = (cihazId: string) => call('/api/davet/kayit', null, { cihazId, platform: 'ios' });
  const enter = (cihazId: string, kod: string) => call('/api/davet/kullan', null, { cihazId, kod });

  return {
    chamber,
    call,
    login,
    admin,
    register,
    enter,
    /** Logins would not outlast weeks of the chamber's own clock. */
    daysPass: (days = 1) => chamber.world.invites.gunGecir(days),
    tomorrow: () => {
      chamber.now += DAY_MS;
    },
    setStatus: (id: number, durum: string) => admin(`kampanya/${id}/durum`, { durum }),
    campaign: async (id: number) =>
      (await admin('kampanyalar')).kampanyalar.find((each: { id: number }) => each.id === id),
    rows: async (id = RUNNING): Promise<({ kod: string; puan: number } & Record<string, unknown>)[]> =>
      (await admin(`kampanya/${id}/siralama`)).satirlar,
  };
}
