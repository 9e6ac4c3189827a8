// What the server's answers do to the editing. None of them costs the user a change of his own.

import { kendi } from '@/core/base/readers';
import { buyukler } from '@/core/gold/checks';
import { bagliMi, kopya } from '@/core/gold/pricing';
import { AD, MILYEMLI } from '@/core/gold/products';
import type { KuralSurumu } from '@/core/gold/replies/parts';
import { kuralEsit } from '@/core/gold/rule-set';
import type { FiyatKurali } from '@/core/gold/types';
import { duzenHasi, taslakTemiz } from './derived';
import { kuralBirlestir } from './drafts/merge';
import { buyOf, discard, withBuy } from './steps';
import type { Bildirim, DurumGeldi, DuzenlemeDurumu } from './types';

export const LISTE_DEGISTI =
  'Liste bu arada değişti (ör. odaya eşitleme). Değişiklikleriniz korundu; yeniden bakın.';

export const HAS_DEGISTI =
  'Has bu arada değişti; liste güncel has fiyatıyla yeniden hesaplandı. Yeniden bakın.';

/** With another published step the chamber rounds the has afresh, from the source. So do we until its has comes. */
function withRules(st: DuzenlemeDurumu, kural: FiyatKurali, surum: KuralSurumu | null): DuzenlemeDurumu {
  const next = { ...st, yayin: kopya(kural), surum };
  if (kural.kaynakAdim === st.yayin.kaynakAdim) return next;
  return { ...next, ham: st.kaynakHam ?? st.ham, canliHam: st.canliKaynakHam ?? st.canliHam };
}

/** The draft carried over to a new published list, with the conflicts of this step alone. */
function rebase(st: DuzenlemeDurumu, kural: FiyatKurali, surum: KuralSurumu | null): DuzenlemeDurumu {
  const merged = kuralBirlestir(st.yayin, st.taslak, kural);
  const next = { ...withRules(st, kural, surum), taslak: merged.kural, cakisan: merged.cakisan };
  const before = duzenHasi(st);
  // The other side may have changed what a buy is made of: what the user has set is the price.
  for (const id of MILYEMLI) {
    if (st.taslak.u[id].milyem === st.yayin.u[id].milyem || bagliMi(next.taslak, id)) continue;
    const alis = buyOf(st.taslak, id, before);
    if (buyOf(next.taslak, id, duzenHasi(next)) === alis) continue;
    next.taslak = withBuy(next, next.taslak, id, alis);
    const { milyem, adim, taban } = next.taslak.u[id];
    if (next.yazilan[id]) next.yazilan = { ...next.yazilan, [id]: { alis, milyem, adim, taban } };
  }
  return next;
}

function withList(st: DuzenlemeDurumu, kural: FiyatKurali, surum: KuralSurumu | null): DuzenlemeDurumu {
  if (surum === st.surum && kuralEsit(kural, st.yayin))
    return kural.guncelleme?.id === st.yayin.guncelleme?.id ? st : { ...st, yayin: kopya(kural) };

  const next = rebase(st, kural, surum);
  if (st.gozden && !taslakTemiz(next)) next.serit = LISTE_DEGISTI;
  // Only the newest save can be undone.
  const bildirim = st.bildirim?.geriAl ? { ...st.bildirim, geriAl: false } : st.bildirim;
  return taslakTemiz(next)
    ? { ...next, bildirim, cakisan: [], onaylar: {} }
    : { ...next, bildirim, cakisan: [...new Set([...st.cakisan, ...next.cakisan])] };
}

export function statusCame(st: DuzenlemeDurumu, status: DurumGeldi): DuzenlemeDurumu {
  const list = withList(st, status.kural, status.surum);
  const next = { ...list, eskiTaslak: list.eskiTaslak ?? status.eskiTaslak ?? null };
  if (!status.ham) return next;
  return {
    ...next,
    canliHam: status.ham,
    canliHamZamani: status.hamZamani ?? null,
    canliKaynakHam: status.kaynakHam ?? null,
  };
}

export const saved = (
  st: DuzenlemeDurumu,
  kural: FiyatKurali,
  surum: KuralSurumu | null,
  bildirim: Bildirim,
): DuzenlemeDurumu => ({
  ...discard(withRules(st, kural, surum)),
  bildirim,
  gozden: false,
  gonderiliyor: false,
  kayitHata: null,
  gunlukSinir: null,
  serit: null,
  denetim: 'yok',
});

export const undone = (
  st: DuzenlemeDurumu,
  kural: FiyatKurali,
  surum: KuralSurumu | null,
): DuzenlemeDurumu => ({
  ...rebase(st, kural, surum),
  onaylar: {},
  gonderiliyor: false,
  bildirim: { metin: 'Geri alındı · önceki liste geçerli', geriAl: false },
});

/** The server wants these products confirmed again. */
export function confirmationsWithdrawn(st: DuzenlemeDurumu, urunler: readonly string[]): DuzenlemeDurumu {
  const onaylar = Object.fromEntries(Object.entries(st.onaylar).filter(([id]) => !urunler.includes(id)));
  const next = { ...st, onaylar, gonderiliyor: false };

  // What is no big change here was judged at another has, and the review would never ask about it.
  const big: readonly string[] = buyukler(st.yayin, st.taslak, duzenHasi(st));
  const names = urunler.filter((id) => !big.includes(id)).map((id) => kendi(AD, id) ?? id);
  if (names.length === 0) return next;
  const metin = `${names.join(', ')} güncel has fiyatına göre yayındakinden %1’den fazla oynuyor. Has bu arada değişti: “Güncel has fiyatıyla yeniden hesapla”ya dokunup yeniden bakın.`;
  return { ...next, kayitHata: { metin, yeniHasla: true } };
}
