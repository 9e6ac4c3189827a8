import { EventEmitter } from 'node:events';
import { esit } from '@/core/base/equal';
import type { Ground } from '../base/ground';
import { PriceBoard, type PriceChanges, type Supply } from './board';
import { PURE_GRAM } from './demo';
import { demoHours, nextOpening, Schedule } from './schedule';

const HEARTBEAT_AGE_MS = 3_600_000;
/** How far the demo market may wander from where it started. */
const RANGE = 0.015;

/** The gold prices as they go out: the board, its live document and the heartbeat. */
export class Prices {
  readonly board: PriceBoard;
  /** After a change, `followClock` puts it on air. */
  readonly schedule = new Schedule();
  /** What the chosen source has for the board. */
  supply: () => Supply = () => ({ kaynak: 'oda' });
  /** The demo market does not wander. */
  still = false;
  /** Only stored: the TV boards are not the local chamber's. */
  panoDovizBandi = true;
  /** "published": the live document was written, after a tick of the market or for any other reason. */
  readonly events = new EventEmitter<{ published: [{ isTick: boolean }] }>();
  readonly #ground: Ground;
  #pricesMissing = false;
  #heartbeatOld = false;

  constructor(ground: Ground) {
    this.#ground = ground;
    this.board = new PriceBoard(ground.now);
    ground.documents.derive('app/nabiz', () => ({
      kontrol: ground.now() - (this.#heartbeatOld ? HEARTBEAT_AGE_MS : 0),
    }));
    this.board.publication = this.schedule.advance(ground.now());
    this.publish();
  }

  /** Writes the board to the live document; over HTTP it is always the same one. */
  publish(isTick = false) {
    this.#takeSupply();
    const { prices, ...rest } = this.board.document();
    this.#ground.documents.set('app/prices', this.#pricesMissing ? rest : { prices, ...rest });
    this.events.emit('published', { isTick });
  }

  /** Publishes what the source has now, if that is news. */
  followSource(isTick = false) {
    if (this.#takeSupply()) this.publish(isTick);
  }

  #takeSupply(): boolean {
    return this.board.publication.durum === 'acik' && this.board.show(this.supply());
  }

  /** Changes the chamber's list at once: `fiyatYayinla({ CEYREK: { sell: 11000 } })`. */
  fiyatYayinla(changes: PriceChanges = {}) {
    this.board.change(changes);
    this.publish();
  }

  /** Open, whatever the hour: outside the stored hours their restriction is turned off. */
  yayinAc() {
    const { schedule } = this;
    schedule.stop = schedule.closure = null;
    if (schedule.isClosed(this.#ground.now())) schedule.hours.enabled = false;
    this.#publishState();
  }

  yayinDurdur({
    neden = 'kaynak',
    mesaj = null as string | null,
    otomatikAc = null as number | null,
    tabela = true,
    siteTv = true,
    alarmDurdur = true,
  } = {}) {
    this.schedule.terms = { neden, mesaj, siteTv, alarmDurdur };
    this.schedule.stop = { baslangic: this.#ground.now(), otomatikAc, tabela };
    this.#publishState();
  }

  /** Closes for the day; without an `acilis` the stored hours say when it opens again. */
  yayinKapat({
    tabela = true,
    kapanis = this.#ground.now(),
    acilis = nextOpening(this.schedule.hours, this.#ground.now()),
  } = {}) {
    this.schedule.stop = null;
    this.schedule.closure = { kapanis, acilis };
    this.schedule.kapaliTabela = tabela;
    this.#publishState();
  }

  #publishState() {
    this.board.publication = this.schedule.advance(this.#ground.now());
    this.board.touch();
    this.publish();
  }

  /** The board's stale mark. */
  eskiYap(stale = true) {
    this.board.stale = stale;
    this.publish();
  }

  /** The live document loses its `prices` field; HTTP keeps it. */
  fiyatlarEksik(missing = true) {
    this.#pricesMissing = missing;
    this.publish();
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

  /** Publishes what the schedule says now, if that is news; the words for the opening day change at midnight. */
  followClock() {
    const { board } = this;
    const before = board.publication;
    const next = this.schedule.advance(this.#ground.now());
    const isNewDay = next.durum !== 'acik' && board.isOfAnotherDay;
    if (esit(before, next) && !isNewDay) return;
    board.publication = next;
    if (next.durum !== before.durum || isNewDay) board.touch();
    this.publish();
  }

  /** The whole board moves a little, while it is published. */
  move() {
    if (this.board.publication.durum !== 'acik' || this.board.stale || this.still) return;
    const distance = this.board.pureGram / PURE_GRAM - 1;
    const step = (Math.random() - 0.5) * 0.0016 - distance * 0.03;
    // After a jump beyond the range it drifts back, and doesn't snap.
    const range = Math.max(RANGE, Math.abs(distance));
    this.board.moveTo(PURE_GRAM * (1 + Math.max(-range, Math.min(range, distance + step))));
    this.publish(true);
  }

  duzelt() {
    this.#heartbeatOld = this.#pricesMissing = this.board.stale = this.still = false;
    this.schedule.hours = demoHours();
    this.schedule.kapaliTabela = this.panoDovizBandi = true;
    this.yayinAc();
  }
}
