// The tool's calls, bound to one role and token.

import {
  ALTIN_AYAR_ADMIN,
  ALTIN_AYAR_KUYUMCU,
  altinAyarDurum,
  altinAyarGecis,
  altinAyarGecmis,
  altinAyarGeriAl,
  altinAyarKaydet,
  altinAyarOnizle,
  fiyatKaynakDurum,
  fiyatKaynakGec,
  type GecmisSorusu,
  hasEsikKaydet,
} from '@/core/api/admin/prices';
import type { KaynakGecisIstegi } from '@/core/gold/replies/source';
import type { Rol } from '../state/types';

const adminCalls = (token: string) => ({
  gecis: (islem: 'yap' | 'geri-al') => altinAyarGecis(token, islem),
  kaynakGec: (body: KaynakGecisIstegi) => fiyatKaynakGec(token, body),
  kaynakSagligi: () => fiyatKaynakDurum(token),
  hasEsik: (oran: number) => hasEsikKaydet(token, oran),
});

export function altinAyarApi(rol: Rol, token: string) {
  const base = rol === 'super' ? ALTIN_AYAR_ADMIN : ALTIN_AYAR_KUYUMCU;
  // A jeweler has none of these, and the screens go by their presence.
  const adminOnly: Partial<ReturnType<typeof adminCalls>> = rol === 'super' ? adminCalls(token) : {};
  return {
    rol,
    durum: () => altinAyarDurum(token, base),
    onizle: (body: object) => altinAyarOnizle(token, body, base),
    kaydet: (body: object) => altinAyarKaydet(token, body, base),
    geriAl: (body: object) => altinAyarGeriAl(token, body, base),
    gecmis: (params?: GecmisSorusu) => altinAyarGecmis(token, params, base),
    ...adminOnly,
  };
}

export type AltinAyarApi = ReturnType<typeof altinAyarApi>;
