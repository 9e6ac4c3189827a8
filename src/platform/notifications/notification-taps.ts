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
    let done = false;
    let stop: (() => void) | undefined;
    notificationClient().then(
      (n) => {
        if (done) return;
        const listener = n.addNotificationResponseReceivedListener(onTap);
        stop = () => listener.remove();
      },
      () => undefined, // a build without notifications has no taps
    );
    return () => {
      done = true;
      stop?.();
    };
  },
};
