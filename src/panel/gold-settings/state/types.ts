// Everything that the gold tool's editing holds, and everything that can happen to it.

import type { KuralSurumu } from '@/core/gold/replies/parts';
import type {
  FiyatKurali,
  HasCifti,
  KuralAlani,
  MilyemliId,
  SabitFarklar,
  Taban,
  UrunId,
} from '@/core/gold/types';

export type Rol = 'super' | 'kuyumcu';
/** 1 raises a price, -1 lowers it. */
export type Yon = 1 | -1;
/** How the server's own computation of the draft came out. */
export type Denetim = 'yok' | 'bekliyor' | 'tamam' | 'farkli';
/** Product → the prices at which a change of over 1 % was confirmed, as "7150/7270". */
export type Onaylar = Partial<Record<UrunId, string>>;

export type BekleyenSoru =
  | { tur: 'adim'; deger: number; adim: number; secenekler: number[] }
  | { tur: 'hata'; metin: string }
  | { tur: 'uyari'; alan: KuralAlani; deger: number; satir1: string; satir2: string; onay: string };

/** A typed buy, with the rule it was typed under. */
export interface YazilanFiyat {
  alis: number;
  milyem: number | null;
  adim: number;
  taban: Taban;
}

export interface Bildirim {
  metin: string;
  geriAl: boolean;
  /** The history record that an undo takes back. */
  id?: string | null;
  /** When the undo offer ends, in ms. */
  son?: number | null;
}

export interface DuzenlemeDurumu {
  yayin: FiyatKurali;
  taslak: FiyatKurali;
  surum: KuralSurumu | null;
  /** The has in force, as it stood when the open sheet was opened. */
  ham: HasCifti;
  hamZamani: string | null;
  /** The source's has, before the change threshold. */
  kaynakHam: HasCifti | null;
  /** The server's latest word; the three above catch up with it when nothing is open. */
  canliHam: HasCifti | null;
  canliHamZamani: string | null;
  canliKaynakHam: HasCifti | null;

  /** The keypad is open. */
  sayfa: boolean;
  secili: MilyemliId;
  alan: KuralAlani;
  tampon: string;
  bekleyen: BekleyenSoru | null;
  yazilan: Partial<Record<MilyemliId, YazilanFiyat>>;
  tabaka: 'ayrinti' | null;

  sabitAcik: boolean;
  /** The review is open. */
  gozden: boolean;
  vazgecSor: boolean;

  bildirim: Bildirim | null;
  onaylar: Onaylar;
  /** When the draft was last changed, if that is long ago. */
  eskiTaslak: number | null;
  /** Rule paths that the draft and the server both changed, such as "u.ceyrek.milyem". */
  cakisan: string[];

  gonderiliyor: boolean;
  denetim: Denetim;
  /** `yeniHasla`: its words send the user to the button that computes at the has of now. */
  kayitHata: { metin: string; yeniHasla?: true } | null;
  gunlukSinir: string | null;
  serit: string | null;
}

/** What all screens share: it leaves out the digits that are being typed on the keypad. */
export type SettledState = Omit<DuzenlemeDurumu, 'tampon'>;

export type DuzenlemeEylemi =
  | {
      tur:
        | 'sayfaKapat'
        | 'sonraki'
        | 'ayrintiAc'
        | 'ayrintiKapat'
        | 'sabitAcKapa'
        | 'kaynagaGit'
        | 'tamam'
        | 'uyariOnay'
        | 'duzelt'
        | 'urunuGeriAl'
        | 'vazgec'
        | 'vazgecIptal'
        | 'vazgecOnay'
        | 'gozdenAc'
        | 'gozdenKapat'
        | 'bildirimKapat';
    }
  | { tur: 'sayfaAc'; id: MilyemliId; alan?: KuralAlani }
  | { tur: 'urunSec' | 'ayir' | 'bagla'; id: MilyemliId }
  | { tur: 'sekmeSec'; alan: KuralAlani }
  /** A digit, "," or "sil". */
  | { tur: 'tus'; k: string }
  | { tur: 'adimla'; yon: Yon }
  | { tur: 'yuvarlaSec' | 'kaynakSec'; a: number }
  | { tur: 'tabanSec'; t: Taban }
  | { tur: 'adimSecenek'; v: number }
  | { tur: 'adimAt'; id: MilyemliId; yon: Yon }
  | { tur: 'sabitDegis'; k: keyof SabitFarklar; yon: Yon }
  | { tur: 'notDegisti'; metin?: string | null }
  | { tur: 'taslagaAl'; kural: FiyatKurali }
  | { tur: 'hamGuncelle'; ham: HasCifti; zaman?: string | null; kaynakHam?: HasCifti | null }
  | DurumGeldi
  | { tur: 'gonderim'; acik: boolean }
  | { tur: 'kaydetBasarili'; kural: FiyatKurali; surum: KuralSurumu | null; bildirim: Bildirim }
  /** Other words for a notice that still stands. */
  | { tur: 'bildirimDuzelt'; eski: string; metin: string }
  | { tur: 'geriAlBasarili'; kural: FiyatKurali; surum: KuralSurumu | null }
  | { tur: 'kayitHatasi'; metin: string }
  | { tur: 'onayIptal'; urunler: readonly string[] }
  | { tur: 'denetim'; durum: Denetim; gunluk?: string | null }
  | { tur: 'serit'; metin: string | null };

export interface DurumGeldi {
  tur: 'durumGeldi';
  kural: FiyatKurali;
  surum: KuralSurumu | null;
  ham?: HasCifti | null;
  hamZamani?: string | null;
  kaynakHam?: HasCifti | null;
  eskiTaslak?: number | null;
}
