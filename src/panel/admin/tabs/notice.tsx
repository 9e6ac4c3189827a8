import { Pending } from './pending';

/** Fiyat › Uyarı şeridi */
export function NoticeTab() {
  return <Pending />;
}
