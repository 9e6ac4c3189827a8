// A phone's notifications, played where there are none: in the browser app and in tests. It remembers what was
// scheduled and which channels exist, and its permission can be any of a phone's: not asked yet, given, refused once,
// refused for good.
import { parseJson, readRecord, readRecords } from '@/core/base/readers';
import type { BildirimIzni, Channel, Notifications, ScheduledNotification } from './notifications';
import { randomBytes } from './random';

/** Where it keeps what it knows. Whoever plays the phone's owner reads and writes the same keys. */
export const STAND_IN_KEYS = {
  /** "acik", "ret" (the system may ask once more) or "kapali"; missing while nobody has been asked. */
  izin: 'telefon:izin',
  jeton: 'telefon:jeton',
  /** Channels by their id. */
  kanallar: 'telefon:kanallar',
  /** A list of `ScheduledNotification`. */
  planlanan: 'telefon:planlanan',
} as const;

export interface Box {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
}

/** `ask` puts the system's question to the user; `settings` opens the phone's settings and gives the new choice. */
export function standInNotifications(
  box: () => Box,
  ask: () => Promise<boolean>,
  settings: () => Promise<boolean>,
): Notifications {
  const izin = (): BildirimIzni => {
    const kayit = box().getItem(STAND_IN_KEYS.izin);
    return kayit === 'acik' || kayit === 'kapali' ? kayit : 'sorulabilir';
  };
  const izinYaz = (deger: string) => box().setItem(STAND_IN_KEYS.izin, deger);
  const kanallar = () =>
    readRecord(parseJson(box().getItem(STAND_IN_KEYS.kanallar))) as Record<string, Channel>;
  const planiDegistir = (id: string, yeni: ScheduledNotification[]) => {
    const plan = (readRecords(parseJson(box().getItem(STAND_IN_KEYS.planlanan))) ??
      []) as unknown as ScheduledNotification[];
    const kalan = plan.filter((bildirim) => bildirim.id !== id);
    box().setItem(STAND_IN_KEYS.planlanan, JSON.stringify([...kalan, ...yeni]));
  };
  return {
    supported: true,
    permission: async () => izin(),
    async askPermission() {
      if (izin() === 'sorulabilir') {
        const ikinci = box().getItem(STAND_IN_KEYS.izin) === 'ret';
        izinYaz((await ask()) ? 'acik' : ikinci ? 'kapali' : 'ret');
      }
      return izin();
    },
    openSettings: async () => izinYaz((await settings()) ? 'acik' : 'kapali'),
    async deviceToken() {
      const eski = box().getItem(STAND_IN_KEYS.jeton);
      if (eski) return eski;
      const yeni = `yerel:${Array.from(randomBytes(16), (b) => b.toString(16).padStart(2, '0')).join('')}`;
      box().setItem(STAND_IN_KEYS.jeton, yeni);
      return yeni;
    },
    channelImportance: async (id) => kanallar()[id]?.importance ?? null,
    async createChannel(channel) {
      // As on a phone: the importance of a channel that exists stays the user's.
      const { importance = channel.importance } = kanallar()[channel.id] ?? {};
      const hepsi = { ...kanallar(), [channel.id]: { ...channel, importance } };
      box().setItem(STAND_IN_KEYS.kanallar, JSON.stringify(hepsi));
    },
    schedule: async (bildirim) => planiDegistir(bildirim.id, [bildirim]),
    cancel: async (id) => planiDegistir(id, []),
  };
}
