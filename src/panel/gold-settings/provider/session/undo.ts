import { certain } from '@/core/api/certain';
import { quietly } from '@/core/base/async';
import type { AltinAyarGecmisKaydi } from '@/core/gold/replies/history';
import type { KaynakModu, KuralSurumu } from '@/core/gold/replies/parts';
import type { FiyatKurali } from '@/core/gold/types';
import { bildir } from '@/panel/kit/dialogs';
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
    status.amend((kept) => ({ ...kept, kural, _surum, kuralHatasi: null }));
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

  async function listNow() {
    const durum = await core.api.durum().catch(() => null);
    const kural = durum && usableRules(durum);
    return kural && { kural, _surum: durum._surum ?? null };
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
    const outcome = await certain({
      send: () => core.api.geriAl({ id, _surum: st.surum, beklenenMod: askedIn ?? durum?.mod }),
      // A new version alone proves nothing: it may be a colleague's.
      read: () => core.api.gecmis(),
      holds: ({ kayitlar }) => wasUndone(kayitlar, id),
    });
    if (outcome.kind === 'refused') return giveUp(FAILED, messageOf(outcome.error, FAILED));
    const list = outcome.kind === 'done' ? (outcome.reply ?? (await listNow())) : null;
    return list ? finish(list) : giveUp('Geri alma', UNTRACED);
  };
}
