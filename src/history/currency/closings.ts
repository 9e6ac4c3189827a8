// A currency's daily closings, as the chamber's server holds them.
import { turkishDayNumber } from '@/core/base/clock';
import { finiteNumber, isRecord, type PlainRecord, positiveNumber, readRecords } from '@/core/base/readers';
import { sureliGetir } from '@/core/feed/feed';
import { API_BASE } from '@/core/settings';
import { gunMu, tariheGore } from '@/history/days';
import { dovizFarkDamgasi } from '@/shell/live/rates-store';
import type { DovizGecmisVerisi } from './rules';

const FRESH_MS = 5 * 60_000;

/** Closings are worked out with the spreads of the moment: an answer holds only under the stamp it was read with. */
const cache = new Map<string, { at: number; stamp: number; result: DovizGecmisVerisi }>();

/** The result may be handed out again: callers leave it as it is. */
export async function gecmisGetir(kod: string, days: number): Promise<DovizGecmisVerisi> {
  const key = `${kod}:${days}`;
  const stamp = dovizFarkDamgasi();
  const kept = cache.get(key);
  if (kept?.stamp === stamp && isFresh(kept.at)) return kept.result;

  const at = Date.now();
  const { ok, status, json } = await sureliGetir(
    `${API_BASE}/api/doviz/history?kod=${encodeURIComponent(kod)}&days=${days}${stamp ? `&t=${stamp}` : ''}`,
  );
  if (status === 404) return { bugun: '', baslangic: null, gunler: [] };
  if (!ok || !isRecord(json) || !Array.isArray(json.data))
    throw new Error(`Döviz geçmişi alınamadı (${status})`);
  const result = gecmisCoz(json);
  if (dovizFarkDamgasi() === stamp) cache.set(key, { at, stamp, result });
  return result;
}

/** Midnight adds a closing. A moment that lies ahead comes from before the phone's clock was set back. */
function isFresh(at: number): boolean {
  const now = Date.now();
  return at <= now && now - at < FRESH_MS && turkishDayNumber(at) === turkishDayNumber(now);
}

function gecmisCoz({ bugun, baslangic, data }: PlainRecord): DovizGecmisVerisi {
  const gunler = (readRecords(data) ?? []).flatMap((gun) => {
    const alis = finiteNumber(gun.alis);
    const satis = positiveNumber(gun.satis);
    return gunMu(gun.date) && alis !== null && satis !== null ? [{ date: gun.date, alis, satis }] : [];
  });
  return {
    bugun: gunMu(bugun) ? bugun : '',
    baslangic: gunMu(baslangic) ? baslangic : null,
    gunler: gunler.sort(tariheGore),
  };
}
