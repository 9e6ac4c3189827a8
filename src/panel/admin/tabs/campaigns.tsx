import { Pending } from './pending';

/** İçerik › Kampanya */
export function CampaignsTab() {
  return <Pending />;
}
