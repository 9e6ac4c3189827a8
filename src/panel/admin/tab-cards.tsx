import type { ComponentType, ReactNode } from 'react';
import type { AdminOzet } from './summary/summary';
import type { Bolum, Git } from './tab-list';
import { AddMemberTab } from './tabs/add-member';
import { CampaignsTab } from './tabs/campaigns';
import { CurrenciesTab } from './tabs/currencies';
import { GoldTab } from './tabs/gold';
import { HomeTab } from './tabs/home';
import { HoursTab } from './tabs/hours';
import { InboxTab } from './tabs/inbox';
import { MembershipsTab } from './tabs/memberships';
import { NoticeTab } from './tabs/notice';
import { PushesTab } from './tabs/pushes';
import { SettingsTab } from './tabs/settings';
import { StoriesTab } from './tabs/stories';

interface FrameProps {
  veri: AdminOzet;
  git: Git;
  hesapSeridi: ReactNode;
}

const TABS: Record<Bolum, ComponentType<FrameProps>> = {
  ozet: HomeTab,
  uyelikler: MembershipsTab,
  ekle: AddMemberTab,
  gelen: InboxTab,
  hikaye: StoriesTab,
  bildirim: PushesTab,
  kampanya: CampaignsTab,
  kaynak: GoldTab,
  doviz: CurrenciesTab,
  saatler: HoursTab,
  serit: NoticeTab,
  ayarlar: SettingsTab,
};

/** Only the open tab's cards are mounted, so each loads anew when its tab opens. */
export function TabCards({ bolum, ...props }: FrameProps & { bolum: Bolum }) {
  const Tab = TABS[bolum];
  return <Tab {...props} />;
}
