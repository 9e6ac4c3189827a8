// Who may do what. The chamber checks the same again when it is asked to save.

import { kuyumcuYuvarlaIzinli } from '@/core/gold/rounding-steps';
import type { DuzenlemeDurumu, DuzenlemeEylemi, Rol } from './types';

/** Looking, closing sheets and following the server: none of these changes the draft. */
export const SALT_OKUNUR_EYLEMLER: readonly DuzenlemeEylemi['tur'][] = [
  'sabitAcKapa',
  'sayfaKapat',
  'ayrintiKapat',
  'gozdenKapat',
  'bildirimKapat',
  'vazgecIptal',
  'durumGeldi',
  'gonderim',
  'kaydetBasarili',
  'geriAlBasarili',
  'kayitHatasi',
  'onayIptal',
  'denetim',
  'serit',
  'hamGuncelle',
];

export const saltOkunurGecer = (action: DuzenlemeEylemi): boolean =>
  SALT_OKUNUR_EYLEMLER.includes(action.tur);

export function rolGecer(rol: Rol, st: DuzenlemeDurumu | null, action: DuzenlemeEylemi): boolean {
  if (rol !== 'kuyumcu' || action.tur !== 'yuvarlaSec' || !st) return true;
  return kuyumcuYuvarlaIzinli(action.a, st.yayin.u[st.secili].adim);
}
