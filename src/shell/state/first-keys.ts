// Where the phone keeps what the very first drawing needs. By themselves, so that they can be read before anything else
// of the app has loaded.

export const PANO = 'tavu_fiyat_cache';
export const BILDIRI = 'tavu_bildiri_cache';
export const TEMA = 'tavu_tema';
export const BUYUK_YAZI = 'tavu_buyuk_yazi';

export const ILK_OKUNANLAR = [PANO, BILDIRI, TEMA, BUYUK_YAZI] as const;
