import { HesapAyarlariKarti } from '@/panel/pricing/treats/card';
import { Pending } from './pending';

/** Fiyat › Altın */
export function GoldTab() {
  return (
    <>
      <Pending />
      <HesapAyarlariKarti />
    </>
  );
}
