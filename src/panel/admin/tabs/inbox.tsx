import { Pending } from './pending';

/** Üyeler › Gelen */
export function InboxTab() {
  return <Pending />;
}
