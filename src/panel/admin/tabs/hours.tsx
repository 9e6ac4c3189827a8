import { Pending } from './pending';

/** Fiyat › Saatler */
export function HoursTab() {
  return <Pending />;
}
