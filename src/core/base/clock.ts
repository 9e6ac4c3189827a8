// Two clocks, never mixed: the phone's own calendar, and the Turkish one, which is a fixed UTC+3.

export const TR_FARK_MS = 10_800_000;

/** What the outside world gives as a time: ISO text, milliseconds, a Date, or nothing. */
export type ZamanGirdisi = Date | number | string | null | undefined;

export interface OkunanAn {
  yil: number;
  /** 0 to 11 */
  ay: number;
  gun: number;
  /** 0 is Sunday */
  haftaGunu: number;
  /** HH:MM */
  saat: string;
}

const iki = (n: number) => String(n).padStart(2, '0');

/** The moment, or null for anything that names none: `new Date(null)` would be 1970. */
export function gecerliTarih(zaman: unknown): Date | null {
  if (zaman instanceof Date) return Number.isNaN(zaman.getTime()) ? null : zaman;
  if (typeof zaman === 'string' ? zaman.trim() === '' : typeof zaman !== 'number') return null;
  const tarih = new Date(zaman as string | number);
  return Number.isNaN(tarih.getTime()) ? null : tarih;
}

/** Milliseconds of a "now" argument, which callers pass as a Date or as milliseconds. */
export const anMs = (an: Date | number): number => (typeof an === 'number' ? an : an.getTime());

export function cihazAni(an: Date | number): OkunanAn {
  const t = new Date(an);
  return {
    yil: t.getFullYear(),
    ay: t.getMonth(),
    gun: t.getDate(),
    haftaGunu: t.getDay(),
    saat: `${iki(t.getHours())}:${iki(t.getMinutes())}`,
  };
}

export function trAni(an: Date | number): OkunanAn {
  const t = new Date(anMs(an) + TR_FARK_MS);
  return {
    yil: t.getUTCFullYear(),
    ay: t.getUTCMonth(),
    gun: t.getUTCDate(),
    haftaGunu: t.getUTCDay(),
    saat: `${iki(t.getUTCHours())}:${iki(t.getUTCMinutes())}`,
  };
}

/** The number of a moment's Turkish calendar day: the next day has the next number. */
export const trGunNo = (an: Date | number): number => Math.floor((anMs(an) + TR_FARK_MS) / 86_400_000);

/** True when both moments fall on the same day of the phone's calendar. */
export function ayniGun(a: Date | number, b: Date | number): boolean {
  const x = cihazAni(a);
  const y = cihazAni(b);
  return x.yil === y.yil && x.ay === y.ay && x.gun === y.gun;
}

/** The Turkish calendar day of a moment, YYYY-MM-DD. */
export function trTakvimGunu(an: Date | number): string {
  const { yil, ay, gun } = trAni(an);
  return `${String(yil).padStart(4, '0')}-${iki(ay + 1)}-${iki(gun)}`;
}
