import { DovizFarkKarti } from '@/panel/pricing/currencies/card';
import { PanoDovizKarti } from '@/panel/pricing/tv-band-card';

/** Fiyat › Döviz */
export function CurrenciesTab() {
  return (
    <>
      <DovizFarkKarti />
      <PanoDovizKarti />
    </>
  );
}
