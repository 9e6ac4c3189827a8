import { Pending } from './pending';

/** İçerik › Bildirim */
export function PushesTab() {
  return <Pending />;
}
