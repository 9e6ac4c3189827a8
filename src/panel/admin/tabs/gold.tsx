import { AltinAyarEkrani } from '@/panel/gold-settings/screen/screen';
import { HesapAyarlariKarti } from '@/panel/pricing/treats/card';

/** Fiyat › Altın */
export function GoldTab() {
  return (
    <>
      <AltinAyarEkrani />
      <HesapAyarlariKarti />
    </>
  );
}
