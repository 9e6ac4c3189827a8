import { randomBytes, randomUUID } from 'node:crypto';
import { calanFiyat, dovizAlarmKodu, type FiyatAlarmi } from '@/core/alarms/record';
import { finiteNumber, isRecord, type PlainRecord, readRecord } from '@/core/base/readers';
import { formatTL } from '@/core/text/numbers';
import { Accounts } from '../accounts/accounts';
import type { Ground } from '../base/ground';
import { Prices } from '../prices/prices';
import { RateBoard } from '../rates/board';

/** A push as a phone receives it. */
export interface Push {
  token: unknown;
  identifier: string;
  date: number;
  title: string;
  body: string;
  channelId: string;
  data: { yol?: string };
}

/** Sends what phones have registered for. Nothing leaves the machine: whoever calls plays the phone. */
export class PushService {
  readonly #ground: Ground;
  /** The alarms already sent, by registration. One that leaves it, if only for a moment, may be set and sent anew. */
  readonly #sent = new Map<string, string[]>();
  readonly #eventKeys = new Map<number, { key: string; logins: Record<number, number> }>();

  constructor(ground: Ground) {
    this.#ground = ground;
    ground.documents.watch((path) => {
      const sent = this.#sent.get(path);
      if (sent)
        this.#sent.set(
          path,
          sent.filter((text) => this.#registered(path).includes(text)),
        );
    });
  }

  /** The alarms that a registration names, each as a text. */
  #registered(path: string): string[] {
    const { alarmlar } = readRecord(this.#ground.documents.get(path));
    return Array.isArray(alarmlar) ? alarmlar.map((alarm) => JSON.stringify(alarm)) : [];
  }

  /**
   * With this key in its push registration, a phone hears of its own shop. It is a new one once a login of the shop has
   * been ended: whoever was sent away may have copied it.
   */
  olayAnahtari(jewelerId: number): string {
    const users = this.#ground.use(Accounts).jewelerUsers.filter((user) => user.jewelerId === jewelerId);
    const logins = Object.fromEntries(users.map(({ id, validFrom }) => [id, validFrom]));
    const last = this.#eventKeys.get(jewelerId);
    const holds = last && Object.entries(last.logins).every(([id, from]) => logins[Number(id)] === from);
    const key = holds ? last.key : randomBytes(16).toString('hex');
    this.#eventKeys.set(jewelerId, { key, logins });
    return key;
  }

  /** Anybody can write `kuyumcu: true` into a registration. Only a shop's own key shows whose phone it is. */
  isShopPhone({ kuyumcuAnahtar }: PlainRecord): boolean {
    return [...this.#eventKeys].some(
      ([id, { key }]) => key === kuyumcuAnahtar && this.olayAnahtari(id) === key,
    );
  }

  /** The registrations as they stand, by their document's path. */
  registrations() {
    const { documents } = this.#ground;
    const paths = documents.paths().filter((path) => path.startsWith('pushTokens/'));
    return paths.map((path) => [path, readRecord(documents.get(path))] as const);
  }

  /** Sends every registered alarm that the prices have reached, each once. */
  alarmlariCal(): Push[] {
    const { use, now } = this.#ground;
    const { board } = use(Prices);
    if (board.publication.durum === 'durduruldu' && board.publication.alarmDurdur) return [];
    const rows = board.rows();
    const kurlar = readRecord(use(RateBoard).document().kurlar);
    const price = (kod: string, taraf: 'alis' | 'satis') => {
      if (dovizAlarmKodu(kod)) return finiteNumber(readRecord(kurlar[kod])[taraf]);
      const row = rows.find(({ id }) => id === kod);
      return finiteNumber(taraf === 'alis' ? row?.buy : row?.sell);
    };
    return this.registrations().flatMap(([path, { token, kanallar, alarmlar }]) => {
      const alarms = (Array.isArray(alarmlar) ? alarmlar.filter(isRecord) : []) as unknown as FiyatAlarmi[];
      const sent = this.#sent.get(path) ?? [];
      this.#sent.set(path, sent);
      return alarms.flatMap((alarm): Push[] => {
        const text = JSON.stringify(alarm);
        const seen = calanFiyat(alarm, price);
        if (seen === null || sent.includes(text)) return [];
        sent.push(text);
        return [
          {
            token,
            identifier: randomUUID(),
            date: now(),
            title: 'Fiyat alarmı',
            body: `${alarm.ad} ${formatTL(seen)} oldu.`,
            channelId: kanallar === true ? 'alarm' : 'duyuru',
            data: { yol: `/${dovizAlarmKodu(alarm.kod) ? 'doviz' : 'urun'}/${alarm.kod}` },
          },
        ];
      });
    });
  }
}
