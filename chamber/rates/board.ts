import { DAY_MS, trTakvimGunu, turkishClock, turkishDayNumber } from '@/core/base/clock';
import type { PlainRecord } from '@/core/base/readers';
import { type DovizKurlari, ELLE_BAYAT_MS, ELLE_YAYIN_MS, type Kim } from '@/core/rates/currencies';
import { DOVIZ_KUR_KODLARI } from '@/core/rates/format';
import { canliYayinlanir } from '@/core/rates/manual';
import type { Degisiklik, DovizKipi } from '@/core/rates/record';
import { ayniKur, type KurCifti, round3, yayinKuru } from '@/core/rates/spreads';
import type { Ground } from '../base/ground';
import { Prices } from '../prices/prices';
import { closingRate, GRAMS_IN_OUNCE, RATES } from './demo';

/** How old the rates already are when they are marked stale. */
const STALE_MS = 25 * 60_000;
/** Half the distance between the provider's buying and selling, as a share of the rate. */
const SPREAD = 0.0032;
/** What the switch "Makas değişti" adds to each side. */
const DEMO_SPREAD = 0.0043;
/** How far a rate may wander from where it started. */
const RANGE = 0.008;

const CODES = Object.keys(RATES);

/** What the chamber has stored for one currency. */
export interface Pricing {
  fark: KurCifti;
  adim: number;
  kip: DovizKipi;
  elle: { kur: KurCifti; at: number; kim: Kim } | null;
  son?: Degisiklik;
}

const quote = (mid: number): KurCifti => ({
  alis: round3(mid * (1 - SPREAD)),
  satis: round3(mid * (1 + SPREAD)),
});

/** A map of the codes that have a value. */
export const byCode = <T>(codes: readonly string[], value: (code: string) => T | null | undefined) =>
  Object.fromEntries(
    codes.flatMap((code) => {
      const found = value(code) ?? null;
      return found === null ? [] : [[code, found] as const];
    }),
  );

/** The chamber's currency rates: the provider's, what is stored about each, and what is published from the two. */
export class RateBoard {
  /** Answers as an older server does, which knows no rates entered by hand. */
  olderServer = false;
  /** An older server still, which offers no rounding. */
  noRounding = false;
  /** A server that leaves a currency without a value when it is switched to manual. */
  fillsNothing = false;
  noProvider = false;
  /** The code whose selling rate the provider gives far too high. */
  inconsistent: string | null = null;
  /** What jewelers may edit. */
  jewelerCodes: readonly string[] = DOVIZ_KUR_KODLARI;
  /** Who last changed the chamber's spreads or rates. */
  lastChange: Degisiklik | null = null;
  #staleSince: number | null = null;
  readonly #stored = new Map<string, Pricing>();
  readonly #moved = new Map<string, number>();
  readonly #now: () => number;
  readonly #firstDay: number;
  readonly #prices: Prices;

  constructor({ now, use }: Ground) {
    this.#now = now;
    this.#firstDay = turkishDayNumber(now());
    this.#prices = use(Prices);
    this.duzelt();
  }

  /** As on an ordinary day. */
  duzelt() {
    this.olderServer = this.noRounding = this.fillsNothing = this.noProvider = false;
    this.#staleSince = this.lastChange = this.inconsistent = null;
    this.jewelerCodes = DOVIZ_KUR_KODLARI;
    this.#stored.clear();
    this.#moved.clear();
    this.elleGir({ CADTRY: 3 / 24, JPYTRY: 1.1 });
  }

  pricing(code: string): Pricing {
    return this.#stored.get(code) ?? { fark: { alis: 0, satis: 0 }, adim: 0, kip: 'canli', elle: null };
  }

  store(code: string, fields: Partial<Pricing>) {
    this.#stored.set(code, { ...this.pricing(code), ...fields });
  }

  /** A spread or a step moves a published rate. Set, it widens every currency or takes all spreads away. */
  get edited(): boolean {
    return CODES.some((code) => {
      const kur = this.pricing(code).kip === 'canli' && this.published(code);
      return kur && !ayniKur(kur, this.provider(code));
    });
  }

  set edited(on: boolean) {
    for (const code of DOVIZ_KUR_KODLARI) {
      const amount = on ? round3(this.mid(code) * DEMO_SPREAD) : 0;
      this.store(code, { fark: { alis: 0 - amount, satis: amount }, adim: 0 });
    }
  }

  /** How many days ago a rate was entered by hand; null for a market rate. */
  elleYasi(code: string): number | null {
    const { elle } = this.pricing(code);
    return elle && (this.#now() - elle.at) / DAY_MS;
  }

  /** Exactly these rates are entered by hand, so many days ago: `elleGir({ CHFTRY: 2, AUDTRY: 4 })`. */
  elleGir(ages: Record<string, number>) {
    for (const code of CODES) this.store(code, { kip: 'canli', elle: null });
    for (const [code, days] of Object.entries(ages)) {
      const at = this.#now() - days * DAY_MS;
      const kur = quote(closingRate(code, 0));
      this.store(code, { kip: 'elle', elle: { kur, at, kim: { ad: 'yonetici', tur: 'admin' } } });
    }
  }

  get isStale() {
    return this.#staleSince !== null;
  }

  get updatedAt() {
    return new Date(this.#staleSince ?? this.#now()).toISOString();
  }

  /** How the feed is doing, for the admin. It tries to connect again every ten minutes. */
  feed() {
    const now = this.#now();
    const dk = Math.floor((now - (this.#staleSince ?? now)) / 60_000);
    const haftaSonu = [0, 6].includes(turkishClock(now).haftaGunu);
    return { durgun: this.isStale, dk, haftaSonu, yenidenBaglanma: Math.floor(dk / 10) };
  }

  /** The market has not answered for a while: the rates stand still and say so. */
  eskiYap(stale = true) {
    this.#staleSince = stale ? this.#now() - STALE_MS : null;
  }

  /** The market moves a little. */
  move() {
    if (this.isStale) return;
    for (const code of CODES) {
      const distance = this.#moved.get(code) ?? 0;
      // A jump stands until it is mended.
      if (Math.abs(distance) > RANGE) continue;
      const step = (Math.random() - 0.5) * 0.0006 - distance * 0.02;
      this.#moved.set(code, Math.max(-RANGE, Math.min(RANGE, distance + step)));
    }
  }

  /** The market jumps to these middles: `sicra({ USDTRY: 55 })`. */
  sicra(mids: Record<string, number>) {
    for (const [code, mid] of Object.entries(mids)) this.#moved.set(code, mid / closingRate(code, 0) - 1);
  }

  /** The dollar gets a spread just under the cap, then falls until that spread is too wide. */
  suspendSpread() {
    const mid = closingRate('USDTRY', 0);
    this.store('USDTRY', { fark: { alis: 0, satis: round3(mid * 0.049) }, kip: 'canli', elle: null });
    this.sicra({ USDTRY: mid * 0.9 });
  }

  /** Half-way between the provider's buying and selling. */
  mid(code: string): number {
    return closingRate(code, 0) * (1 + (this.#moved.get(code) ?? 0));
  }

  provider(code: string): KurCifti | null {
    if (this.noProvider) return null;
    const kur = quote(this.mid(code));
    return code === this.inconsistent ? { ...kur, satis: round3(kur.alis * 1.8) } : kur;
  }

  /** What customers get; null when the currency is off the lists. */
  published(code: string): KurCifti | null {
    const { kip, elle } = this.pricing(code);
    if (kip === 'elle') return elle && this.#now() - elle.at < ELLE_YAYIN_MS ? elle.kur : null;
    const ham = this.provider(code);
    return ham && canliYayinlanir(ham) ? this.#live(code, ham) : null;
  }

  /** When a manual rate was entered; null for any other. */
  manualAge(code: string) {
    const { elle } = this.pricing(code);
    return elle && { at: new Date(elle.at).toISOString(), bayat: this.#now() - elle.at >= ELLE_BAYAT_MS };
  }

  document(): PlainRecord {
    const kurlar = byCode(CODES, (code) => this.published(code));
    const ounce = (this.#prices.board.pureGram * GRAMS_IN_OUNCE) / this.mid('USDTRY');
    return {
      kurlar: { ...kurlar, ONS: quote(ounce) },
      ...(this.olderServer ? {} : { elle: byCode(CODES, (code) => this.manualAge(code)) }),
      updatedAt: this.updatedAt,
      eski: this.isStale,
      duzenlendi: this.edited || Object.keys(kurlar).some((code) => this.pricing(code).kip === 'elle'),
    };
  }

  /** Yesterday's closing at today's spreads, so that a changed spread is not taken for a moved market. */
  yesterday(): PlainRecord {
    const now = this.#now();
    const live = CODES.filter((code) => this.pricing(code).kip === 'canli');
    const dunku: DovizKurlari = byCode(live, (code) => this.closing(code, 1));
    return { bugun: trTakvimGunu(now), date: trTakvimGunu(now - DAY_MS), dunku };
  }

  /** One day's closing, at today's spreads too; today's is the rate so far. */
  closing(code: string, daysAgo: number): KurCifti {
    const today = daysAgo === 0 && this.published(code);
    // Counted from the day of the start, like the gold prices' past.
    const age = Math.max(0, this.#firstDay - turkishDayNumber(this.#now()) + daysAgo);
    return today || this.#live(code, quote(closingRate(code, age)));
  }

  #live(code: string, ham: KurCifti): KurCifti {
    const { kip, fark, adim } = this.pricing(code);
    return kip === 'elle' ? ham : yayinKuru(ham, fark, this.noRounding ? 0 : adim).kur;
  }
}
