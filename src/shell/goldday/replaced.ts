// What the owner's edits have replaced. For some seconds a read may still bring it, from a copy of the server's database.
import { steadyNow } from '@/core/base/steady-clock';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { sameButMarks } from '@/core/goldday/unsent';

const LAG_MS = 60_000;

let replaced: { at: number; grup: AltinGunuGrubu }[] = [];

const recent = () => replaced.filter(({ at }) => steadyNow() - at < LAG_MS);

export function noteReplaced(grup: AltinGunuGrubu): void {
  replaced = [...recent(), { at: steadyNow(), grup }];
}

/** Whether `copy` is what `now` was a moment ago. */
export const isReplaced = (now: AltinGunuGrubu, copy: SunucuGrubu): boolean =>
  !sameButMarks(now, copy) && recent().some(({ grup }) => grup.id === now.id && sameButMarks(grup, copy));
