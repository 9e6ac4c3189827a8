// The browser draws the view once more, as part of an SVG picture. Such a picture reaches for nothing outside itself, so
// the page's styles, faces and images go into it.
import { Image, type View } from 'react-native';
import type { PictureSize } from './capture';

/** As sharp as on a phone, whatever the browser's own screen. */
const SHARPNESS = 3;

export async function captureView(view: View | null, size?: PictureSize): Promise<string> {
  const element = view as unknown as HTMLElement | null;
  if (!element) throw new Error('There is no view to capture');
  await document.fonts.ready;
  // The size before any transform: a preview that is drawn smaller gives a whole picture.
  const style = getComputedStyle(element);
  const boxWidth = Number.parseFloat(style.width);
  const boxHeight = Number.parseFloat(style.height);
  const { width, height } = size ?? {
    width: Math.round(boxWidth * SHARPNESS),
    height: Math.round(boxHeight * SHARPNESS),
  };
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${boxWidth} ${boxHeight}" preserveAspectRatio="none"><foreignObject width="${boxWidth}" height="${boxHeight}">${await xhtml(element)}</foreignObject></svg>`;

  const image = new window.Image();
  image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`;
  await image.decode();
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  canvas.getContext('2d')!.drawImage(image, 0, 0);
  return canvas.toDataURL('image/png');
}

export const pictureSize = (uri: string): Promise<PictureSize> =>
  new Promise((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

async function xhtml(element: HTMLElement): Promise<string> {
  const copy = element.cloneNode(true) as HTMLElement;
  // Browsers round the height of a line for their screen, and a picture has another one: rows would drift.
  const heights = withDescendants(element).map((node) => getComputedStyle(node).height);
  for (const [i, node] of withDescendants(copy).entries()) {
    if (node instanceof HTMLElement) node.style.height = heights[i] ?? '';
  }
  Object.assign(copy.style, { position: 'relative', inset: 'auto', margin: '0', transform: 'none' });
  const [css] = await Promise.all([stylesOf(element), embedImages(copy)]);
  const style = document.createElement('style');
  style.textContent = css;
  copy.prepend(style);
  return new XMLSerializer().serializeToString(copy);
}

const withDescendants = (element: HTMLElement): HTMLElement[] => [
  element,
  ...Array.from(element.querySelectorAll<HTMLElement>('*')),
];

/** The rules that reach into the view, with the faces that it uses. */
async function stylesOf(element: HTMLElement): Promise<string> {
  const faces = new Set(
    withDescendants(element).flatMap((node) => families(getComputedStyle(node).fontFamily)),
  );
  const rules = Array.from(document.styleSheets).flatMap((sheet) => {
    try {
      return Array.from(sheet.cssRules);
    } catch {
      return []; // another site's sheet
    }
  });
  const texts = await Promise.all(
    rules.map((rule) => {
      if (rule instanceof CSSStyleRule) {
        // Those of the page itself would find a new page in the picture.
        const applies = element.matches(rule.selectorText) || element.querySelector(rule.selectorText);
        return applies ? rule.cssText : '';
      }
      if (!(rule instanceof CSSFontFaceRule)) return '';
      const [family = ''] = families(rule.style.getPropertyValue('font-family'));
      return faces.has(family) ? embedUris(rule.cssText) : '';
    }),
  );
  return texts.join('\n');
}

const families = (list: string) => list.split(',').map((name) => name.trim().replace(/^["']|["']$/g, ''));

async function embedImages(copy: HTMLElement) {
  await Promise.all(
    withDescendants(copy).map(async (node) => {
      const background = node.style?.backgroundImage;
      if (background?.includes('url(')) node.style.backgroundImage = await embedUris(background);
      if (node instanceof HTMLImageElement && node.src) node.src = (await dataUri(node.src)) ?? '';
    }),
  );
}

const CSS_URL = /url\(\s*["']?([^"')]+)["']?\s*\)/g;

async function embedUris(css: string): Promise<string> {
  const uris = [...new Set([...css.matchAll(CSS_URL)].map(([, uri = '']) => uri))];
  const embedded = new Map(await Promise.all(uris.map(async (uri) => [uri, await dataUri(uri)] as const)));
  return css.replace(CSS_URL, (_, uri: string) => `url("${embedded.get(uri) ?? 'data:,'}")`);
}

const cache = new Map<string, Promise<string | null>>();

/** What lies at an address, as a data address of its own; null for what another site keeps to itself. */
function dataUri(uri: string): Promise<string | null> {
  if (uri.startsWith('data:') || uri.startsWith('#')) return Promise.resolve(uri);
  let work = cache.get(uri);
  if (!work) {
    work = download(uri).catch(() => {
      cache.delete(uri);
      return null;
    });
    cache.set(uri, work);
  }
  return work;
}

async function download(uri: string): Promise<string> {
  const response = await fetch(uri);
  if (!response.ok) throw new Error(`${uri}: ${response.status}`);
  const content = await response.blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}
