// The editing state at its start, with the draft that the phone has kept.

import { turkishDayNumber } from '@/core/base/clock';
import { kopya } from '@/core/gold/pricing';
import type { KuralSurumu } from '@/core/gold/replies/parts';
import { fiyatsizFark, kuralEsit } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { kuralBirlestir } from './drafts/merge';
import type { AltinAyarTaslagi } from './drafts/record';
import { asDraft, KEYPAD_CLOSED } from './steps';
import { toparla } from './tidy';
import type { DuzenlemeDurumu } from './types';

const STALE_AFTER_MS = 43_200_000;

/** From another day, or from many hours ago. */
export const isStale = (zaman: number, now: number | undefined) =>
  zaman > 0 &&
  now !== undefined &&
  (now - zaman > STALE_AFTER_MS || turkishDayNumber(now) !== turkishDayNumber(zaman));

function restored(yayin: FiyatKurali, stored: AltinAyarTaslagi | null, now: number | undefined) {
  if (!stored || (stored.ham && fiyatsizFark(stored.taban, stored.taslak, stored.ham))) return null;
  // Over an unchanged list the merge gives the stored draft itself.
  const { kural, cakisan } = kuralBirlestir(stored.taban, stored.taslak, yayin);
  if (kuralEsit(kural, yayin)) return null;
  const eskiTaslak = isStale(stored.zaman, now) ? stored.zaman : null;
  return { taslak: kural, cakisan, onaylar: { ...stored.onaylar }, eskiTaslak };
}

interface Options {
  hamZamani?: string | null;
  kaynakHam?: HasCifti | null;
  simdiMs?: number;
}

export function ilkDurum(
  yayin: FiyatKurali,
  surum: KuralSurumu | null,
  ham: HasCifti,
  saklanan: AltinAyarTaslagi | null = null,
  { hamZamani = null, kaynakHam = null, simdiMs }: Options = {},
): DuzenlemeDurumu {
  return toparla({
    yayin: kopya(yayin),
    taslak: asDraft(yayin),
    surum,
    ham,
    hamZamani,
    kaynakHam,
    canliHam: ham,
    canliHamZamani: hamZamani,
    canliKaynakHam: kaynakHam,
    ...KEYPAD_CLOSED,
    secili: 'ceyrek',
    alan: 'alis',
    yazilan: {},
    sabitAcik: false,
    gozden: false,
    vazgecSor: false,
    bildirim: null,
    onaylar: {},
    eskiTaslak: null,
    cakisan: [],
    gonderiliyor: false,
    denetim: 'yok',
    kayitHata: null,
    gunlukSinir: null,
    serit: null,
    ...restored(yayin, saklanan, simdiMs),
  });
}
