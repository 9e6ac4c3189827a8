import { cokBuyukler } from '@/core/gold/checks';
import { AD } from '@/core/gold/products';
import { kuyumcuYuvarlaHatasi } from '@/core/gold/rounding-steps';
import type { FiyatTablosu, KarsilastirmaSatiri } from '@/core/gold/types';
import { duzenHasi } from '../../state/derived';
import type { DuzenlemeDurumu } from '../../state/types';
import type { EkranBaglami } from './context';

export interface GozdenKontrolu {
  tamam: boolean;
  uyari: boolean;
  bilgi: boolean;
  yazi: string;
  /** The line forbids publishing. */
  kalin: boolean;
}

const line = (kind: 'tamam' | 'uyari' | 'bilgi' | 'engel', yazi: string): GozdenKontrolu => ({
  tamam: kind === 'tamam',
  uyari: kind === 'uyari' || kind === 'engel',
  bilgi: kind === 'bilgi',
  yazi,
  kalin: kind === 'engel',
});

const names = (rows: readonly KarsilastirmaSatiri[]) => rows.map(({ id }) => AD[id]).join(', ');

/** The review's checks from top to bottom. `invalid` is the price rules' message about the draft. */
export function kontroller(
  st: DuzenlemeDurumu,
  satirlar: readonly KarsilastirmaSatiri[],
  invalid: string | null,
  baglam: EkranBaglami,
): GozdenKontrolu[] {
  const big = satirlar.filter(({ buyuk }) => buyuk);
  return [
    ...engeller(st, baglam).map((yazi) => line('engel', yazi)),
    fiyatKontrolu(st, invalid),
    big.length > 0
      ? line('uyari', `${names(big)}: yayındakinden %1’den fazla oynuyor. Kırmızı satırlara bakın.`)
      : line('tamam', 'Hiçbir fiyat yayındakinden %1’den fazla oynamıyor.'),
    ...(baglam.odaGoster && baglam.oda ? [odaKontrolu(satirlar, baglam.oda)] : []),
    line('bilgi', yayinBilgisi(baglam)),
  ];
}

/** A refused save often repeats what is already known: each text shows once. */
function engeller(st: DuzenlemeDurumu, { rol }: EkranBaglami): string[] {
  const texts = new Set([
    st.denetim === 'farkli' ? 'Sunucu hesabı farklı çıktı; ekranı yenileyin.' : null,
    st.kayitHata?.metin,
    rol === 'kuyumcu' ? kuyumcuYuvarlaHatasi(st.yayin, st.taslak) : null,
    st.gunlukSinir || null,
  ]);
  return [...texts].filter((text) => typeof text === 'string');
}

function fiyatKontrolu(st: DuzenlemeDurumu, invalid: string | null) {
  if (invalid) return line('engel', `${invalid}. Düzeltmeden kaydedilemez.`);
  const [first] = cokBuyukler(st.yayin, st.taslak, duzenHasi(st));
  return first
    ? line('engel', `${AD[first]}: fiyat tek seferde %20’den fazla değişiyor. Düzeltmeden kaydedilemez.`)
    : line('tamam', 'Her üründe satış alıştan büyük; boş ya da sıfır fiyat yok.');
}

function odaKontrolu(satirlar: readonly KarsilastirmaSatiri[], oda: FiyatTablosu) {
  const different = satirlar.filter(({ id, d }) => {
    const theirs = oda[id];
    return theirs && ((d.alis !== null && d.alis !== theirs.alis) || d.satis !== theirs.satis);
  });
  return different.length > 0
    ? line(
        'bilgi',
        `Odadan farklı: ${names(different)}. Saatlik eşitleme milyemleri odaya çeker; fark ve yuvarlama kalır.`,
      )
    : line('tamam', 'Bütün fiyatlar odayla aynı.');
}

function yayinBilgisi({ mod, piyasaAcik }: EkranBaglami) {
  if (mod === 'oda') return 'Oda yayında: bu liste yedeğe yazılır, müşteri odanın fiyatını görür.';
  const source = mod === 'manuel' ? 'Manuel fiyat yayında' : 'Kendi kaynağımız yayında';
  const when = piyasaAcik ? '1 dk içinde' : 'piyasa açılınca';
  return `${source}: ${when} herkes bu listeyi görür. 10 dk içinde geri alınabilir.`;
}
