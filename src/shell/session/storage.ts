// Keeps the sessions over a restart: which accounts exist in the key-value store, their tokens in secure storage.
// What one start could not read is not taken for gone: nothing is deleted or written over on its account.
import { serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import { filledText, isRecord, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import {
  ADMIN_ANAHTARI,
  bosOturumVerisi,
  ETKIN_ANAHTARI,
  KAYIT_ANAHTARI,
  type Okunan,
  type OturumVerisi,
  oturumVerisiKur,
  yazilacaklar,
  yuvaAnahtari,
} from '@/core/session/record';
import { HESAP_YUVALARI } from '@/core/session/sessions';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';

/** A store that stumbles once gets a second chance. */
const ikiKez = <T>(is: () => Promise<T>): Promise<T> => is().catch(is);

export function oturumDeposu(
  duz: Pick<typeof storage, 'get' | 'set'> = storage,
  guvenli: typeof secureStorage = secureStorage,
) {
  const sirayla = serialQueue();
  /** The secure values as last read or written; a key that failed is not in it. */
  const bilinen = new Map<string, string | null>();
  /** What a start with failed reads gave. Until something really changes, there is nothing to save. */
  let eksikYukleme: OturumVerisi | null = null;

  const kayitOkuyucu = (): Promise<Okunan> => ikiKez(() => duz.get(KAYIT_ANAHTARI)).catch(() => undefined);

  const kayitYaz = (kayit: object): Promise<void> =>
    ikiKez(() => duz.set(KAYIT_ANAHTARI, JSON.stringify(kayit))).catch(() => undefined);

  async function oku(anahtar: string): Promise<Okunan> {
    bilinen.delete(anahtar);
    try {
      const deger = await ikiKez(() => guvenli.get(anahtar));
      bilinen.set(anahtar, deger);
      return deger;
    } catch {
      return undefined;
    }
  }

  /** False when the store failed; the next save then writes the key again. */
  async function yaz(anahtar: string, deger: string | null): Promise<boolean> {
    if (bilinen.get(anahtar) === deger) return true;
    bilinen.delete(anahtar);
    try {
      await ikiKez(() => (deger === null ? guvenli.remove(anahtar) : guvenli.set(anahtar, deger)));
      bilinen.set(anahtar, deger);
      return true;
    } catch {
      return false;
    }
  }

  /** Older versions kept the tokens in the plain record. They leave it only once they have arrived. */
  async function tasi({ jewelerToken, adminToken, ...kayit }: PlainRecord): Promise<boolean> {
    const etkinTasindi = await yaz(ETKIN_ANAHTARI, filledText(jewelerToken));
    const adminTasindi = await yaz(ADMIN_ANAHTARI, filledText(adminToken));
    if (etkinTasindi && adminTasindi) await kayitYaz(kayit);
    return etkinTasindi && adminTasindi;
  }

  async function yukle(): Promise<OturumVerisi> {
    eksikYukleme = null;
    const metin = await kayitOkuyucu();
    if (metin === null) {
      // A fresh install: secure storage can outlive the app that filled it.
      for (const [anahtar] of yazilacaklar(bosOturumVerisi).guvenli) await yaz(anahtar, null);
      return bosOturumVerisi;
    }

    const cozulen = parseJson(metin);
    const kayit = metin === undefined ? undefined : isRecord(cozulen) ? cozulen : null;
    const eski = typeof kayit?.jewelerToken === 'string' || typeof kayit?.adminToken === 'string';
    const tasindi = !eski || (await tasi(kayit));
    const degerler = await Promise.all([
      eski ? filledText(kayit.jewelerToken) : oku(ETKIN_ANAHTARI),
      eski ? filledText(kayit.adminToken) : oku(ADMIN_ANAHTARI),
      ...HESAP_YUVALARI.map((yuva) => oku(yuvaAnahtari(yuva))),
    ]);
    const [etkin, admin, ilk, ikinci, ucuncu] = degerler;
    const sonuc = oturumVerisiKur({ kayit, etkin, admin, yuvalar: { 1: ilk, 2: ikinci, 3: ucuncu } });
    if (!tasindi || [kayit, ...degerler].includes(undefined)) eksikYukleme = sonuc;
    return sonuc;
  }

  async function kaydet(veri: OturumVerisi): Promise<void> {
    if (eksikYukleme && esit(veri, eksikYukleme)) return;
    eksikYukleme = null;
    const eski = veri.okunamayan?.kayit ? readRecord(parseJson(await kayitOkuyucu())) : {};
    const { guvenli: degerler, kayit } = yazilacaklar(veri, eski);
    for (const [anahtar, deger] of degerler) await yaz(anahtar, deger);
    await kayitYaz(kayit);
  }

  return {
    oturumYukle: (): Promise<OturumVerisi> => sirayla(yukle),
    /** Saves run one after another and never fail. */
    oturumKaydet: (veri: OturumVerisi): Promise<void> => sirayla(() => kaydet(veri)).catch(() => undefined),
  };
}

export const { oturumYukle, oturumKaydet } = oturumDeposu();
