import { bagliMi } from '@/core/gold/pricing';
import { AD } from '@/core/gold/products';
import { milyemYaz, tabanAd, tl } from '@/core/gold/texts';
import type { KarsilastirmaSatiri, KuralHesabi, UrunId } from '@/core/gold/types';
import type { DuzenlemeDurumu } from '../../state/types';
import { basili } from './context';
import { alisHesabi, alisSatis, bagi } from './shared';

export type AyrintiVerisi = ReturnType<typeof ayrintiVerisi>;

const TABANLAR = [
  { t: 'alis', ad: 'Has alış' },
  { t: 'satis', ad: 'Has satış' },
] as const;

/** The detail sheet of the product on the keypad. */
export function ayrintiVerisi(
  st: DuzenlemeDurumu,
  liste: KuralHesabi,
  satirlar: Record<UrunId, KarsilastirmaSatiri>,
) {
  const id = st.secili;
  const kural = st.taslak.u[id];
  const yayin = st.yayin.u[id];
  const bag = bagi(id);
  const bagli = bagliMi(st.taslak, id);
  const yayinKurali = bagliMi(st.yayin, id)
    ? 'bağlı'
    : `milyem ${milyemYaz(yayin.milyem)} · yuvarla ${yayin.adim} · taban ${tabanAd(yayin.taban)}`;
  return {
    baslik: `${AD[id]} · ayrıntı`,
    tabanSecenekleri: TABANLAR.map(({ t, ad }) => ({
      t,
      ad,
      deger: tl(liste.has[t]),
      basili: basili(kural.taban === t),
    })),
    tabanSonuc: bagli ? '' : `Alış = ${alisHesabi(kural.taban, kural.milyem, liste.r[id])}`,
    yayindakiMetin: `${alisSatis(satirlar[id].y)} · ${yayinKurali}`,
    ayri: bag !== null && !bagli,
    tekrarBaglaMetin: bag ? `Tekrar bağla · ${AD[bag.kaynak]} × ${bag.kat}` : '',
    urunDegisti: satirlar[id].degisti,
  };
}
