// What the owner's edits have replaced. For some seconds after one has reached the server, a read may still bring what was
// there before, from a copy of its database.
import { steadyNow } from '@/core/base/steady-clock';
import type { AltinGunuGrubu } from '@/core/goldday/group';
import type { SunucuGrubu } from '@/core/goldday/shared-copy';
import { sameButMarks } from '@/core/goldday/unsent';

const LAG_MS = 60_000;

/** `sentAt` is missing while the edit waits. */
let replaced: { grup: AltinGunuGrubu; sentAt?: number }[] = [];

const recent = () => replaced.filter(({ sentAt }) => sentAt === undefined || steadyNow() - sentAt < LAG_MS);

export function noteReplaced(grup: AltinGunuGrubu): void {
  replaced = [...recent(), { grup }];
}

export function noteSent(id: string): void {
  for (const each of replaced) if (each.grup.id === id) each.sentAt ??= steadyNow();
}

/** Whether `copy` is what `now` was a moment ago. */
export const isReplaced = (now: AltinGunuGrubu, copy: SunucuGrubu): boolean =>
  !sameButMarks(now, copy) && recent().some(({ grup }) => grup.id === now.id && sameButMarks(grup, copy));
