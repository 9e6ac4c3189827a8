import type { ReactNode } from 'react';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { PanelKullanicilari } from '@/panel/access/staff/cards';
import { Page, PageHead } from '@/panel/kit/page';
import { HikayeYonetimKarti } from '@/stories/moderation/card';

/** The chamber's own panel. */
export function AdminPanel({ hesapSeridi, kapat }: { hesapSeridi: ReactNode; kapat: () => void }) {
  return (
    <Page>
      <PageHead title="Süper Admin Paneli" onClose={kapat} />
      {hesapSeridi}
      <PanelKullanicilari />
      <HikayeYonetimKarti />
      <CikisKarti />
    </Page>
  );
}
