import { fiyatAni, type YayinEtiketi } from '@/core/text/times';
import { usePaylasimImzasi } from '@/shell/invites/sharing';
import { usePriceLabel } from '@/shell/live/use-price-label';
import { useApp } from '@/shell/state/use-app';

/** What a shared text says of its prices: their label and moment; and the signature, which begins with a line feed. */
export interface PaylasimAni {
  etiket: YayinEtiketi | null;
  iso: string | null | undefined;
  saat: string;
  imza: string;
}

export function usePaylasimAni(): PaylasimAni {
  const { yayin, updatedAtIso, lastUpdate, degisimAtIso, role } = useApp();
  return {
    etiket: usePriceLabel(),
    ...fiyatAni(yayin, updatedAtIso, lastUpdate, degisimAtIso),
    imza: usePaylasimImzasi(role === null),
  };
}
