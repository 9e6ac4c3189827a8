// A shop's working week: reading its stored forms, and writing it as a timetable.
import { readRecord, readText, sayiOku } from '@/core/base/readers';

/** HH:MM both. A closing that is not after the opening lies on the next day. */
export interface SaatAraligi {
  ac: string;
  kp: string;
}

/** 0 is Sunday. */
export type HaftaGunu = 0 | 1 | 2 | 3 | 4 | 5 | 6;

/** Null is closed all day. */
export type CalismaHaftasi = Record<HaftaGunu, SaatAraligi | null>;

/** A week, or nothing known. */
export type Hafta = CalismaHaftasi | null | undefined;

export const GUN_SIRA = [1, 2, 3, 4, 5, 6, 0] as const;
export const GUN_KISA = ['Paz', 'Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt'] as const;

/** HH:MM. A database's own form of a time ends in seconds. */
const timeOf = (value: unknown) => /^((?:[01]\d|2[0-3]):[0-5]\d)(?::00)?$/.exec(readText(value))?.[1];

function aralikCoz(opening: unknown, closing: unknown): SaatAraligi | null {
  const [ac, kp] = [timeOf(opening), timeOf(closing)];
  return ac && kp ? { ac, kp } : null;
}

export const bosHafta = (): CalismaHaftasi => ({
  0: null,
  1: null,
  2: null,
  3: null,
  4: null,
  5: null,
  6: null,
});

/** The one way to read stored hours: the week, else the older form of one range and a list of closed days. */
export function haftalikCoz(
  hours: unknown,
  workHours?: unknown,
  closedDays?: unknown,
): CalismaHaftasi | null {
  const hafta = bosHafta();
  if (typeof hours === 'object' && hours !== null && Object.keys(hours).length > 0) {
    for (const gun of GUN_SIRA) {
      const { ac, kp } = readRecord((hours as Record<HaftaGunu, unknown>)[gun]);
      hafta[gun] = aralikCoz(ac, kp);
    }
    return hafta;
  }
  const text = readText(workHours).trim();
  const aralik = text[5] === '-' && aralikCoz(text.slice(0, 5), text.slice(6));
  if (!aralik) return null;
  const kapali = Array.isArray(closedDays) ? closedDays.map(sayiOku) : [];
  for (const gun of GUN_SIRA) if (!kapali.includes(gun)) hafta[gun] = { ...aralik };
  return hafta;
}

export const hepsiKapali = (hafta: Hafta): boolean => GUN_SIRA.every((gun) => !hafta?.[gun]);

export interface SaatSatiri {
  gunler: string;
  saat: string;
  kapali: boolean;
}

/** The timetable from Monday on; neighbouring days with the same hours share a line. */
export function saatSatirlari(hafta: Hafta): SaatSatiri[] {
  if (!hafta) return [];
  const lines: SaatSatiri[] = [];
  let first = '';
  for (const gun of GUN_SIRA) {
    const aralik = hafta[gun];
    const saat = aralik ? `${aralik.ac} – ${aralik.kp}` : 'Kapalı';
    const line = lines.at(-1);
    if (line?.saat === saat) line.gunler = `${first} – ${GUN_KISA[gun]}`;
    else {
      first = GUN_KISA[gun];
      lines.push({ gunler: first, saat, kapali: !aralik });
    }
  }
  return lines;
}
