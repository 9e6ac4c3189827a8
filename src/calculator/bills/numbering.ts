// Each jeweler's own sequence of receipt numbers, and who inherits the bills from before owners were recorded.
import { readRecord, readRecords, wholeNumber } from '@/core/base/readers';
import { adisyonSahibi, sahibinAdisyonlari } from './list';
import type { SakliAdisyon } from './record';

export interface AdisyonSahipligi {
  /** The jeweler who adopts bills without an owner: the first one to open the calculator. */
  eski: number | null;
  /** The next receipt number, by jeweler number. */
  makbuz: Record<string, number>;
}

export const gecerliMakbuzNo = (value: unknown): number | null => wholeNumber(value, 1, 999_999_999);

export function sahiplikCoz(value: unknown): AdisyonSahipligi {
  const { eski, makbuz } = readRecord(value);
  const valid = Object.entries(readRecord(makbuz)).filter(
    ([key, no]) => /^\d{1,9}$/.test(key) && gecerliMakbuzNo(no) !== null,
  );
  return { eski: wholeNumber(eski, 1), makbuz: Object.fromEntries(valid) as Record<string, number> };
}

interface AcilanAdisyonlar {
  liste: SakliAdisyon[];
  gorunen: SakliAdisyon[];
  makbuzNo: number;
  sahiplik: AdisyonSahipligi;
  /** The list or the ownership is no longer what is stored. */
  yaz: boolean;
}

export function adisyonlariAc(
  stored: unknown,
  sahiplik: AdisyonSahipligi,
  eskiMakbuz: number | null,
  kuyumcu: number | null,
): AcilanAdisyonlar {
  let liste = readRecords(stored) ?? [];
  let yaz = false;
  if (kuyumcu !== null && sahiplik.eski === null) {
    sahiplik = { ...sahiplik, eski: kuyumcu };
    yaz = true;
  }
  const adopts = kuyumcu !== null && sahiplik.eski === kuyumcu;
  if (adopts && liste.some((kayit) => adisyonSahibi(kayit) === null)) {
    liste = liste.map((kayit) => (adisyonSahibi(kayit) === null ? { ...kayit, kuyumcu } : kayit));
    yaz = true;
  }
  const gorunen = sahibinAdisyonlari(liste, kuyumcu);
  const inherited = gecerliMakbuzNo(eskiMakbuz) ?? 1;
  const base = kuyumcu === null ? inherited : (sahiplik.makbuz[kuyumcu] ?? (adopts ? inherited : 1));
  const makbuzNo = gorunen.reduce(
    (next, kayit) => Math.max(next, (gecerliMakbuzNo(kayit.makbuzNo) ?? 0) + 1),
    base,
  );
  return { liste, gorunen, makbuzNo, sahiplik, yaz };
}

export function makbuzSirasiIlerlet(
  sahiplik: AdisyonSahipligi,
  eskiMakbuz: number | null,
  kuyumcu: number | null,
  next: number,
): { sahiplik: AdisyonSahipligi; eskiMakbuz: number } {
  return {
    sahiplik: kuyumcu === null ? sahiplik : { ...sahiplik, makbuz: { ...sahiplik.makbuz, [kuyumcu]: next } },
    eskiMakbuz: Math.max(gecerliMakbuzNo(eskiMakbuz) ?? 1, next),
  };
}
