import { esit } from '@/core/base/equal';
import { finiteNumber, type PlainRecord } from '@/core/base/readers';
import { isLeftOver } from '@/core/gold/has';
import type { FiyatTablosu, HasCifti } from '@/core/gold/types';
import {
  hamOku,
  type KaynakModu,
  type KuralSurumu,
  modOku,
  optionalFlag,
  optionalId,
  optionalPart,
  optionalTable,
  optionalText,
  optionalTime,
} from './parts';

export interface ManuelHas {
  hasAlis: number;
  hasSatis: number;
}

export interface HasKaynagi {
  /** As the source gives it, with kuruş. In mode "manuel", the typed one. */
  ham?: HasCifti | null;
  hamZamani?: string | null;
  hamTaze?: boolean;
  /** After the change threshold. */
  hamEsikli?: HasCifti | null;
  esikOrani?: number | null;
  manuel?: ManuelHas | null;
}

export interface OdaListesi {
  /** The chamber's list is arriving. */
  var?: boolean;
  liste?: FiyatTablosu | null;
  /** The has that the list was based on. */
  listeHam?: HasCifti | null;
  listeHamEsikli?: HasCifti | null;
  yasSn?: number | null;
  cekildi?: string | null;
}

/** What is missing stays missing: each card has its own idea of a missing `mod` or `hamTaze`. */
export interface AltinAyarDurumu {
  /** Missing before the migration. As it came: a set that this app can't read is not the same as none. */
  kural?: unknown;
  _surum?: KuralSurumu | null;
  kuralHatasi?: string | null;
  mod?: KaynakModu;
  piyasaAcik?: boolean;
  sonEsitleme?: string | null;
  kaynak?: HasKaynagi;
  oda?: OdaListesi;
  gecis?: { durum?: string; neden?: string | null; zaman?: string | null } | null;
  izin?: { gecis?: boolean };
  yayinDurdu?: { metin?: string } | null;
  yayinda?: { tablo?: FiyatTablosu | null };
}

/** Customers get what is published within a minute: the market is open, and nobody has stopped the prices. */
export const hemenYayinlanir = ({ piyasaAcik, yayinDurdu }: AltinAyarDurumu): boolean =>
  piyasaAcik !== false && !yayinDurdu;

function manuelOku({ hasAlis, hasSatis }: PlainRecord): ManuelHas | undefined {
  // A has stored without a buy side stands for both.
  const pair = hamOku({ alis: hasAlis ?? hasSatis, satis: hasSatis });
  return pair && { hasAlis: pair.alis, hasSatis: pair.satis };
}

/** While a typed has is on air, `ham` is that one. Some servers leave it, and its time, at the live one. */
function hamOf({ ham, hamZamani, manuel }: PlainRecord, mod: unknown) {
  const told = { ham: hamOku(ham), hamZamani: optionalTime(hamZamani) };
  if (mod !== 'manuel') return told;
  const typed = optionalPart(manuel, ({ hasAlis, hasSatis }) => hamOku({ alis: hasAlis, satis: hasSatis }));
  return !typed || esit(typed, told.ham) ? told : { ham: typed, hamZamani: undefined };
}

function kaynakOku(kaynak: PlainRecord, mod: unknown): HasKaynagi {
  const has = hamOf(kaynak, mod);
  const held = hamOku(kaynak.hamEsikli);
  const esikOrani = finiteNumber(kaynak.esikOrani);
  return {
    ...has,
    hamTaze: optionalFlag(kaynak.hamTaze),
    hamEsikli: isLeftOver(held, has.ham, esikOrani) ? undefined : held,
    esikOrani,
    manuel: optionalPart(kaynak.manuel, manuelOku),
  };
}

export const altinAyarDurumuOku = (reply: PlainRecord): AltinAyarDurumu => ({
  kural: reply.kural ?? undefined,
  _surum: optionalId(reply._surum),
  kuralHatasi: optionalText(reply.kuralHatasi),
  mod: modOku(reply.mod),
  piyasaAcik: optionalFlag(reply.piyasaAcik),
  sonEsitleme: optionalTime(reply.sonEsitleme),
  kaynak: optionalPart(reply.kaynak, (kaynak) => kaynakOku(kaynak, reply.mod)),
  oda: optionalPart(reply.oda, (oda) => ({
    var: optionalFlag(oda.var),
    liste: optionalTable(oda.liste),
    listeHam: hamOku(oda.listeHam),
    listeHamEsikli: hamOku(oda.listeHamEsikli),
    yasSn: finiteNumber(oda.yasSn),
    cekildi: optionalTime(oda.cekildi),
  })),
  gecis: optionalPart(reply.gecis, (gecis) => ({
    durum: optionalText(gecis.durum),
    neden: optionalText(gecis.neden),
    zaman: optionalTime(gecis.zaman),
  })),
  izin: optionalPart(reply.izin, (izin) => ({ gecis: optionalFlag(izin.gecis) })),
  yayinDurdu: optionalPart(reply.yayinDurdu, (stop) => ({ metin: optionalText(stop.metin) })),
  yayinda: optionalPart(reply.yayinda, (onAir) => ({ tablo: optionalTable(onAir.tablo) })),
});
