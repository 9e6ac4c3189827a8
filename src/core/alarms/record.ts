// One price alarm: what it says and when it fires.
import { finiteNumber, type PlainRecord, parseJson, readRecords } from '@/core/base/readers';
import type { FiyatAkisi } from '@/core/feed/types';

export type AlarmTarafi = 'alis' | 'satis';
export type AlarmYonu = 'ust' | 'alt';

export interface FiyatAlarmi {
  /** A product of the price board, or a currency of `DOVIZ_ALARM_KODLARI`. */
  kod: string;
  ad: string;
  /** "ust" fires at the threshold or above it, "alt" at it or below. */
  yon: AlarmYonu;
  esik: number;
  /** Absent for the sell side. */
  taraf?: 'alis';
}

/** An alarm that has fired. */
export interface AlarmGecmisiKaydi extends FiyatAlarmi {
  gorulen: number;
  at: number;
}

/** The price of a product or currency on one side, if there is one. */
export type FiyatBul = (kod: string, taraf: AlarmTarafi) => number | null | undefined;

export const ALARM_LIMIT = 10;
export const ALARM_GECMIS_LIMIT = 20;
export const DOVIZ_ALARM_KODLARI = ['USDTRY', 'EURTRY', 'GUMUSTRY'] as const;

export const dovizAlarmKodu = (kod: string): boolean =>
  (DOVIZ_ALARM_KODLARI as readonly string[]).includes(kod);

export const alarmTarafi = (alarm: FiyatAlarmi): AlarmTarafi => (alarm.taraf === 'alis' ? 'alis' : 'satis');

/** The order of the fields counts: the push registration compares alarms as text. */
export const alarmOlustur = (
  kod: string,
  ad: string,
  yon: AlarmYonu,
  esik: number,
  taraf: AlarmTarafi,
): FiyatAlarmi => ({ kod, ad, yon, esik, ...(taraf === 'alis' && { taraf }) });

export const ayniAlarm = (a: FiyatAlarmi, b: FiyatAlarmi): boolean =>
  a.kod === b.kod && a.yon === b.yon && a.esik === b.esik && alarmTarafi(a) === alarmTarafi(b);

/** The board's prices, as alarms go by them; null while they pause with the publication. */
export function panoFiyatlari({ products, yayin }: FiyatAkisi): FiyatBul | null {
  if (yayin.durum === 'durduruldu' && yayin.alarmDurdur) return null;
  const urunler = new Map(products.map((urun) => [urun.code, urun]));
  return (kod, taraf) => {
    const urun = urunler.get(kod);
    return taraf === 'alis' ? urun?.alis : urun?.satis;
  };
}

/** The price that fires the alarm, or null. */
export function calanFiyat(alarm: FiyatAlarmi, fiyat: FiyatBul): number | null {
  const gorulen = finiteNumber(fiyat(alarm.kod, alarmTarafi(alarm)));
  if (gorulen === null || gorulen <= 0) return null;
  const reached = alarm.yon === 'ust' ? gorulen >= alarm.esik : gorulen <= alarm.esik;
  return reached ? gorulen : null;
}

export const alarmlariCoz = (metin: string | null): FiyatAlarmi[] =>
  ((readRecords(parseJson(metin)) ?? []) as unknown as FiyatAlarmi[]).slice(0, ALARM_LIMIT);

const gecmisKaydiMi = ({ kod, ad, yon, esik, gorulen, at }: PlainRecord) =>
  typeof kod === 'string' &&
  typeof ad === 'string' &&
  (yon === 'ust' || yon === 'alt') &&
  [esik, gorulen, at].every((sayi) => finiteNumber(sayi) !== null);

export const gecmisCoz = (metin: string | null): AlarmGecmisiKaydi[] =>
  ((readRecords(parseJson(metin)) ?? []).filter(gecmisKaydiMi) as unknown as AlarmGecmisiKaydi[]).slice(
    0,
    ALARM_GECMIS_LIMIT,
  );
