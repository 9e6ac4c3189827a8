import { positiveNumber, readRecord, readText } from '@/core/base/readers';
import { SMALL_COINS_FIRST } from '@/core/products';
import { formatTL, miktarBicimle } from '@/core/text/numbers';
import { trBuyuk, trKucuk } from '@/core/text/turkish';
import { binlikYaz, miktarYaz, paraBicimle } from '../numbers';
import { reaches, roundDown } from '../rounding';
import {
  DOVIZ_VARLIK,
  dovizVarlik,
  dovizVarlikMi,
  type Kurlar,
  type Urunler,
  varlikFiyati,
} from '../valuation';

export interface BirikimHedefKaydi {
  /** What it is for; may be empty. */
  ad: string;
  /** A product, a currency, or "TL". */
  kod: string;
  adet: number;
}

export const HEDEF_AD_SINIRI = 30;
const ALTIN_BIRIMLERI = [...SMALL_COINS_FIRST, 'GRAM_24', '22_AYAR', '24_AYAR'];
const DOVIZ_BIRIMLERI = ['USDTRY', 'EURTRY', 'GUMUSTRY'];

export function hedefOku(json: unknown): BirikimHedefKaydi | null {
  const { ad, kod, adet: stored } = readRecord(json);
  const adet = positiveNumber(stored);
  return typeof kod === 'string' && adet !== null ? { ad: readText(ad, HEDEF_AD_SINIRI), kod, adet } : null;
}

export const hedefBirimleri = (products: Urunler): { kod: string; ad: string }[] => [
  ...products
    .filter(({ code }) => ALTIN_BIRIMLERI.includes(code))
    .map(({ code, name }) => ({ kod: code, ad: name })),
  ...DOVIZ_VARLIK.filter(({ kod }) => DOVIZ_BIRIMLERI.includes(kod)),
  { kod: 'TL', ad: 'TL tutarı' },
];

/** Beside the amount field. */
export const birimIsareti = (kod: string, products: Urunler): string =>
  kod === 'TL' ? '₺' : (varlikFiyati(kod, products, null)?.birim ?? 'adet');

/** After a number in a sentence; empty for a product that the board does not carry. */
function birimAdi(kod: string, products: Urunler): string {
  const doviz = dovizVarlik(kod);
  if (doviz) return trKucuk(doviz.ad);
  const urun = products.find(({ code }) => code === kod);
  if (kod === 'GRAM_24') return 'gram altın'; // the server's name for it may hold a number
  return urun ? `${urun.unit === 'gram' ? 'gram ' : ''}${trKucuk(urun.name)}` : '';
}

interface HedefIlerlemesi {
  title: string;
  main: string;
  status: string;
  spoken: string;
  /** From 0 to 1; null without a price for the unit or for what is held. */
  share: number | null;
  reached: boolean;
}

/** Units are written with one decimal. */
const SHOWN_STEP = 0.1;

/** The holdings count at what they fetch, the goal at what it costs. */
export function hedefIlerlemesi(
  { ad, kod, adet }: BirikimHedefKaydi,
  deger: number | null,
  products: Urunler,
  kurlar: Kurlar,
): HedefIlerlemesi {
  const lira = kod === 'TL';
  const fiyat = lira ? 1 : (varlikFiyati(kod, products, kurlar)?.satis ?? null);
  const bare = (count: number) => (lira ? formatTL(count) : binlikYaz(count, 1));
  const named = (count: number) => `${bare(count)} ${birimAdi(kod, products)}`.trimEnd();
  const title = ad ? `HEDEF · ${trBuyuk(ad)}` : 'HEDEF';
  const spokenTitle = ad ? `Hedef ${ad}` : 'Hedef';
  if (fiyat === null || deger === null) {
    const missing = `${fiyat === null && dovizVarlikMi(kod) ? 'Kur' : 'Fiyat'} şu an alınamadı`;
    return {
      title,
      main: `— / ${named(adet)}`,
      status: `${missing}; ilerleme gelince görünür.`,
      spoken: `${spokenTitle}: bilinmiyor / ${named(adet)}, ${trKucuk(missing)}`,
      share: null,
      reached: false,
    };
  }
  const biriken = deger / fiyat;
  const reached = reaches(biriken, adet);
  const share = reached ? 1 : biriken / adet;
  const yuzde = Math.min(99, roundDown(share * 100));
  const kalan = adet - biriken;
  // While anything is missing, the figures say so: "20 / 20" would not, nor "0 çeyrek daha".
  const least = lira ? 0 : SHOWN_STEP;
  const main = `${bare(reached ? adet : Math.max(0, Math.min(biriken, adet - least)))} / ${named(adet)}`;
  const rest = `%${yuzde} · ${named(Math.max(kalan, least))} daha${lira ? '' : ` ≈ ${formatTL(kalan * fiyat)}`}`;
  return {
    title,
    main,
    status: reached ? 'Hedefe ulaştın 🎉' : rest,
    spoken: `${spokenTitle}: ${main}, ${reached ? 'hedefe ulaştın' : `yüzde ${yuzde}`}`,
    share,
    reached,
  };
}

/** The editor's fields, as typed. */
export interface HedefTaslagi {
  ad: string;
  kod: string;
  miktar: string;
}

export function hedefTaslagi(hedef: BirikimHedefKaydi | null): HedefTaslagi {
  if (!hedef) return { ad: '', kod: 'CEYREK', miktar: '20' };
  const { ad, kod, adet } = hedef;
  return { ad, kod, miktar: kod === 'TL' ? binlikYaz(adet, 0) : miktarYaz(adet) };
}

/** Twenty coins are not twenty lira: the amount goes when the choice crosses between the two. */
export const birimSec = (draft: HedefTaslagi, kod: string): HedefTaslagi => ({
  ...draft,
  kod,
  miktar: (kod === 'TL') === (draft.kod === 'TL') ? draft.miktar : '',
});

export const hedefMiktariBicimle = (kod: string, text: string): string =>
  kod === 'TL' ? paraBicimle(text) : miktarBicimle(text, 7);

/** Null while the amount, as a whole, is no number above 0. */
export function taslaktanHedef({ ad, kod, miktar }: HedefTaslagi): BirikimHedefKaydi | null {
  const adet = positiveNumber(Number(kod === 'TL' ? miktar.replace(/\./g, '') : miktar.replace(',', '.')));
  return adet === null ? null : { ad: ad.trim().slice(0, HEDEF_AD_SINIRI), kod, adet };
}
