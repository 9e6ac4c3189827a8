import { Pending } from './pending';

/** Üyeler › Üyelikler */
export function MembershipsTab() {
  return <Pending />;
}
