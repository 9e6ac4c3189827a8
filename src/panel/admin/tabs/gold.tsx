import { Pending } from './pending';

/** Fiyat › Altın */
export function GoldTab() {
  return <Pending />;
}
