// The phone's place in the referral scheme, as the invite service holds it.
import { anMs, gecerliTarih } from './clock';

export interface KampanyaSponsoru {
  id: number;
  name: string;
  logo: string | null;
}

export interface KampanyaOzeti {
  id: string | number;
  baslik: string;
  odul: string;
  sponsor: KampanyaSponsoru;
  baslangic: string;
  bitis: string;
  duzenleyen: string;
  kurallar: string;
  kazananSayisi: number;
  teslimGun: number | null;
  durum: 'aktif' | 'bitti';
  kazananlarBelli: boolean;
  liste: { ad: string; puan: number }[];
}

export interface KazanilanOdul {
  kampanyaId: string | number;
  baslik: string;
  odul: string;
  sponsor: KampanyaSponsoru;
  /** The code with which the prize is handed over. */
  pin: string;
  teslimEdildi: boolean;
  sonTeslim: string | null;
  suresiDoldu: boolean;
}

export interface DavetDurumu {
  kod: string;
  takmaAd: string | null;
  takmaAdGizli: boolean;
  /** This phone may still enter a friend's code. */
  kodGirilebilir: boolean;
  davetEdildi: boolean;
  /** The invite system is switched off. */
  kapali: boolean;
  sayac: { yukleyen: number; onayli: number; bekleyen: number };
  kampanya: KampanyaOzeti | null;
  ben: { puan: number; sira: number | null } | null;
  kazandi: KazanilanOdul | null;
}

export interface DavetDeposu {
  durum: DavetDurumu | null;
  /** "yok": the server has no referral feature. */
  erisim: 'bilinmiyor' | 'var' | 'yok';
  kartKapali: boolean;
}

export function kampanyaSuruyorMu(
  kampanya: KampanyaOzeti | null,
  simdi: Date | number = Date.now(),
): boolean {
  if (kampanya?.durum !== 'aktif') return false;
  const baslangic = gecerliTarih(kampanya.baslangic);
  const bitis = gecerliTarih(kampanya.bitis);
  if (!baslangic || !bitis) return false;
  return baslangic.getTime() <= anMs(simdi) && anMs(simdi) <= bitis.getTime();
}
