// The has change threshold is saved the moment it is picked, apart from the draft.

import { certain } from '@/core/api/certain';
import { finiteNumber } from '@/core/base/readers';
import { HAS_ESIK_ORANLARI } from '@/core/gold/products';
import { bildir } from '@/panel/kit/dialogs';
import { type Core, messageOf } from './core';
import type { Status } from './status';

export const ESIK_YANITSIZ =
  'Sunucudan yanıt alınamadı; seçim kaydedilmiş olabilir. Ekran sunucuya ulaşınca geçerli değeri gösterir.';

export const esikOraniMi = (x: unknown): x is number => HAS_ESIK_ORANLARI.includes(x as number);

export type EsikSonucu = 'atlandi' | 'gonderildi' | 'hata';

export function createThreshold(core: Core, status: Status) {
  const esikCipli = core.rol === 'super' && !core.locked && core.api.hasEsik !== undefined;

  async function esikSec(oran: number): Promise<EsikSonucu> {
    const { durum, esikBekleyen } = core.get();
    const simdiki = finiteNumber(durum?.kaynak?.esikOrani);
    const { hasEsik } = core.api;
    if (!esikCipli || !hasEsik || esikBekleyen !== null) return 'atlandi';
    if (!esikOraniMi(oran) || simdiki === null || simdiki === oran) return 'atlandi';

    core.set({ esikBekleyen: oran });
    const outcome = await certain({
      send: () => hasEsik(oran),
      read: status.reload,
      holds: ({ kaynak }) => kaynak?.esikOrani === oran,
    });
    if (outcome.kind === 'done') {
      const esikOrani = outcome.reply?.oran ?? oran;
      status.amend((kept) => ({ ...kept, kaynak: { ...kept.kaynak, esikOrani } }));
    } else if (outcome.kind === 'refused')
      bildir('Değişim eşiği değişmedi', messageOf(outcome.error, 'Değişim eşiği kaydedilemedi'));
    else bildir('Değişim eşiği', ESIK_YANITSIZ);
    if (!outcome.now) await status.tazele();
    core.set({ esikBekleyen: null });
    return outcome.kind === 'done' ? 'gonderildi' : 'hata';
  }

  return { esikCipli, esikSec };
}
