import { quietly } from '@/core/base/async';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import type { KaynakModu, KuralSurumu } from '@/core/gold/replies/parts';
import type { FiyatKurali } from '@/core/gold/types';
import { bildir } from '@/panel/kit/dialogs';
import { outcomeUnknown } from '../api';
import { type Core, messageOf } from './core';
import { type Status, usableRules } from './status';

const FAILED = 'Geri alınamadı';
const UNTRACED =
  'Sunucudan yanıt alınamadı; değişiklik geri alınmış olabilir. Ekran sunucuya ulaşınca geçerli listeyi gösterir.';

/** Only the newest change of the rules can be undone, so its undo is the next change after it. */
function wasUndone(newestFirst: AltinAyarGecmisKaydi[], id: string): boolean {
  const changes = newestFirst.filter(({ tur }) => tur !== 'kaynak');
  return changes[changes.findIndex((record) => record.id === id) - 1]?.tur === 'geri-al';
}

export function createUndo(core: Core, status: Status) {
  function finish({ kural, _surum }: { kural: FiyatKurali; _surum: KuralSurumu | null }): true {
    status.amend((kept) => ({ ...kept, kural, _surum }));
    core.dispatch({ tur: 'geriAlBasarili', kural, surum: _surum });
    quietly(status.read());
    return true;
  }

  function giveUp(title: string, text: string): false {
    core.dispatch({ tur: 'gonderim', acik: false });
    core.dispatch({ tur: 'bildirimKapat' });
    bildir(title, text);
    quietly(status.reload());
    return false;
  }

  /** What a lost answer would have said. A new version alone proves nothing: it may be a colleague's. */
  async function trace(id: string) {
    if (!wasUndone((await core.api.gecmis()).kayitlar, id)) return 'not done';
    const durum = await core.api.durum();
    const kural = usableRules(durum);
    return kural && { kural, _surum: durum._surum ?? null };
  }

  async function failed(error: unknown, id: string): Promise<boolean> {
    const outcome = outcomeUnknown(error) ? await trace(id).catch(() => null) : 'not done';
    if (outcome === 'not done') return giveUp(FAILED, messageOf(error, FAILED));
    return outcome ? finish(outcome) : giveUp('Geri alma', UNTRACED);
  }

  /**
   * Takes a record of the history back; without an id, the save that the notice tells of.
   * `askedIn` is the source that the user's question named: under another one the server refuses.
   */
  return async function geriAl(recordId?: string | null, askedIn?: KaynakModu): Promise<boolean> {
    const { st, durum } = core.get();
    const id = recordId ?? st?.bildirim?.id;
    if (!id || !st || st.gonderiliyor || core.locked) return false;

    status.outdate();
    core.dispatch({ tur: 'gonderim', acik: true });
    return core.api
      .geriAl({ id, _surum: st.surum, beklenenMod: askedIn ?? durum?.mod })
      .then(finish, (error) => failed(error, id));
  };
}
