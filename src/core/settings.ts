// What a build of the app fixes: where its server is, whose app it is, what is switched on.
// Every deployment value comes from the build's environment; the defaults work with the local chamber.

/** The local chamber: the page's own address in a browser, else this machine. */
const YEREL_ADRES =
  typeof location !== 'undefined' && /^https?:/.test(location.origin ?? '')
    ? location.origin
    : 'http://127.0.0.1:8787';

const adres = (deger: string | undefined, fallback: string) => (deger || fallback).replace(/\/+$/, '');

/** Base address of the chamber's HTTP API, without a closing slash. */
export const API_BASE = adres(process.env.EXPO_PUBLIC_API_BASE, YEREL_ADRES);

/** Full address of the admin-operations endpoint. */
export const YONETIM_URL = adres(process.env.EXPO_PUBLIC_YONETIM_URL, `${API_BASE}/yonetim`);

/** The chamber's public web site: store pages, the gold-day join page. */
export const SITE_URL = adres(process.env.EXPO_PUBLIC_SITE_URL, API_BASE);

/** Host name under which the chamber's uploaded images lie. */
export const GORSEL_ALANI = process.env.EXPO_PUBLIC_GORSEL_ALANI || SITE_URL.replace(/^https?:\/\//, '');

const withoutScheme = (url: string) => url.replace(/^https?:\/\//, '');

/** The chamber's site and its TV board as sentences name them, without a scheme. */
export const ODA_SITESI = withoutScheme(adres(process.env.EXPO_PUBLIC_ODA_SITESI, SITE_URL));
export const TV_PANO_ADRESI = withoutScheme(
  adres(process.env.EXPO_PUBLIC_TV_PANO_ADRESI, `${ODA_SITESI}/tv`),
);

/** The chamber's privacy page. */
export const GIZLILIK_ADRESI = adres(process.env.EXPO_PUBLIC_GIZLILIK_ADRESI, `${SITE_URL}/gizlilik.html`);

/** The page on which a jeweler marks the shop's place on the map. */
export const KONUM_ADRESI = adres(process.env.EXPO_PUBLIC_KONUM_ADRESI, `${SITE_URL}/konum.html`);

export const TANITIM_VIDEO_URL = adres(
  process.env.EXPO_PUBLIC_TANITIM_VIDEO_URL,
  `${SITE_URL}/video/tanitim-2.0.mp4`,
);

/** True in builds that poll a test server instead of following the live price document. */
export const YEREL_TEST = process.env.EXPO_PUBLIC_YEREL_TEST === '1';

export const ODA_ADI = 'Tolvaz Kuyumcu Esnafları Odası';
export const UYGULAMA_ADI = 'Tolvaz Altın Fiyatları';
export const ZEKAT_ACIK = true;

export const APP_STORE_ID = process.env.EXPO_PUBLIC_APP_STORE_ID || '0000000000';
export const ANDROID_PAKET = process.env.EXPO_PUBLIC_ANDROID_PAKET || 'app.tolvaz.altin';
export const IOS_MAGAZA_ADRESI = `https://apps.apple.com/app/id${APP_STORE_ID}`;
export const ANDROID_MAGAZA_ADRESI = `https://play.google.com/store/apps/details?id=${ANDROID_PAKET}`;
/** Texts add "'ye" to it, so it should end in e or i. */
export const GELISTIRICI_ADI = process.env.EXPO_PUBLIC_GELISTIRICI_ADI || 'Tolvaz Teknoloji';
export const GELISTIRICI_TEL = process.env.EXPO_PUBLIC_GELISTIRICI_TEL || '0555 000 00 00';

/** The public download page; invite links add "?d=<code>". */
export const INDIRME_URL = adres(process.env.EXPO_PUBLIC_INDIRME_URL, `${SITE_URL}/indir`);
export const INDIRME_LINKI_KAMPANYADA = true;

/** Who is credited with a campaign that names no organiser of its own. */
export const VARSAYILAN_DUZENLEYEN = process.env.EXPO_PUBLIC_VARSAYILAN_DUZENLEYEN || GELISTIRICI_ADI;

export const PAYLASIM_IMZA = '';

/** Empty: no crash reporting. */
export const HATA_RAPOR_ADRESI = process.env.EXPO_PUBLIC_HATA_RAPOR_ADRESI ?? '';

/** The project that the local chamber's documents belong to. */
const YEREL_PROJE = 'tolvaz-yerel';

/** Configuration of the cloud document backend. An empty project switches it off. */
export const BULUT_AYARI = {
  apiKey: process.env.EXPO_PUBLIC_BULUT_ANAHTAR ?? 'yerel',
  authDomain: process.env.EXPO_PUBLIC_BULUT_ALAN ?? '',
  projectId: process.env.EXPO_PUBLIC_BULUT_PROJE ?? YEREL_PROJE,
  storageBucket: process.env.EXPO_PUBLIC_BULUT_DEPO ?? '',
  messagingSenderId: process.env.EXPO_PUBLIC_BULUT_GONDEREN ?? '',
  appId: process.env.EXPO_PUBLIC_BULUT_UYGULAMA ?? 'yerel',
};

export const BULUT_ACIK = BULUT_AYARI.projectId !== '';

/** Where the documents are served when they are the local chamber's own; null for the hosted backend. */
export const BULUT_YEREL_ADRES = BULUT_AYARI.projectId === YEREL_PROJE ? API_BASE : null;
