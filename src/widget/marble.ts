// The widgets' colours and their marble ground.

import { fixed } from '@/core/theme';

export const PALETLER = {
  acik: {
    zemin1: '#ffffff',
    zemin2: '#f1f0ee',
    zemin3: '#e5e3df',
    damar: '#9696a0',
    damarOp: 0.12,
    altin: fixed.gold,
    yazi: '#1b1a1a',
    soluk: '#6d6a67',
    cizgi: 'rgba(27, 26, 26, 0.08)',
    baslik: '#1b1a1a',
    uyari: '#a8322c',
    durum: '#8a6a1a',
  },
  koyu: {
    zemin1: '#3a3638',
    zemin2: '#262325',
    zemin3: '#19171a',
    damar: '#ffffff',
    damarOp: 0.05,
    altin: fixed.gold,
    yazi: '#efe9e1',
    soluk: '#a19b95',
    cizgi: 'rgba(255, 255, 255, 0.1)',
    baslik: '#efe9e1',
    uyari: '#ef8a7e',
    durum: fixed.goldBright,
  },
} as const;

export type WidgetPaleti = (typeof PALETLER)[keyof typeof PALETLER];

export const RADIUS = 18;

const plain = (value: number) => Number(value.toFixed(3));

export function mermerSvg(w: number, h: number, palet: WidgetPaleti): string {
  const vein = (
    [x1, y1, x2, y2]: [number, number, number, number],
    color: string,
    opacity: number,
    width: number,
  ) =>
    `<line x1="${plain(x1 * w)}" y1="${plain(y1 * h)}" x2="${plain(x2 * w)}" y2="${plain(y2 * h)}" stroke="${color}" stroke-opacity="${plain(opacity)}" stroke-width="${width}"/>`;
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}">`,
    '<defs><radialGradient id="zemin" cx="15%" cy="0%" r="110%">',
    `<stop offset="0" stop-color="${palet.zemin1}"/>`,
    `<stop offset="0.58" stop-color="${palet.zemin2}"/>`,
    `<stop offset="1" stop-color="${palet.zemin3}"/>`,
    '</radialGradient></defs>',
    `<rect width="${w}" height="${h}" rx="${RADIUS}" fill="url(#zemin)"/>`,
    vein([-0.1, 0.05, 0.6, 1.1], palet.damar, palet.damarOp, 10),
    vein([0.35, -0.1, 1.05, 0.7], palet.damar, 0.7 * palet.damarOp, 7),
    vein([-0.05, 0.92, 1.05, 0.55], palet.altin, 0.5, 1.3),
    '</svg>',
  ].join('');
}
