// Every moment here is in milliseconds, and `InviteScheme.gunGecir` must know it.

/** A friend's code, as one phone entered it. */
export interface Invite {
  /** The friend's code. */
  kod: string;
  at: number;
  approvedAt: number | null;
  /** The campaign that was active then; none once that was finished ahead of the approval. */
  campaignId: number | null;
  gecersiz: boolean;
  network: string;
  /** The friend was on that network too. */
  sameNetwork: boolean;
  /** This chamber can't tell a reinstalled phone; only its demo data has one. */
  reinstalled: boolean;
}

/** A phone that takes part. */
export interface InvitePhone {
  id: number;
  cihazId: string;
  platform: string;
  kod: string;
  takmaAd: string;
  takmaAdGizli: boolean;
  firstSeen: number;
  lastSeen: number;
  /** On how many Turkish days it was seen. */
  days: number;
  network: string;
  invite: Invite | null;
}

export type Invitee = InvitePhone & { invite: Invite };

export interface Winner {
  kod: string;
  pin: string;
  chosenAt: number;
  delivery: { at: number; by: string } | null;
}

/** What the admin's form holds. */
export interface CampaignFields {
  baslik: string;
  odul: string;
  sponsorId: number;
  baslangic: number;
  bitis: number;
  kazananSayisi: number;
  /** Days that a prize waits for its winner. */
  teslimGun: number;
  kurallarEk: string;
}

export interface Campaign extends CampaignFields {
  id: number;
  durum: 'taslak' | 'aktif' | 'durduruldu' | 'bitti';
  /** When the admin finished it. */
  bitirme: number | null;
  disqualified: Set<string>;
  winners: Winner[];
  /** Winners who had their prize already when a new choice left them out. */
  dropped: Winner[];
}

export interface Prize {
  campaign: Campaign;
  winner: Winner;
}
