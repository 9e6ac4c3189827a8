import { filledText, type PlainRecord, readRecords, readText } from '@/core/base/readers';
import type { FiyatCifti } from '@/core/gold/types';
import { ciftOku, optionalFlag, optionalId, optionalPart, optionalText, optionalTime } from './parts';

export interface DegisenUrun {
  /** The tool's id of the product, or its feed code. */
  id: string;
  once: FiyatCifti;
  sonra: FiyatCifti;
}

/** Kinds, results and modes are open lists: a newer server may know more of them. */
export interface AltinAyarGecmisKaydi {
  id: string;
  /** "elle", "oto", "gecis-esitleme", "gecis", "geri-al", "gecis-geri-al" or "kaynak". */
  tur: string;
  /** Of an "oto" run: "yapildi", "degisiklik-yok" or "atlandi". */
  sonuc?: string;
  zaman?: string | number;
  kim?: { ad?: string; tur?: string };
  /** The source on air when the record was made. */
  mod?: string;
  kaynak?: { once?: string; sonra?: string; gerekce?: string };
  neden?: string;
  ozet?: string[];
  degisenler?: DegisenUrun[];
  /** The rule set that the record produced, as it came. */
  kural?: unknown;
  geriAlinabilir?: boolean;
  /** Why it can't be undone. */
  geriAlKapali?: string;
}

interface GecmisYaniti {
  /** Newest first. */
  kayitlar: AltinAyarGecmisKaydi[];
  dahaVar: boolean;
}

function readChange(change: PlainRecord): DegisenUrun | [] {
  const id = optionalId(change.id);
  return id === undefined ? [] : { id, once: ciftOku(change.once), sonra: ciftOku(change.sonra) };
}

function readEntry(entry: PlainRecord): AltinAyarGecmisKaydi | [] {
  const id = optionalId(entry.id);
  if (id === undefined) return [];
  return {
    id,
    tur: readText(entry.tur),
    sonuc: optionalText(entry.sonuc),
    zaman: optionalTime(entry.zaman),
    kim: optionalPart(entry.kim, (kim) => ({ ad: optionalText(kim.ad), tur: optionalText(kim.tur) })),
    mod: optionalText(entry.mod),
    kaynak: optionalPart(entry.kaynak, (kaynak) => ({
      once: optionalText(kaynak.once),
      sonra: optionalText(kaynak.sonra),
      gerekce: optionalText(kaynak.gerekce),
    })),
    neden: optionalText(entry.neden),
    ozet: Array.isArray(entry.ozet) ? entry.ozet.flatMap((line) => filledText(line) ?? []) : undefined,
    degisenler: readRecords(entry.degisenler)?.flatMap(readChange),
    kural: entry.kural ?? undefined,
    geriAlinabilir: optionalFlag(entry.geriAlinabilir),
    geriAlKapali: optionalText(entry.geriAlKapali),
  };
}

export const gecmisYanitiOku = (reply: PlainRecord): GecmisYaniti => ({
  kayitlar: (readRecords(reply.kayitlar) ?? []).flatMap(readEntry),
  dahaVar: reply.dahaVar === true,
});
