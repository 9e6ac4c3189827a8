export const palette = {
  light: {
    appBg: '#fbf8f3',
    appBg2: '#f5eee5',
    card: '#ffffff',
    cardEdge: '#ecdfd5',
    hair: '#e6d7cb',
    ink: '#33191f',
    inkDim: '#71585d',
    inkFaint: '#9d8a8d',
    accent: '#5a1520',
    num: '#1c1c1c',
    goldDim: '#a07c1f',
    up: '#2f8f5b',
    down: '#c44b3d',
    seciliZemin: '#f8efe8',
  },
  dark: {
    appBg: '#151013',
    appBg2: '#0f0b0d',
    card: '#1f181b',
    cardEdge: '#302529',
    hair: '#302529',
    ink: '#f4ece8',
    inkDim: '#c3b2ae',
    inkFaint: '#8d7d7a',
    accent: '#e3c268',
    num: '#f8f2e8',
    goldDim: '#d9b356',
    up: '#5bbd8a',
    down: '#e86a5b',
    seciliZemin: '#1f181b',
  },
} as const;

export type Palette = { readonly [ad in keyof typeof palette.light]: string };

/** Brand colours, the same in both looks. */
export const fixed = {
  bordo: '#5a1520',
  bordo2: '#420f18',
  bordoMid: '#7a2230',
  gold: '#c9a13c',
  goldBright: '#e3c268',
  cream: '#f7ecdd',
  creamDim: '#d9bcae',
  starGold: '#e0a92e',
  starSilver: '#a9b0ba',
  goldInk: '#7d5f12',
  whatsapp: '#1B7F4B',
  /** A warning that is no error. */
  amber: '#c07a1a',
  heart: '#d0454c',
} as const;

/** A colour that lets its ground through; `share` is what is left of it. */
export function faded(colour: string, share: number): string {
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  return `rgba(${red}, ${green}, ${blue}, ${share})`;
}

/** What is drawn on burgundy: the same in both looks. */
export const onBordo: Palette = {
  ...palette.dark,
  appBg: 'rgba(30, 4, 9, 0.45)',
  card: 'rgba(30, 4, 9, 0.32)',
  hair: faded(fixed.goldBright, 0.5),
  ink: fixed.cream,
  inkDim: fixed.creamDim,
  inkFaint: '#b58f85',
  accent: fixed.goldBright,
  down: '#ff9d8c',
};

/** The platform's serif face; iOS knows it by another name. */
export const serif = process.env.EXPO_OS === 'ios' ? 'ui-serif' : 'serif';
