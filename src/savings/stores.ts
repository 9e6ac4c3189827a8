// The only ways to the five keys. Nothing is kept here: a screen that is mounted again reads the phone again.
import { readRecords } from '@/core/base/readers';
import { storedJson } from '@/platform/stored';
import { hedefOku } from './goal/rules';
import { withOwnIds } from './ids';
import {
  BIRIKIM_ANAHTAR,
  HEDEF_ANAHTAR,
  TAKI_ANAHTAR,
  ZEKAT_GIRDI_ANAHTAR,
  ZEKAT_KAYIT_ANAHTAR,
} from './keys';
import type { ZekatKaydi } from './zakat/records';

/** The holdings as they are stored, each with an id of its own. `kalemleriOku` gives those that can be shown. */
export const birikimDeposu = storedJson(BIRIKIM_ANAHTAR, (json) => withOwnIds(readRecords(json) ?? []));

/** No goal is no key: take it away with `clear`. */
export const hedefDeposu = storedJson(HEDEF_ANAHTAR, hedefOku);

/** No field but the id is certain. */
export const zekatKayitDeposu = storedJson(
  ZEKAT_KAYIT_ANAHTAR,
  (json) => withOwnIds(readRecords(json) ?? []) as unknown as ZekatKaydi[],
);

// What was typed is restored field by field by its screen.
export const zekatGirdiDeposu = storedJson(ZEKAT_GIRDI_ANAHTAR, (json) => json);
export const takiDeposu = storedJson(TAKI_ANAHTAR, (json) => json);
