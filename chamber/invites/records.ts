export interface Campaign {
  id: number;
  baslik: string;
  odul: string;
  sponsorId: number;
  baslangic: string;
  bitis: string;
  kazananSayisi: number;
  duzenleyen: string;
  /** Days that a prize waits for its winner. */
  teslimGun: number;
  durum: 'aktif' | 'bitti';
  kazananlarBelli: boolean;
  kurallar: string;
}

export interface Prize {
  campaign: Campaign;
  pin: string;
  teslimEdildi: boolean;
  sonTeslim: string;
}

/** A phone that takes part. */
export interface InvitePhone {
  id: number;
  cihazId: string;
  kod: string;
  takmaAd: string;
  takmaAdGizli: boolean;
  /** The code of the friend who brought it. */
  davetEden: string | null;
  /** It was used again after entering that code, and counts for the friend. */
  onayli: boolean;
  /** Approved invites from before this chamber started. */
  earlier: number;
  odul: Prize | null;
}
