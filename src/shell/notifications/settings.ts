// What the user wants to be told of, as the phone keeps it.
import { type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import { storedJson } from '@/platform/stored';

export const BILDIRIM_AYAR_ANAHTARI = 'tavu_bildirim_ayar';

export interface BildirimAyarlari extends PlainRecord {
  /** The chamber's announcements. */
  duyuru: boolean;
  /** Changed prices, at most once an hour. */
  fiyat: boolean;
  /** The morning summary of gold prices. */
  gunluk: boolean;
  /** New stories of followed jewelers. */
  hikaye: boolean;
  /** The morning summary of currencies. */
  dovizOzet: boolean;
}

export type BildirimAyari = 'duyuru' | 'fiyat' | 'gunluk' | 'hikaye' | 'dovizOzet';

const VARSAYILAN = { duyuru: true, fiyat: false, gunluk: true, hikaye: true, dovizOzet: false };

const withDefaults = (json: unknown): BildirimAyarlari => ({ ...VARSAYILAN, ...readRecord(json) });

export const bildirimAyarCoz = (metin: string | null): BildirimAyarlari => withDefaults(parseJson(metin));

const stored = storedJson(BILDIRIM_AYAR_ANAHTARI, withDefaults);

/** Never fails: what cannot be read is as it is from the start. */
export const bildirimAyarOku = (): Promise<BildirimAyarlari> =>
  stored.read().catch(() => bildirimAyarCoz(null));

/** Stores what `degisim` makes of the stored choices, one change after another. Fails when the phone's storage does. */
export const bildirimAyarSakla = (
  degisim: (eski: BildirimAyarlari) => BildirimAyarlari,
): Promise<BildirimAyarlari> => stored.change(degisim);
