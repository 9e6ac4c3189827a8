/** The price document as the chamber's server sends it. */
export interface FiyatBelgesi {
  prices: { id: string; title: string; buy?: number | string | null; sell: number }[];
  updatedAt?: string;
  degisimAt?: string;
  mode?: string;
  modeText?: string;
  kaynak?: string;
  yayin?: unknown;
  eski?: boolean;
}

/** One line of the price board. */
export interface FiyatUrunu {
  code: string;
  name: string;
  alis: number | null;
  satis: number;
  unit: 'gram' | 'adet';
  note: string | null;
  /** At the business's own closed-hours price. */
  taban?: 'isletme';
  /** The board has no buy price: this one is the chamber's, for the counter alone. */
  odaAlisi?: true;
  /** The moment that the price belongs to, when it can't be called one of now. */
  sonAn?: number;
  /** Such a price that the phone has left over: it has not heard from the chamber for a while. */
  teyitsiz?: true;
  /** The business's own closed-hours price may belong here: nobody knows before its settings have been fetched. */
  tabanBelirsiz?: true;
}

export interface YayinAcik {
  durum: 'acik';
  tabela: boolean;
}

export interface YayinDurduruldu {
  durum: 'durduruldu';
  tabela: boolean;
  neden?: string;
  mesaj?: string;
  baslangic?: string;
  otomatikAc: string | null;
  siteTv: boolean;
  alarmDurdur: boolean;
}

export interface YayinKapali {
  durum: 'kapali';
  tabela: boolean;
  acilis: { gun: string; saat: string; ne: 'bugun' | 'yarin' | 'gun' } | null;
  kapanis?: string;
}

export type YayinDurumu = YayinAcik | YayinDurduruldu | YayinKapali;

export type FiyatKaynagi = 'oda' | 'kendi' | 'manuel';

/** The parsed price board. */
export interface FiyatAkisi {
  lastUpdate: string;
  updatedAtIso?: string;
  degisimAtIso: string | null;
  mode: string;
  modeText: string;
  kaynak: FiyatKaynagi | null;
  products: FiyatUrunu[];
  yayin: YayinDurumu;
  eski: boolean;
}

export const YAYIN_ACIK: YayinDurumu = { durum: 'acik', tabela: true };
