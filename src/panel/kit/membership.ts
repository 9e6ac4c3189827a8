export type PaketSinifi = 'kayit' | 'standart' | 'premium';

/** The package that was sold, also when its time has run out. "kayit": in the directory, but no member. */
export const paketOf = ({ membership }: { membership?: unknown }): PaketSinifi =>
  membership === 'yok' ? 'kayit' : membership === 'premium' ? 'premium' : 'standart';

/** The same day and time of the phone's calendar, some years on. 29 February may become 1 March. */
export function yilSonra(tarih: Date, yil: number): Date {
  const sonra = new Date(tarih);
  sonra.setFullYear(sonra.getFullYear() + yil);
  return sonra;
}
