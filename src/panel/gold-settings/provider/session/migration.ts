import { bildir } from '@/panel/kit/dialogs';
import { type Core, messageOf } from './core';
import type { DraftKeeper } from './draft-keeper';
import type { Status } from './status';

/** The chamber's move to pricing by rules, and back. */
export function createMigration(core: Core, status: Status, drafts: DraftKeeper) {
  let running = false;

  return async function migrate(islem: 'yap' | 'geri-al'): Promise<void> {
    if (!core.api.gecis || core.locked || running) return;
    running = true;
    try {
      await core.api.gecis(islem);
      if (islem === 'geri-al') {
        core.dispatch({ tur: 'kur', st: null });
        drafts.remove();
      }
      drafts.skip();
      await status.reload();
    } catch (error) {
      bildir('Olmadı', messageOf(error, 'Geçiş yapılamadı'));
    } finally {
      running = false;
    }
  };
}
