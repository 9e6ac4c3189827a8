export type PaketSinifi = 'kayit' | 'standart' | 'premium';

/** The package that was sold, also when its time has run out. "kayit": in the directory, but no member. */
export const paketOf = ({ membership }: { membership?: unknown }): PaketSinifi =>
  membership === 'yok' ? 'kayit' : membership === 'premium' ? 'premium' : 'standart';
