import { exchange } from '@/core/api/exchange';
import { DAY_MS, gecerliTarih, turkishClock } from '@/core/base/clock';
import {
  filledText,
  isRecord,
  kendi,
  parseJson,
  positiveNumber,
  readRecord,
  readText,
} from '@/core/base/readers';
import { VARSAYILAN_NOT14 } from '@/core/gold/products';
import { PRODUCT_CODES, PRODUCTS } from '@/core/products';
import { API_BASE } from '@/core/settings';
import { BAGLANTI_YOK } from '@/core/text/errors';
import { saat } from '@/core/text/times';
import { GUNLER, trBuyuk } from '@/core/text/turkish';
import {
  type FiyatAkisi,
  type FiyatBelgesi,
  type FiyatKaynagi,
  type FiyatUrunu,
  YAYIN_ACIK,
  type YayinDurumu,
  type YayinKapali,
} from './types';

// The chamber's price document, read into the board that every screen shows.

export const ODA_KAYNAK_SATIRI = 'Tolvaz Kuyumcu Esnafları Odası tavsiye fiyatları';
export const ODA_KAYNAK_METNI = `Kaynak: ${ODA_KAYNAK_SATIRI}`;
export const ODA_KAYNAK_IKI_SATIR = 'Tolvaz Kuyumcu Esnafları Odası\ntavsiye fiyatları';

const URUN_SIRASI: readonly string[] = PRODUCT_CODES;
const GRAMLA_SATILAN: readonly string[] = PRODUCT_CODES.filter((code) => 'gramla' in PRODUCTS[code]);
const SABIT_NOT: Record<string, string> = {
  '14_AYAR': VARSAYILAN_NOT14,
};

interface SureliYanit {
  ok: boolean;
  status: number;
  /** Absent when the whole body arrived and was no JSON. */
  json?: unknown;
}

/** A public GET within a time limit, the body included. It fails with the no-connection text alone. */
export async function sureliGetir(adres: string, sinirMs = 15_000): Promise<SureliYanit> {
  const reply = await exchange(adres, {}, { ms: sinirMs });
  if (reply.kind !== 'whole') throw new Error(BAGLANTI_YOK);
  return { ok: reply.ok, status: reply.status, json: parseJson(reply.body) };
}

/** `anew`: past every cache on the way. */
export async function fetchPrices({ anew = false } = {}): Promise<FiyatAkisi> {
  const { ok, status, json } = await sureliGetir(`${API_BASE}/api/prices${anew ? `?t=${Date.now()}` : ''}`);
  if (!ok) throw new Error(`Fiyat servisi yanıt vermedi (${status})`);
  if (!fiyatBelgesiMi(json)) throw new Error('Fiyat servisi geçersiz yanıt verdi');
  return parseFeed(json);
}

/** A document with a price list; its rows are not looked at. */
export const fiyatBelgesiMi = (document: unknown): document is FiyatBelgesi =>
  isRecord(document) && Array.isArray(document.prices);

/** Throws on a malformed row: a board with a hole in it must not pass for the chamber's. */
export function parseFeed(document: FiyatBelgesi): FiyatAkisi {
  const sira = (urun: FiyatUrunu) => {
    const yer = URUN_SIRASI.indexOf(urun.code);
    return yer < 0 ? 99 : yer;
  };
  return {
    lastUpdate: saat(document.updatedAt),
    updatedAtIso: document.updatedAt,
    degisimAtIso: degisimCoz(document.degisimAt, document.updatedAt),
    mode: document.mode ?? 'manual',
    // Shown as it is: anything but a text would take the header down.
    modeText: readText(document.modeText),
    kaynak: kaynakCoz(document.kaynak),
    products: document.prices
      // Some servers write 0 where they have no price.
      .filter((satir) => positiveNumber(satir.sell) !== null)
      .map(urunCoz)
      .sort((a, b) => sira(a) - sira(b)),
    yayin: yayinCoz(document.yayin, document.updatedAt),
    eski: document.eski === true,
  };
}

function urunCoz({ id, title, buy, sell }: FiyatBelgesi['prices'][number]): FiyatUrunu {
  const alis = positiveNumber(buy);
  return {
    code: id,
    name: trBuyuk(title),
    alis,
    satis: sell,
    unit: GRAMLA_SATILAN.includes(id) ? 'gram' : 'adet',
    note: filledText(buy) ?? (alis === null ? (kendi(SABIT_NOT, id) ?? null) : null),
  };
}

/** The time of the last real price change, when it is one and not later than the update it came with. */
export function degisimCoz(degisim: unknown, guncelleme: unknown): string | null {
  if (typeof degisim !== 'string' || !/^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}/.test(degisim)) return null;
  const an = gecerliTarih(degisim);
  const sinir = typeof guncelleme === 'string' ? gecerliTarih(guncelleme) : null;
  return an && sinir && an <= sinir ? degisim : null;
}

export const onbellekDegisimi = (pano: unknown): string | null =>
  isRecord(pano) ? degisimCoz(pano.degisimAtIso, pano.updatedAtIso) : null;

/** The publication state; whatever cannot be understood counts as open. `yazildi`: when the server wrote it. */
export function yayinCoz(ham: unknown, yazildi?: string): YayinDurumu {
  if (!isRecord(ham)) return YAYIN_ACIK;
  const tabela = ham.tabela !== false;
  if (ham.durum === 'acik') return { durum: 'acik', tabela };
  if (ham.durum === 'durduruldu') {
    return {
      durum: 'durduruldu',
      tabela,
      ...texts(ham, 'neden', 'mesaj', 'baslangic'),
      otomatikAc: filledText(ham.otomatikAc),
      siteTv: ham.siteTv !== false,
      alarmDurdur: ham.alarmDurdur !== false,
    };
  }
  if (ham.durum === 'kapali')
    return { durum: 'kapali', tabela, acilis: acilisCoz(ham.acilis, yazildi), ...texts(ham, 'kapanis') };
  return YAYIN_ACIK;
}

/** The named fields that hold a text; the others stay absent. */
function texts<A extends string>(ham: Record<string, unknown>, ...fields: A[]) {
  return Object.fromEntries(fields.filter((a) => filledText(ham[a])).map((a) => [a, ham[a]])) as {
    [alan in A]?: string;
  };
}

function acilisCoz(ham: unknown, yazildi?: string): YayinKapali['acilis'] {
  const { gun, saat, ne } = readRecord(ham);
  const an = ne === 'yarin' ? gecerliTarih(yazildi) : null;
  const given = filledText(gun);
  // Tomorrow by its name, however the server calls it: on that morning it is today.
  const named = GUNLER.some((name) => name === given);
  const g = given && an && !named ? GUNLER[turkishClock(an.getTime() + DAY_MS).haftaGunu] : given;
  const s = filledText(saat);
  return g && s && (ne === 'bugun' || ne === 'yarin' || ne === 'gun') ? { gun: g, saat: s, ne } : null;
}

export const kaynakCoz = (ham: unknown): FiyatKaynagi | null =>
  ham === 'oda' || ham === 'kendi' || ham === 'manuel' ? ham : null;

/** The prices are the chamber's own recommendation; prices typed by hand are not, whatever their source says. */
export const odaKaynakliMi = (pano: { kaynak?: unknown; mode?: unknown } | null | undefined): boolean =>
  pano?.kaynak === 'oda' && pano.mode !== 'manual';

/** The source line that a jeweler's shared price texts carry. */
export const kaynakMetinSatirlari = (kuyumcu: boolean, odadan: boolean): string[] =>
  kuyumcu && odadan ? [ODA_KAYNAK_METNI] : [];
