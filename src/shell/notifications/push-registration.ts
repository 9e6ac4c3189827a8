// This phone's registration with the chamber's push server: one cloud document that says how to reach the phone and
// what its owner wants to hear of, price alarms included.

import { dovizAlarmKodu } from '@/core/alarms/record';
import { quietly, serialQueue, TIMED_OUT, withTimeLimit } from '@/core/base/async';
import { finiteNumber, parseJson, readRecord, readText } from '@/core/base/readers';
import { type Documents, documents } from '@/platform/documents/documents';
import { DELETE_FIELD, type DocumentData } from '@/platform/documents/documents.types';
import { notifications } from '@/platform/notifications/notifications';
import { RUNNING_PLATFORM } from '@/platform/running-platform';
import { storage } from '@/platform/storage';
import { alarmlariGetir } from '@/shell/alarms/alarms';
import { dovizAlarmlariGuncelKurlaAyikla } from '@/shell/alarms/currency-alarms';
import { sunucuKanallari } from './channels';
import { kuyumcuIsaretli, kuyumcuOlayAnahtari } from './jeweler-mark';
import { bildirimIzniOku, PUSH_DESTEKLI } from './permission';
import { BILDIRIM_AYAR_ANAHTARI, bildirimAyarCoz } from './settings';

const SON_KAYIT = 'tavu_pushtoken_son';
export const TAKIP_ANAHTARI = 'tavu_takipler';
const TAKIP_SINIRI = 100;

/** An unchanged registration is written again once it is this old. */
const YENILEME_MS = 72_000_000;
/** A phone without its push service may never give a token; the others in the queue must not wait for ever. */
const JETON_SINIR_MS = 30_000;
const SILME_ADIMI_MS = 10_000;
const YAZIM_BEKLEME_MS = 5000;
const GERI_KURMA_MS = 15_000;

const ULASILAMADI = 'Sunucuya ulaşılamadı';

const belgeYolu = (jeton: string) => `pushTokens/${jeton.replace(/[^A-Za-z0-9_-]/g, '_').slice(0, 300)}`;

async function sinirli<T>(is: Promise<T>, ms: number): Promise<T> {
  const sonuc = await withTimeLimit(is, ms);
  if (sonuc === TIMED_OUT) throw new Error(ULASILAMADI);
  return sonuc;
}

const hataKodu = (hata: unknown) => readRecord(hata).code;

async function sonKayit(): Promise<{ imza: string; at: number } | null> {
  const { imza, at } = readRecord(parseJson(await storage.get(SON_KAYIT).catch(() => null)));
  const an = finiteNumber(at);
  return typeof imza === 'string' && an !== null ? { imza, at: an } : null;
}

const metinListesi = (metin: string | null): string[] => {
  const liste = parseJson(metin);
  return Array.isArray(liste) ? liste.slice(0, TAKIP_SINIRI).map(String) : [];
};

/** What the registration says now. A list that cannot be read fails it: an empty one would silence the phone. */
async function icerik(jeton: string, kanallar: boolean, anahtar: string | null) {
  const [alarmlar, kayit, kuyumcu] = await Promise.all([
    alarmlariGetir(),
    storage.getMany([BILDIRIM_AYAR_ANAHTARI, TAKIP_ANAHTARI]),
    kuyumcuIsaretli(),
  ]);
  const { duyuru, fiyat, gunluk, hikaye, dovizOzet } = bildirimAyarCoz(kayit[BILDIRIM_AYAR_ANAHTARI]);
  const takip = metinListesi(kayit[TAKIP_ANAHTARI]);
  const olay = kuyumcu && anahtar;
  const ekler = [kuyumcu && '|kuyumcu', dovizOzet && '|dovizOzet', olay && `|olay:${olay.slice(0, 8)}`];
  const imza = [jeton, duyuru, fiyat, gunluk, hikaye, takip.join(','), JSON.stringify(alarmlar)].join('|');
  return {
    imza: imza + ekler.filter(Boolean).join(''),
    temel: {
      token: jeton,
      tip: 'fcm',
      duyuru,
      fiyat,
      gunluk,
      hikaye,
      takip,
      platform: RUNNING_PLATFORM,
      updatedAt: Date.now(),
      alarmlar,
      alarmVar: alarmlar.length > 0,
    },
    // Older rules of the database know fewer fields: these two groups can be left out.
    a: { ...(kuyumcu && { kuyumcu }), ...(kanallar && { kanallar }) },
    b: {
      ...(alarmlar.some(({ kod }) => dovizAlarmKodu(kod)) && { dovizAlarmVar: true }),
      ...(dovizOzet && { dovizOzet }),
      ...(olay && { kuyumcuAnahtar: olay }),
    },
  };
}

const dolu = (alanlar: object) => Object.keys(alanlar).length > 0;

/** The documents to try, each with fewer fields than the one before. */
const denemeler = ({ temel, a, b }: Awaited<ReturnType<typeof icerik>>): DocumentData[] => [
  { ...temel, ...a, ...b },
  ...(dolu(a) && dolu(b) ? [{ ...temel, ...a }] : []),
  ...(dolu(a) || dolu(b) ? [temel] : []),
];

/** Preparations and deletions run one after another; nobody waits for a write, which may take until the net is back. */
const sirayla = serialQueue();

let sonYazimNo = 0;
let sonYazim: Promise<void> = Promise.resolve();
/** Writes up to this number belong to a registration that has been deleted since. */
let silinenNo = 0;
const surenYazimlar = new Set<Promise<void>>();
/** The last registration failed, perhaps after the user was told that it would follow. */
let owed = false;

async function yaz(db: Documents, no: number, yol: string, imza: string, belgeler: DocumentData[]) {
  for (const [i, belge] of belgeler.entries()) {
    try {
      await db.set(yol, belge);
      break;
    } catch (hata) {
      if (hataKodu(hata) !== 'permission-denied' || i === belgeler.length - 1) throw hata;
    }
    if (no <= silinenNo) return;
    // A newer registration says all that this one would, and what has changed since.
    if (no !== sonYazimNo) return sonYazim;
  }
  if (no <= silinenNo) return;
  await storage.set(SON_KAYIT, JSON.stringify({ imza, at: Date.now() })).catch(() => undefined);
}

function yazimaBasla(...[db, ...gerisi]: [Documents, string, string, DocumentData[]]): Promise<void> {
  const no = ++sonYazimNo;
  const yazim = yaz(db, no, ...gerisi);
  sonYazim = yazim;
  surenYazimlar.add(yazim);
  const bitti = () => void surenYazimlar.delete(yazim);
  yazim.then(bitti, bitti);
  yazim.catch(() => {
    if (no === sonYazimNo && no > silinenNo) owed = true;
  });
  return yazim;
}

/** The phone's token, within the limit. One that comes after it is used then. */
async function askToken(): Promise<string> {
  const request = notifications.deviceToken();
  const token = await withTimeLimit(request, JETON_SINIR_MS);
  if (token !== TIMED_OUT) return token;
  quietly(request.then(registerIfOwed));
  throw new Error(ULASILAMADI);
}

async function prepare(zorla: boolean, lateToken?: string): Promise<{ yazim: Promise<void> } | null> {
  if (!documents || !PUSH_DESTEKLI) return null;
  const izin = await bildirimIzniOku();
  if (izin === null) throw new Error('Bildirim izni okunamadı');
  if (izin !== 'acik') return null;
  const jeton = lateToken ?? (await askToken());
  const kanallar = await sunucuKanallari();
  const son = zorla ? null : await sonKayit();
  await dovizAlarmlariGuncelKurlaAyikla();
  const anahtar = (await kuyumcuIsaretli()) ? await kuyumcuOlayAnahtari() : null;
  const yeni = await icerik(jeton, kanallar, anahtar);
  if (son?.imza === yeni.imza && Date.now() - son.at < YENILEME_MS) return null;
  return { yazim: yazimaBasla(documents, belgeYolu(jeton), yeni.imza, denemeler(yeni)) };
}

function kaydet(zorla: boolean, lateToken?: string) {
  owed = false;
  return prepare(zorla, lateToken).catch((error) => {
    owed = true;
    throw error;
  });
}

/** Makes up for a registration that failed, unless a newer one or a deletion has come since. */
export async function registerIfOwed(lateToken?: string): Promise<void> {
  const kayit = await sirayla(async () => (owed ? kaydet(true, lateToken) : null));
  await kayit?.yazim;
}

/**
 * Brings the registration up to date; unless forced, only when it says something new or has grown old. Settles when the
 * cloud has it, which may take until the phone is online again, and fails when it could not be made or was refused.
 */
export async function tokenKaydet(zorla = false): Promise<void> {
  const kayit = await sirayla(() => kaydet(zorla));
  await kayit?.yazim;
}

/** The token of the last registration that the cloud accepted. */
async function kayitliJeton(): Promise<string | null> {
  const [jeton = ''] = readText((await sonKayit())?.imza).split('|');
  return jeton.length > 10 ? jeton : null;
}

const currentToken = async (): Promise<string | null> =>
  (await bildirimIzniOku()) === 'acik' ? sinirli(notifications.deviceToken(), SILME_ADIMI_MS) : null;

type SilmeSonucu = 'silindi' | 'bosaltildi' | 'yok';

async function sil(db: Documents, registered: string | null): Promise<SilmeSonucu> {
  const jeton = registered ?? (await currentToken());
  if (!jeton) return 'yok';
  const yol = belgeYolu(jeton);
  try {
    await sinirli(db.remove(yol), SILME_ADIMI_MS);
    return 'silindi';
  } catch (hata) {
    if (hataKodu(hata) !== 'permission-denied') throw hata;
  }
  const bos = {
    duyuru: false,
    fiyat: false,
    gunluk: false,
    hikaye: false,
    takip: [],
    alarmlar: [],
    alarmVar: false,
    updatedAt: Date.now(),
  };
  const removed = { dovizAlarmVar: DELETE_FIELD, dovizOzet: DELETE_FIELD, kuyumcuAnahtar: DELETE_FIELD };
  try {
    await sinirli(db.update(yol, { ...bos, ...removed }), SILME_ADIMI_MS);
    return 'bosaltildi';
  } catch (hata) {
    if (!['not-found', 'permission-denied'].includes(String(hataKodu(hata)))) throw hata;
    if (hataKodu(hata) === 'not-found' || !registered) return 'yok';
  }
  // The rules refuse the update of a missing document too. Writing it whole tells that from one that keeps its alarms.
  await sinirli(
    db.set(yol, { token: jeton, tip: 'fcm', platform: RUNNING_PLATFORM, ...bos }),
    SILME_ADIMI_MS,
  );
  return 'bosaltildi';
}

/** Deletes the registration, or empties it where the database lets nobody delete. Fails while it may still stand. */
export const pushKaydiniSil = (): Promise<SilmeSonucu> =>
  sirayla(async () => {
    if (!documents || !PUSH_DESTEKLI) return 'yok';
    // A write under way would otherwise bring the document back.
    await withTimeLimit(Promise.allSettled(surenYazimlar), YAZIM_BEKLEME_MS);
    silinenNo = sonYazimNo;
    owed = false;
    const registered = await kayitliJeton();
    await storage.remove(SON_KAYIT).catch(() => undefined);
    return sil(documents, registered).catch(async (error) => {
      // The token alone matches no registration, so the next one is written; and the next try knows what to delete.
      if (registered)
        await storage.set(SON_KAYIT, JSON.stringify({ imza: registered, at: 0 })).catch(() => undefined);
      throw error;
    });
  });

/** Writes a deleted registration again; false when that does not work out soon. */
export async function pushKaydiniGeriKur(): Promise<boolean> {
  if (!PUSH_DESTEKLI) return true;
  const sonuc = await withTimeLimit(tokenKaydet(true), GERI_KURMA_MS).catch(() => TIMED_OUT);
  return sonuc !== TIMED_OUT;
}
