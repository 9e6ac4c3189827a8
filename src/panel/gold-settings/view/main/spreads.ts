// The words of the fixed spreads card.

import { bagliMi } from '@/core/gold/pricing';
import { AD, isBindable, MILYEMLI } from '@/core/gold/products';
import { tl } from '@/core/gold/texts';
import type { KuralHesabi } from '@/core/gold/types';
import type { DuzenlemeDurumu } from '@/panel/gold-settings/state/types';
import { bagFormulu } from './daily';

const SABITLER = [
  { k: 'a24', etiket: '24 Ayar alış', taban: 'has alış −', urun: 'a24', yan: 'alis' },
  { k: 's24', etiket: '24 Ayar satış', taban: 'has satış +', urun: 'a24', yan: 'satis' },
  { k: 's22', etiket: '22 Ayar satış', taban: 'has satış −', urun: 'a22', yan: 'satis' },
  { k: 's14', etiket: '14 Ayar satış', taban: 'has satış −', urun: 'a14', yan: 'satis' },
] as const;

const MAKASLILAR = ['ceyrek', 'yarim', 'ata', 'besli', 'gram'] as const;

export type SabitVerisi = ReturnType<typeof sabitVerisi>;

export function sabitVerisi({ taslak, yayin, sabitAcik }: DuzenlemeDurumu, { r }: KuralHesabi) {
  const { a24, s24, s22, s14 } = taslak.sabit;
  const sabitSatirlari = SABITLER.map(({ k, etiket, taban, urun, yan }) => ({
    k,
    etiket,
    formul: `${taban} ${tl(taslak.sabit[k])}`,
    sonuc: tl(r[urun][yan]),
    eksiEtiket: `${etiket} fiyatını 10 lira düşür`,
    artiEtiket: `${etiket} fiyatını 10 lira artır`,
    degisti: taslak.sabit[k] !== yayin.sabit[k],
  }));
  return {
    sabitAcik,
    sabitTaslak:
      sabitSatirlari.some(({ degisti }) => degisti) ||
      taslak.not14 !== yayin.not14 ||
      MILYEMLI.some(
        (id) =>
          taslak.u[id].fark !== yayin.u[id].fark ||
          (!bagliMi(taslak, id) && taslak.u[id].adim !== yayin.u[id].adim),
      ),
    sabitOzet: `24 alış −${tl(a24)}, satış +${tl(s24)} · 22 satış −${tl(s22)} · 14 satış −${tl(s14)} · farklar, yuvarlama`,
    sabitSatirlari,
    not14: taslak.not14,
    makasSatirlari: MAKASLILAR.map((id) => ({
      id,
      etiket: id === 'gram' ? 'Gram' : AD[id],
      deger: tl(taslak.u[id].fark),
      sonuc: `= ${tl(r[id].satis)}`,
      aria: `${AD[id]} satış farkı ${tl(taslak.u[id].fark)}, satış ${tl(r[id].satis)}, tuş takımıyla düzenle`,
      degisti: taslak.u[id].fark !== yayin.u[id].fark,
    })),
    yuvSatirlari: MILYEMLI.map((id) => {
      const ad = id === 'a22' ? '22 Ayar alış' : id === 'gram' ? 'Gram alış' : AD[id];
      const { adim } = taslak.u[id];
      const bagli = bagliMi(taslak, id);
      return {
        id,
        ad,
        bagliMi: bagli,
        acilir: !bagli,
        deger: bagli && isBindable(id) ? bagFormulu(id) : `${tl(adim)} ₺`,
        etiket: `${ad} yuvarlaması ${adim}, değiştir`,
      };
    }),
  };
}
