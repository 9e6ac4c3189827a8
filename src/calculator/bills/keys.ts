// Everything that the calculator keeps on the phone. It exists nowhere else.

export const ADISYON_ANAHTAR = 'tavu_adisyonlar';
export const SAHIPLIK_ANAHTAR = 'tavu_adisyon_sahiplik';
/** The account that is still open. */
export const ACIK_HESAP_ANAHTAR = 'tavu_acik_hesap';
/** The one receipt counter of the time before each jeweler had their own. */
export const MAKBUZ_NO_ANAHTAR = 'tavu_makbuz_no';
