// The health of the three price sources, and the switch between them.

import {
  filledText,
  finiteNumber,
  isRecord,
  type PlainRecord,
  positiveNumber,
  readRecords,
  readText,
} from '@/core/base/readers';
import { SIRA } from '@/core/gold/products';
import type { FiyatCifti, FiyatTablosu, HasCifti, UrunId } from '@/core/gold/types';
import { ciftOku, hamOku, type KaynakModu, modOku, optionalPart, optionalTable, optionalText } from './parts';

/** The keys of `odaFeed.fiyatlar`: the chamber's service has its own names. */
export const ODA_ANAHTARI: Readonly<Record<UrunId, string>> = {
  a24: '24ayar',
  a22: '22ayar',
  a14: '14ayar',
  ceyrek: 'ceyrek',
  yarim: 'yarim',
  ata: 'tam',
  besli: 'besli',
  gram: 'gram',
};

export interface GecisFarki {
  /** A feed code, or the tool's id of the product. */
  id: string;
  ad: string;
  alisFark: number | null;
  satisFark: number;
  /** More than 5 %. */
  buyuk?: true;
}

const ESITLEMELER = ['yapilacak', 'gerekmez', 'yapilamaz'] as const;

/** What customers would see change on the way from "oda" to "kendi". */
export interface GecisOnizlemesi {
  /** Whether the own list is pulled to the chamber's last prices on the way. */
  esitleme: (typeof ESITLEMELER)[number];
  neden: string | null;
  farklar: GecisFarki[];
  /** After the switch. */
  liste?: FiyatTablosu;
  yayinda?: FiyatTablosu;
  farkImza?: string;
  odaHas?: HasCifti;
  canliHas?: HasCifti;
  odaHasEsikli?: HasCifti;
  canliHasEsikli?: HasCifti;
}

export interface FiyatKaynakSagligi {
  mod?: KaynakModu;
  /** The own source, whichever is on air. */
  golge?: {
    yasSn?: number | null;
    ham?: HasCifti | null;
    hamEsikli?: HasCifti | null;
    /** By feed code. */
    prices?: { id: string; buy: number | string | null; sell: number | null }[];
  } | null;
  odaFeed?: {
    fiyatlar?: Record<string, FiyatCifti> | null;
    sonGuncelleme?: string | null;
  } | null;
  /** The last base has sell. */
  bazFiyat?: number | null;
  gecisOnizleme?: GecisOnizlemesi | null;
}

export interface KaynakGecisIstegi {
  mod: KaynakModu;
  gerekce?: string;
  /** The typed has sell. */
  bazFiyat?: number;
  hasAlis?: number;
  /** This client understands the refusal GECIS_FARK. */
  gecisFarkDestek?: true;
  /** The answer to MANUEL_ONAY. */
  farkOnay?: true;
  /** The answer to BUYUK_FARK. */
  buyukOnay?: true;
  /** The answer to GECIS_FARK, with the signature of the differences accepted. */
  farkOnayKendi?: true;
  farkOnayImza?: string;
}

export interface KaynakGecisYaniti {
  mod: KaynakModu;
  uyari?: string;
  gecisOnizleme?: GecisOnizlemesi | null;
}

/** Whole or not at all. */
function tabloOku(value: unknown): FiyatTablosu | undefined {
  const table = optionalTable(value);
  const whole =
    table && SIRA.every((id) => table[id].satis !== null && (id === 'a14' || table[id].alis !== null));
  return whole ? table : undefined;
}

function farkOku(item: unknown): GecisFarki | null {
  if (!isRecord(item)) return null;
  const id = readText(item.id);
  const alisFark = finiteNumber(item.alisFark);
  const satisFark = finiteNumber(item.satisFark);
  if (id === '' || satisFark === null || alisFark !== (item.alisFark ?? null)) return null;
  return {
    id,
    ad: readText(item.ad).trim(),
    alisFark,
    satisFark,
    ...(item.buyuk === true && { buyuk: true }),
  };
}

/** One bad difference rejects them all: the admin is never shown a part of what would change. */
export function gecisOnizlemeOku(value: unknown): GecisOnizlemesi | null {
  if (!isRecord(value) || !Array.isArray(value.farklar)) return null;
  const esitleme = ESITLEMELER.find((word) => word === value.esitleme);
  const farklar = value.farklar.map(farkOku);
  if (!esitleme || !farklar.every((fark) => fark !== null)) return null;
  return {
    esitleme,
    neden: filledText(value.neden)?.trim() ?? null,
    farklar: farklar.filter((fark) => fark.alisFark || fark.satisFark),
    liste: tabloOku(value.liste),
    yayinda: tabloOku(value.yayinda),
    farkImza: readText(value.farkImza) || undefined,
    odaHas: hamOku(value.odaHas),
    canliHas: hamOku(value.canliHas),
    odaHasEsikli: hamOku(value.odaHasEsikli),
    canliHasEsikli: hamOku(value.canliHasEsikli),
  };
}

export const kaynakSagligiOku = (reply: PlainRecord): FiyatKaynakSagligi => ({
  mod: modOku(reply.mod),
  golge: optionalPart(reply.golge, (golge) => ({
    yasSn: finiteNumber(golge.yasSn),
    ham: hamOku(golge.ham),
    hamEsikli: hamOku(golge.hamEsikli),
    prices: readRecords(golge.prices)?.map(({ id, buy, sell }) => ({
      id: readText(id),
      buy: finiteNumber(buy),
      sell: finiteNumber(sell),
    })),
  })),
  odaFeed: optionalPart(reply.odaFeed, (feed) => ({
    fiyatlar: optionalPart(feed.fiyatlar, (prices) =>
      Object.fromEntries(Object.entries(prices).map(([key, pair]) => [key, ciftOku(pair)])),
    ),
    sonGuncelleme: optionalText(feed.sonGuncelleme),
  })),
  bazFiyat: positiveNumber(reply.bazFiyat),
  gecisOnizleme: gecisOnizlemeOku(reply.gecisOnizleme),
});

/** Its call has made sure of `mod`. */
export const kaynakGecisYanitiOku = (reply: PlainRecord): KaynakGecisYaniti => ({
  mod: reply.mod as KaynakModu,
  uyari: optionalText(reply.uyari),
  gecisOnizleme: gecisOnizlemeOku(reply.gecisOnizleme),
});
