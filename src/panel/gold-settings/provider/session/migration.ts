import { certain } from '@/core/api/certain';
import { bildir } from '@/panel/kit/dialogs';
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

  return async function migrate(islem: Islem): Promise<void> {
    const { gecis } = core.api;
    if (!gecis || core.locked || running) return;
    running = true;
    const outcome = await certain({
      send: () => gecis(islem),
      read: core.api.durum,
      holds: ({ kural }) => Boolean(kural) === (islem === 'yap'),
    });
    if (outcome.kind === 'done') await finish(islem);
    else if (outcome.kind === 'refused') bildir('Olmadı', messageOf(outcome.error, 'Geçiş yapılamadı'));
    else bildir('Geçiş', `Sunucudan yanıt alınamadı; işlem yapılmış olabilir. ${CATCHES_UP}`);
    running = false;
  };
}
