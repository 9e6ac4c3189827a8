import { BildiriKarti } from '@/panel/pricing/notice-card';

/** Fiyat › Uyarı şeridi */
export function NoticeTab() {
  return <BildiriKarti />;
}
