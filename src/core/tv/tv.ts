// A jeweler's own announcements on the band of the chamber's TV board: the records, the edit form's rules.

import { toMs } from '@/core/base/clock';
import { isRecord, readRecord, readRecords, sayiOku, textOrNull } from '@/core/base/readers';
import { gunEkle, gunFarki } from '@/core/text/days';
import { duzMetin } from '@/core/text/server-text';
import { bantMetni, DUYURU_GUN, gunTR, icerikOzetTuru, type OzetTuru, sunucuKacis, tarih } from './band';

export const TV_BASLIK_SINIR = 120;
export const TV_METIN_SINIR = 300;
/** The end day lies at most this many days after the start day. */
export const TV_EN_UZUN_GUN = 30;
export const TV_AKTIF_EN_COK = 5;
export const TV_TOPLAM_EN_COK = 50;
/** How many days ahead the form offers a start day. */
export const TV_EN_ILERI_GUN = 60;
export const TV_VARSAYILAN_GUN = DUYURU_GUN;

export interface TvDuyuruTaslagi {
  baslik: string;
  metin: string;
  /** YYYY-MM-DD, like `bitis`; "" when the server gave none. */
  baslangic: string;
  bitis: string;
  aktif: boolean;
}

export interface TvDuyurusu extends TvDuyuruTaslagi {
  id: number;
  olusturma: string | null;
  guncelleme: string | null;
}

type TvDurumu = 'kapali' | 'bitti' | 'bekliyor' | 'yayinda';

type Simdi = Date | number;

/** A record without an id is none: it could be neither changed nor deleted. */
export function tvKaydiCoz(deger: unknown): TvDuyurusu | null {
  if (!isRecord(deger)) return null;
  const id = sayiOku(deger.id);
  if (id === null) return null;
  return {
    id,
    baslik: duzMetin(deger.baslik),
    metin: duzMetin(deger.metin),
    baslangic: tarih(deger.baslangic),
    bitis: tarih(deger.bitis),
    aktif: deger.aktif !== false,
    olusturma: textOrNull(deger.olusturma),
    guncelleme: textOrNull(deger.guncelleme),
  };
}

/** The records of a list reply, newest first. */
export const tvListesiCoz = (reply: unknown): TvDuyurusu[] =>
  (readRecords(readRecord(reply).duyurular) ?? [])
    .map(tvKaydiCoz)
    .filter((kayit) => kayit !== null)
    .sort((a, b) => b.id - a.id);

export const tvGovdesi = ({ baslik, metin, baslangic, bitis, aktif }: TvDuyuruTaslagi): TvDuyuruTaslagi => ({
  baslik: baslik.trim(),
  metin: metin.trim(),
  baslangic,
  bitis,
  aktif,
});

export const tvKanaliMi = (duyuru: { kanal?: unknown } | null | undefined): boolean => duyuru?.kanal === 'tv';

/** The text as people see it: invisible characters and runs of blanks count as one blank. */
export const tvDuzMetin = (metin: string): string =>
  metin
    .replace(
      // biome-ignore lint/suspicious/noControlCharactersInRegex: control characters are what goes
      /[\u0000-\u001F\u007F-\u009F\u00AD\u061C\u180E\u200B-\u200F\u2028-\u202E\u2060-\u206F\uFEFF]/g,
      ' ',
    )
    .replace(/\s+/g, ' ')
    .trim();

export const bugunTR = (simdi: Simdi = Date.now()): string => gunTR(toMs(simdi));

/** Whole days from one day to another. */
export const gunArasi = gunFarki;

const varsayilanBitis = (baslangic: string): string => gunEkle(baslangic, TV_VARSAYILAN_GUN - 1);

export function yeniTaslak(simdi: Simdi): TvDuyuruTaslagi {
  const baslangic = bugunTR(simdi);
  return { baslik: '', metin: '', baslangic, bitis: varsayilanBitis(baslangic), aktif: true };
}

export function kayittanTaslak(kayit: TvDuyurusu, simdi: Simdi): TvDuyuruTaslagi {
  const baslangic = tarih(kayit.baslangic) || bugunTR(simdi);
  const bitis = tarih(kayit.bitis) || varsayilanBitis(baslangic);
  return { baslik: kayit.baslik, metin: kayit.metin, baslangic, bitis, aktif: kayit.aktif };
}

/** Moves the start; the end follows only as far as it must. */
export function baslangicDegis(taslak: TvDuyuruTaslagi, baslangic: string): TvDuyuruTaslagi {
  const enSon = gunEkle(baslangic, TV_EN_UZUN_GUN);
  const bitis = tarih(taslak.bitis) >= baslangic ? taslak.bitis : baslangic;
  return { ...taslak, baslangic, bitis: enSon && bitis > enSon ? enSon : bitis };
}

export function tvDurumu(kayit: TvDuyurusu, simdi: Simdi): TvDurumu {
  if (!kayit.aktif) return 'kapali';
  const bugun = bugunTR(simdi);
  const baslangic = tarih(kayit.baslangic);
  const bitis = tarih(kayit.bitis) || varsayilanBitis(baslangic);
  if (!bitis || bitis < bugun) return 'bitti';
  return baslangic > bugun ? 'bekliyor' : 'yayinda';
}

export function aktifSayilir(kayit: TvDuyurusu, simdi: Simdi): boolean {
  const durum = tvDurumu(kayit, simdi);
  return durum === 'yayinda' || durum === 'bekliyor';
}

/** True when the other records already take every active place. */
export const aktifSiniriDolu = (liste: readonly TvDuyurusu[], id: number | null, simdi: Simdi): boolean =>
  liste.filter((kayit) => kayit.id !== id && aktifSayilir(kayit, simdi)).length >= TV_AKTIF_EN_COK;

/** The first thing wrong with a draft, in words for the jeweler. */
export function tvTaslakHatasi(
  taslak: TvDuyuruTaslagi,
  liste: readonly TvDuyurusu[],
  editedId: number | null,
  simdi: Simdi,
): string | null {
  const baslik = tvDuzMetin(taslak.baslik);
  if (!baslik) return 'Başlık yaz.';
  if (baslik.length > TV_BASLIK_SINIR) return `Başlık en çok ${TV_BASLIK_SINIR} karakter olabilir.`;
  if (tvDuzMetin(taslak.metin).length > TV_METIN_SINIR)
    return `Metin en çok ${TV_METIN_SINIR} karakter olabilir.`;
  const baslangic = tarih(taslak.baslangic);
  const bitis = tarih(taslak.bitis);
  if (!baslangic || !bitis) return 'Başlangıç ve bitiş günü seç.';
  if (bitis < baslangic) return 'Bitiş günü başlangıçtan önce olamaz.';
  if (bitis > gunEkle(baslangic, TV_EN_UZUN_GUN))
    return `Duyuru en çok ${TV_EN_UZUN_GUN} gün sürebilir (bitiş, başlangıçtan en çok ${TV_EN_UZUN_GUN} gün sonra).`;
  if (bitis < bugunTR(simdi)) return 'Bitiş günü geçmiş — bugün ya da sonrası seç.';
  if (editedId === null && liste.length >= TV_TOPLAM_EN_COK)
    return `En çok ${TV_TOPLAM_EN_COK} TV duyurusu saklanabilir — eski duyurularını sil.`;
  const edited = liste.find((kayit) => kayit.id === editedId);
  const zatenAktif = edited !== undefined && aktifSayilir(edited, simdi);
  if (taslak.aktif && !zatenAktif && aktifSiniriDolu(liste, editedId, simdi))
    return `Aynı anda en çok ${TV_AKTIF_EN_COK} TV duyurusu yayında ya da sırada olabilir. Önce birini yayından kaldır ya da sil.`;
  return null;
}

/** The two lines as the band will show them, and how it shortens the text. */
export function tvOnizleme(
  baslik: string,
  metin: string,
): { b: string; o: string; metinTuru: OzetTuru } | null {
  const icerik = sunucuKacis(tvDuzMetin(metin), TV_METIN_SINIR);
  const bant = bantMetni(sunucuKacis(tvDuzMetin(baslik), TV_BASLIK_SINIR), icerik);
  return bant && { ...bant, metinTuru: icerikOzetTuru(icerik) };
}
