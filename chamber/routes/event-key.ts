import { randomBytes } from 'node:crypto';
import { type Routes, refuse } from '../http';
import type { JewelerRecord } from '../records';
import { jewelerUser } from '../sessions';

const keys = new WeakMap<JewelerRecord, string>();

export const eventKey: Routes = {
  /** With this key in its push registration, a phone hears of its own shop. */
  'GET /api/jeweler/olay-anahtari': (call) => {
    const { user, jeweler } = jewelerUser(call);
    if (user.mustChangePassword) refuse(403, 'Önce ilk girişteki kurulumu tamamla.', 'KURULUM_GEREKLI');
    const anahtar = keys.get(jeweler) ?? randomBytes(16).toString('hex');
    keys.set(jeweler, anahtar);
    return { anahtar };
  },
};
