// The two boxes of a typed has price: where they start and what a key does.

import { hesapHasi } from '@/core/gold/has';
import { tl } from '@/core/gold/texts';
import { kurus, manualError } from '@/core/gold/typed-has';
import type { HasCifti, Taban } from '@/core/gold/types';
import { ageOf, currentSource, type Known, ownDataAge, ownDataFresh, ownHas } from './sources';

export interface HasEntry {
  /** Digits, perhaps a comma, and at most two decimals. */
  tampon: Record<Taban, string>;
  /** The box that the keypad types into. */
  yazmac: Taban | null;
  /** The next key starts from an empty box. */
  replace: boolean;
  /** Where the starting has came from. */
  note: string;
  /** By the sheet or by a key: an answer that comes late leaves such a box alone. */
  filled: Record<Taban, boolean>;
  /** When the sheet filled both boxes, in ms; null once a key has changed one. */
  filledAt: number | null;
}

export const UNFILLED = { satis: false, alis: false };
export const FILLED = { satis: true, alis: true };

export const NO_ENTRY: HasEntry = {
  tampon: { satis: '', alis: '' },
  yazmac: null,
  replace: true,
  note: '',
  filled: UNFILLED,
  filledAt: null,
};

const MAX_DIGITS = 8;
/** An older has is not called live without a warning. */
const LIVE_SECONDS = 180;

export const tamponYaz = (lira: number): string =>
  Number.isFinite(lira) && kurus(lira) > 0 ? String(kurus(lira) / 100).replace('.', ',') : '';

const sayiOku = (tampon: string) => (tampon === '' ? null : Number(tampon.replace(',', '.')));

export const tamponGoster = (tampon: string): string =>
  tampon === '' ? '—' : tampon.replace(/^\d+/, (whole) => tl(Number(whole)));

export function enteredHas({ tampon }: HasEntry): HasCifti | null {
  const satis = sayiOku(tampon.satis);
  const alis = sayiOku(tampon.alis);
  return satis === null || alis === null ? null : { satis, alis };
}

function startingHas(known: Known, now: number): (HasCifti & { note: string }) | null {
  const { durum, saglik } = known;
  const source = currentSource(known);
  const kaynak = durum?.kaynak;
  const stored = kaynak?.manuel && { satis: kaynak.manuel.hasSatis, alis: kaynak.manuel.hasAlis };
  if (source === 'manuel' && stored) return { ...stored, note: 'Başlangıç: yayındaki manuel fiyat' };

  const own = ownHas(known);
  // While a typed has is on air, the status carries that one and not the market's.
  const told = source === 'manuel' ? null : hesapHasi(kaynak, source);
  const live = own ?? told;
  const isNew = own
    ? ownDataAge(known, now) <= LIVE_SECONDS
    : kaynak?.hamTaze === true && now - known.durumAt <= LIVE_SECONDS * 1000;
  if (live && (isNew || (own && ownDataFresh(known, now)) || !stored)) {
    const note = `Başlangıç: canlı has fiyatı${isNew ? '' : ' (bayat — kontrol edin)'}`;
    return { satis: live.satis, alis: manualError(live) ? live.satis : live.alis, note };
  }
  if (stored) {
    const age = ageOf(kaynak?.hamZamani, now);
    return {
      ...stored,
      note: `Başlangıç: kayıtlı eski manuel fiyat${age ? ` (${age})` : ''} — kontrol edin`,
    };
  }
  const base = saglik?.bazFiyat;
  return base ? { satis: base, alis: base, note: 'Başlangıç: son baz fiyat — has alışı kontrol edin' } : null;
}

/** The same entry when it is filled already, or there is nothing to fill it with yet. */
export function fill(entry: HasEntry, known: Known, now: number): HasEntry {
  const { tampon, filled } = entry;
  const start = filled.satis && filled.alis ? null : startingHas(known, now);
  if (!start) return entry;
  const text = (side: Taban) => (filled[side] ? tampon[side] : tamponYaz(start[side]));
  return {
    ...entry,
    tampon: { satis: text('satis'), alis: text('alis') },
    note: start.note,
    filled: FILLED,
    filledAt: filled.satis || filled.alis ? null : now,
  };
}

/** A has that nobody typed starts anew once it is old: it would go out as the live one. */
export const withoutOldStart = (entry: HasEntry, now: number): HasEntry =>
  entry.filledAt !== null && now - entry.filledAt > LIVE_SECONDS * 1000
    ? setYazmac(NO_ENTRY, entry.yazmac)
    : entry;

export const setYazmac = (entry: HasEntry, yazmac: Taban | null): HasEntry => ({
  ...entry,
  yazmac,
  replace: true,
});

function edit(entry: HasEntry, change: (text: string) => string): HasEntry {
  const { tampon, yazmac, filled } = entry;
  if (!yazmac) return entry;
  return {
    ...entry,
    tampon: { ...tampon, [yazmac]: change(tampon[yazmac]) },
    replace: false,
    filled: { ...filled, [yazmac]: true },
    filledAt: null,
  };
}

/** `key` is a digit, "," or "sil". */
export const pressKey = (entry: HasEntry, key: string): HasEntry =>
  edit(entry, (text) => {
    const base = entry.replace ? '' : text;
    if (key === 'sil') return base.slice(0, -1);
    if (key === ',') return base === '' || base.includes(',') ? base : `${base},`;
    const full = /,\d\d$/.test(base) || base.replace(',', '').length >= MAX_DIGITS;
    return full || (base === '' && key === '0') ? text : base + key;
  });

export const stepBy = (entry: HasEntry, lira: number): HasEntry =>
  edit(entry, (text) => {
    const value = sayiOku(text);
    return value === null ? text : tamponYaz(value + lira);
  });
