import { updateJeweler } from '@/core/api/admin/accounts';
import { useApp } from '@/shell/state/use-app';
import type { UyeProps } from './changes';
import { alone, useRunning } from './running';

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

/** The changes of one member: each field takes one at a time, until the list is read again. */
export function useChanges({ j, islem }: UyeProps) {
  const { token } = useAdmin();
  const running = useRunning();
  const nameOf = (field: string) => `${j.id} ${field}`;

  /** `fields`: what the action changes. Tells whether it went through. */
  const run = (fields: object, action: () => Promise<unknown>) =>
    alone(Object.fromEntries(Object.entries(fields).map(([field, to]) => [nameOf(field), to])), action);

  return {
    run,
    /** Whether a change of the field is on its way: any one, or the one `to` this value. */
    changing: (field: string, to?: unknown) =>
      to === undefined ? nameOf(field) in running : running[nameOf(field)] === to,
    /** Writes fields of the record. The member's name stands before `label` in the log. */
    write: (label: string, body: { yetkiler?: object; [field: string]: unknown }) =>
      run(body.yetkiler ?? body, () => islem(`${j.name} ${label}`, () => updateJeweler(token, j.id, body))),
  };
}
