import { DovizFarkKarti } from '@/panel/pricing/currencies/card';

/** Fiyat › Döviz */
export function CurrenciesTab() {
  return <DovizFarkKarti />;
}
