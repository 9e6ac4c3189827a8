// The replies to a preview, a save and an undo. Their calls have made sure of `tablo` and `kural`.

import { type PlainRecord, readRecord } from '@/core/base/readers';
import type { FiyatKurali, FiyatTablosu } from '@/core/gold/types';
import {
  type KaynakModu,
  type KuralSurumu,
  modOku,
  optionalFlag,
  optionalId,
  optionalPart,
  optionalText,
  optionalTime,
  tabloKur,
} from './parts';

/** The server's word on a jeweler's limit for the day. */
export interface GunlukSinirYaniti {
  /** Empty while the limit holds. */
  asim: unknown[];
  metin?: string | null;
}

export interface OnizlemeYaniti {
  tablo: FiyatTablosu;
  gunlukSinir?: GunlukSinirYaniti;
}

interface GeriAlYaniti {
  kural: FiyatKurali;
  /** "" from a server that names none. */
  _surum: KuralSurumu;
}

export interface KayitYaniti extends GeriAlYaniti {
  mod?: KaynakModu;
  piyasaAcik?: boolean;
  degisiklikYok?: boolean;
  kayit?: { id?: string; zaman?: string; geriAlSon?: string | null };
  /** "yedek": kept in reserve. "piyasa-kapali": on air when the market opens. Anything else: on air. */
  sonuc?: string;
}

export const onizlemeYanitiOku = (reply: PlainRecord): OnizlemeYaniti => ({
  tablo: tabloKur((id) => readRecord(reply.tablo)[id]),
  gunlukSinir: optionalPart(reply.gunlukSinir, ({ asim, metin }) => ({
    asim: Array.isArray(asim) ? asim : [],
    metin: optionalText(metin),
  })),
});

export const geriAlYanitiOku = (reply: PlainRecord): GeriAlYaniti => ({
  kural: reply.kural as FiyatKurali,
  _surum: optionalId(reply._surum) ?? '',
});

export const kayitYanitiOku = (reply: PlainRecord): KayitYaniti => ({
  ...geriAlYanitiOku(reply),
  mod: modOku(reply.mod),
  piyasaAcik: optionalFlag(reply.piyasaAcik),
  degisiklikYok: optionalFlag(reply.degisiklikYok),
  kayit: optionalPart(reply.kayit, (kayit) => ({
    id: optionalId(kayit.id),
    zaman: optionalTime(kayit.zaman),
    geriAlSon: optionalTime(kayit.geriAlSon),
  })),
  sonuc: optionalText(reply.sonuc),
});
