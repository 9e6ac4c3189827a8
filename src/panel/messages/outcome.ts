// What the cards say when an action ends, above all when nobody knows whether the server acted.

import type { Outcome } from '@/core/api/certain';
import { bildir } from '@/panel/kit/dialogs';
import { hataMesaji } from '@/panel/kit/errors';

export interface Sonuc {
  ok: boolean;
  metin: string;
}

export const basarili = (metin: string): Sonuc => ({ ok: true, metin });
export const basarisiz = (metin: string): Sonuc => ({ ok: false, metin });

export const islemBelirsiz = (listeYenilendi: boolean): string =>
  `Sunucudan yanıt gelmedi; işlem yapılmış olabilir.${
    listeYenilendi ? ' Liste yenilendi — yeniden basmadan önce aşağıya bak.' : ''
  }`;

export const duyuruBelirsiz = (listeYenilendi: boolean): string =>
  `Sunucudan yanıt gelmedi; duyuru kaydedilmiş olabilir.${
    listeYenilendi
      ? ' Aşağıdaki liste yenilendi: duyuru orada görünüyorsa yeniden basma; görünmüyorsa birazdan tekrar dene.'
      : ''
  }`;

export const BILDIRIM_BELIRSIZ =
  'Bildirim için sunucudan yanıt gelmedi; telefonlara gitmiş olabilir. Bir telefondan bakmadan yeniden gönderme — iki kez gider.';

/** Why a write isn't known to be in force; null when it is. `renewed`: a list below shows what stands. */
export const whyNot = (outcome: Outcome<unknown, unknown>, renewed = false): string | null =>
  outcome.kind === 'done'
    ? null
    : outcome.kind === 'refused'
      ? hataMesaji(outcome.error)
      : islemBelirsiz(renewed);

/** Whether a write is in force. If it isn't, or nobody knows, the user is told. */
export function inForce(outcome: Outcome<unknown, unknown>, renewed = false): boolean {
  const reason = whyNot(outcome, renewed);
  if (reason !== null) bildir('Olmadı', reason);
  return reason === null;
}
