import { isRunningInExpoGo, requireNativeModule } from 'expo';
import { Linking } from 'react-native';
import { RUNNING_PLATFORM } from '@/platform/running-platform';

// The phone's notifications: the permission, the Android channels, the push token, and what the app schedules itself.

/** "sorulabilir": the system may still ask. "kapali": only the phone's settings can change it. */
export type NotificationPermission = 'acik' | 'sorulabilir' | 'kapali';

export interface Channel {
  id: string;
  name: string;
  description?: string;
  /** On the toolkit's scale from 2 (none) to 7. */
  importance: number;
  /** A sound resource of the app; the phone's own sound without it. */
  sound?: string;
}

/** When a scheduled notification comes, on the phone's own calendar. Weekday 1 is Sunday. */
export type Moment =
  | { kind: 'now' }
  | { kind: 'at'; at: number }
  | { kind: 'weekly'; weekday: number; hour: number; minute: number }
  | { kind: 'monthly'; day: number; hour: number; minute: number };

export interface ScheduledNotification {
  /** One scheduled earlier under the same id gives way. */
  id: string;
  title: string;
  body: string;
  data?: Record<string, unknown>;
  channel: string;
  moment: Moment;
}

export interface Notifications {
  /** False inside the store's shared preview client, which gives apps no notifications of their own. */
  readonly supported: boolean;
  permission(): Promise<NotificationPermission>;
  /** Asks the user when the system still does; else gives what holds. */
  askPermission(): Promise<NotificationPermission>;
  /** The phone's settings page of this app. */
  openSettings(): Promise<void>;
  /** The address under which the push service reaches this installation. Each call asks the phone. */
  deviceToken(): Promise<string>;
  /** Null for a channel that the phone does not have. */
  channelImportance(id: string): Promise<number | null>;
  createChannel(channel: Channel): Promise<void>;
  schedule(notification: ScheduledNotification): Promise<void>;
  cancel(id: string): Promise<void>;
  /** What is still to come. */
  scheduled(): Promise<Pick<ScheduledNotification, 'id' | 'data'>[]>;
}

type Client = typeof import('expo-notifications');
let client: Promise<Client> | null = null;

/** The toolkit's notifications, loaded with the first use. */
export function notificationClient(): Promise<Client> {
  client ??= import('expo-notifications').then(
    (n) => {
      n.setNotificationHandler({
        handleNotification: async () => ({
          shouldShowBanner: true,
          shouldShowList: true,
          // Android shows no banner for one that is silenced.
          shouldPlaySound: RUNNING_PLATFORM === 'android',
          shouldSetBadge: false,
        }),
      });
      return n;
    },
    (error) => {
      client = null;
      throw error;
    },
  );
  return client;
}

function readPermission(
  n: Client,
  { granted, canAskAgain, ios }: Awaited<ReturnType<Client['getPermissionsAsync']>>,
): NotificationPermission {
  if (granted || ios?.status === n.IosAuthorizationStatus.PROVISIONAL) return 'acik';
  return canAskAgain ? 'sorulabilir' : 'kapali';
}

function trigger(n: Client, channelId: string, moment: Moment) {
  const { DATE, WEEKLY, MONTHLY } = n.SchedulableTriggerInputTypes;
  if (moment.kind === 'now') return { channelId };
  if (moment.kind === 'at') return { type: DATE, channelId, date: moment.at } as const;
  const { hour, minute } = moment;
  return moment.kind === 'weekly'
    ? ({ type: WEEKLY, channelId, weekday: moment.weekday, hour, minute } as const)
    : ({ type: MONTHLY, channelId, day: moment.day, hour, minute } as const);
}

export const notifications: Notifications = {
  supported: !isRunningInExpoGo(),
  async permission() {
    const n = await notificationClient();
    return readPermission(n, await n.getPermissionsAsync());
  },
  async askPermission() {
    const n = await notificationClient();
    return readPermission(n, await n.requestPermissionsAsync());
  },
  openSettings: () => Linking.openSettings(),
  // Not the package's function of that name: while one request has no answer, it asks the phone no further time.
  deviceToken: async () =>
    requireNativeModule<{ getDevicePushTokenAsync(): Promise<string> }>(
      'ExpoPushTokenManager',
    ).getDevicePushTokenAsync(),
  async channelImportance(id) {
    return (await (await notificationClient()).getNotificationChannelAsync(id))?.importance ?? null;
  },
  async createChannel({ id, ...channel }) {
    await (await notificationClient()).setNotificationChannelAsync(id, channel);
  },
  async schedule({ id, channel, moment, ...content }) {
    const n = await notificationClient();
    await n.scheduleNotificationAsync({ identifier: id, content, trigger: trigger(n, channel, moment) });
  },
  async cancel(id) {
    await (await notificationClient()).cancelScheduledNotificationAsync(id);
  },
  async scheduled() {
    const all = await (await notificationClient()).getAllScheduledNotificationsAsync();
    return all.map(({ identifier, content }) => ({ id: identifier, data: content.data }));
  },
};
