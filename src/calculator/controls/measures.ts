// Five buttons in a row leave little room for "Sterlin £": their text is sized by what fits.

/** The average width of a character, as a share of the font size. */
const LETTER = 0.49;

export const sutunSayisi = (grup: string, count: number): number => (grup === 'doviz' && count === 5 ? 5 : 4);

/** Without the four gaps of 6, and each side's border of 1 and padding of 2. */
export const besliKutu = (width: number): number => (width - 24) / 5 - 2 - 4;

export const besliYaziBoyu = (width: number, letters: number): number =>
  Math.min(13, Math.max(10, Math.floor((besliKutu(width) / (letters * LETTER)) * 2) / 2));

export const besliCarpan = (width: number, letters: number, size: number): number =>
  Math.max(1, Math.floor((besliKutu(width) / (letters * LETTER * size)) * 20) / 20);
