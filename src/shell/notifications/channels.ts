import { type Channel, notifications } from '@/platform/notifications/notifications';
import { PUSH_DESTEKLI } from './permission';

// The Android channels. On other systems creating one does nothing.

type Tanim = Omit<Channel, 'id' | 'importance'>;

const YOK_ONEM = 2;
const YUKSEK_ONEM = 6;

const GENEL = 'duyuru';

const GENEL_KANALLAR: Record<string, Tanim> = {
  [GENEL]: { name: 'Genel Bildirimler', description: 'Odanın duyuruları ve diğer bildirimler' },
  fiyat_varsayilan: { name: 'Fiyat Bildirimleri' },
  fiyat_gong: { name: 'Fiyat Bildirimleri (Gong)', sound: 'gong.wav' },
  fiyat_zil: { name: 'Fiyat Bildirimleri (Zil)', sound: 'zil.wav' },
};

const KANALLAR = {
  alarm: { name: 'Fiyat Alarmları', description: 'Kurduğun fiyat alarmı çalınca' },
  gunluk: { name: 'Günlük Özet', description: 'Her sabah güncel altın fiyatları' },
  takip: { name: 'Takip Ettiğim Kuyumcular', description: 'Takip ettiğin kuyumcu hikâye paylaşınca' },
  altin_gunu: { name: 'Altın Günü', description: 'Altın günü hatırlatmaları' },
  rapor: { name: 'Mağaza Raporu', description: 'Kuyumcuya haftalık mağaza raporu hatırlatması' },
} satisfies Record<string, Tanim>;

type KanalKimligi = keyof typeof KANALLAR;

/** The channels that the push server sends on besides the general ones. */
const SUNUCU_KANALLARI: KanalKimligi[] = ['alarm', 'gunluk', 'takip'];

/** Who has turned the general channel down gets the newer ones just as quiet. */
async function onemBelirle(id: KanalKimligi): Promise<number> {
  if (id === 'alarm' || (await notifications.channelImportance(id)) !== null) return YUKSEK_ONEM;
  const genel = await notifications.channelImportance(GENEL);
  return genel !== null && genel >= YOK_ONEM && genel < YUKSEK_ONEM ? genel : YUKSEK_ONEM;
}

const kurulan = new Map<KanalKimligi, Promise<string>>();

async function kur(id: KanalKimligi): Promise<string> {
  try {
    await notifications.createChannel({ id, ...KANALLAR[id], importance: await onemBelirle(id) });
    return id;
  } catch {
    kurulan.delete(id);
    return GENEL;
  }
}

/** The channel to send on: created once in a run, the general one when that fails. Never fails itself. */
export async function androidKanali(id: KanalKimligi): Promise<string> {
  if (!PUSH_DESTEKLI) return id;
  let kanal = kurulan.get(id);
  if (!kanal) {
    kanal = kur(id);
    kurulan.set(id, kanal);
  }
  return kanal;
}

/** Whether the phone has every channel of the push server. */
export async function sunucuKanallari(): Promise<boolean> {
  const kanallar = await Promise.all(SUNUCU_KANALLARI.map(androidKanali));
  return kanallar.every((kanal, i) => kanal === SUNUCU_KANALLARI[i]);
}

/** Creates the channels that notices come on from the first day. Fails when one of the general ones does. */
export async function kanallariKur(): Promise<void> {
  for (const [id, tanim] of Object.entries(GENEL_KANALLAR))
    await notifications.createChannel({ id, ...tanim, importance: YUKSEK_ONEM });
  await sunucuKanallari();
}
