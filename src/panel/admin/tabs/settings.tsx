import type { ReactNode } from 'react';
import { CikisKarti } from '@/panel/access/accounts/logout';
import { PanelKullanicilari } from '@/panel/access/staff/cards';
import { YoneticiGunluguKarti } from '../activity/card';
import { AdminAyarlar } from '../settings/account-card';
import { MobilAyarKarti } from '../settings/sharing-card';
import { SurumKapisiKarti } from '../settings/version-gate-card';

/** Ayarlar */
export function SettingsTab({ hesapSeridi }: { hesapSeridi: ReactNode }) {
  return (
    <>
      {hesapSeridi}
      <PanelKullanicilari />
      <AdminAyarlar />
      <MobilAyarKarti />
      <SurumKapisiKarti />
      <YoneticiGunluguKarti />
      <CikisKarti />
    </>
  );
}
