// A phone's notifications, played where there are none: in the browser app and in tests. It remembers what was
// scheduled and which channels exist, and its permission can be any of a phone's: not asked yet, given, refused once,
// refused for good.
import { parseJson, readRecord, readRecords } from '@/core/base/readers';
import { randomBytes } from '@/platform/random';
import type { Channel, NotificationPermission, Notifications, ScheduledNotification } from './notifications';

/** Where it keeps what it knows. Whoever plays the phone's owner reads and writes the same keys. */
export const STAND_IN_KEYS = {
  /** "acik", "ret" (the system may ask once more) or "kapali"; missing while nobody has been asked. */
  permission: 'telefon:izin',
  token: 'telefon:jeton',
  /** Channels by their id. */
  channels: 'telefon:kanallar',
  /** A list of `ScheduledNotification`. */
  scheduled: 'telefon:planlanan',
} as const;

interface Box {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
}

/** `ask` puts the system's question to the user; `settings` opens the phone's settings and gives the new choice. */
export function standInNotifications(
  box: () => Box,
  ask: () => Promise<boolean>,
  settings: () => Promise<boolean>,
): Notifications {
  const permission = (): NotificationPermission => {
    const stored = box().getItem(STAND_IN_KEYS.permission);
    return stored === 'acik' || stored === 'kapali' ? stored : 'sorulabilir';
  };
  const setPermission = (value: string) => box().setItem(STAND_IN_KEYS.permission, value);
  const channels = () =>
    readRecord(parseJson(box().getItem(STAND_IN_KEYS.channels))) as Record<string, Channel>;
  const plan = () =>
    (readRecords(parseJson(box().getItem(STAND_IN_KEYS.scheduled))) ??
      []) as unknown as ScheduledNotification[];
  const reschedule = (id: string, fresh: ScheduledNotification[]) => {
    const others = plan().filter((notification) => notification.id !== id);
    box().setItem(STAND_IN_KEYS.scheduled, JSON.stringify([...others, ...fresh]));
  };
  return {
    supported: true,
    permission: async () => permission(),
    async askPermission() {
      if (permission() === 'sorulabilir') {
        const secondTime = box().getItem(STAND_IN_KEYS.permission) === 'ret';
        setPermission((await ask()) ? 'acik' : secondTime ? 'kapali' : 'ret');
      }
      return permission();
    },
    openSettings: async () => setPermission((await settings()) ? 'acik' : 'kapali'),
    async deviceToken() {
      const known = box().getItem(STAND_IN_KEYS.token);
      if (known) return known;
      const fresh = `yerel:${Array.from(randomBytes(16), (b) => b.toString(16).padStart(2, '0')).join('')}`;
      box().setItem(STAND_IN_KEYS.token, fresh);
      return fresh;
    },
    channelImportance: async (id) => channels()[id]?.importance ?? null,
    async createChannel(channel) {
      // As on a phone: the importance of a channel that exists stays the user's.
      const { importance = channel.importance } = channels()[channel.id] ?? {};
      const all = { ...channels(), [channel.id]: { ...channel, importance } };
      box().setItem(STAND_IN_KEYS.channels, JSON.stringify(all));
    },
    schedule: async (notification) => reschedule(notification.id, [notification]),
    cancel: async (id) => reschedule(id, []),
    scheduled: async () => plan(),
  };
}
