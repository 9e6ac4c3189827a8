// The stored list of groups. The edit keys lie apart from it, in secure storage: they are taken out of the records on
// the way in, and put back on the way out. Apart from `sirala`, nothing here waits for the queue.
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

const ownedCodes = (list: AltinGunuGrubu[]) => list.filter(sahipMi).map(({ ortak }) => ortak!.kod);

interface Reading {
  list: AltinGunuGrubu[];
  /** By join code, the keys that secure storage gave. */
  secured: Map<string, string>;
  /** Some record still holds its key itself. */
  exposed: boolean;
}

async function read(onKeyFailure: (error: unknown) => null = () => null): Promise<Reading> {
  const records = await stored.direct.read();
  const secured = new Map<string, string>();
  const withKey = async (grup: AltinGunuGrubu) => {
    if (!grup.ortak || !sahipMi(grup)) return grup;
    const anahtar = await anahtarOku(grup.ortak).catch(onKeyFailure);
    if (anahtar && !grup.ortak.anahtar) secured.set(grup.ortak.kod, anahtar);
    return { ...grup, ortak: { ...grup.ortak, sahip: true, ...(anahtar && { anahtar }) } };
  };
  const list = await Promise.all(records.map(withKey));
  return { list, secured, exposed: records.some(({ ortak }) => ortak?.anahtar) };
}

/** Keys first and removals last: wherever it breaks off, no stored group is left without its key. */
async function write(next: AltinGunuGrubu[], { list, secured }: Reading, alongside = {}): Promise<void> {
  const withoutKey = async (grup: AltinGunuGrubu) => {
    if (!grup.ortak?.anahtar) return grup;
    const { anahtar, ...ortak } = grup.ortak;
    try {
      if (secured.get(ortak.kod) !== anahtar) await secureStorage.set(entryOf(ortak.kod), anahtar);
      return { ...grup, ortak: { ...ortak, sahip: true } };
    } catch {
      return { ...grup, ortak: { ...ortak, anahtar, sahip: true } };
    }
  };
  const forget = (codes: string[], kept: string[]) =>
    Promise.allSettled(
      codes.filter((kod) => !kept.includes(kod)).map((kod) => secureStorage.remove(entryOf(kod))),
    );
  const records = await Promise.all(next.map(withoutKey));
  try {
    await storage.setMany({ ...alongside, [GUNLER_ANAHTARI]: JSON.stringify(records) });
  } catch (error) {
    await forget(ownedCodes(next), ownedCodes(list));
    await Promise.allSettled([...secured].map(([kod, key]) => secureStorage.set(entryOf(kod), key)));
    throw error;
  }
  gunlerDeposu.set(next);
  await forget(ownedCodes(list), ownedCodes(next));
}

/** Fails when the list can't be read. A group whose key can't be read comes without it, and is still the owner's. */
export async function listeyiOku(): Promise<AltinGunuGrubu[]> {
  const { list, exposed } = await read();
  if (exposed) quietly(sirala(secureExposedKeys));
  return list;
}

async function secureExposedKeys() {
  const reading = await read();
  if (reading.exposed) await write(reading.list, reading);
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
