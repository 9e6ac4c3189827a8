import { GelenKutusuKarti } from '@/panel/messages/inbox/card';
import { adminOzetTazele } from '../summary-events';

/** Üyeler › Gelen */
export function InboxTab() {
  return <GelenKutusuKarti degisti={adminOzetTazele} />;
}
