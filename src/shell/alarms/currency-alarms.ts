// Takes currency alarms off the phone's list once the rates have reached them. The rates come from a short request of
// its own: a push registration must not wait for the currency screens, nor move them.

import { dovizAlarmKodu, type FiyatBul } from '@/core/alarms/record';
import { singleFlight } from '@/core/base/async';
import { gecerliTarih } from '@/core/base/clock';
import { isRecord, kendi, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import { sureliGetir } from '@/core/feed/feed';
import { DOVIZ_ANAHTARI, kurlariOku } from '@/core/rates/document';
import { API_BASE } from '@/core/settings';
import { storage } from '@/platform/storage';
import { PANO } from '@/shell/state/first-keys';
import { alarmlariOku, tetiklenenAlarmlariAyikla } from './alarms';

const LIMIT_MS = 5000;
const FRESH_MS = 30_000;
/** Kept rates still count this long, */
const STORED_MAX_AGE_MS = 1_200_000;
/** and this far ahead of the phone's clock. */
const STORED_MAX_AHEAD_MS = 300_000;

const kurFiyatlari =
  (kurlar: PlainRecord): FiyatBul =>
  (kod, taraf) =>
    dovizAlarmKodu(kod) ? (readRecord(kendi(kurlar, kod))[taraf] as number) : null;

/** The check with rates at hand. Stale rates, or paused alarms, fire nothing; gold alarms never fire here. */
export async function dovizAlarmlariAyikla(
  kurlar: unknown,
  { eski = false, durdu = false }: { eski?: boolean; durdu?: boolean } = {},
): Promise<void> {
  if (!isRecord(kurlar) || eski || durdu) return;
  await tetiklenenAlarmlariAyikla(kurFiyatlari(kurlar));
}

const hasRates = (belge: unknown): belge is PlainRecord => isRecord(belge) && kurlariOku(belge) !== null;

let fresh: { belge: PlainRecord; at: number } | null = null;

const request = singleFlight(async (): Promise<PlainRecord | null> => {
  const { ok, json } = await sureliGetir(`${API_BASE}/api/doviz?t=${Date.now()}`, LIMIT_MS);
  if (!ok || !hasRates(json)) return null;
  fresh = { belge: json, at: Date.now() };
  return json;
});

/** For an alarm that is set, or has rung, at this moment: the rates from before say nothing of it. */
export function forgetRates(): void {
  fresh = null;
}

async function freshRates(): Promise<PlainRecord | null> {
  const age = fresh ? Date.now() - fresh.at : -1;
  return fresh && age >= 0 && age < FRESH_MS ? fresh.belge : request().catch(() => null);
}

/** The prices of this moment and their time; null when they are old, or don't come. */
export async function ratesOfNow(): Promise<{ fiyat: FiyatBul; updatedAt: unknown } | null> {
  forgetRates();
  const belge = await freshRates();
  if (!belge || belge.eski === true) return null;
  return { fiyat: kurFiyatlari(readRecord(belge.kurlar)), updatedAt: belge.updatedAt };
}

async function storedRates(): Promise<PlainRecord | null> {
  const belge = parseJson(await storage.get(DOVIZ_ANAHTARI));
  const moment =
    hasRates(belge) && typeof belge.updatedAt === 'string' ? gecerliTarih(belge.updatedAt) : null;
  if (!moment) return null;
  const age = Date.now() - moment.getTime();
  return age >= -STORED_MAX_AHEAD_MS && age < STORED_MAX_AGE_MS ? (belge as PlainRecord) : null;
}

async function check(): Promise<void> {
  if (!(await alarmlariOku()).some(({ kod }) => dovizAlarmKodu(kod))) return;
  const { yayin } = readRecord(parseJson(await storage.get(PANO)));
  if (!isRecord(yayin) || (yayin.durum === 'durduruldu' && yayin.alarmDurdur !== false)) return;
  const belge = (await freshRates()) ?? (await storedRates());
  if (belge) await dovizAlarmlariAyikla(belge.kurlar, { eski: belge.eski === true });
}

/** The check with fresh rates, or with kept ones that are recent enough. Never fails. */
export const dovizAlarmlariGuncelKurlaAyikla = (): Promise<void> => check().catch(() => undefined);
