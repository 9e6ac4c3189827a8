const SEKME_YOLLARI = ['/', '/rehber', '/hesapla', '/gunler', '/?sekme=doviz'];

const DIGER_YOLLAR = [
  /^\/(tavsiye|zekat|ne-alirim|yenilikler|gecmis|giris)$/,
  /^\/urun\/[A-Za-z0-9_-]{1,20}$/,
  /^\/doviz\/(USDTRY|EURTRY|GUMUSTRY)$/,
  /^\/magaza\/[0-9]{1,10}$/,
  /^\/altin-gunu(\?grup=[A-Za-z0-9_-]{1,40})?$/,
  /^\/hikaye\?bas=kuyumcu-[0-9]{1,10}$/,
];

export const sekmeYoluMu = (yol: string) => SEKME_YOLLARI.includes(yol);

/** The routes that a notification may open; the whole text has to match. */
export const izinliYolMu = (yol: unknown): yol is string =>
  typeof yol === 'string' && (sekmeYoluMu(yol) || DIGER_YOLLAR.some((template) => template.test(yol)));
