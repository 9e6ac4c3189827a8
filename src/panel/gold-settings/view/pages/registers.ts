// The keypad's display: what the typed value would do, before it is committed.

import { gecerlilik } from '@/core/gold/checks';
import { bagliMi, hesapla } from '@/core/gold/pricing';
import { AD } from '@/core/gold/products';
import { milyemYaz, ondalik, tl } from '@/core/gold/texts';
import type { KuralAlani, KuralHesabi } from '@/core/gold/types';
import { duzenHasi } from '../../state/derived';
import type { TusOnizlemesi } from '../../state/keypad/preview';
import { boundTo } from '../../state/keypad/question';
import type { DuzenlemeDurumu } from '../../state/types';
import { odaCumle, odaFark } from './chamber';
import type { EkranBaglami } from './context';
import { alisHesabi, alisSatis, bagi } from './shared';

const WAITING = '…';

export function yazmaclar(st: DuzenlemeDurumu, preview: TusOnizlemesi, aktif: KuralAlani | null) {
  const register = (alan: KuralAlani, settled: string) => {
    if (alan !== aktif) return preview.kismi ? WAITING : settled;
    if (st.tampon === '') return settled;
    return alan === 'milyem' ? st.tampon : tl(Number(st.tampon));
  };
  // 22 Ayar sells by the has and its fixed spread alone, whatever its buy becomes.
  const satisWaits = preview.kismi && (aktif === 'fark' || st.secili !== 'a22');
  return {
    alisMetin: register('alis', tl(preview.alis)),
    milyemMetin: bagliMi(st.taslak, st.secili) ? 'bağlı' : register('milyem', milyemYaz(preview.milyem)),
    farkMetin: register('fark', tl(preview.fark)),
    satisMetin: satisWaits ? WAITING : tl(preview.satis),
  };
}

/** "7.060 × 2 = 14.120"; empty for a product that can't be bound. */
export function bagliFormul({ secili }: DuzenlemeDurumu, { r }: KuralHesabi) {
  const bag = bagi(secili);
  return bag ? `${tl(r[bag.kaynak].alis)} × ${bag.kat} = ${tl(r[secili].alis)}` : '';
}

export function serit(st: DuzenlemeDurumu, liste: KuralHesabi, preview: TusOnizlemesi) {
  const line = (seritMetin: string, seritKirmizi = false) => ({ seritMetin, seritKirmizi });
  const id = st.secili;
  const bag = bagi(id);
  if (bag && bagliMi(st.taslak, id)) return line(`${AD[bag.kaynak]} ${bagliFormul(st, liste)}`);
  if (preview.kismi) return line('Yazılıyor… Tamam ile uygulanır');
  if (preview.adimDisi) {
    const choices = preview.secenekler?.map((price) => tl(price)).join(' ya da ');
    return line(`${tl(preview.alis)} yuvarlamaya oturmuyor · ${choices}`, preview.durum === 'uyari');
  }
  if (preview.durum === 'tamam') return line(alisHesabi(st.taslak.u[id].taban, preview.milyem, preview));

  const lead = preview.durum === 'uyari' ? 'Yanlış tuş olabilir' : 'Kabul edilmez';
  const invalid = gecerlilik(preview.c2, duzenHasi(st));
  if (invalid) return line(`${lead} · ${invalid}`, true);
  const change = preview.da || preview.ds;
  const base = (preview.da ? liste.r[id].alis : liste.r[id].satis) ?? 0;
  // A price that was 0 has no share to move by.
  const share = base > 0 ? ` (%${ondalik((Math.abs(change) / base) * 100, 1)})` : '';
  return line(`${lead} · ${tl(Math.abs(change))} ₺ ${change < 0 ? 'aşağı' : 'yukarı'}${share}`, true);
}

export function satisSatiri(st: DuzenlemeDurumu, liste: KuralHesabi, preview: TusOnizlemesi) {
  const fark = preview.kismi && st.alan === 'fark' ? WAITING : tl(preview.fark);
  if (st.secili === 'a22') return `Satış = has satış ${tl(liste.has.satis)} − ${fark} (sabit fark)`;
  const followers = boundTo(preview.c2, st.secili).map((id) => {
    const unknown = preview.kismi || preview.adimDisi;
    return `${AD[id]} ${unknown ? WAITING : alisSatis(hesapla(preview.c2, duzenHasi(st)).r[id])}`;
  });
  return [`Satış = alış + ${fark}`, ...followers].join(' · ');
}

export function odaRozeti({ secili }: DuzenlemeDurumu, preview: TusOnizlemesi, { oda }: EkranBaglami) {
  const dA = preview.kismi ? null : odaFark(oda, secili, 'alis', preview.alis);
  const dS = preview.kismi ? null : odaFark(oda, secili, 'satis', preview.satis);
  const odaTur = dA === null ? 'bos' : dA === 0 && dS === 0 ? 'ayni' : 'farkli';
  const direction = odaTur === 'farkli' ? dA || dS || 0 : 0;
  return {
    odaYazi: preview.kismi ? 'oda farkı yazınca görünür' : odaCumle(dA, dS),
    odaTur,
    odaYukari: direction > 0,
    odaAsagi: direction < 0,
  } as const;
}
