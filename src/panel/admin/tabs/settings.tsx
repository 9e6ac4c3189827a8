import type { ReactNode } from 'react';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { PanelKullanicilari } from '@/panel/access/staff/cards';

/** Ayarlar */
export function SettingsTab({ hesapSeridi }: { hesapSeridi: ReactNode }) {
  return (
    <>
      {hesapSeridi}
      <PanelKullanicilari />
      <CikisKarti />
    </>
  );
}
