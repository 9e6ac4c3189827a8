// The has change threshold is saved the moment it is picked, apart from the draft.

import { ApiHata, yanitBelirsizMi } from '@/core/api/client';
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
    try {
      const esikOrani = (await hasEsik(oran)).oran ?? oran;
      status.amend((kept) => ({ ...kept, kaynak: { ...kept.kaynak, esikOrani } }));
      return 'gonderildi';
    } catch (error) {
      if (error instanceof ApiHata && error.durum > 0 && !yanitBelirsizMi(error))
        bildir('Değişim eşiği değişmedi', messageOf(error, 'Değişim eşiği kaydedilemedi'));
      else bildir('Değişim eşiği', ESIK_YANITSIZ);
      return 'hata';
    } finally {
      await status.tazele();
      core.set({ esikBekleyen: null });
    }
  }

  return { esikCipli, esikSec };
}
