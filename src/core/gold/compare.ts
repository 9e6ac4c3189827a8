// What changed between two rule sets, product by product and in words.

import { BUYUK_ORAN, degisimOrani } from './checks';
import { bagliMi } from './pricing';
import { SIRA } from './products';
import { milyemYaz, tabanAd, tl } from './texts';
import type {
  FiyatKurali,
  KarsilastirmaSatiri,
  KuralHesabi,
  MilyemliId,
  SabitFarklar,
  UrunId,
} from './types';

const changed = <T>(name: string, before: T, after: T, write: (value: T) => string): string[] =>
  before === after ? [] : [`${name} ${write(before)} → ${write(after)}`];

function alisKuraliFarki(id: MilyemliId, eski: FiyatKurali, yeni: FiyatKurali): string[] {
  const before = eski.u[id];
  const after = yeni.u[id];
  const wasBound = bagliMi(eski, id);
  if (bagliMi(yeni, id)) return wasBound ? [] : ['tekrar bağlandı'];
  const step = changed('yuvarla', before.adim, after.adim, tl);
  if (wasBound) return ['ayrı ayarlandı', `milyem ${milyemYaz(after.milyem)}`, ...step];
  return [
    ...changed('taban', before.taban, after.taban, tabanAd),
    ...changed('milyem', before.milyem, after.milyem, milyemYaz),
    ...step,
  ];
}

export function kuralFarki(id: UrunId, eski: FiyatKurali, yeni: FiyatKurali): string[] {
  const spread = (name: string, key: keyof SabitFarklar) =>
    changed(name, eski.sabit[key], yeni.sabit[key], tl);
  switch (id) {
    case 'a24':
      return [...spread('alış farkı', 'a24'), ...spread('satış farkı', 's24')];
    case 'a14':
      return [...spread('satış farkı', 's14'), ...(eski.not14 === yeni.not14 ? [] : ['alış yazısı değişti'])];
    case 'a22':
      return [...spread('satış farkı', 's22'), ...alisKuraliFarki(id, eski, yeni)];
    default:
      return [...alisKuraliFarki(id, eski, yeni), ...changed('fark', eski.u[id].fark, yeni.u[id].fark, tl)];
  }
}

export function karsilastir(
  yayin: FiyatKurali,
  taslak: FiyatKurali,
  yayinHesabi: KuralHesabi,
  taslakHesabi: KuralHesabi,
): KarsilastirmaSatiri[] {
  return SIRA.map((id) => {
    const y = yayinHesabi.r[id];
    const d = taslakHesabi.r[id];
    const alisDeg = y.alis !== d.alis;
    const satisDeg = y.satis !== d.satis;
    const kurallar = kuralFarki(id, yayin, taslak);
    const degisti = alisDeg || satisDeg || kurallar.length > 0;
    return { id, y, d, alisDeg, satisDeg, kurallar, degisti, buyuk: degisimOrani(y, d) > BUYUK_ORAN };
  });
}
