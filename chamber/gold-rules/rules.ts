import { gecerlilik } from '@/core/gold/checks';
import { kuralEsit } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import type { Ground } from '../base/ground';
import { RuleBook } from '../gold/book';
import { type Deed, describeChange, type Editor, type RuleRecord, SYSTEM } from '../gold/records';
import { PriceSource } from '../gold/source';
import { Prices } from '../prices/prices';
import { writeDemoHistory } from './demo';
import { equalised, MIGRATION_SUMMARY, migratedRules } from './equalise';

const HOUR_MS = 3_600_000;

type Equalisation =
  | { esitleme: 'yapilacak' | 'gerekmez'; kural: FiyatKurali; neden?: undefined }
  | { esitleme: 'yapilamaz'; kural: FiyatKurali | null; neden: string };

/** What is done with the gold price rules: saves, equalisation with the chamber's list, migration. */
export class GoldRules {
  readonly book: RuleBook;
  migration: { durum: 'yapildi' | 'bekliyor' | 'geri-alindi'; neden?: string; zaman?: number } = {
    durum: 'yapildi',
  };
  mayMigrate = true;
  /** The preview's Çeyrek is a lira too high, as if the server computed otherwise. */
  previewOff = false;
  sonEsitleme: number | null = null;
  #lastRun = 0;
  readonly #source: PriceSource;
  readonly #prices: Prices;
  readonly #now: () => number;

  constructor({ use, now }: Ground) {
    this.book = use(RuleBook);
    this.#source = use(PriceSource);
    this.#prices = use(Prices);
    this.#now = now;
    this.duzelt();
  }

  /** Stores a new version and, where the rules are on air, publishes it. */
  change(kural: FiyatKurali, deed: Omit<Deed, 'mod'>): RuleRecord {
    const { mod, hasInForce } = this.#source;
    const before = this.book.kural;
    const hasAfter = this.#source.hasFor(kural);
    const changes = before && hasInForce && hasAfter && describeChange(before, kural, hasInForce, hasAfter);
    const record = this.book.store(kural, { ...deed, mod, ...changes });
    this.#prices.followSource();
    return record;
  }

  /** What an equalisation would do now, and the rules after it. */
  plan(): Equalisation {
    const kural = this.book.usable;
    const { has, chamberList } = this.#source;
    const cannot = (neden: string) => ({ esitleme: 'yapilamaz', kural, neden }) as const;
    if (!kural) return cannot('Kullanılabilir bir fiyat kuralı yok.');
    if (!chamberList.isArriving) return cannot('Oda listesi gelmiyor.');
    if (!has.hamEsikli || !has.isFresh) return cannot('Has fiyatı güncel değil.');
    const next = equalised(kural, chamberList.table, has.hamEsikli);
    const fault = gecerlilik(next, has.hamEsikli);
    if (fault) return cannot(`Eşitlenen liste geçersiz olurdu (${fault}).`);
    return { esitleme: kuralEsit(kural, next) ? 'gerekmez' : 'yapilacak', kural: next };
  }

  /** Equalises on the way to something else; only a change is recorded. */
  equaliseFor(kim: Editor) {
    this.#carryOut(this.plan(), { tur: 'gecis-esitleme', kim });
  }

  /** The hourly run. The rules follow the chamber's list only while that is on air. */
  equalise() {
    this.#lastRun = this.#now();
    if (this.#source.mod !== 'oda' || !this.book.kural) return;
    const plan = this.plan();
    this.#carryOut(plan, { tur: 'oto', kim: SYSTEM, sonuc: 'yapildi' });
    if (plan.esitleme === 'yapilacak') return;
    const sonuc = plan.esitleme === 'gerekmez' ? 'degisiklik-yok' : 'atlandi';
    this.book.note({ tur: 'oto', kim: SYSTEM, mod: 'oda', sonuc, neden: plan.neden });
  }

  #carryOut(plan: Equalisation, deed: Omit<Deed, 'mod'>) {
    if (plan.esitleme !== 'yapilamaz') this.sonEsitleme = this.#now();
    if (plan.esitleme === 'yapilacak') this.change(plan.kural, deed);
  }

  followClock() {
    if (this.#now() - this.#lastRun >= HOUR_MS) this.equalise();
  }

  migrate(kim: Editor, ham: HasCifti) {
    const kural = migratedRules(this.#source.chamberList.table, ham);
    this.book.damage = null;
    this.book.store(kural, { tur: 'gecis', kim, mod: 'oda', ozet: MIGRATION_SUMMARY });
    this.migration = { durum: 'yapildi', zaman: this.#now() };
    this.#lastRun = this.#now();
    this.equaliseFor(kim);
  }

  revertMigration(kim: Editor) {
    this.book.damage = null;
    this.book.store(null, { tur: 'gecis-geri-al', kim, mod: 'oda' });
    this.migration = { durum: 'geri-alindi', zaman: this.#now() };
    this.sonEsitleme = null;
  }

  /** A chamber that has never had rules. */
  unmigrate() {
    this.book.clear();
    this.migration = { durum: 'bekliyor', neden: 'yönetimin onayı gerekiyor.' };
    this.sonEsitleme = null;
    this.#prices.followSource();
  }

  damage(kind: RuleBook['damage']) {
    this.book.damage = kind;
    this.#prices.followSource();
  }

  duzelt() {
    this.book.clear();
    this.#lastRun = this.sonEsitleme = writeDemoHistory(this.book, this.#now());
    this.migration = { durum: 'yapildi' };
    this.mayMigrate = true;
    this.previewOff = false;
    this.#prices.followSource();
  }
}
