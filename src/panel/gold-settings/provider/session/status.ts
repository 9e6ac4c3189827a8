// Reads the server's status, and lets no late answer put an older one back.

import { ApiHata } from '@/core/api/client';
import { steadyNow } from '@/core/base/steady-clock';
import { gecerlilik } from '@/core/gold/checks';
import { hesapHasi } from '@/core/gold/has';
import type { AltinAyarDurumu } from '@/core/gold/replies/status';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import type { FiyatKurali } from '@/core/gold/types';
import { ilkDurum } from '../../state/initial';
import type { Rol } from '../../state/types';
import { type Core, messageOf } from './core';
import type { DraftKeeper } from './draft-keeper';

/** Focus and the return to the app often come together. */
const REFRESH_GAP_MS = 3000;

const UNSUPPORTED: Record<Rol, string> = {
  super: 'Sunucu bu ekranı henüz desteklemiyor. Kaynak geçişi aşağıdan yapılabilir.',
  kuyumcu: 'Altın fiyat ayarı sunucuda henüz açılmadı; yönetim açınca bu ekran çalışır.',
};

export const SOURCE_CHANGED = 'Yayındaki kaynak bu arada değişti.';

/**
 * The published rules, if the server prices by them and this app can read them. Rules whose prices have turned over with the
 * has can be mended here, and nowhere else.
 */
export function usableRules({ kural, kuralHatasi, kaynak, mod }: AltinAyarDurumu): FiyatKurali | null {
  if (!kuralBicimliMi(kural)) return null;
  const ham = hesapHasi(kaynak, mod);
  return !kuralHatasi || (ham && gecerlilik(kural, ham)) ? kural : null;
}

function forEditing(durum: AltinAyarDurumu | null) {
  const kural = durum && usableRules(durum);
  if (!kural) return null;
  return {
    kural,
    surum: durum._surum ?? null,
    ham: hesapHasi(durum.kaynak, durum.mod),
    hamZamani: durum.kaynak?.hamZamani ?? null,
    kaynakHam: durum.kaynak?.ham ?? null,
  };
}

export function createStatus(core: Core, drafts: DraftKeeper) {
  /** Reads are numbered as they are asked for. The answers of those before `oldestWanted` are dropped. */
  let asked = 0;
  let oldestWanted = 0;
  let applied = 0;
  let lastRefresh = Number.NEGATIVE_INFINITY;
  let lastMod: AltinAyarDurumu['mod'];

  /** Something is being written: what was asked before may show the world without it. */
  function outdate() {
    oldestWanted = asked + 1;
  }

  function keep(durum: AltinAyarDurumu) {
    core.set({ durum, yukHata: null });
    // A save's notice and its undo belong to the source that was on air.
    if (lastMod && durum.mod && durum.mod !== lastMod) core.dispatch({ tur: 'bildirimKapat' });
    lastMod = durum.mod ?? lastMod;
  }

  /** The open review goes on at the has of the source that is on air now, and says so. */
  function underAnotherSource({ ham, hamZamani, kaynakHam }: NonNullable<ReturnType<typeof forEditing>>) {
    if (ham) core.dispatch({ tur: 'hamGuncelle', ham, zaman: hamZamani, kaynakHam });
    core.dispatch({ tur: 'serit', metin: `${SOURCE_CHANGED} Değişiklikleriniz korundu.` });
  }

  async function apply(durum: AltinAyarDurumu) {
    const switched = durum.mod !== undefined && lastMod !== undefined && durum.mod !== lastMod;
    keep(durum);
    core.set({ durumZamani: Date.now(), ulasilamiyor: false });
    if (!durum.kural) return core.dispatch({ tur: 'kur', st: null });
    const list = forEditing(durum);
    if (!list) return;
    if (core.get().st) {
      core.dispatch({ tur: 'durumGeldi', ...list, eskiTaslak: drafts.oldSince() });
      if (switched && core.get().st?.gozden) underAnotherSource(list);
      return;
    }
    if (!list.ham) return;

    await drafts.ready();
    // Another status may have come while the draft was read.
    const latest = forEditing(core.get().durum);
    if (core.get().st || !latest?.ham) return;
    const { kural, surum, ham, hamZamani, kaynakHam } = latest;
    const options = { hamZamani, kaynakHam, simdiMs: Date.now() };
    core.dispatch({ tur: 'kur', st: ilkDurum(kural, surum, ham, drafts.take(), options) });
  }

  /** Gives the newest status known at its answer. */
  async function read(turn = ++asked): Promise<AltinAyarDurumu> {
    const durum = await core.api.durum();
    if (turn < applied) return core.get().durum ?? durum;
    if (turn >= oldestWanted) {
      applied = turn;
      await apply(durum);
    }
    return durum;
  }

  async function tazele(): Promise<void> {
    const turn = ++asked;
    lastRefresh = steadyNow();
    try {
      await read(turn);
    } catch (error) {
      if (turn < oldestWanted || turn < applied) return;
      core.set({ ulasilamiyor: true });
      if (error instanceof ApiHata && error.durum === 404 && !error.code)
        core.set({ yukHata: { metin: UNSUPPORTED[core.rol], destekYok: true } });
      else if (!core.get().durum)
        core.set({ yukHata: { metin: messageOf(error, 'Fiyat ayarı okunamadı'), destekYok: false } });
    }
  }

  return {
    outdate,
    tazele,
    read: () => read(),

    /** Overrules every read under way. Unlike a refresh, it throws. */
    reload() {
      outdate();
      return read();
    },

    /** Writes what an answer has told into the kept status. */
    amend(change: (durum: AltinAyarDurumu) => AltinAyarDurumu) {
      outdate();
      const { durum } = core.get();
      if (durum) keep(change(durum));
    },

    /** The tool has come into sight. */
    async look(): Promise<void> {
      if (core.get().firstLoad === 'due') {
        core.set({ firstLoad: 'running' });
        await tazele();
        core.set({ firstLoad: 'done' });
      } else if (steadyNow() - lastRefresh > REFRESH_GAP_MS) await tazele();
    },
  };
}

export type Status = ReturnType<typeof createStatus>;
