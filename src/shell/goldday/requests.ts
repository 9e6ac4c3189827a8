// The server's gold-day endpoints. They know no login: the join code opens a copy, and the edit key changes it.
import { chamberSpoke, judge, type Kind, kindOf, readMessage, sureliIstek, yol } from '@/core/api/client';
import { filledText, isRecord, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import { type Isaretler, isaretleriCoz, type SunucuGrubu, sunucuGrubuCoz } from '@/core/goldday/shared-copy';
import { API_BASE } from '@/core/settings';

const LIMIT_MS = 10_000;
export const GRUP_YOK = 'Bağlantı hatalı ya da grup silinmiş.';

/** A failure whose message can be shown. */
export class GunHatasi extends Error {
  name = 'GunHatasi';
  constructor(
    message: string,
    /** The HTTP status, whoever gave it; none when no answer came. */
    readonly kod?: number,
    /** Given unless the chamber itself has spoken. */
    readonly kind?: Kind,
  ) {
    super(message);
  }
}

/** What the server says after a write. */
export interface Yazildi {
  guncelleme: unknown;
  /** Null when the reply carries none. */
  getirenler: Isaretler | null;
}

interface Request {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  anahtar?: string;
  body?: PlainRecord;
}

/** `read` gives null for a reply that lacks what the call needs, which then counts as a refusal. */
async function istek<T>(path: string, { method, anahtar, body }: Request, read: (json: unknown) => T | null) {
  const headers = { 'Content-Type': 'application/json', ...(anahtar && { 'X-Gun-Anahtar': anahtar }) };
  const request = { method, headers, body: body && JSON.stringify(body) };
  const { res, veri } = await sureliIstek(API_BASE + path, request, parseJson, LIMIT_MS).catch(
    (error: Error) => {
      throw new GunHatasi(error.message, undefined, kindOf(error));
    },
  );
  const reply = readRecord(veri);
  const result = judge(res, reply) === 'ok' ? read(veri) : null;
  if (result !== null) return result;
  const message = readMessage(reply) ?? `Sunucu hatası (${res.status})`;
  throw new GunHatasi(message, res.status, chamberSpoke(reply) ? undefined : 'offline');
}

const isCode = (kod: unknown): kod is string => typeof kod === 'string' && /^[A-Za-z0-9_-]{1,80}$/.test(kod);

/** A code may come from a pasted backup: one that could lead elsewhere is a group that doesn't exist. */
function pathOf(kod: string): string {
  if (!isCode(kod)) throw new GunHatasi(GRUP_YOK, 404);
  return yol`/api/gun/${kod}`;
}

const written = (json: unknown): Yazildi | null =>
  isRecord(json) ? { guncelleme: json.guncelleme, getirenler: isaretleriCoz(json.getirenler) } : null;

export const gunOlustur = (grup: SunucuGrubu) =>
  istek('/api/gun', { method: 'POST', body: { grup } }, (json) => {
    const { kod, anahtar, guncelleme } = readRecord(json);
    const key = filledText(anahtar);
    return isCode(kod) && key ? { kod, anahtar: key, guncelleme } : null;
  });

export const gunGetir = async (kod: string) =>
  istek(pathOf(kod), { method: 'GET' }, (json) => {
    const reply = readRecord(json);
    const grup = sunucuGrubuCoz(reply.grup);
    return grup && { grup, guncelleme: reply.guncelleme };
  });

/** Leaves the server's marks as they are. */
export const gunGuncelle = async (kod: string, anahtar: string, grup: SunucuGrubu) =>
  istek(pathOf(kod), { method: 'PUT', anahtar, body: { grup } }, written);

/** Replaces the server's marks too. */
export const gunGuncelleTam = async (kod: string, anahtar: string, grup: SunucuGrubu) =>
  istek(pathOf(kod), { method: 'PUT', anahtar, body: { grup, isaretlerDahil: true } }, written);

/** Without a key the mark is a participant's. */
export const gunIsaret = async (
  kod: string,
  anahtar: string | undefined,
  alan: string,
  uye: string,
  getirdi: boolean,
) => istek(`${pathOf(kod)}/isaret`, { method: 'POST', anahtar, body: { alan, uye, getirdi } }, written);

export async function gunUzakSil(kod: string, anahtar: string): Promise<void> {
  await istek(pathOf(kod), { method: 'DELETE', anahtar }, () => true);
}
