// The backup: one build writes it and another reads it, so its form is a contract.
import type { FiyatAlarmi } from '@/core/alarms/record';
import type { PlainRecord } from '@/core/base/readers';
import type { AltinGunuGrubu } from '@/core/goldday/group';

export const YEDEK_TURU = 'tavu-yedek';
export const YEDEK_SURUMU = 1;

/** Records travel whole, with the members that this build doesn't know. */
export interface YedekVerisi {
  birikim: PlainRecord[];
  birikimHedefi: PlainRecord | null;
  altinGunleri: AltinGunuGrubu[];
  zekatKayitlari: PlainRecord[];
  alarmlar: FiyatAlarmi[];
  takip: string[];
  adisyonlar: PlainRecord[];
  makbuzNo?: number;
}

export interface YedekBelgesi {
  tur: typeof YEDEK_TURU;
  surum: typeof YEDEK_SURUMU;
  olusturma: string;
  uygulama?: string;
  veri: YedekVerisi;
}

export interface CozulenYedek {
  olusturma: string | null;
  /** An absent section leaves the phone's records alone; an empty one takes them away. */
  veri: Partial<YedekVerisi>;
  /** How many items could not be read. */
  atlanan: number;
}

export function ozetParcalari(veri: Partial<YedekVerisi>): string[] {
  const counted = (list: unknown[] | undefined, label: string) =>
    list?.length ? [`${list.length} ${label}`] : [];
  return [
    ...counted(veri.birikim, 'birikim kalemi'),
    ...(veri.birikimHedefi ? ['birikim hedefi'] : []),
    ...counted(veri.altinGunleri, 'altın günü'),
    ...counted(veri.zekatKayitlari, 'zekat kaydı'),
    ...counted(veri.alarmlar, 'fiyat alarmı'),
    ...counted(veri.takip, 'takip edilen kuyumcu'),
    ...counted(veri.adisyonlar, 'adisyon'),
  ];
}

export type YonetilenGrup = AltinGunuGrubu & { ortak: { kod: string; anahtar: string } };

/** The shared groups that come with their edit key. */
export const yonetilenGruplar = (gruplar: AltinGunuGrubu[]): YonetilenGrup[] =>
  gruplar.filter((grup): grup is YonetilenGrup => Boolean(grup.ortak?.kod && grup.ortak.anahtar));
