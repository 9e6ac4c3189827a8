// While the review is open, the server computes the same list, and the two are compared.

import { hesapTablosu } from '@/core/gold/pricing';
import { SIRA } from '@/core/gold/products';
import type { OnizlemeYaniti } from '@/core/gold/replies/saving';
import { kuralTemiz } from '@/core/gold/rule-set';
import type { FiyatKurali, HasCifti } from '@/core/gold/types';
import { duzenHasi } from '../../state/derived';
import type { DuzenlemeEylemi } from '../../state/types';
import type { Core } from './core';

const CHECK_LIMIT_MS = 8000;
const DAILY_LIMIT =
  'Bugün bu üründe en çok %20 değişiklik yapabilirsiniz; daha fazlası için yönetimle görüşün.';
const UNCHECKED = { tur: 'denetim', durum: 'yok' } as const;

function verdict({ tablo, gunlukSinir }: OnizlemeYaniti, kural: FiyatKurali, ham: HasCifti): DuzenlemeEylemi {
  const own = hesapTablosu(kural, ham);
  const same = SIRA.every((id) => tablo[id].alis === own[id].alis && tablo[id].satis === own[id].satis);
  const gunluk = gunlukSinir?.asim.length ? gunlukSinir.metin || DAILY_LIMIT : null;
  return { tur: 'denetim', durum: same ? 'tamam' : 'farkli', gunluk };
}

/** Checks until the returned function is called. */
export function watchReview(core: Core): () => void {
  let checked: { taslak: FiyatKurali; ham: HasCifti } | null = null;
  let cancel = () => {};

  function check(taslak: FiyatKurali, ham: HasCifti) {
    let wanted = true;
    const timer = setTimeout(() => end(UNCHECKED), CHECK_LIMIT_MS);
    cancel = () => {
      wanted = false;
      clearTimeout(timer);
    };
    function end(action: DuzenlemeEylemi) {
      if (!wanted) return;
      cancel();
      core.dispatch(action);
    }

    core.dispatch({ tur: 'denetim', durum: 'bekliyor' });
    const kural = kuralTemiz(taslak);
    core.api.onizle({ kural, ham }).then(
      (reply) => end(verdict(reply, kural, ham)),
      () => end(UNCHECKED),
    );
  }

  const stop = core.store.subscribe(() => {
    const { st } = core.get();
    const shown = st?.gozden ? { taslak: st.taslak, ham: duzenHasi(st) } : null;
    if (shown?.taslak === checked?.taslak && shown?.ham === checked?.ham) return;
    checked = shown;
    cancel();
    if (shown) check(shown.taslak, shown.ham);
  });
  return () => {
    stop();
    cancel();
  };
}
