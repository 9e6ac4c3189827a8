import { type Channel, notifications } from '@/platform/notifications/notifications';
import { PUSH_DESTEKLI } from './permission';

// The Android channels. On other systems creating one does nothing.

type Definition = Omit<Channel, 'id' | 'importance'>;

const NO_IMPORTANCE = 2;
const HIGH_IMPORTANCE = 6;

const GENERAL = 'duyuru';

const GENERAL_CHANNELS: Record<string, Definition> = {
  [GENERAL]: { name: 'Genel Bildirimler', description: 'Odanın duyuruları ve diğer bildirimler' },
  fiyat_varsayilan: { name: 'Fiyat Bildirimleri' },
  fiyat_gong: { name: 'Fiyat Bildirimleri (Gong)', sound: 'gong.wav' },
  fiyat_zil: { name: 'Fiyat Bildirimleri (Zil)', sound: 'zil.wav' },
};

const CHANNELS = {
  alarm: { name: 'Fiyat Alarmları', description: 'Kurduğun fiyat alarmı çalınca' },
  gunluk: { name: 'Günlük Özet', description: 'Her sabah güncel altın fiyatları' },
  takip: { name: 'Takip Ettiğim Kuyumcular', description: 'Takip ettiğin kuyumcu hikâye paylaşınca' },
  altin_gunu: { name: 'Altın Günü', description: 'Altın günü hatırlatmaları' },
  rapor: { name: 'Mağaza Raporu', description: 'Kuyumcuya haftalık mağaza raporu hatırlatması' },
} satisfies Record<string, Definition>;

type ChannelId = keyof typeof CHANNELS;

/** The channels that the push server sends on besides the general ones. */
const SERVER_CHANNELS: ChannelId[] = ['alarm', 'gunluk', 'takip'];

/** Who has turned the general channel down gets the newer ones just as quiet. */
async function importanceOf(id: ChannelId): Promise<number> {
  if (id === 'alarm' || (await notifications.channelImportance(id)) !== null) return HIGH_IMPORTANCE;
  const general = await notifications.channelImportance(GENERAL);
  return general !== null && general >= NO_IMPORTANCE && general < HIGH_IMPORTANCE
    ? general
    : HIGH_IMPORTANCE;
}

const created = new Map<ChannelId, Promise<string>>();

async function create(id: ChannelId): Promise<string> {
  try {
    await notifications.createChannel({ id, ...CHANNELS[id], importance: await importanceOf(id) });
    return id;
  } catch {
    created.delete(id);
    return GENERAL;
  }
}

/** The channel to send on: created once in a run, the general one when that fails. Never fails itself. */
export async function androidKanali(id: ChannelId): Promise<string> {
  if (!PUSH_DESTEKLI) return id;
  let channel = created.get(id);
  if (!channel) {
    channel = create(id);
    created.set(id, channel);
  }
  return channel;
}

/** Whether the phone has every channel of the push server. */
export async function sunucuKanallari(): Promise<boolean> {
  const channels = await Promise.all(SERVER_CHANNELS.map(androidKanali));
  return channels.every((channel, i) => channel === SERVER_CHANNELS[i]);
}

/** Creates the channels that notices come on from the first day. Fails when one of the general ones does. */
export async function kanallariKur(): Promise<void> {
  for (const [id, definition] of Object.entries(GENERAL_CHANNELS))
    await notifications.createChannel({ id, ...definition, importance: HIGH_IMPORTANCE });
  await sunucuKanallari();
}
