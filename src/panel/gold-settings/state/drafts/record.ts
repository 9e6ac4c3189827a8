// The unsaved draft in the form in which the phone keeps it.

import { parseJson, positiveNumber, readRecord, sayiOku } from '@/core/base/readers';
import type { KuralSurumu } from '@/core/gold/replies/parts';
import { kuralBicimliMi, kuralTemiz } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { taslakGorunurTemiz } from '../derived';
import type { DuzenlemeDurumu, Onaylar } from '../types';

export interface AltinAyarTaslagi {
  v: 1;
  surum: KuralSurumu | null;
  /** The published rules that the draft started from. */
  taban: FiyatKurali;
  taslak: FiyatKurali;
  onaylar: Onaylar;
  /** Read, but never written. */
  ham: HasCifti | null;
  zaman: number;
}

/** Null when there is nothing to keep. */
export function saklanacak(st: DuzenlemeDurumu, zaman: number): AltinAyarTaslagi | null {
  if (taslakGorunurTemiz(st)) return null;
  return {
    v: 1,
    surum: st.surum,
    taban: kuralTemiz(st.yayin),
    taslak: kuralTemiz(st.taslak),
    onaylar: st.onaylar,
    ham: null,
    // Being looked at makes an old draft no younger.
    zaman: st.eskiTaslak ?? zaman,
  };
}

function isHas(value: unknown): value is HasCifti {
  const { alis, satis } = readRecord(value);
  return positiveNumber(alis) !== null && positiveNumber(satis) !== null;
}

export function saklananCoz(text: string | null | undefined): AltinAyarTaslagi | null {
  const { v, surum, taban, taslak, onaylar, ham, zaman } = readRecord(parseJson(text));
  if (v !== 1 || !kuralBicimliMi(taban) || !kuralBicimliMi(taslak)) return null;
  if (ham !== null && !isHas(ham)) return null;
  return {
    v,
    surum: typeof surum === 'string' ? surum : null,
    taban,
    taslak,
    onaylar: Object.fromEntries(
      Object.entries(readRecord(onaylar)).filter(([, value]) => typeof value === 'string'),
    ),
    ham,
    zaman: sayiOku(zaman) ?? 0,
  };
}
