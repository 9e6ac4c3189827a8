import { randomUUID } from 'node:crypto';
import type { FiyatSesi, GunTipi } from '@/core/api/admin/operations';
import { trTakvimGunu, turkishClock } from '@/core/base/clock';
import { formatTL } from '@/core/text/numbers';
import type { Ground } from '../base/ground';
import { Table } from '../base/table';
import { Prices } from '../prices/prices';
import { type Push, PushService } from '../pushes/service';

export interface Message {
  title: string;
  body: string;
  yol?: string;
  kitle?: 'kuyumcu';
}

/** The choice in a phone's registration that lets a push through. */
type Topic = 'duyuru' | 'gunluk' | 'fiyat';

const HOUR_MS = 3_600_000;
const KEPT = 50;

/** The pushes that go to everybody: the admin's own, the morning's summary, and changed prices. */
export class Broadcasts {
  /** Oldest first, each with what the phones received. */
  readonly sent: (Message & { topic: Topic; at: number; pushes: Push[] })[] = [];
  readonly scheduled = new Table<Message & { id: number; zaman: number }>();
  /** How many of the scheduled ones were cancelled. */
  cancelled = 0;
  readonly days: Record<GunTipi, { acik: boolean; saat: string }> = {
    hafta: { acik: true, saat: '09:30' },
    cumartesi: { acik: true, saat: '10:00' },
    pazar: { acik: false, saat: '11:00' },
  };
  lastSummary?: { zaman: number; adet: number; metin: string };
  sound: FiyatSesi = 'varsayilan';
  /** These two play an older server. */
  hidesSound = false;
  oneSummarySetting = false;

  readonly #ground: Ground;
  #lookedAt: number;
  #summaryDay = '';
  #prices: string;
  #pricePushAt: number;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.#lookedAt = ground.now();
    this.#pricePushAt = ground.now();
    this.#prices = this.#priceLine();
    this.scheduled.add({
      title: 'Fiyat alarmı kurdun mu?',
      body: 'Beklediğin fiyatı belirle, altın o seviyeye gelince haber verelim.',
      yol: '/urun/CEYREK',
      zaman: (Math.floor(ground.now() / HOUR_MS) + 72) * HOUR_MS,
    });
    ground.use(Prices).events.on('published', () => this.#followPrices());
  }

  send(message: Message, topic: Topic = 'duyuru'): Push[] {
    const { use, now } = this.#ground;
    const { title, body, yol, kitle } = message;
    const channelId = topic === 'fiyat' ? `fiyat_${this.sound}` : topic;
    const pushes = use(PushService)
      .registrations()
      .filter(([, phone]) => phone[topic] === true && (!kitle || use(PushService).isShopPhone(phone)))
      .map(([, { token, kanallar }]) => ({
        token,
        identifier: randomUUID(),
        date: now(),
        title,
        body,
        // A phone without the newer channels hears the summary on the general one.
        channelId: topic === 'gunluk' && kanallar !== true ? 'duyuru' : channelId,
        data: yol ? { yol } : {},
      }));
    this.sent.push({ title, body, yol, kitle, topic, at: now(), pushes });
    this.sent.splice(0, this.sent.length - KEPT);
    return pushes;
  }

  sendSummary() {
    if (this.#stopped()) return;
    const metin = this.#priceLine();
    const zaman = this.#ground.now();
    const title = turkishClock(zaman).haftaGunu === 0 ? 'Cumartesi kapanışı' : 'Günün altın fiyatları';
    this.lastSummary = { zaman, adet: this.send({ title, body: metin, yol: '/' }, 'gunluk').length, metin };
  }

  sendPrices() {
    this.#prices = this.#priceLine();
    this.#pricePushAt = this.#ground.now();
    this.send({ title: 'Altın fiyatları değişti', body: this.#prices, yol: '/' }, 'fiyat');
  }

  /** Sends what has come due since the last look. */
  followClock() {
    const now = this.#ground.now();
    for (const push of this.scheduled.filter(({ zaman }) => zaman <= now)) {
      this.scheduled.remove(push.id);
      this.send(push);
    }
    const today = trTakvimGunu(now);
    const weekday = turkishClock(now).haftaGunu;
    const { acik, saat } = this.days[weekday === 0 ? 'pazar' : weekday === 6 ? 'cumartesi' : 'hafta'];
    const due = Date.parse(`${today}T${saat}:00+03:00`);
    if (acik && this.#lookedAt < due && due <= now && this.#summaryDay !== today) {
      this.#summaryDay = today;
      this.sendSummary();
    }
    this.#lookedAt = now;
  }

  /** At most once an hour. */
  #followPrices() {
    if (this.#ground.now() - this.#pricePushAt < HOUR_MS || this.#stopped()) return;
    if (this.#priceLine() !== this.#prices) this.sendPrices();
  }

  #stopped() {
    return this.#ground.use(Prices).board.publication.durum === 'durduruldu';
  }

  #priceLine() {
    const rows = this.#ground.use(Prices).board.rows();
    return Object.entries({ '24_AYAR': '24 ayar', ATA: 'Ata', CEYREK: 'Çeyrek' })
      .flatMap(([code, name]) =>
        rows.filter(({ id }) => id === code).map(({ sell }) => `${name} ${formatTL(sell)}`),
      )
      .join(' · ');
  }
}
