/** Where taps on notifications are reported; each as the platform gives it. */
export interface TapSource {
  /** The tap that launched the app, or the last one before it; null when there is none. */
  launchTap(): Promise<unknown>;
  listen(onTap: (response: unknown) => void): () => void;
}

const notifications = () => import('expo-notifications');

export const notificationTaps: TapSource = {
  launchTap: async () => (await notifications()).getLastNotificationResponse(),
  listen(onTap) {
    let bitti = false;
    let birak: (() => void) | undefined;
    notifications().then(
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
