import { KampanyaYonetimKarti } from '@/referrals/admin/card';
import type { Git } from '../tab-list';

/** İçerik › Kampanya. Going to the open tab scrolls to its top, where the form is. */
export function CampaignsTab({ git }: { git: Git }) {
  return <KampanyaYonetimKarti onEdit={() => git('kampanya')} />;
}
