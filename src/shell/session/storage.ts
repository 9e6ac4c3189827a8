// Keeps the sessions over a restart: which accounts exist in the key-value store, their tokens in secure storage.
// What one start could not read is not taken for gone: nothing is deleted or written over on its account.
import { serialQueue } from '@/core/base/async';
import { esit } from '@/core/base/equal';
import { filledText, isRecord, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import {
  ADMIN_ANAHTARI,
  accountIds,
  bosOturumVerisi,
  ETKIN_ANAHTARI,
  KAYIT_ANAHTARI,
  logoutKey,
  type OturumVerisi,
  yazilacaklar,
  yuvaAnahtari,
} from '@/core/session/record';
import { type Okunan, oturumVerisiKur } from '@/core/session/restore';
import { HESAP_YUVALARI } from '@/core/session/sessions';
import { accountId } from '@/core/session/token';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';

type Store = typeof secureStorage;

const JEWELER_KEYS = [ETKIN_ANAHTARI, ...HESAP_YUVALARI.map(yuvaAnahtari)];

/** A store that stumbles once gets a second chance. */
const twice = <T>(work: () => Promise<T>): Promise<T> => work().catch(work);

/** A store that never fails, and writes no value that is known to be there. */
function remembering(store: Store) {
  /** The values as last read or written; a key that failed is not in it. */
  const known = new Map<string, string | null>();
  async function learn(key: string, work: () => Promise<string | null>): Promise<Okunan> {
    known.delete(key);
    const value = await twice(work).catch(() => undefined);
    if (value !== undefined) known.set(key, value);
    return value;
  }
  return {
    known: (key: string): Okunan => known.get(key),
    read: (key: string) => learn(key, () => store.get(key)),
    /** Null deletes. False when the store failed; the next save then writes the key again. */
    async write(key: string, value: string | null): Promise<boolean> {
      if (known.get(key) !== value)
        await learn(key, () =>
          (value === null ? store.remove(key) : store.set(key, value)).then(() => value),
        );
      return known.has(key);
    },
  };
}

export function oturumDeposu(plainStore: Store = storage, secureStore: Store = secureStorage) {
  const enqueue = serialQueue();
  const plain = remembering(plainStore);
  const secure = remembering(secureStore);
  /** What a start with failed reads gave. Until something really changes, there is nothing to save. */
  let partialLoad: OturumVerisi | null = null;

  const writeRecord = (kayit: object) => plain.write(KAYIT_ANAHTARI, JSON.stringify(kayit));

  /** Older versions kept the tokens in the plain record. They leave it only once they have arrived. */
  async function migrate({ jewelerToken, adminToken, ...kayit }: PlainRecord): Promise<boolean> {
    const activeMoved = await secure.write(ETKIN_ANAHTARI, filledText(jewelerToken));
    const adminMoved = await secure.write(ADMIN_ANAHTARI, filledText(adminToken));
    if (activeMoved && adminMoved) await writeRecord(kayit);
    return activeMoved && adminMoved;
  }

  async function readMarks(tokens: Okunan[]) {
    const ids = [...new Set(tokens.flatMap((token) => accountId(token) ?? []))];
    const marks = await Promise.all(ids.map((id) => plain.read(logoutKey(id))));
    return new Map(ids.map((id, i) => [id, marks[i] === undefined ? undefined : marks[i] !== null]));
  }

  /** A logged-out account is marked for as long as some key may hold a token of it. */
  async function writeMarks({ kuyumcu, loggedOut }: OturumVerisi): Promise<void> {
    const tokens = JEWELER_KEYS.map(secure.known);
    for (const id of loggedOut) {
      const mayRemain = tokens.some((token) => token === undefined || accountId(token) === id);
      await plain.write(logoutKey(id), mayRemain ? '1' : null);
    }
    for (const id of accountIds(kuyumcu)) await plain.write(logoutKey(id), null);
  }

  async function load(): Promise<OturumVerisi> {
    partialLoad = null;
    const text = await plain.read(KAYIT_ANAHTARI);
    if (text === null) {
      // A fresh install: secure storage can outlive the app that filled it.
      for (const key of [...JEWELER_KEYS, ADMIN_ANAHTARI]) await secure.write(key, null);
      return bosOturumVerisi;
    }

    const parsed = parseJson(text);
    const kayit = text === undefined ? undefined : isRecord(parsed) ? parsed : null;
    const isOld = typeof kayit?.jewelerToken === 'string' || typeof kayit?.adminToken === 'string';
    const migrated = !isOld || (await migrate(kayit));
    const [admin, ...tokens] = await Promise.all([
      isOld ? filledText(kayit.adminToken) : secure.read(ADMIN_ANAHTARI),
      isOld ? filledText(kayit.jewelerToken) : secure.read(ETKIN_ANAHTARI),
      ...HESAP_YUVALARI.map((yuva) => secure.read(yuvaAnahtari(yuva))),
    ]);
    const [etkin, first, second, third] = tokens;
    const marks = await readMarks(tokens);
    const veri = oturumVerisiKur({ kayit, etkin, admin, yuvalar: { 1: first, 2: second, 3: third }, marks });
    if (!migrated || [kayit, admin, ...tokens, ...marks.values()].includes(undefined)) partialLoad = veri;
    return veri;
  }

  async function save(veri: OturumVerisi): Promise<void> {
    if (partialLoad && esit(veri, partialLoad)) return;
    partialLoad = null;
    // First of all: from here on a logout holds, even if the app is killed.
    await writeMarks(veri);
    const old = veri.okunamayan?.kayit ? readRecord(parseJson(await plain.read(KAYIT_ANAHTARI))) : {};
    const { guvenli, kayit } = yazilacaklar(veri, old);
    for (const [key, value] of guvenli) await secure.write(key, value);
    const active = kayit.hesaplar.find(({ yuva }) => yuva === kayit.aktifHesap);
    if (active && !secure.known(yuvaAnahtari(active.yuva))) active.yuvasiz = true;
    await writeRecord(kayit);
    await writeMarks(veri);
  }

  return {
    oturumYukle: (): Promise<OturumVerisi> => enqueue(load),
    /** Saves run one after another and never fail. */
    oturumKaydet: (veri: OturumVerisi): Promise<void> => enqueue(() => save(veri)).catch(() => undefined),
  };
}

export const { oturumYukle, oturumKaydet } = oturumDeposu();
