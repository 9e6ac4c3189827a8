import { notificationClient, notifications } from './notifications';

/** Where taps on notifications are reported; each as the platform gives it. */
export interface TapSource {
  /** The tap that launched the app, or the last one before it; null when there is none. */
  launchTap(): Promise<unknown>;
  listen(onTap: (response: unknown) => void): () => void;
}

export const notificationTaps: TapSource = {
  launchTap: async () =>
    notifications.supported ? (await notificationClient()).getLastNotificationResponse() : null,
  listen(onTap) {
    if (!notifications.supported) return () => undefined;
    let bitti = false;
    let birak: (() => void) | undefined;
    notificationClient().then(
      (n) => {
        if (bitti) return;
        const dinleyen = n.addNotificationResponseReceivedListener(onTap);
        birak = () => dinleyen.remove();
      },
      () => undefined, // a build without notifications has no taps
    );
    return () => {
      bitti = true;
      birak?.();
    };
  },
};
