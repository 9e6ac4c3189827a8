import { AdminDikkat } from '../home/attention-list';
import { AdminHizli } from '../home/quick-actions';
import { HaftalikRaporKarti } from '../report/card';
import { IstatistikKarti } from '../statistics/card';
import type { AdminOzet } from '../summary/summary';
import type { Git } from '../tab-list';

/** Özet */
export function HomeTab({ veri, git }: { veri: AdminOzet; git: Git }) {
  return (
    <>
      <AdminDikkat veri={veri} git={git} />
      <AdminHizli git={git} />
      <IstatistikKarti />
      <HaftalikRaporKarti />
    </>
  );
}
