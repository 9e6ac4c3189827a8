import type { TapSource } from './notification-taps';

/** The browser app gets no notifications. */
export const notificationTaps: TapSource = {
  launchTap: async () => null,
  listen: () => () => undefined,
};
