import { updateJeweler } from '@/core/api/admin/accounts';
import { useApp } from '@/shell/state/use-app';
import type { UyeProps } from './changes';

export function useAdmin() {
  const { adminToken, adminInfo } = useApp();
  const superadminMi = adminInfo?.role === 'superadmin';
  return {
    /** The panel is drawn only while there is one. */
    token: adminToken ?? '',
    superadminMi,
    /** For what the server tells the super admin alone. */
    superToken: (superadminMi && adminToken) || null,
  };
}

/** Writes fields of one member. Its name stands before `etiket` in the log. */
export function useUyeYaz({ j, islem }: UyeProps) {
  const { token } = useAdmin();
  return (etiket: string, body: object) =>
    islem(`${j.name} ${etiket}`, () => updateJeweler(token, j.id, body));
}
