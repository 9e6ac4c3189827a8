// What the view models need to know of the server's status.

import { odaSutunu } from '@/core/gold/chamber-column';
import { type AltinAyarDurumu, hemenYayinlanir } from '@/core/gold/replies/status';
import { kuralBicimliMi } from '@/core/gold/rule-set';
import { saatYaz } from '@/core/gold/texts';
import type { DuzenlemeDurumu, Rol } from '../state/types';
import type { EkranBaglami } from '../view/pages/context';
import { usableRules } from './session/status';

/** A status that is older says nothing of the live has. */
export const LIVE_MS = 180_000;

export function ekranBaglami(
  durum: AltinAyarDurumu,
  st: DuzenlemeDurumu,
  rol: Rol,
  simdiMs: number,
  isOld = false,
): EkranBaglami {
  const oda = odaSutunu(durum, st.ham, st.yayin.kaynakAdim);
  return {
    oda,
    odaGoster: durum.mod === 'oda' && durum.oda?.var === true && oda !== null,
    mod: durum.mod,
    piyasaAcik: hemenYayinlanir(durum),
    esitleme: saatYaz(durum.sonEsitleme, simdiMs) || null,
    hamSaat: saatYaz(st.hamZamani, simdiMs) || null,
    hamTaze: durum.kaynak?.hamTaze !== false && !isOld,
    simdiMs,
    rol,
  };
}

/** What customers get while the stored rules give no sound list, or null. */
export const kuralHatasiMetni = ({ kuralHatasi }: AltinAyarDurumu): string | null =>
  kuralHatasi ? `Kayıtlı kural geçersiz: ${kuralHatasi}. Yayın eski kurallarla sürüyor.` : null;

/** Why the rules can't be edited, or null. */
export function duzenlemeEngeli(durum: AltinAyarDurumu): string | null {
  const { kural, kuralHatasi, kaynak } = durum;
  if (kuralHatasi && !usableRules(durum)) return kuralHatasiMetni(durum);
  if (kural && !kuralBicimliMi(kural)) return 'Kayıtlı kural okunamadı; uygulamayı güncelleyin.';
  return kaynak?.ham ? null : 'Kaynak fiyatı okunamıyor; ayar yapılamaz.';
}
