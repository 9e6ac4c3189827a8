import { FiyatYayiniKarti } from '@/panel/pricing/feed/card';
import { FiyatSaatleriKarti } from '@/panel/pricing/feed/hours-card';

/** Fiyat › Saatler */
export function HoursTab() {
  return (
    <>
      <FiyatYayiniKarti />
      <FiyatSaatleriKarti />
    </>
  );
}
