import { gecerliTarih } from '@/core/base/clock';
import { positiveNumber } from '@/core/base/readers';
import { DOVIZ_ESKI_NOTU } from '@/core/rates/document';
import { kurTL } from '@/core/rates/format';
import { formatTL } from '@/core/text/numbers';
import { fiyatNiteleyici, paylasimZamani, tarihliZaman, type YayinEtiketi } from '@/core/text/times';
import type { PaylasimAni } from '../kit/use-share-moment';
import { binlikYaz, miktarYazisi, tutarOku } from '../numbers';
import { dovizMiktarYazi, dovizVarlikMi, type Urunler } from '../valuation';
import type { AlimCevabi, AlimSatiri, AlimSorusu, SeciliVarlik } from './rules';

export const KUR_YOK = 'Kur şu an alınamadı; liraya çevrilemiyor.';
export const DOVIZ_NOTU = 'Döviz, Döviz sekmesindeki kurla çevrildi; banka/büro kuru farklı olabilir.';

export const satirYazilari = ({ kod, miktar, birim }: AlimSatiri) =>
  dovizVarlikMi(kod)
    ? { miktar: binlikYaz(miktar, 2), birim: kurTL(birim) }
    : { miktar: miktarYazisi(miktar), birim: formatTL(birim) };

/** Under what a holding fetches. */
export function degerSatiri({ tur, alis }: SeciliVarlik): string {
  if (tur === 'birikim') return 'Birikimim · alış fiyatıyla';
  return tur === 'altin' ? `alış fiyatıyla · birim ${formatTL(alis)}` : `alış kuruyla · birim ${kurTL(alis)}`;
}

/** Why a budget buys no gold. Without prices no sum is too small. */
export function altinYokNotu({ butce, altinlar, dovizler }: AlimCevabi, products: Urunler): string | null {
  if (butce <= 0 || altinlar.length > 0) return null;
  if (!products.some(({ satis }) => positiveNumber(satis) !== null)) return 'Altın fiyatı şu an alınamadı.';
  return dovizler.length > 0
    ? 'Bu tutarla tam bir altın alınamıyor.'
    : 'Bu tutar en ucuz ürünün fiyatının altında — hiçbirinden tam alınamıyor.';
}

export function dipnot(etiket: YayinEtiketi | null): string {
  const fiyat = `${fiyatNiteleyici(etiket) ?? 'ekrandaki güncel'} satış fiyatı${etiket?.zaman ? ` (${etiket.zaman})` : ''}`;
  return `Hesap, ${fiyat} üzerinden yapılır; işçilik ve kuyumcunun kendi fiyatlandırması farklılık gösterebilir. Alım öncesi kuyumcunla teyit et.`;
}

function headline({ mod, tutar, para, miktar }: AlimSorusu, { butce, varlik }: AlimCevabi): string {
  const lira = formatTL(butce);
  if (mod === 'para')
    return para.kod === 'TL' ? `${lira} ile` : `${tutar} ${para.simge} ile (≈ ${lira}, alış kuruyla)`;
  if (!varlik || varlik.tur === 'birikim') return `Birikimim bozdurulursa ≈ ${lira}`;
  const count = tutarOku(miktar);
  const held = dovizMiktarYazi(varlik.kod, count) ?? `${miktarYazisi(count)} ${varlik.birim} ${varlik.ad}`;
  return `${held} bozdurulursa ≈ ${lira}`;
}

function line(satir: AlimSatiri): string {
  const { miktar, birim } = satirYazilari(satir);
  return `${satir.ad}: ${miktar} ${satir.birimAd} (birim ${birim})`;
}

export function alimMetni(
  soru: AlimSorusu,
  cevap: AlimCevabi,
  eski: boolean,
  { etiket, iso, saat, imza }: PaylasimAni,
): string {
  const { altinlar, dovizler, dovizNotu } = cevap;
  const zaman = tarihliZaman(iso, saat);
  const closing = [
    etiket
      ? `${etiket.ad} (${zaman}) ile hesaplandı.`
      : `${gecerliTarih(iso) ? zaman : paylasimZamani()} itibarıyladır.`,
    'Altın fiyatları anlık değişir; bu hesap bilgi amaçlıdır, bağlayıcı değildir.',
    dovizNotu && DOVIZ_NOTU,
    dovizNotu && eski && DOVIZ_ESKI_NOTU,
    imza,
  ];
  const paragraphs = [
    [`Ne Alırım? · ${headline(soru, cevap)}`],
    altinlar.map(line),
    dovizler.length > 0 ? ['Döviz · Gümüş (satış kuruyla)', ...dovizler.map(line)] : [],
    closing.filter(Boolean),
  ];
  return paragraphs
    .filter((lines) => lines.length > 0)
    .map((lines) => lines.join('\n'))
    .join('\n\n');
}
