import type { PlainRecord } from '@/core/base/readers';
import { type PaketAyari, VARSAYILAN } from '@/core/members/packages';
import { demoAdmins, demoJewelerUsers } from './demo/accounts';
import { demoJewelers } from './demo/jewelers';
import { DocumentStore } from './documents';
import type { Fault } from './faults';
import { InviteScheme } from './invite-scheme';
import { MarketBoard } from './market-board';
import { hashPasswordNow, makePassword } from './passwords';
import { PriceBoard, type PriceChanges } from './price-board';
import { nextOpening } from './publication';
import { PushService } from './push-service';
import { RateBoard } from './rate-board';
import type { AdminUser, Inquiry, JewelerRecord, JewelerUser } from './records';
import { Sessions } from './sessions';
import { Table } from './table';

export interface WorldOptions {
  /** The chamber's clock, in milliseconds. */
  now?: () => number;
  /** Passwords of the demo accounts; made at the start when neither this nor the environment gives them. */
  passwords?: { kuyumcu?: string; yonetici?: string };
}

const HEARTBEAT_AGE_MS = 3_600_000;
const DAVET_UCLARI = ['/api/davet/', '/api/kampanya'];

/** Everything the chamber knows, and the switches that tests and people trying the app turn. */
export class World {
  readonly now: () => number;
  readonly documents = new DocumentStore();
  readonly board: PriceBoard;
  readonly rates: RateBoard;
  readonly market: MarketBoard;
  readonly sessions: Sessions;
  readonly pushes = new PushService(this);
  readonly jewelers: Table<JewelerRecord>;
  readonly jewelerUsers: Table<JewelerUser>;
  readonly admins: Table<AdminUser>;
  readonly inquiries = new Table<Inquiry>();
  readonly davet: InviteScheme;
  packageLimits: PaketAyari = VARSAYILAN;
  /** The demo accounts' passwords, for whoever started the chamber. */
  readonly passwords: { kuyumcu: string; yonetici: string };
  readonly #faults = new Map<string, Fault>();
  #pricesMissing = false;
  #heartbeatOld = false;

  constructor({ now = Date.now, passwords = {} }: WorldOptions = {}) {
    this.now = now;
    this.board = new PriceBoard(now);
    this.rates = new RateBoard(now, () => this.board.pureGram);
    this.market = new MarketBoard(now, () => ({
      gold: this.board.pureGram,
      of: (code) => this.rates.mid(`${code}TRY`),
    }));
    this.sessions = new Sessions(now);
    this.passwords = {
      kuyumcu: passwords.kuyumcu || process.env.CHAMBER_JEWELER_PASSWORD || makePassword(),
      yonetici: passwords.yonetici || process.env.CHAMBER_ADMIN_PASSWORD || makePassword(),
    };
    this.jewelers = new Table(demoJewelers(now()));
    this.davet = new InviteScheme(now, this.jewelers);
    this.jewelerUsers = new Table(demoJewelerUsers(hashPasswordNow(this.passwords.kuyumcu), now()));
    this.admins = new Table(demoAdmins(hashPasswordNow(this.passwords.yonetici)));
    this.documents.derive('app/nabiz', () => ({
      kontrol: this.now() - (this.#heartbeatOld ? HEARTBEAT_AGE_MS : 0),
    }));
    this.documents.set('app/oda', {
      info: {
        ad: 'Tolvaz Kuyumcu Esnafları Odası',
        mobil: { paylasimHerkese: true, oneCikanSerit: true, nisapGram: 80.18 },
        paketOzet: { premiumSira: 'sabit', digerSira: 'alfabetik', takipciSira: {} },
      },
    });
    this.surumAyari();
    this.bildiri('Yarın çarşı içi yol çalışması nedeniyle dükkânlara Saathane girişinden ulaşılabilir.');
    this.publishPrices();
    this.publishDirectory();
  }

  /** What is asked of installed versions; nothing, when nothing is given. */
  surumAyari({ minVersion = '', latestVersion = '', guncellemeNotu = '' } = {}) {
    this.documents.set('app/config', { minVersion, latestVersion, guncellemeNotu });
  }

  // ---- prices and their publication

  /** Writes the board to the live document; over HTTP it is always the same one. */
  publishPrices() {
    const { prices, ...rest } = this.board.document();
    this.documents.set('app/prices', this.#pricesMissing ? rest : { prices, ...rest });
  }

  /** Publishes new prices at once: `fiyatYayinla({ CEYREK: { sell: 11000 } })`. */
  fiyatYayinla(changes: PriceChanges = {}) {
    this.board.change(changes);
    this.publishPrices();
  }

  yayinAc() {
    this.board.publication = { durum: 'acik' };
    this.board.touch();
    this.publishPrices();
  }

  yayinDurdur({
    neden = 'kaynak',
    mesaj = null as string | null,
    otomatikAc = null as number | null,
    tabela = true,
    siteTv = true,
    alarmDurdur = true,
  } = {}) {
    const baslangic = this.now();
    this.board.publication = {
      durum: 'durduruldu',
      neden,
      mesaj,
      baslangic,
      otomatikAc,
      tabela,
      siteTv,
      alarmDurdur,
    };
    this.board.touch();
    this.publishPrices();
  }

  /** Closes for the day; without an `acilis` the next working morning at 09:30 opens again. */
  yayinKapat({
    tabela = true,
    kapanis = this.now(),
    acilis = nextOpening(this.now()) as number | null,
  } = {}) {
    this.board.publication = { durum: 'kapali', tabela, kapanis, acilis };
    this.board.touch();
    this.publishPrices();
  }

  /** The board's stale mark. */
  eskiYap(stale = true) {
    this.board.stale = stale;
    this.publishPrices();
  }

  /** The live document loses its `prices` field; HTTP keeps it. */
  fiyatlarEksik(missing = true) {
    this.#pricesMissing = missing;
    this.publishPrices();
  }

  /** The heartbeat keeps itself fresh unless it is switched old. */
  nabizEski(old = true) {
    this.#heartbeatOld = old;
  }

  get isHeartbeatOld() {
    return this.#heartbeatOld;
  }

  get arePricesMissing() {
    return this.#pricesMissing;
  }

  /** What time alone brings: reopening, and the words for the opening day after midnight. */
  followClock() {
    if (!this.board.followClock()) return;
    this.board.touch();
    this.publishPrices();
  }

  // ---- directory and notice

  publicJewelers(): PlainRecord[] {
    return this.jewelers.filter((jeweler) => !jeweler.rehberdeGizli).map(publicJeweler);
  }

  /** Call after every change of `jewelers` that customers may see. */
  publishDirectory() {
    this.documents.set('app/rehber', { jewelers: this.publicJewelers() });
  }

  /** The notice strip; null takes it away. */
  bildiri(metin: string | null, tur: 'bilgi' | 'uyari' = 'bilgi') {
    this.documents.set('app/bildiri', { acik: metin !== null, metin: metin ?? '', tur });
  }

  // ---- sessions

  /** Ends one session on the server: its token answers "SESSION_REVOKED". */
  jetonIptal(token: string) {
    this.sessions.end(token);
  }

  /** Ends every session of a login, a jeweler's or an admin's. */
  oturumlariKapat(username: string) {
    for (const user of [...this.jewelerUsers.all(), ...this.admins.all()])
      if (user.username === username) this.sessions.endAll(user);
  }

  // ---- faults of the HTTP side

  /** Puts a fault on a path, "/api/prices" say, or on all under one that ends in "/"; null takes it away. */
  ariza(path: string, fault: Fault | null) {
    if (fault) this.#faults.set(path, fault);
    else this.#faults.delete(path);
  }

  /** The same fault on every endpoint of invites: status 404 makes a chamber that has no such feature. */
  davetArizasi(fault: Fault | null) {
    for (const path of DAVET_UCLARI) this.ariza(path, fault);
  }

  faultOf(path: string): Fault | undefined {
    const exact = this.#faults.get(path);
    if (exact) return exact;
    for (const [place, fault] of this.#faults)
      if (place.endsWith('/') && path.startsWith(place)) return fault;
    return undefined;
  }

  faults(): [string, Fault][] {
    return [...this.#faults];
  }

  /** Everything works again: no faults, open, fresh. */
  duzelt() {
    this.#faults.clear();
    this.documents.restore();
    this.#heartbeatOld = this.#pricesMissing = this.board.stale = false;
    this.rates.duzelt();
    this.davet.kapali = false;
    this.market.duzelt();
    this.surumAyari();
    this.yayinAc();
  }
}

const publicJeweler = (jeweler: JewelerRecord): PlainRecord => {
  const { yetkiler: _, rehberdeGizli: __, membershipExpiresAt: ___, ...fields } = jeweler;
  return fields;
};
