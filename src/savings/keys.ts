// Everything that the savings tools keep on the phone. It exists nowhere else.

export const BIRIKIM_ANAHTAR = 'tavu_portfoy';
export const HEDEF_ANAHTAR = 'tavu_birikim_hedefi';
export const ZEKAT_GIRDI_ANAHTAR = 'tavu_zekat_girdi';
export const ZEKAT_KAYIT_ANAHTAR = 'tavu_zekat_kayitlari';
export const TAKI_ANAHTAR = 'tavu_taki_hesabi';
