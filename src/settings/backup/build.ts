import Constants from 'expo-constants';
import { ADISYON_ANAHTAR, MAKBUZ_NO_ANAHTAR } from '@/calculator/bills/keys';
import { isRecord, parseJson, readRecords, sayiOku, wholeNumber } from '@/core/base/readers';
import { takipleriGetir } from '@/directory/follows/follows';
import { storage } from '@/platform/storage';
import { BIRIKIM_ANAHTAR, HEDEF_ANAHTAR, ZEKAT_KAYIT_ANAHTAR } from '@/savings/keys';
import { alarmlariGetir } from '@/shell/alarms/alarms';
import { gunleriEksiksizOku } from '@/shell/goldday/list';
import { YEDEK_SURUMU, YEDEK_TURU, type YedekBelgesi } from './document';

/** Read as they are stored: their own readers drop the members that they don't know. */
const KEYS = [
  BIRIKIM_ANAHTAR,
  HEDEF_ANAHTAR,
  ZEKAT_KAYIT_ANAHTAR,
  ADISYON_ANAHTAR,
  MAKBUZ_NO_ANAHTAR,
] as const;

/** Fails when the phone's storage does: a backup that lacks a section would look whole, and wipe it when restored. */
export async function yedekOlustur(): Promise<YedekBelgesi> {
  const [texts, gruplar, alarmlar, takip] = await Promise.all([
    storage.getMany(KEYS),
    gunleriEksiksizOku(),
    alarmlariGetir(),
    takipleriGetir(),
  ]);
  const list = (key: (typeof KEYS)[number]) => readRecords(parseJson(texts[key])) ?? [];
  const hedef = parseJson(texts[HEDEF_ANAHTAR]);
  const makbuzNo = wholeNumber(sayiOku(texts[MAKBUZ_NO_ANAHTAR]), 1);
  const uygulama = Constants.expoConfig?.version;
  return {
    tur: YEDEK_TURU,
    surum: YEDEK_SURUMU,
    olusturma: new Date().toISOString(),
    ...(uygulama && { uygulama }),
    veri: {
      birikim: list(BIRIKIM_ANAHTAR),
      birikimHedefi: isRecord(hedef) ? hedef : null,
      altinGunleri: gruplar.map(({ bildirimler: _, ...grup }) => grup),
      zekatKayitlari: list(ZEKAT_KAYIT_ANAHTAR),
      alarmlar,
      takip,
      adisyonlar: list(ADISYON_ANAHTAR),
      ...(makbuzNo !== null && { makbuzNo }),
    },
  };
}
