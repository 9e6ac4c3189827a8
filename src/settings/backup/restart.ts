// After a restore or a deletion the screens still hold the old records, and could write them back.
import { quietly } from '@/core/base/async';
import { showAlert } from '@/platform/alert';
import { updates } from '@/platform/lifecycle/updates';
import { hatirlatmalariTazele } from '@/shell/goldday/groups';
import { tokenKaydet } from '@/shell/notifications/push-registration';
import { mountAnew } from '@/shell/state/mounts';

/** What a start would do for the records, in the app that is running. */
export function startOver(): void {
  mountAnew();
  quietly(hatirlatmalariTazele());
  quietly(tokenKaydet());
}

export async function yenidenBaslat(): Promise<void> {
  try {
    await updates.reload(true);
  } catch {
    showAlert(
      'Uygulamayı yeniden aç',
      'Geri yüklenen kayıtların her ekranda görünmesi için uygulamayı kapatıp yeniden aç.',
    );
    startOver();
  }
}

/** A notice whose only way out is the restart. */
export const showRestart = (title: string, message: string): void =>
  showAlert(title, message, [{ text: 'Yeniden başlat', onPress: yenidenBaslat }], { cancelable: false });
