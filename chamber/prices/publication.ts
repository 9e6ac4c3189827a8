import { DAY_MS, trTakvimGunu, turkishClock } from '@/core/base/clock';
import type { PlainRecord } from '@/core/base/readers';
import { GUNLER } from '@/core/text/turkish';

/** The publication state as the chamber keeps it; moments are milliseconds. */
export type Publication =
  | { durum: 'acik' }
  | {
      durum: 'durduruldu';
      neden: string;
      mesaj: string | null;
      baslangic: number;
      otomatikAc: number | null;
      tabela: boolean;
      siteTv: boolean;
      alarmDurdur: boolean;
    }
  | { durum: 'kapali'; tabela: boolean; kapanis: number; acilis: number | null };

/** The state in the form that travels in the price document. */
export function publicationRecord(state: Publication, now: number): PlainRecord {
  if (state.durum === 'acik') return { durum: 'acik', tabela: true };
  if (state.durum === 'durduruldu')
    return {
      ...state,
      baslangic: new Date(state.baslangic).toISOString(),
      otomatikAc: state.otomatikAc === null ? null : new Date(state.otomatikAc).toISOString(),
    };
  return {
    ...state,
    kapanis: new Date(state.kapanis).toISOString(),
    acilis: state.acilis === null ? null : openingRecord(state.acilis, now),
  };
}

/** "ne" says how far the opening is from today, so it changes at every Turkish midnight. */
function openingRecord(opening: number, now: number): PlainRecord {
  const { haftaGunu, saat } = turkishClock(opening);
  const day = trTakvimGunu(opening);
  const ne = day === trTakvimGunu(now) ? 'bugun' : day === trTakvimGunu(now + DAY_MS) ? 'yarin' : 'gun';
  return { gun: GUNLER[haftaGunu], saat, ne };
}
