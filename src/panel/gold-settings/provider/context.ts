import { createContext, use } from 'react';
import type { KaynakModu } from '@/core/gold/replies/parts';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import type { DuzenlemeEylemi, Rol, SettledState } from '../state/types';
import type { AltinAyarGorunumu } from '../view/main/view';
import type { EkranBaglami } from '../view/pages/context';
import type { SayfaVerisi } from '../view/pages/keypad';
import type { AltinAyarApi } from './api';
import type { YukHatasi } from './session/core';
import type { EsikSonucu } from './session/threshold';

export type BuyukSayfa = 'gecmis' | 'kaynak' | null;

/** As `SettledState`: the keypad's page with its digits is `useTusSayfasi`'s. */
export interface SettledView extends Omit<AltinAyarGorunumu, 'sy'> {
  sy: Pick<SayfaVerisi, 'dialogEtiket' | 'baslik' | 'secili' | 'ayri' | 'ayrintiVar'>;
}

/** Its functions keep their identity for the provider's life, and `api` while the token does. */
export interface AltinAyarBaglami {
  rol: Rol;
  /** Why this login can only look. */
  kilit: string | null;
  api: AltinAyarApi;
  durum: AltinAyarDurumu | null;
  /** When the server last told it, in ms. */
  durumZamani: number | null;
  /** The server has been silent for minutes: what is on the screen is from `durumZamani`. */
  sessiz: boolean;
  /** The first load is running. */
  yukleniyor: boolean;
  yukHata: YukHatasi | null;
  st: SettledState | null;
  baglam: EkranBaglami | null;
  v: SettledView | null;
  /** Why nobody can edit the rules now. */
  duzenlenemez: string | null;
  /** Drops an action that the lock or the role forbids. */
  d(eylem: DuzenlemeEylemi): void;
  /** None of the following rejects: each tells the user of its own failure. */
  tazele(): Promise<void>;
  yayinla(): Promise<void>;
  geriAl(id?: string | null, askedIn?: KaynakModu): Promise<boolean>;
  gecisYap(): Promise<void>;
  gecisGeriAl(): Promise<void>;
  esikSec(oran: number): Promise<EsikSonucu>;
  esikCipli: boolean;
  esikBekleyen: number | null;
  acikSayfa: BuyukSayfa;
  setAcikSayfa(sayfa: BuyukSayfa): void;
}

export const AltinAyarContext = createContext<AltinAyarBaglami | null>(null);

export function useAltinAyar(): AltinAyarBaglami {
  const context = use(AltinAyarContext);
  if (!context) throw new Error('AltinAyarSaglayici yok');
  return context;
}

export const TusSayfasiContext = createContext<SayfaVerisi | null>(null);

/** The keypad's page, with its entry. It travels apart so that a key redraws nothing else of the tool. */
export const useTusSayfasi = (): SayfaVerisi | null => use(TusSayfasiContext);
