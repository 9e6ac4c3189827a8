// The stored list of groups. A shared group's edit key lies in its record, so that a new phone gets both or neither.
// Earlier versions kept the keys in secure storage; they are brought home from there. Apart from `sirala`, nothing here
// waits for the queue.
import { quietly } from '@/core/base/async';
import { createStore } from '@/core/base/store';
import { type AltinGunuGrubu, type OrtakDurum, sahipMi } from '@/core/goldday/group';
import { secureStorage } from '@/platform/secure-storage';
import { storage } from '@/platform/storage';
import { storedList } from '@/platform/stored';

export const GUNLER_ANAHTARI = 'tavu_altin_gunleri';

const stored = storedList<AltinGunuGrubu>(GUNLER_ANAHTARI);

/** Every change goes through here, one after another. A task that waits for another queued one waits for ever. */
export const sirala = stored.enqueue;

/** The groups as last written or loaded, for the screens that show them. */
export const gunlerDeposu = createStore<AltinGunuGrubu[]>([]);

/** Secure storage takes few signs in a name, and a restored code may hold any. */
const entryOf = (kod: string) =>
  `tavu_gun_anahtar_${String(kod).replace(/[^\w-]/g, (sign) => `.${sign.charCodeAt(0)}.`)}`;

/** The owner's edit key; null when it is gone for good. Fails while secure storage does. */
export const anahtarOku = async (ortak: OrtakDurum): Promise<string | null> =>
  ortak.anahtar || secureStorage.get(entryOf(ortak.kod));

interface Reading {
  list: AltinGunuGrubu[];
  /** The join codes whose key came from secure storage. */
  secured: string[];
}

async function read(onKeyFailure: (error: unknown) => null = () => null): Promise<Reading> {
  const records = await stored.direct.read();
  const secured: string[] = [];
  const withKey = async (grup: AltinGunuGrubu) => {
    if (!grup.ortak || grup.ortak.anahtar || !sahipMi(grup)) return grup;
    const anahtar = await anahtarOku(grup.ortak).catch(onKeyFailure);
    if (!anahtar) return grup;
    secured.push(grup.ortak.kod);
    return { ...grup, ortak: { ...grup.ortak, anahtar } };
  };
  return { list: await Promise.all(records.map(withKey)), secured };
}

/** The keys leave secure storage last: wherever it breaks off, no stored group is left without its own. */
async function write(next: AltinGunuGrubu[], { secured }: Reading, alongside = {}): Promise<void> {
  await storage.setMany({ ...alongside, [GUNLER_ANAHTARI]: JSON.stringify(next) });
  gunlerDeposu.set(next);
  await Promise.allSettled(secured.map((kod) => secureStorage.remove(entryOf(kod))));
}

/** Fails when the list can't be read. A group whose key can't be read comes without it, and is still the owner's. */
export async function listeyiOku(): Promise<AltinGunuGrubu[]> {
  const { list, secured } = await read();
  if (secured.length > 0) quietly(sirala(bringKeysHome));
  return list;
}

async function bringKeysHome() {
  const reading = await read();
  if (reading.secured.length > 0) await write(reading.list, reading);
}

/** Brings the stored groups to the screens. Behind the changes under way: it never shows what one of them replaces. */
export const gunleriYukle = (): Promise<void> => sirala(async () => gunlerDeposu.set(await listeyiOku()));

/** For those who only look: whatever goes wrong reads as no groups. */
export const gunleriOku = (): Promise<AltinGunuGrubu[]> => listeyiOku().catch(() => []);

/** Whole or not at all, for a backup: fails also when an edit key can't be read. */
export async function gunleriEksiksizOku(): Promise<AltinGunuGrubu[]> {
  const { list } = await read((error) => {
    throw error;
  });
  return list;
}

/**
 * Inside the queue: reads, writes what `apply` makes of it (null writes nothing), and gives what is stored then. Other
 * keys given in `alongside` go into the same write.
 */
export async function listeyiDegistir(
  apply: (list: AltinGunuGrubu[]) => AltinGunuGrubu[] | null | Promise<AltinGunuGrubu[] | null>,
  alongside?: Record<string, string>,
): Promise<AltinGunuGrubu[]> {
  const reading = await read();
  const next = await apply(reading.list);
  if (next) await write(next, reading, alongside);
  return next ?? reading.list;
}

export const tekGuncelle = (id: string, change: (grup: AltinGunuGrubu) => AltinGunuGrubu) =>
  listeyiDegistir((list) => list.map((grup) => (grup.id === id ? change(grup) : grup)));

export const grupBul = (list: readonly AltinGunuGrubu[] | null, id: string | null | undefined) =>
  list?.find((grup) => grup.id === id);
