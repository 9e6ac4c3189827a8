import { Pending } from './pending';

/** Fiyat › Döviz */
export function CurrenciesTab() {
  return <Pending />;
}
