// The jeweler's event key: when a kept one still serves, and what the server's answer means for it.
import { finiteNumber, isRecord, readRecord } from '@/core/base/readers';

interface OlayAnahtariSinirlari {
  /** Younger than this, a key needs no question to the server. */
  yoklama: number;
  /** Younger than this, it still serves when the server does not answer. */
  gecerlilik: number;
  /** How long "there is no key" is trusted. */
  yok: number;
}

export interface OlayAnahtariDurumu {
  taze: boolean;
  anahtar: string | null;
  yedek: string | null;
}

const anahtarOku = (deger: unknown, pattern: RegExp): string | null =>
  typeof deger === 'string' && pattern.test(deger) ? deger : null;

export function olayAnahtariOnbellegi(
  kayit: unknown,
  kuyumcuNo: number | null,
  simdi: number,
  pattern: RegExp,
  sinirlar: OlayAnahtariSinirlari,
): OlayAnahtariDurumu {
  const none = { taze: false, anahtar: null, yedek: null };
  if (!isRecord(kayit) || kuyumcuNo === null || kayit.jid !== kuyumcuNo) return none;
  const at = finiteNumber(kayit.at);
  if (at === null || at > simdi) return none;
  const yas = simdi - at;
  if (kayit.anahtar === null) return { ...none, taze: yas < sinirlar.yok };
  const anahtar = anahtarOku(kayit.anahtar, pattern);
  if (anahtar && yas < sinirlar.yoklama) return { taze: true, anahtar, yedek: anahtar };
  return { ...none, yedek: yas < sinirlar.gecerlilik ? anahtar : null };
}

export function olayAnahtariYanitiSinifla(
  durum: number,
  govde: unknown,
  pattern: RegExp,
): 'anahtar' | 'yok' | 'oturumDustu' | 'gecici' {
  const { anahtar, code } = readRecord(govde);
  if (durum >= 200 && durum <= 299) return anahtarOku(anahtar, pattern) ? 'anahtar' : 'yok';
  if (durum === 401) return 'oturumDustu';
  if (durum === 403 && code === 'KURULUM_GEREKLI') return 'gecici';
  return durum === 403 || durum === 404 ? 'yok' : 'gecici';
}

/** Only the active account's revoked session takes the device's jeweler mark along. */
export const olayDususuEtkinHesabinMi = (dropped: string, etkin: string | null | undefined): boolean =>
  !etkin || etkin === dropped;

/** The push registration is sent again when the device becomes, or stops being, a jeweler's, or another jeweler's. */
export function bildirimKaydiYenilenmeli(
  eskiKuyumcu: boolean,
  eskiNo: number | null,
  yeniKuyumcu: boolean,
  yeniNo: number | null,
): boolean {
  if (eskiKuyumcu !== yeniKuyumcu) return true;
  return yeniKuyumcu && eskiNo !== null && yeniNo !== null && eskiNo !== yeniNo;
}
