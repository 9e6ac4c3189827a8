// Switching between live and manual pricing: what a switch starts from, and how its end is told.

import { positiveNumber } from '@/core/base/readers';
import { elleDenetle, hamSaglam } from '@/core/rates/manual';
import type { DovizFarkKaydi, DovizKipi } from '@/core/rates/record';
import { ayniKur, ciftYaz, type KurCifti, type KurYaDaYok, yayinKuru } from '@/core/rates/spreads';
import { withoutStop } from '@/core/text/joined';
import { trKucuk } from '@/core/text/turkish';
import { gorunenKodlar, uzunAd } from '../checks';
import { bazYap, type ElleMetinleri, elleDegeri, type Kod } from '../draft';

/** One currency's switch, while its dialog is open. `dolgu` is what the boxes were filled with. */
export interface KipGecisi {
  k: Kod;
  kip: DovizKipi;
  elle: ElleMetinleri;
  dolgu: KurCifti | null;
}

export interface TopluKipAdimi {
  k: Kod;
  elle: KurCifti | null;
  /** Why it is skipped. */
  engel: string | null;
}

export interface TopluKipSonucu {
  gecen: Kod[];
  /** Those of `gecen` that are manual without a value. */
  degersiz: Kod[];
  kalan: { k: Kod; neden: string }[];
  /** Its answer was lost. */
  belirsiz: { k: Kod; neden: string } | null;
  denenmeyen: Kod[];
  durdu?: string;
}

export const yayinDoldurmaDegeri = (yayin: KurYaDaYok): KurCifti | null =>
  positiveNumber(yayin?.alis) && positiveNumber(yayin?.satis) ? elleDegeri(yayin) : null;

/** A value left as it was filled in is not sent: the server takes the rate of that moment. */
export const kipIstegiElleDegeri = (yazilan: KurYaDaYok, dolgu: KurYaDaYok): KurCifti | undefined =>
  yazilan && !ayniKur(yazilan, dolgu) ? yazilan : undefined;

export function topluKipPlani(
  hedef: DovizKipi,
  kodlar: readonly Kod[],
  kipler: Partial<Record<Kod, string>>,
  yayinda: DovizFarkKaydi['yayinda'],
  hamlar: DovizFarkKaydi['ham'],
): TopluKipAdimi[] {
  const step = (k: Kod): TopluKipAdimi => {
    const ham = hamlar?.[k];
    if (hedef === 'canli') {
      const engel = hamSaglam(ham)
        ? null
        : `piyasa verisi şu an ${ham ? 'tutarsız' : 'yok'}; canlıya alınamaz`;
      return { k, elle: null, engel };
    }
    const elle = yayinDoldurmaDegeri(yayinda[k]);
    const ret = elle && elleDenetle(elle, null, ham).ret;
    if (!ret) return { k, elle, engel: null };
    const engel = `yayındaki değer elle fiyat olarak yazılamıyor (${trKucuk(withoutStop(ret))}); tek başına elleye alıp fiyatı girin`;
    return { k, elle: null, engel };
  };
  return kodlar.filter((k) => (kipler[k] === 'elle') !== (hedef === 'elle')).map(step);
}

export const topluPlan = (hedef: DovizKipi, kayit: DovizFarkKaydi) =>
  topluKipPlani(hedef, gorunenKodlar(kayit), bazYap(kayit).kip, kayit.yayinda, kayit.ham);

/** What a currency would be published at, live, with its stored spread and step. */
export const canliOnizleme = (kayit: DovizFarkKaydi, kod: Kod, ham: KurCifti): KurCifti =>
  yayinKuru(ham, kayit.fark[kod], kayit.yuvarla?.[kod] ?? 0).kur;

export function topluKipOzeti(
  hedef: DovizKipi,
  { gecen, degersiz, kalan, belirsiz, denenmeyen, durdu }: TopluKipSonucu,
  atlanan: readonly TopluKipAdimi[],
  ad: (kod: Kod) => string,
): { baslik: string; metin: string } {
  const adlar = (kodlar: Kod[]) => kodlar.map(ad).join(', ');
  const lines = [
    gecen.length > 0 &&
      (hedef === 'elle'
        ? `Elle fiyata geçti: ${adlar(gecen)}. Değerleri o anki yayın fiyatıyla dolduruldu.`
        : `Canlı kura geçti: ${adlar(gecen)}.`),
    degersiz.length > 0 &&
      `${adlar(degersiz)}${durdu ? '' : ' o an yayında değildi'}: elle fiyat girilene kadar listede görünmez.`,
    ...kalan.map(({ k, neden }) => `${ad(k)} geçmedi (biçimi değişmedi) — ${withoutStop(neden)}.`),
    ...atlanan.map(({ k, engel }) => `${ad(k)} atlandı — ${engel ?? 'geçirilemez'}.`),
    belirsiz &&
      `${ad(belirsiz.k)}: yanıt alınamadı (${withoutStop(belirsiz.neden)}) — kaydedilip kaydedilmediği bilinmiyor; ekranı yenileyip kontrol edin.`,
    denenmeyen.length > 0 &&
      (durdu
        ? `İşlem durduruldu (${durdu}); bu kurlara dokunulmadı: ${adlar(denenmeyen)}.`
        : `İşlem yarıda kaldı; bu kurlara dokunulmadı: ${adlar(denenmeyen)}. Bağlantı gelince yeniden deneyin.`),
  ];
  const toplam = gecen.length + kalan.length + (belirsiz ? 1 : 0) + denenmeyen.length + atlanan.length;
  const baslik = gecen.length === toplam ? 'Kaydedildi ✓' : `${toplam} kurdan ${gecen.length} tanesi geçti`;
  return {
    baslik: gecen.length === 0 ? 'Hiçbir kurun biçimi değişmedi' : baslik,
    metin: lines.filter(Boolean).join('\n'),
  };
}

export function gecisSonucu({ k, kip, dolgu }: KipGecisi, gonderilen: KurYaDaYok, yanit: DovizFarkKaydi) {
  const [ad, kur] = [uzunAd(k), elleDegeri(yanit.elle?.[k])];
  if (kip === 'canli') return `${ad} artık piyasa kuruyla (canlı + fark) yayınlanıyor.`;
  if (kur)
    return `${ad} artık elle fiyatla yayınlanıyor: ${ciftYaz(kur)}. Değeri aşağıdaki "Elle fiyatlı kurlar" bölümünden düzeltebilirsiniz.`;
  return gonderilen || !dolgu
    ? `${ad} elle fiyata geçti; şu an yayında değeri olmadığından fiyat girilene kadar listede görünmez.`
    : `${ad} elle fiyata geçti ama sunucu yayın değeriyle doldurmadı (sunucu güncel değil olabilir); fiyat girilene kadar listede görünmez — aşağıdaki "Elle fiyatlı kurlar" bölümünden girin.`;
}
