/** How the current sell price stands to the first closing of a range. */
export interface DonemDegisimi {
  fark: number;
  yuzde: number;
  ilkTarih: string;
}

export interface Kapanis {
  date: string;
  sell: number;
}

export function degisimHesapla(gunler: readonly Kapanis[], satis: number | null): DonemDegisimi | null {
  const [ilk] = gunler;
  if (!ilk || !(ilk.sell > 0) || satis === null || !Number.isFinite(satis)) return null;
  const fark = satis - ilk.sell;
  return { fark, yuzde: (fark / ilk.sell) * 100, ilkTarih: ilk.date };
}

/** The closings, then the current price unless it repeats the last one. A lone value makes a flat line. */
export function seriKur(kapanislar: readonly number[], satis: number | null): number[] {
  const seri = satis === null || satis === kapanislar.at(-1) ? [...kapanislar] : [...kapanislar, satis];
  return seri.length === 1 ? [...seri, ...seri] : seri;
}

/** "▲ 1.250 ₺ (%2,3)", by the writers of its sheet. */
export function degisimYaz(
  { fark, yuzde }: DonemDegisimi,
  writePrice: (tutar: number) => string,
  writePercent: (yuzde: number) => string,
): string {
  if (fark === 0) return 'değişmedi';
  return `${fark > 0 ? '▲' : '▼'} ${writePrice(Math.abs(fark))} (%${writePercent(yuzde)})`;
}
