// The jewelers that this phone follows: kept on the phone, mirrored to the cloud, and carried by the push registration.
import { quietly, withTimeLimit } from '@/core/base/async';
import { toggled } from '@/core/base/lists';
import { documents } from '@/platform/documents/documents';
import { storedJson } from '@/platform/stored';
import { cihazIdAl } from '@/shell/device/device';
import { takipEsitle } from '@/shell/notifications/push';
import { TAKIP_ANAHTARI } from '@/shell/notifications/push-registration';

/** The document `takipler/<device id>`, always written whole. */
export type TakipKaydi = { kuyumcular: string[]; updatedAt: number };

/** Offline the cloud's write never settles. */
const CLOUD_WAIT_MS = 3000;

const stored = storedJson(TAKIP_ANAHTARI, (json) => (Array.isArray(json) ? json.map(String) : []));
const listeners = new Set<(takipler: string[]) => void>();

/** The list as it was last read or written in this run. */
let known: string[] | null = null;
let unfinished = 0;
/** A toggle of the current burst was stored. */
let unsent = false;

/** Null when the phone can't say and never could: that is not the same as following nobody. */
async function current(): Promise<string[] | null> {
  known = await stored.direct.read().catch(() => known);
  return known;
}

/** In the order in which they were followed. Never fails. */
export const takipleriOku = async (): Promise<string[]> => (await stored.enqueue(current)) ?? [];

/** For a backup, which must not take a storage that fails for an empty list: this one fails with it. */
export const takipleriGetir = stored.read;

async function toggle(id: string, wanted?: boolean): Promise<string[]> {
  const before = await current();
  if (!before) return [];
  if (before.includes(id) === wanted) return before;
  const after = toggled(before, id);
  try {
    await stored.direct.write(after);
  } catch {
    return before;
  }
  known = after;
  unsent = true;
  return after;
}

function announce(takipler: string[]) {
  for (const listener of [...listeners]) listener(takipler);
}

/** Fails when the cloud refuses, and never settles offline. */
export async function bulutaYaz(kuyumcular: string[]): Promise<void> {
  if (!documents) return;
  const path = `takipler/${await cihazIdAl()}`;
  await documents.set(path, { kuyumcular, updatedAt: Date.now() } satisfies TakipKaydi);
}

async function sunucuyaYaz(takipler: string[]): Promise<void> {
  await withTimeLimit(bulutaYaz(takipler), CLOUD_WAIT_MS).catch(() => undefined);
  await takipEsitle();
}

/**
 * Follows or unfollows, and gives the list as it really stands then. A burst is announced and sent once.
 * A button says what it `wanted`: drawn after a read that failed, its "Takip" would otherwise end a stored follow.
 */
export async function takipDegistir(id: string, wanted?: boolean): Promise<string[]> {
  unfinished++;
  const takipler = await stored.enqueue(() => toggle(id, wanted));
  if (--unfinished > 0) return takipler;
  announce(takipler);
  if (unsent) quietly(sunucuyaYaz(takipler));
  unsent = false;
  return takipler;
}

/**
 * Replaces the whole list, as a restore or a deletion does, and tells the screens; the server is the caller's to tell.
 * Whoever writes the key together with others passes that as `write`. When it fails, so does this, and the list stays.
 */
export const takipleriYaz = (
  takipler: string[],
  write = () => stored.direct.write(takipler),
): Promise<void> =>
  stored.enqueue(async () => {
    await write();
    known = takipler;
    announce(takipler);
  });

export function takipDinle(listener: (takipler: string[]) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
