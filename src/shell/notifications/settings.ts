// What the user wants to be told of, as the phone keeps it.
import { serialQueue } from '@/core/base/async';
import { type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import { storage } from '@/platform/storage';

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

export const bildirimAyarCoz = (metin: string | null): BildirimAyarlari => ({
  ...VARSAYILAN,
  ...readRecord(parseJson(metin)),
});

const oku = async () => bildirimAyarCoz(await storage.get(BILDIRIM_AYAR_ANAHTARI));

/** Never fails: what cannot be read is as it is from the start. */
export const bildirimAyarOku = (): Promise<BildirimAyarlari> => oku().catch(() => bildirimAyarCoz(null));

const sirayla = serialQueue();

/** Stores what `degisim` makes of the stored choices, one change after another. Fails when the phone's storage does. */
export const bildirimAyarSakla = (
  degisim: (eski: BildirimAyarlari) => BildirimAyarlari,
): Promise<BildirimAyarlari> =>
  sirayla(async () => {
    const yeni = degisim(await oku());
    await storage.set(BILDIRIM_AYAR_ANAHTARI, JSON.stringify(yeni));
    return yeni;
  });
