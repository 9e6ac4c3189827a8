// Referral campaigns as the admin and the sponsoring jeweler are told of them. Moments are ISO texts.
import type { SupheAnahtari } from './tables';

export interface Kampanya {
  /** Like `sponsorId`: compared as a text, sent back as it came. */
  id: string | number;
  baslik: string;
  odul: string;
  sponsorId: string | number | null;
  sponsor?: { name: string };
  baslangic: string;
  bitis: string;
  /** When the admin finished it. */
  bitirme?: string | null;
  /** Where the counting ends: before `bitis` when it was finished early. */
  etkinBitis?: string | null;
  kazananSayisi: number;
  /** The delivery period, counted from the choice of winners. */
  teslimGun: number;
  /** The official rules, composed by the server. */
  kurallar: string;
  kurallarEk: string;
  /** A `KampanyaDurumu`, or what a newer server has added. */
  durum: string;
  kazananlar: KampanyaKazanani[];
}

export interface KampanyaKazanani {
  kod: string;
  pin: string;
  takmaAd?: string | null;
  teslimEdildi: boolean;
  teslimZamani?: string | null;
  /** Begins with "kuyumcu:" when a jeweler confirmed it with the PIN. */
  teslimEden?: string | null;
  /** Left out by a server that knows no delivery periods; null when it does, but this prize has no deadline. */
  sonTeslim?: string | null;
  suresiDoldu: boolean;
}

/** Counts over the whole invite system. */
export interface KampanyaOzetSayilari {
  kodSayisi?: number;
  davetliToplam?: number;
  onayliToplam?: number;
  son7gunDavet?: number;
}

export interface DavetSistemiDurumu {
  acik: boolean;
  guncelleme?: string | null;
  guncelleyen?: string | null;
}

export interface KampanyaListesi {
  kampanyalar: Kampanya[];
  ozet: KampanyaOzetSayilari | null;
  davetSistemi: DavetSistemiDurumu | null;
}

/** What the form saves. With an `id` it changes that campaign, without one it makes a draft. */
export interface KampanyaGovdesi {
  id?: string | number;
  baslik: string;
  odul: string;
  sponsorId: string | number;
  baslangic: string;
  bitis: string;
  kazananSayisi: number;
  teslimGun: number;
  kurallarEk: string;
}

/** Each flag is a count or a plain yes; read it with `supheliDeger`. */
export type SupheBayraklari = Partial<Record<SupheAnahtari, number | boolean>>;

export interface KampanyaSiralamaSatiri {
  kod: string;
  puan: number;
  /** The points that `azKullanim` is a share of. */
  hamPuan: number;
  yukleyen: number;
  onayli: number;
  bekleyen: number;
  diskalifiye: boolean;
  /** Points from invitees who opened the app on only two days. */
  azKullanim: number;
  supheli: SupheBayraklari;
  platform: { ios: number; android: number };
  takmaAd?: string | null;
  takmaAdGizli: boolean;
}

export interface Davetli {
  cihazId: string;
  platform: string;
  davetZamani: string;
  /** Null while it awaits approval. */
  onayZamani: string | null;
  gecersiz: boolean;
  /** Whether it is a point in the campaign that was asked about; left out when nothing is said. */
  sayilir?: boolean;
  /** On how many days the app was opened. */
  gunSayisi?: number;
  /** The last of these days, YYYY-MM-DD. */
  sonGun?: string | null;
  azKullanim: boolean;
  supheli: SupheBayraklari;
}

export interface DavetliYaniti {
  /** The newest first; there may be fewer than `toplam`. */
  davetliler: Davetli[];
  toplam: number | null;
}

// ---- the sponsoring jeweler

export interface SponsorKampanyasi {
  id: string | number;
  baslik: string;
  odul: string;
  baslangic: string;
  bitis: string;
  durum: string;
  /** How many winners were chosen. */
  kazanan: number;
  teslimEdilen: number;
  suresiDolan: number;
}

/** The prize that a delivery code stands for. */
export interface OdulTeslimi {
  baslik: string;
  odul: string;
  /** The winner's display name. */
  kazanan: string;
  teslimEdildi: boolean;
  teslimZamani?: string | null;
  sonTeslim?: string | null;
}
