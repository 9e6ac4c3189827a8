import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/base/async';
import { showAlert } from '@/platform/alert';
import { onReturn } from '@/platform/lifecycle/app-state';
import { type NotificationPermission, notifications } from '@/platform/notifications/notifications';
import { hatirlatmalariTazele } from '@/shell/goldday/groups';
import { useApp } from '@/shell/state/use-app';
import { bildirimIzniOku } from './permission';
import { pushBaslat } from './push';
import { haftalikRaporKur } from './reminders';

export interface IzinDurumu {
  /** Null until it is read, and where notifications are unsupported. */
  izin: NotificationPermission | null;
  oku: () => Promise<void>;
  /** Asks for the permission, or leads to the phone's settings when the system no longer asks. */
  ac: () => Promise<void>;
}

/**
 * The notification permission as it stands, also after a visit to the phone's settings. When it has just been turned
 * on, the phone is registered and its reminders are planned.
 */
export function useBildirimIzni(): IzinDurumu {
  const { kuyumcuMu } = useApp();
  const [izin, setIzin] = useState<NotificationPermission | null>(null);
  const last = useRef<NotificationPermission | null>(null);

  async function oku(pushStarted = false) {
    const next = await bildirimIzniOku();
    const justOpened = next === 'acik' && last.current !== null && last.current !== 'acik';
    last.current = next;
    setIzin(next);
    if (!justOpened) return;
    if (!pushStarted) quietly(pushBaslat());
    quietly(hatirlatmalariTazele());
    if (kuyumcuMu) quietly(haftalikRaporKur());
  }

  async function ac() {
    if (last.current === 'sorulabilir') {
      await pushBaslat();
      return oku(true);
    }
    await notifications
      .openSettings()
      .catch(() => showAlert('Ayarlar açılamadı', 'Telefonun Ayarlar › Bildirimler bölümünden açabilirsin.'));
    return oku();
  }

  useEffect(() => {
    quietly(oku());
    return onReturn(() => quietly(oku()));
  }, [kuyumcuMu]);

  return { izin, oku: () => oku(), ac };
}
