import { randomBytes, randomInt } from 'node:crypto';
import { daysBetween } from '@/core/base/calendar';
import { DAY_MS, trTakvimGunu } from '@/core/base/clock';
import { kendi } from '@/core/base/readers';
import { tarihOku, turTarihi } from '@/core/goldday/dates';
import { ISARET_GUNLERI, type Isaretler, type SunucuGrubu } from '@/core/goldday/shared-copy';
import type { Ground } from '../base/ground';
import { refuse } from '../http/reply';
import { DEMO_CODE, demoGroup } from './demo';

const CODE_SIGNS = 'abcdefghijklmnopqrstuvwxyz23456789';
const KEPT_DAYS = 60;
const WRITES_A_MINUTE = 120;

export interface Copy {
  kod: string;
  anahtar: string;
  grup: SunucuGrubu;
  /** The moment of the last write, and never the same twice. */
  guncelleme: number;
}

const newCode = () => Array.from({ length: 8 }, () => CODE_SIGNS[randomInt(CODE_SIGNS.length)]).join('');

/** The marks that concern these members. */
function marksOf({ uyeler }: SunucuGrubu, marks: Isaretler): Isaretler {
  const ids = new Set(uyeler.map(({ id }) => id));
  return Object.fromEntries(
    Object.entries(marks)
      .filter(([alan]) => ids.has(alan))
      .map(([alan, list]) => [alan, list.filter((uye) => uye !== alan && ids.has(uye))]),
  );
}

/** The shared gold-day groups, by join code. */
export class GoldDays {
  readonly copies = new Map<string, Copy>();
  /** Codes that the control page has made expire. */
  expired = new Set<string>();
  #writes: { kod: string | null; at: number }[] = [];

  constructor(readonly ground: Ground) {
    this.create(demoGroup(this.#today()), DEMO_CODE);
  }

  create(grup: SunucuGrubu, kod = newCode()): Copy {
    if (this.copies.has(kod)) return this.create(grup);
    this.#count(null);
    const copy = {
      kod,
      anahtar: randomBytes(24).toString('base64url'),
      grup: { ...grup, getirenler: marksOf(grup, grup.getirenler) },
      guncelleme: this.ground.now(),
    };
    this.copies.set(kod, copy);
    return copy;
  }

  find(kod: string): Copy | null {
    const copy = this.copies.get(kod);
    if (!copy || this.expired.has(kod)) return null;
    const lastTurn = turTarihi(copy.grup, copy.grup.uyeler.length - 1);
    const over = daysBetween(lastTurn, this.#today()) > KEPT_DAYS;
    if (!over || this.ground.now() - copy.guncelleme < KEPT_DAYS * DAY_MS) return copy;
    this.copies.delete(kod);
    return null;
  }

  update(copy: Copy, grup: SunucuGrubu, withMarks: boolean) {
    this.#write(copy, grup, (withMarks ? grup : copy.grup).getirenler);
  }

  mark(copy: Copy, alan: string, uye: string, getirdi: boolean, byOwner: boolean) {
    const { grup } = copy;
    const no = grup.uyeler.findIndex(({ id }) => id === alan);
    if (no < 0 || alan === uye || !grup.uyeler.some(({ id }) => id === uye))
      refuse(400, 'Bu kişi bu turda işaretlenemez.');
    // A day wider than the app's own window: the phone may be in another time zone.
    const left = daysBetween(this.#today(), turTarihi(grup, no));
    if (!byOwner && (left > ISARET_GUNLERI.once + 1 || left < -ISARET_GUNLERI.sonra - 1))
      refuse(403, 'Bu tur yalnız gününe yakın işaretlenebilir.');
    const before = kendi(grup.getirenler, alan) ?? [];
    const after = getirdi ? [...new Set([...before, uye])] : before.filter((id) => id !== uye);
    this.#write(copy, grup, { ...grup.getirenler, [alan]: after });
  }

  #write(copy: Copy, grup: SunucuGrubu, marks: Isaretler) {
    this.#count(copy.kod);
    copy.grup = { ...grup, getirenler: marksOf(grup, marks) };
    copy.guncelleme = Math.max(this.ground.now(), copy.guncelleme + 1);
  }

  /** Each copy has a limit of its own, and new ones share one. */
  #count(kod: string | null) {
    const now = this.ground.now();
    this.#writes = this.#writes.filter(({ at }) => now - at < 60_000);
    if (this.#writes.filter((write) => write.kod === kod).length >= WRITES_A_MINUTE)
      refuse(429, 'Çok sık denendi, biraz sonra tekrar dene.');
    this.#writes.push({ kod, at: now });
  }

  #today() {
    return tarihOku(trTakvimGunu(this.ground.now()));
  }
}
