// Asks for a rating in the store, sparingly: people who use the app a lot, and not again for months.
import { serialQueue } from '@/core/base/async';
import { sayiOku } from '@/core/base/readers';
import { storeReview } from '@/platform/links/store-review';
import { storage } from '@/platform/storage';

const STARTS = 'tavu_acilis_sayisi';
const FIRST_START = 'tavu_ilk_acilis_at';
const LAST_PROMPT = 'tavu_puan_istemi_son_at';
const ACTIONS = 'tavu_puan_sayac';
/** Where earlier versions kept the first launch and the last prompt. */
const OLD_FIRST_START = 'tavu_puan_ilk_acilis';
const OLD_PROMPTS = ['tavu_degerlendirme_at', 'tavu_puan_son_at'] as const;

const YETER = 8;
const ILK_GUNLER_MS = 259_200_000;
const PROMPT_EVERY_MS = 10_368_000_000;

/** The stored values that are times. */
const times = (...values: (string | null)[]): number[] =>
  values.map(sayiOku).filter((ms): ms is number => ms !== null && ms > 0);

/** Whether the user may be asked now. Fails when the phone's storage does. */
export async function istemZamaniUygun(simdi = Date.now()): Promise<boolean> {
  const kayit = await storage.getMany([FIRST_START, OLD_FIRST_START, LAST_PROMPT, ...OLD_PROMPTS]);
  const firstOnes = times(kayit[FIRST_START], kayit[OLD_FIRST_START]);
  if (firstOnes.length === 0) {
    await storage.set(FIRST_START, String(simdi));
    return false;
  }
  const eskiler = OLD_PROMPTS.map((anahtar) => kayit[anahtar]);
  const [kendi = 0] = times(kayit[LAST_PROMPT]);
  const son = Math.max(kendi, ...times(...eskiler));
  if (eskiler.some((deger) => deger !== null)) {
    if (son > kendi) await storage.set(LAST_PROMPT, String(son));
    await storage.removeMany(OLD_PROMPTS);
  }
  if (simdi - Math.min(...firstOnes) < ILK_GUNLER_MS) return false;
  return son === 0 || simdi - son >= PROMPT_EVERY_MS;
}

let asking = false;

/** Opens the system's rating sheet when the time is right. Gives whether it was asked for; never fails. */
export async function magazaIstemiAc(): Promise<boolean> {
  if (asking) return false;
  asking = true;
  try {
    const simdi = Date.now();
    if (!(await istemZamaniUygun(simdi)) || !(await storeReview.available())) return false;
    await storeReview.ask();
    await storage.set(LAST_PROMPT, String(simdi));
    return true;
  } catch {
    return false;
  } finally {
    asking = false;
  }
}

/** Counts a start of the app. Never fails. */
export async function degerlendirmeKontrol(): Promise<void> {
  try {
    const kayit = await storage.getMany([STARTS, FIRST_START]);
    const sayi = (sayiOku(kayit[STARTS]) ?? 0) + 1;
    const [ilk = Date.now()] = times(kayit[FIRST_START]);
    await storage.setMany({ [STARTS]: String(sayi), [FIRST_START]: String(ilk) });
    if (sayi >= YETER) await magazaIstemiAc();
  } catch {
    // A start that could not be counted is none.
  }
}

const counting = serialQueue();

/**
 * Counts something valuable that the user has done: saved a bill, shared the prices. Outside the times in which he may
 * be asked, nothing counts. Never fails, and nobody has to wait for it.
 */
export async function degerliEylem(): Promise<void> {
  try {
    if (!(await istemZamaniUygun())) return;
    const sayi = await counting(async () => {
      const yeni = (sayiOku(await storage.get(ACTIONS)) ?? 0) + 1;
      await storage.set(ACTIONS, String(yeni));
      return yeni;
    });
    if (sayi >= YETER && (await magazaIstemiAc())) await counting(() => storage.set(ACTIONS, '0'));
  } catch {
    // An action that could not be counted is none.
  }
}
