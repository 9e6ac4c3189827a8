// The groups' reminders on the phone. Nothing here fails: a group without reminders is still a group.
import { readText } from '@/core/base/readers';
import { type AltinGunuGrubu, hatirlatirMi } from '@/core/goldday/group';
import {
  ALTIN_GUNU_YOLU,
  type Hatirlatma,
  hatirlatmaPlani,
  hatirlatmaYolu,
} from '@/core/goldday/reminder-plan';
import { notifications } from '@/platform/notifications/notifications';
import { androidKanali } from '@/shell/notifications/channels';
import { bildirimIzniOku, PUSH_DESTEKLI } from '@/shell/notifications/permission';

/** Each is tried twice: one that stays would remind of a day that no longer is. */
async function cancel(ids: readonly string[]): Promise<void> {
  await Promise.allSettled(ids.map((id) => notifications.cancel(id).catch(() => notifications.cancel(id))));
}

/** All of them, or none. */
async function schedule(grup: AltinGunuGrubu, plan: (now: number) => Hatirlatma[]): Promise<string[]> {
  const ids: string[] = [];
  try {
    const reminders = plan(Date.now());
    const channel = await androidKanali('altin_gunu');
    const data = { yol: hatirlatmaYolu(grup.id) };
    for (const { at, ...reminder } of reminders) {
      ids.push(reminder.id);
      await notifications.schedule({ ...reminder, data, channel, moment: { kind: 'at', at } });
    }
    return ids;
  } catch {
    await cancel(ids);
    return [];
  }
}

/** For a caller who knows that the permission is there. */
export const izinleKur = async (grup: AltinGunuGrubu, cap: number): Promise<string[]> =>
  hatirlatirMi(grup) ? schedule(grup, (now) => hatirlatmaPlani(grup, cap, now)) : [];

/** Whether the phone has yet to allow what this group wants. */
export const izinEksikMi = async (grup: AltinGunuGrubu): Promise<boolean> =>
  PUSH_DESTEKLI && hatirlatirMi(grup) && (await bildirimIzniOku()) !== 'acik';

/** Gives the ids of what it scheduled: none without the permission. */
export const bildirimleriKur = async (grup: AltinGunuGrubu, cap: number): Promise<string[]> =>
  !PUSH_DESTEKLI || (await izinEksikMi(grup)) ? [] : izinleKur(grup, cap);

export async function bildirimleriIptal(grup?: AltinGunuGrubu, kept: readonly string[] = []): Promise<void> {
  if (PUSH_DESTEKLI && grup?.bildirimler) await cancel(grup.bildirimler.filter((id) => !kept.includes(id)));
}

/** Without the right to exact alarms, Android may bring a reminder so much later. */
const LATE_MS = 3_600_000;

/** What the phone may yet bring, though its time is past. Nothing plans it again, so it must not be cancelled. */
export function gecikenler(grup: AltinGunuGrubu): string[] {
  const now = Date.now();
  const recent = hatirlatirMi(grup) ? hatirlatmaPlani(grup, Number.POSITIVE_INFINITY, now - LATE_MS) : [];
  return recent.filter(({ at }) => at <= now).map(({ id }) => id);
}

/** After a write that failed: takes back the reminders of what was not stored, and brings back those of what still is. */
export async function bildirimleriGeriAl(unsaved: AltinGunuGrubu[], stored: AltinGunuGrubu[]): Promise<void> {
  await Promise.all(unsaved.map((grup) => bildirimleriIptal(grup)));
  for (const grup of stored) {
    const recorded = grup.bildirimler;
    if (!PUSH_DESTEKLI || !recorded?.length) continue;
    await schedule(grup, (now) =>
      hatirlatmaPlani(grup, Number.POSITIVE_INFINITY, now).filter(({ id }) => recorded.includes(id)),
    );
  }
}

/** Cancels every gold-day reminder of the phone but those `kept`, also one that no group knows of. */
export async function tumBildirimleriIptal(kept: readonly string[] = []): Promise<void> {
  if (!PUSH_DESTEKLI) return;
  const all = await notifications.scheduled().catch(() => []);
  const own = all.filter(
    ({ id, data }) => readText(data?.yol).startsWith(ALTIN_GUNU_YOLU) && !kept.includes(id),
  );
  await cancel(own.map(({ id }) => id));
}
