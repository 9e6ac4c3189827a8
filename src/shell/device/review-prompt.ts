// Asks for a rating in the store, sparingly: people who use the app a lot, and not again for months.
import { serialQueue } from '@/core/base/async';
import { sayiOku } from '@/core/base/readers';
import { storeReview } from '@/platform/links/store-review';
import { storage } from '@/platform/storage';

const ACILIS_SAYISI = 'tavu_acilis_sayisi';
const ILK_ACILIS = 'tavu_ilk_acilis_at';
const SON_ISTEM = 'tavu_puan_istemi_son_at';
const EYLEM_SAYISI = 'tavu_puan_sayac';
/** Where earlier versions kept the first launch and the last prompt. */
const ESKI_ILK_ACILIS = 'tavu_puan_ilk_acilis';
const ESKI_ISTEMLER = ['tavu_degerlendirme_at', 'tavu_puan_son_at'] as const;

const YETER = 8;
const ILK_GUNLER_MS = 259_200_000;
const ISTEM_ARASI_MS = 10_368_000_000;

/** The stored values that are times. */
const zamanlar = (...degerler: (string | null)[]): number[] =>
  degerler.map(sayiOku).filter((ms): ms is number => ms !== null && ms > 0);

/** Whether the user may be asked now. Fails when the phone's storage does. */
export async function istemZamaniUygun(simdi = Date.now()): Promise<boolean> {
  const kayit = await storage.getMany([ILK_ACILIS, ESKI_ILK_ACILIS, SON_ISTEM, ...ESKI_ISTEMLER]);
  const ilkler = zamanlar(kayit[ILK_ACILIS], kayit[ESKI_ILK_ACILIS]);
  if (ilkler.length === 0) {
    await storage.set(ILK_ACILIS, String(simdi));
    return false;
  }
  const eskiler = ESKI_ISTEMLER.map((anahtar) => kayit[anahtar]);
  const [kendi = 0] = zamanlar(kayit[SON_ISTEM]);
  const son = Math.max(kendi, ...zamanlar(...eskiler));
  if (eskiler.some((deger) => deger !== null)) {
    if (son > kendi) await storage.set(SON_ISTEM, String(son));
    await storage.removeMany(ESKI_ISTEMLER);
  }
  if (simdi - Math.min(...ilkler) < ILK_GUNLER_MS) return false;
  return son === 0 || simdi - son >= ISTEM_ARASI_MS;
}

let aciliyor = false;

/** Opens the system's rating sheet when the time is right. Gives whether it was asked for; never fails. */
export async function magazaIstemiAc(): Promise<boolean> {
  if (aciliyor) return false;
  aciliyor = true;
  try {
    const simdi = Date.now();
    if (!(await istemZamaniUygun(simdi)) || !(await storeReview.available())) return false;
    await storeReview.ask();
    await storage.set(SON_ISTEM, String(simdi));
    return true;
  } catch {
    return false;
  } finally {
    aciliyor = false;
  }
}

/** Counts a start of the app. Never fails. */
export async function degerlendirmeKontrol(): Promise<void> {
  try {
    const kayit = await storage.getMany([ACILIS_SAYISI, ILK_ACILIS]);
    const sayi = (sayiOku(kayit[ACILIS_SAYISI]) ?? 0) + 1;
    const [ilk = Date.now()] = zamanlar(kayit[ILK_ACILIS]);
    await storage.setMany({ [ACILIS_SAYISI]: String(sayi), [ILK_ACILIS]: String(ilk) });
    if (sayi >= YETER) await magazaIstemiAc();
  } catch {
    // A start that could not be counted is none.
  }
}

const sayarak = serialQueue();

/**
 * Counts something valuable that the user has done: saved a bill, shared the prices. Outside the times in which he may
 * be asked, nothing counts. Never fails, and nobody has to wait for it.
 */
export async function degerliEylem(): Promise<void> {
  try {
    if (!(await istemZamaniUygun())) return;
    const sayi = await sayarak(async () => {
      const yeni = (sayiOku(await storage.get(EYLEM_SAYISI)) ?? 0) + 1;
      await storage.set(EYLEM_SAYISI, String(yeni));
      return yeni;
    });
    if (sayi >= YETER && (await magazaIstemiAc())) await sayarak(() => storage.set(EYLEM_SAYISI, '0'));
  } catch {
    // An action that could not be counted is none.
  }
}
