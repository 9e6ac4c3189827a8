// Tests play the phone: `telefon` is its memory, under the keys of the stand-in.
import { standInNotifications } from '@/platform/notifications/notification-stand-in';

const entries = new Map<string, string>();

export const telefon = {
  getItem: (key: string) => entries.get(key) ?? null,
  setItem: (key: string, value: string) => void entries.set(key, value),
  clear: () => entries.clear(),
};

/** What the user answers when asked; tests put their own answer here. */
export const cevap = jest.fn(async () => true);

export const notifications = standInNotifications(() => telefon, cevap, cevap);
