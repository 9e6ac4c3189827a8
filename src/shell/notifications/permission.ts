import { singleFlight } from '@/core/base/async';
import { type NotificationPermission, notifications } from '@/platform/notifications/notifications';

/** Without it nothing here touches the notification platform or the registration. */
export const PUSH_DESTEKLI: boolean = notifications.supported;

/** Null when notifications are unsupported or the reading fails. */
export async function bildirimIzniOku(): Promise<NotificationPermission | null> {
  if (!PUSH_DESTEKLI) return null;
  return notifications.permission().catch(() => null);
}

/** Asks the user, if the system still does. Everyone who asks meanwhile gets the same answer. Rejects when it fails. */
export const bildirimIzniIste: () => Promise<NotificationPermission> = singleFlight(() =>
  notifications.askPermission(),
);
