// How the chamber counts phones in use: an id of this installation's own, and one record a day.
import Constants from 'expo-constants';
import { singleFlight } from '@/core/base/async';
import { trTakvimGunu } from '@/core/base/clock';
import { sayiOku } from '@/core/base/readers';
import { katilimciMi, type OrtakDurum } from '@/core/goldday/group';
import { documents } from '@/platform/documents/documents';
import { randomBytes } from '@/platform/random';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import { storage } from '@/platform/storage';
import { gunleriOku } from '@/shell/goldday/list';

const KIMLIK = 'tavu_cihaz_id';
/** When the chamber last heard of this phone. */
export const CIHAZ_KAYDI_ANAHTARI = 'tavu_cihaz_son_at';

const LETTERS = '0123456789abcdefghijklmnopqrstuvwxyz';
const HARF_SAYISI = 8;

function rastgeleHarfler(): string {
  let sonuc = '';
  while (sonuc.length < HARF_SAYISI) {
    for (const byte of randomBytes(HARF_SAYISI * 2)) {
      // 252 is the last multiple of 36 in a byte: beyond it some characters would come more often.
      if (byte < 252 && sonuc.length < HARF_SAYISI) sonuc += LETTERS[byte % 36];
    }
  }
  return sonuc;
}

/** The id of this installation, made at the first call. Never to be shown or logged. Fails when the storage fails. */
export const cihazIdAl: () => Promise<string> = singleFlight(async () => {
  const eski = await storage.get(KIMLIK);
  if (eski) return eski;
  const yeni = `c_${Date.now().toString(36)}_${rastgeleHarfler()}`;
  await storage.set(KIMLIK, yeni);
  return yeni;
});

/** How the phone's gold-day groups are used, in numbers alone; null without groups. */
export function altinGunuSayilari(
  gruplar: { ortak?: Partial<OrtakDurum>; uyeler: unknown; sira?: { tur?: string } }[],
) {
  if (gruplar.length === 0) return null;
  const ortaklar = gruplar.filter(({ ortak }) => ortak);
  const katilinan = ortaklar.filter(katilimciMi);
  const uye = gruplar
    .filter((grup) => !katilinan.includes(grup))
    .reduce((toplam, { uyeler }) => toplam + (Array.isArray(uyeler) ? uyeler.length : 0), 0);
  return {
    gun: Math.min(gruplar.length, 99),
    kurulan: Math.min(ortaklar.length - katilinan.length, 99),
    katilinan: Math.min(katilinan.length, 99),
    uye: Math.min(uye, 3999),
    kura: Math.min(gruplar.filter(({ sira }) => sira?.tur === 'kura').length, 99),
  };
}

/** The day whose record is on its way; offline it stays there. */
let yazilanGun: string | null = null;

/** Tells the chamber, once a Turkish day, that this phone is in use. Never fails; offline it settles late. */
export async function cihazKaydet(): Promise<void> {
  const lastSeen = Date.now();
  const gun = trTakvimGunu(lastSeen);
  if (!documents || yazilanGun === gun) return;
  yazilanGun = gun;
  try {
    const son = sayiOku(await storage.get(CIHAZ_KAYDI_ANAHTARI));
    if (son !== null && trTakvimGunu(son) === gun) return;
    const id = await cihazIdAl();
    const ag = altinGunuSayilari(await gunleriOku());
    await documents.set(`cihazlar/${id}`, {
      platform: RUNNING_PLATFORM,
      surum: Constants.expoConfig?.version || '?',
      lastSeen,
      ...(ag && { ag }),
    });
    await storage.set(CIHAZ_KAYDI_ANAHTARI, String(lastSeen));
  } catch {
    // The next return to the app tries again.
  } finally {
    if (yazilanGun === gun) yazilanGun = null;
  }
}
