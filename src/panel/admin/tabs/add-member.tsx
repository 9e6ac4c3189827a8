import { Pending } from './pending';

/** Üyeler › Kuyumcu ekle */
export function AddMemberTab() {
  return <Pending />;
}
