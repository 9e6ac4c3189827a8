// The invite state as the phone keeps it. The code that a prize is handed over for lies in secure storage, the rest in
// the ordinary one.
import { quietly, serialQueue } from '@/core/base/async';
import { isRecord, parseJson, readRecord } from '@/core/base/readers';
import { type DavetDurumu, durumCoz } from '@/core/invites/state';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';

const DURUM = 'tavu_davet_durum';
const SON_GUN = 'tavu_davet_son_gun';
const BEKLEYEN_KOD = 'tavu_davet_bekleyen_kod';

interface DavetKaydi {
  durum: DavetDurumu | null;
  /** The Turkish day of the last registration; null makes the phone register again. */
  gun: string | null;
}

const inOrder = serialQueue();

/** What secure storage holds, as last read or written; undefined before that. */
let stored: string | null | undefined;

async function teslimKoduSakla({ kazandi }: DavetDurumu): Promise<void> {
  const yeni = kazandi?.pin ? JSON.stringify({ kampanyaId: kazandi.kampanyaId, pin: kazandi.pin }) : null;
  if (yeni === stored) return;
  stored = undefined;
  await (yeni === null ? secureStorage.remove(DURUM) : secureStorage.set(DURUM, yeni));
  stored = yeni;
}

/** Never fails. A state that could not be stored whole is asked of the server again at the next start. */
export const davetKaydiYaz = (durum: DavetDurumu, gun: string | null): Promise<void> =>
  inOrder(async () => {
    try {
      // The delivery code first: an older record that still holds it must not lose it on the way.
      await teslimKoduSakla(durum);
      const kazandi = durum.kazandi && { ...durum.kazandi, pin: '' };
      await storage.setMany({
        [DURUM]: JSON.stringify({ ...durum, kazandi }),
        ...(gun !== null && { [SON_GUN]: gun }),
      });
      if (gun === null) await storage.remove(SON_GUN);
    } catch {
      await storage.remove(SON_GUN);
    }
  }).catch(() => undefined);

export const davetKaydiSil = (): Promise<void> =>
  inOrder(async () => {
    await storage.removeMany([DURUM, SON_GUN]);
    stored = undefined;
    await secureStorage.remove(DURUM);
  }).catch(() => undefined);

/** Fails when the phone's storage does. */
export const davetKaydiOku = (): Promise<DavetKaydi & { kodBekliyor: boolean }> =>
  inOrder(async () => {
    const okunan = await storage.getMany([DURUM, SON_GUN, BEKLEYEN_KOD]);
    const kayit = readRecord(parseJson(okunan[DURUM]));
    const gun = okunan[SON_GUN];
    const kodBekliyor = Boolean(okunan[BEKLEYEN_KOD]);
    if (!isRecord(kayit.kazandi)) return { durum: durumCoz(kayit), gun, kodBekliyor };

    if (kayit.kazandi.pin) {
      const durum = durumCoz(kayit);
      if (durum) quietly(davetKaydiYaz(durum, gun));
      return { durum, gun, kodBekliyor };
    }
    stored = await secureStorage.get(DURUM).catch(() => undefined);
    const { kampanyaId, pin } = readRecord(parseJson(stored));
    const ayniOdul = String(kampanyaId) === String(kayit.kazandi.kampanyaId);
    const durum = durumCoz({ ...kayit, kazandi: { ...kayit.kazandi, pin: ayniOdul ? pin : '' } });
    // Without its code the prize can't be shown; only the server can give it again.
    return { durum, gun: durum?.kazandi ? gun : null, kodBekliyor };
  });

// ---- a friend's code that waits for the server

const kodSirasi = serialQueue();

/** Fails when the phone's storage does. */
export const bekleyenKodOku = (): Promise<string | null> => kodSirasi(() => storage.get(BEKLEYEN_KOD));

/** Gives the code that was kept before. Fails when the phone's storage does. */
export const bekleyenKodYaz = (kod: string): Promise<string | null> =>
  kodSirasi(async () => {
    const before = await storage.get(BEKLEYEN_KOD);
    await storage.set(BEKLEYEN_KOD, kod);
    return before;
  });

/** Drops this code, or puts another in its place; one that was entered since stays. True when none is left. */
export const dropPendingCode = (kod: string, inPlace: string | null = null): Promise<boolean> =>
  kodSirasi(async () => {
    if ((await storage.get(BEKLEYEN_KOD)) !== kod) return false;
    await (inPlace === null ? storage.remove(BEKLEYEN_KOD) : storage.set(BEKLEYEN_KOD, inPlace));
    return inPlace === null;
  });
