// From what is typed and held to the figures that the zakat rules take.
import { miktarYazisi, tutarOku } from '../numbers';
import { adliKurNotlari, type Fiyatlar, kurNotu } from '../prices';
import {
  dovizMiktarYazi,
  dovizVarlikMi,
  hasGramAlis,
  hasOran,
  kalemAdi,
  kodunAyari,
  type PortfoyKalemi,
  type Urunler,
  urunAlisi,
  varlikFiyati,
} from '../valuation';
import { SARRAFIYE, ZEKAT_DOVIZLERI, type ZekatGirdisi } from './inputs';
import { yilDoldu, type ZekatHesapGirdisi } from './rules';

export type DovizHesabi = ReturnType<typeof dovizHesabi>;

export function dovizHesabi(miktarlar: ZekatGirdisi['dovizMiktar'], fiyatlar: Fiyatlar) {
  const satirlar = ZEKAT_DOVIZLERI.map(({ kod, ad, birim }) => {
    const miktar = tutarOku(miktarlar[kod] ?? '');
    const kur = varlikFiyati(kod, fiyatlar.products, fiyatlar.kurlar)?.alis ?? null;
    const not = kur !== null && miktar > 0 ? kurNotu(kod, fiyatlar) : null;
    return { kod, ad, birim, miktar, kur, not, deger: (kur ?? 0) * miktar };
  });
  const typed = satirlar.filter(({ miktar }) => miktar > 0);
  return {
    satirlar,
    toplam: satirlar.reduce((sum, { deger }) => sum + deger, 0),
    kursuzVar: typed.some(({ kur }) => kur === null),
    eski: fiyatlar.eski && typed.some(({ kur }) => kur !== null),
  };
}

/** Here, and only here, 24 and 22 carat too are valued by their pure gold when their own price is missing. */
export function kalemDegeri({ code, miktar }: PortfoyKalemi, { products, kurlar }: Fiyatlar): number | null {
  const alis = dovizVarlikMi(code) ? varlikFiyati(code, products, kurlar)?.alis : urunAlisi(code, products);
  if (alis) return alis * miktar;
  const ayar = kodunAyari(code);
  const has = hasGramAlis(products);
  return ayar !== undefined && has !== null ? miktar * hasOran(ayar) * has : null;
}

function yazi(kalem: PortfoyKalemi, { products }: Fiyatlar): string {
  const { code, miktar } = kalem;
  const birim = code.endsWith('AYAR') || code === 'GRAM_24' ? 'gr' : 'adet';
  return dovizMiktarYazi(code, miktar) ?? `${miktarYazisi(miktar)} ${birim} ${kalemAdi(kalem, products)}`;
}

export type BirikimHesabi = ReturnType<typeof birikimHesabi>;

export function birikimHesabi(kalemler: readonly PortfoyKalemi[], fiyatlar: Fiyatlar, now: number) {
  const rows = kalemler.map((kalem) => ({ kalem, deger: kalemDegeri(kalem, fiyatlar) }));
  const held = rows.filter(({ kalem }) => kalem.miktar > 0);
  const valued = held.filter(({ deger }) => deger !== null).map(({ kalem }) => kalem);
  // Younger than a lunar year.
  const hamlar = rows.flatMap(({ kalem, deger }) => {
    const { doldu, kalanGun } = yilDoldu(kalem.tarih, now);
    return deger === null || doldu
      ? []
      : { id: kalem.id, ad: kalemAdi(kalem, fiyatlar.products), deger, kalanGun };
  });
  return {
    toplam: rows.reduce((sum, { deger }) => sum + (deger ?? 0), 0),
    hamlar,
    hamDeger: hamlar.reduce((sum, { deger }) => sum + deger, 0),
    portfoyIcerik: valued.map((kalem) => yazi(kalem, fiyatlar)),
    portfoyDisi: held.filter(({ deger }) => deger === null).map(({ kalem }) => yazi(kalem, fiyatlar)),
    portfoyDovizDahil: valued.some(({ code }) => dovizVarlikMi(code)),
    portfoyKurNotlari: adliKurNotlari(
      valued.map(({ code }) => code),
      fiyatlar,
    ),
  };
}

/** The two ticks of the savings block. They are not remembered. */
export interface BirikimSecimi {
  dahil: boolean;
  hamlarHaric: boolean;
}

export const sayilanBirikim = (
  { toplam, hamDeger }: BirikimHesabi,
  { dahil, hamlarHaric }: BirikimSecimi,
): number => (dahil ? toplam - (hamlarHaric ? hamDeger : 0) : 0);

/** What is owned and has no price now, in words: the result is too low by it. */
export const fiyatsizlar = (
  girdi: ZekatGirdisi,
  birikim: BirikimHesabi,
  { dahil }: BirikimSecimi,
  doviz: DovizHesabi,
  products: Urunler,
): string[] => [
  ...(dahil ? birikim.portfoyDisi : []),
  ...doviz.satirlar
    .filter(({ kur, miktar }) => kur === null && miktar > 0)
    .map(({ kod, miktar }) => dovizMiktarYazi(kod, miktar) ?? ''),
  ...SARRAFIYE.map(({ code, ad }) => ({ code, ad, adet: tutarOku(girdi.adetler[code] ?? '') }))
    .filter(({ code, adet }) => adet > 0 && urunAlisi(code, products) === null)
    .map(({ ad, adet }) => `${miktarYazisi(adet)} adet ${ad}`),
];

/** All that a result rests on but the prices. The same again on the same day is the same result. */
export const girdiIzi = (
  { altinlar, ...girdi }: ZekatGirdisi,
  kalemler: readonly PortfoyKalemi[],
  secim: BirikimSecimi,
  fiyatsiz: readonly string[],
): string =>
  JSON.stringify([
    girdi,
    altinlar.map(({ gram, ayar, ziynet }) => [gram, ayar, ziynet === true]),
    secim,
    secim.dahil && kalemler.map(({ code, miktar }) => [code, miktar]),
    fiyatsiz,
  ]);

export const hesapGirdisi = (
  girdi: ZekatGirdisi,
  portfoyDeger: number,
  cevrilenDoviz: number,
): ZekatHesapGirdisi => ({
  altinlar: girdi.altinlar,
  ziynetDahil: girdi.ziynetDahil,
  sarrafiye: SARRAFIYE.map(({ code }) => ({ code, adet: tutarOku(girdi.adetler[code] ?? '') })),
  portfoyDeger,
  nakit: tutarOku(girdi.nakit),
  doviz: cevrilenDoviz + tutarOku(girdi.doviz),
  alacak: tutarOku(girdi.alacak),
  ticaret: tutarOku(girdi.ticaret),
  borc: tutarOku(girdi.borc),
});
