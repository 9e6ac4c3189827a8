import type { ReactNode } from 'react';
import { CikisKarti } from '@/panel/access/accounts/logout';

/** Ayarlar */
export function SettingsTab({ hesapSeridi }: { hesapSeridi: ReactNode }) {
  return (
    <>
      {hesapSeridi}
      <CikisKarti />
    </>
  );
}
