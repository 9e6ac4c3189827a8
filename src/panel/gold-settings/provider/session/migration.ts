import { bildir } from '@/panel/kit/dialogs';
import { outcomeUnknown } from '../api';
import { type Core, messageOf } from './core';
import type { DraftKeeper } from './draft-keeper';
import type { Status } from './status';

type Islem = 'yap' | 'geri-al';

const CATCHES_UP = 'Ekran sunucuya ulaşınca geçerli düzeni gösterir.';

/** The chamber's move to pricing by rules, and back. */
export function createMigration(core: Core, status: Status, drafts: DraftKeeper) {
  let running = false;

  async function finish(islem: Islem) {
    if (islem === 'geri-al') {
      core.dispatch({ tur: 'kur', st: null });
      drafts.remove();
      status.amend((kept) => ({
        ...kept,
        kural: undefined,
        kuralHatasi: null,
        gecis: { durum: 'geri-alindi' },
      }));
    }
    drafts.skip();
    await status.reload().catch(() => {
      // Only the status has the new rules, so until it comes the card still offers the migration.
      if (islem === 'yap') bildir('Yeni düzene geçildi', CATCHES_UP);
    });
  }

  async function failed(error: unknown, islem: Islem) {
    if (outcomeUnknown(error)) {
      const durum = await core.api.durum().catch(() => null);
      if (!durum) return bildir('Geçiş', `Sunucudan yanıt alınamadı; işlem yapılmış olabilir. ${CATCHES_UP}`);
      if (Boolean(durum.kural) === (islem === 'yap')) return finish(islem);
    }
    bildir('Olmadı', messageOf(error, 'Geçiş yapılamadı'));
  }

  return async function migrate(islem: Islem): Promise<void> {
    if (!core.api.gecis || core.locked || running) return;
    running = true;
    try {
      await core.api.gecis(islem).then(
        () => finish(islem),
        (error) => failed(error, islem),
      );
    } finally {
      running = false;
    }
  };
}
