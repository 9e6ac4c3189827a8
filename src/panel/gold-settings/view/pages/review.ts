import { gecerlilik } from '@/core/gold/checks';
import { AD } from '@/core/gold/products';
import { tl } from '@/core/gold/texts';
import type { KarsilastirmaSatiri, KuralHesabi } from '@/core/gold/types';
import { HAS_DEGISTI } from '../../state/answers';
import { duzenHasi, onayAnahtari } from '../../state/derived';
import type { DuzenlemeDurumu } from '../../state/types';
import type { EkranBaglami } from './context';
import { kontroller } from './review-checks';
import { gozdenSatiri } from './review-row';
import { bekleyenHas } from './shared';

export type GozdenVerisi = ReturnType<typeof gozdenVerisi>;

/** The review sheet: the draft beside the published list, its checks, and the button that publishes. */
export function gozdenVerisi(
  st: DuzenlemeDurumu,
  yayinda: KuralHesabi,
  liste: KuralHesabi,
  satirlar: readonly KarsilastirmaSatiri[],
  degisen: number,
  kaynakVar: boolean,
  baglam: EkranBaglami,
) {
  const invalid = gecerlilik(st.taslak, duzenHasi(st));
  const checks = kontroller(st, satirlar, invalid, baglam);
  const blocked = checks.some(({ kalin }) => kalin);
  const toAsk = invalid ? [] : satirlar.filter((row) => row.buyuk && !confirmed(st, row));
  const note = hamNotu(st, liste, baglam);
  return {
    altBaslik: degisen > 0 ? `${degisen} ürün değişiyor · renkli satırlar değişenler` : 'Fiyat değişmiyor',
    kaynakVar,
    kaynakYazi: kaynakVar ? kaynakYazi(st, yayinda, liste) : '',
    odaVar: baglam.odaGoster && Boolean(baglam.oda),
    satirlar: satirlar.map((row) => gozdenSatiri(row, baglam)),
    kontroller: checks,
    ...dugme(st, toAsk, blocked, baglam),
    yayinKapali: blocked || st.gonderiliyor || st.denetim === 'bekliyor',
    sorulacak: toAsk.length > 0,
    // Once the has has moved on, that line is untrue; when it comes back, it is seen and heard anew.
    seritMetin: st.serit === HAS_DEGISTI && note !== '' ? '' : (st.serit ?? ''),
    hamNotu: note,
    yenidenHesaplaVar: note !== '',
  };
}

/** Only the keypad confirms, and 14 Ayar is not on it: a big change of that one always asks. */
const confirmed = ({ onaylar }: DuzenlemeDurumu, { id, d }: KarsilastirmaSatiri) =>
  d.alis !== null && onaylar[id] === onayAnahtari(d);

function dugme(
  st: DuzenlemeDurumu,
  toAsk: readonly KarsilastirmaSatiri[],
  blocked: boolean,
  { mod, piyasaAcik }: EkranBaglami,
) {
  const texts = (dugmeYazi: string, dugmeAlt: string) => ({ dugmeYazi, dugmeAlt });
  const yedek = mod === 'oda';
  if (st.gonderiliyor) return texts(yedek ? 'Kaydediliyor…' : 'Yayına alınıyor…', '');
  if (st.denetim === 'bekliyor' && !blocked) return texts('Denetleniyor…', 'sunucu hesabı karşılaştırılıyor');
  const [first] = toAsk;
  if (first) {
    const who = toAsk.length > 1 ? `${toAsk.length} ürün` : AD[first.id];
    return texts(yedek ? 'Evet, yine de kaydet' : 'Evet, yine de yayına al', `${who} %1’den fazla oynuyor`);
  }
  if (yedek) return texts('Kaydet', 'oda yayında · müşteriye gitmez');
  return texts('Yayına Al', piyasaAcik ? '1 dk içinde herkese' : 'piyasa açılınca herkese');
}

function kaynakYazi({ yayin, taslak }: DuzenlemeDurumu, yayinda: KuralHesabi, liste: KuralHesabi) {
  const move = (side: 'alis' | 'satis') => {
    const [from, to] = [yayinda.has[side], liste.has[side]];
    return `${tl(from)} ${from === to ? '(aynı)' : `→ ${tl(to)}`}`;
  };
  return `Kaynak yuvarlaması ${yayin.kaynakAdim} → ${taslak.kaynakAdim} · has alış ${move('alis')}, has satış ${move('satis')}`;
}

function hamNotu(st: DuzenlemeDurumu, liste: KuralHesabi, { mod }: EkranBaglami) {
  const next = bekleyenHas(st, liste);
  if (!next) return '';
  const moved = `Has bu arada değişti: liste has alış ${tl(liste.has.alis)} / satış ${tl(liste.has.satis)} ile, canlı has şimdi ${tl(next.alis)} / ${tl(next.satis)}.`;
  return mod === 'oda' ? moved : `${moved} Yayında canlı has kullanılır; yeniden hesaplayıp bakın.`;
}
