import { quietly } from '@/core/base/async';
import { bildir } from '@/panel/kit/dialogs';
import { type Core, messageOf } from './core';
import type { Status } from './status';

const FAILED = 'Geri alınamadı';

export function createUndo(core: Core, status: Status) {
  /** Takes a record of the history back; without an id, the save that the notice tells of. */
  return async function geriAl(recordId?: string | null): Promise<boolean> {
    const { st, durum } = core.get();
    const id = recordId ?? st?.bildirim?.id;
    if (!id || !st || st.gonderiliyor || core.locked) return false;

    status.outdate();
    core.dispatch({ tur: 'gonderim', acik: true });
    try {
      const { kural, _surum } = await core.api.geriAl({ id, _surum: st.surum, beklenenMod: durum?.mod });
      status.amend((kept) => ({ ...kept, kural, _surum }));
      core.dispatch({ tur: 'geriAlBasarili', kural, surum: _surum });
      quietly(status.read());
      return true;
    } catch (error) {
      core.dispatch({ tur: 'gonderim', acik: false });
      core.dispatch({ tur: 'bildirimKapat' });
      bildir(FAILED, messageOf(error, FAILED));
      quietly(status.reload());
      return false;
    }
  };
}
