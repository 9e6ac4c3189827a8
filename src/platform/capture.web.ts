// The browser draws the view once more, as part of an SVG picture. Such a picture reaches for nothing outside itself, so
// the page's styles, faces and images go into it.
import { Image, type View } from 'react-native';
import type { PictureSize } from './capture';

/** As sharp as on a phone, whatever the browser's own screen. */
const KESKINLIK = 3;

export async function captureView(view: View | null, size?: PictureSize): Promise<string> {
  const oge = view as unknown as HTMLElement | null;
  if (!oge) throw new Error('There is no view to capture');
  await document.fonts.ready;
  // The size before any transform: a preview that is drawn smaller gives a whole picture.
  const bicim = getComputedStyle(oge);
  const en = Number.parseFloat(bicim.width);
  const boy = Number.parseFloat(bicim.height);
  const { width, height } = size ?? {
    width: Math.round(en * KESKINLIK),
    height: Math.round(boy * KESKINLIK),
  };
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${en} ${boy}" preserveAspectRatio="none"><foreignObject width="${en}" height="${boy}">${await xhtml(oge)}</foreignObject></svg>`;

  const resim = new window.Image();
  resim.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  await resim.decode();
  const tuval = document.createElement('canvas');
  tuval.width = width;
  tuval.height = height;
  tuval.getContext('2d')!.drawImage(resim, 0, 0);
  return tuval.toDataURL('image/png');
}

export const pictureSize = (adres: string): Promise<PictureSize> =>
  new Promise((bitti, olmadi) => {
    Image.getSize(adres, (width, height) => bitti({ width, height }), olmadi);
  });

async function xhtml(oge: HTMLElement): Promise<string> {
  const kopya = oge.cloneNode(true) as HTMLElement;
  // Browsers round the height of a line for their screen, and a picture has another one: rows would drift.
  const boylar = hepsi(oge).map((her) => getComputedStyle(her).height);
  for (const [i, her] of hepsi(kopya).entries()) {
    if (her instanceof HTMLElement) her.style.height = boylar[i] ?? '';
  }
  Object.assign(kopya.style, { position: 'relative', inset: 'auto', margin: '0', transform: 'none' });
  const [stil] = await Promise.all([stiller(oge), resimleriGom(kopya)]);
  const bicim = document.createElement('style');
  bicim.textContent = stil;
  kopya.prepend(bicim);
  return new XMLSerializer().serializeToString(kopya);
}

const hepsi = (oge: HTMLElement): HTMLElement[] => [
  oge,
  ...Array.from(oge.querySelectorAll<HTMLElement>('*')),
];

/** The rules that reach into the view, with the faces that it uses. */
async function stiller(oge: HTMLElement): Promise<string> {
  const yazilar = new Set(hepsi(oge).flatMap((her) => aileler(getComputedStyle(her).fontFamily)));
  const kurallar = Array.from(document.styleSheets).flatMap((sayfa) => {
    try {
      return Array.from(sayfa.cssRules);
    } catch {
      return []; // another site's sheet
    }
  });
  const metinler = await Promise.all(
    kurallar.map((kural) => {
      if (kural instanceof CSSStyleRule) {
        // Those of the page itself would find a new page in the picture.
        const icinde = oge.matches(kural.selectorText) || oge.querySelector(kural.selectorText);
        return icinde ? kural.cssText : '';
      }
      if (!(kural instanceof CSSFontFaceRule)) return '';
      const [aile = ''] = aileler(kural.style.getPropertyValue('font-family'));
      return yazilar.has(aile) ? adresleriGom(kural.cssText) : '';
    }),
  );
  return metinler.join('\n');
}

const aileler = (liste: string) => liste.split(',').map((ad) => ad.trim().replace(/^["']|["']$/g, ''));

async function resimleriGom(kopya: HTMLElement) {
  await Promise.all(
    hepsi(kopya).map(async (her) => {
      const zemin = her.style?.backgroundImage;
      if (zemin?.includes('url(')) her.style.backgroundImage = await adresleriGom(zemin);
      if (her instanceof HTMLImageElement && her.src) her.src = (await veri(her.src)) ?? '';
    }),
  );
}

const ADRES = /url\(\s*["']?([^"')]+)["']?\s*\)/g;

async function adresleriGom(css: string): Promise<string> {
  const adresler = [...new Set([...css.matchAll(ADRES)].map(([, adres = '']) => adres))];
  const veriler = new Map(
    await Promise.all(adresler.map(async (adres) => [adres, await veri(adres)] as const)),
  );
  return css.replace(ADRES, (_, adres: string) => `url("${veriler.get(adres) ?? 'data:,'}")`);
}

const okunan = new Map<string, Promise<string | null>>();

/** What lies at an address, as a data address of its own; null for what another site keeps to itself. */
function veri(adres: string): Promise<string | null> {
  if (adres.startsWith('data:') || adres.startsWith('#')) return Promise.resolve(adres);
  let is = okunan.get(adres);
  if (!is) {
    is = oku(adres).catch(() => {
      okunan.delete(adres);
      return null;
    });
    okunan.set(adres, is);
  }
  return is;
}

async function oku(adres: string): Promise<string> {
  const yanit = await fetch(adres);
  if (!yanit.ok) throw new Error(`${adres}: ${yanit.status}`);
  const icerik = await yanit.blob();
  return new Promise((bitti, olmadi) => {
    const okuyucu = new FileReader();
    okuyucu.onload = () => bitti(okuyucu.result as string);
    okuyucu.onerror = () => olmadi(okuyucu.error);
    okuyucu.readAsDataURL(icerik);
  });
}
