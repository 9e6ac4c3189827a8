// One stored draft for each role and user.

import { serialQueue } from '@/core/base/async';
import { storage } from '@/platform/storage';
import type { Rol } from '../types';
import { type AltinAyarTaslagi, saklananCoz } from './record';

/** The store failed: a draft may well be there. */
export const UNREADABLE = Symbol('unreadable');

const taslakAnahtari = (rol: Rol, kullanici: string | number) => `tavu_altin_taslak_v1:${rol}:${kullanici}`;

// A slow write must not land after the removal that follows it, nor after the read of a panel opened again.
const inTurn = serialQueue();

export const taslakOku = (rol: Rol, kullanici: string | number) =>
  inTurn(async (): Promise<AltinAyarTaslagi | null | typeof UNREADABLE> => {
    const key = taslakAnahtari(rol, kullanici);
    try {
      const text = await storage.get(key);
      const draft = saklananCoz(text);
      if (text && !draft) await storage.remove(key).catch(() => undefined);
      return draft;
    } catch {
      return UNREADABLE;
    }
  });

/** Null removes the entry. A failure is passed over: the draft is still on the screen, and the next change writes it again. */
export function taslakYaz(
  rol: Rol,
  kullanici: string | number,
  draft: AltinAyarTaslagi | null,
): Promise<void> {
  const key = taslakAnahtari(rol, kullanici);
  return inTurn(() => (draft ? storage.set(key, JSON.stringify(draft)) : storage.remove(key))).catch(
    () => undefined,
  );
}
