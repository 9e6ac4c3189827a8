import { exchange } from '@/core/api/exchange';
import { steadyNow } from '@/core/base/steady-clock';
import { magazaAdaylari, magazaBaglantisi, magazaSayfasiUrl } from '@/core/members/store-page';
import type { RehberKuyumcusu } from '@/core/members/types';

const LOOKUP_MS = 3000;
const FOUND_FRESH_MS = 30 * 60_000;
const MISSING_FRESH_MS = 60_000;

const cache = new Map<string, { url: string | null; at: number }>();

/** A namesake may have the slug, and a site may answer every address: only the link to this very shop proves the page. */
async function sayfaBunun(url: string, id: string, signal: AbortSignal): Promise<boolean> {
  const reply = await exchange(url, { headers: { Accept: 'text/html' }, signal }, { ms: LOOKUP_MS });
  return reply.kind === 'whole' && reply.ok && reply.body.includes(`"${magazaBaglantisi(id)}"`);
}

/** The address of a member's page on the chamber's site, or null. Never fails. */
export async function magazaSayfasiBul(
  shop: Pick<RehberKuyumcusu, 'id' | 'name' | 'tier'> | null | undefined,
): Promise<string | null> {
  if (!shop || shop.tier === 'yok') return null;
  const urls = magazaAdaylari(shop).map(magazaSayfasiUrl);
  if (urls.length === 0) return null;

  const key = `${shop.id}|${shop.name}`;
  const known = cache.get(key);
  if (known && steadyNow() - known.at < (known.url ? FOUND_FRESH_MS : MISSING_FRESH_MS)) return known.url;

  // The requests start together, so their time limits end together.
  const lookup = new AbortController();
  const accepted = await Promise.all(
    urls.map(async (url) => {
      const found = await sayfaBunun(url, shop.id, lookup.signal);
      if (found) lookup.abort();
      return found;
    }),
  );
  const url = urls[accepted.indexOf(true)] ?? null;
  cache.set(key, { url, at: steadyNow() });
  return url;
}
