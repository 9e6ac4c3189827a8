import { updateJeweler } from '@/core/api/admin/accounts';
import type { AdminKuyumcuKaydi } from '@/core/api/records';
import { contains } from '@/core/base/equal';
import { EKSTRA_ALANI } from '@/core/members/packages';
import { alone, useRunning } from '@/panel/kit/changes/running';
import { useApp } from '@/shell/state/use-app';
import { memberOf, stillStands, type UyeProps } from './changes';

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

/** What another admin may have sold meanwhile is neither sold again nor taken away. */
const SOLD = ['membership', 'membershipExpiresAt', ...Object.values(EKSTRA_ALANI)] as const;
const soldTo = (member?: AdminKuyumcuKaydi) => SOLD.map((field) => member?.[field]);

/** The changes of one member: each field takes one at a time, until the list is read again. */
export function useChanges({ j, islem }: UyeProps) {
  const { token } = useAdmin();
  const running = useRunning();
  const nameOf = (field: string) => `${j.id} ${field}`;

  /** `fields`: what the action changes. Tells whether it went through. */
  const run = (fields: object, action: () => Promise<unknown>) =>
    alone(Object.fromEntries(Object.entries(fields).map(([field, to]) => [nameOf(field), to])), action);

  /** The member's name stands before `label` in the log. `holds`: whether the record shows the change; undefined: it is gone. */
  const change = (
    label: string,
    fields: object,
    send: () => Promise<unknown>,
    holds?: (now: AdminKuyumcuKaydi | undefined) => boolean,
  ) =>
    run(fields, () =>
      islem(
        `${j.name} ${label}`,
        async () => {
          if ([...SOLD, 'silme'].some((field) => field in fields))
            await stillStands(token, soldTo(j), (members) => soldTo(memberOf(members, j.id)));
          await send();
        },
        holds && ((members) => holds(memberOf(members, j.id))),
      ),
    );

  return {
    run,
    change,
    /** Whether a change of the field is on its way: any one, or the one `to` this value. */
    changing: (field: string, to?: unknown) =>
      to === undefined ? nameOf(field) in running : running[nameOf(field)] === to,
    /** Writes fields of the record. */
    write: (label: string, body: { yetkiler?: object; [field: string]: unknown }) =>
      change(
        label,
        body.yetkiler ?? body,
        () => updateJeweler(token, j.id, body),
        (now) => contains(now, body),
      ),
  };
}
