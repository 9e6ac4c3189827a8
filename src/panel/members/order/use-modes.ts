import { digerSiraCoz, premiumSiraCoz } from '@/core/members/directory-order';
import { useApp } from '@/shell/state/use-app';
import { usePaketAyarlari } from '../packages/store';
import { useAdmin } from '../use-admin';

/** The super admin's own settings are ahead of what the chamber has published. */
function useSiraAyari(): unknown {
  const { odaInfo } = useApp();
  const { superToken } = useAdmin();
  const { cevap } = usePaketAyarlari(superToken);
  return superToken && cevap ? cevap.ayar : odaInfo?.paketOzet;
}

export const usePremiumSira = () => premiumSiraCoz(useSiraAyari());
export const useDigerSira = () => digerSiraCoz(useSiraAyari());

export const useKipler = () => ({ premiumSira: usePremiumSira(), digerSira: useDigerSira() });
