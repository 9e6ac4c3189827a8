import { fixed, type Palette, palette } from '@/core/theme';
import { useTheme } from '@/ui/theme';

function colorsOf(c: Palette, isDark: boolean) {
  const pick = (light: string, dark: string) => (isDark ? dark : light);
  return {
    c,
    isDark,
    zemin: c.appBg,
    kart: c.card,
    kenar: c.cardEdge,
    cizgi: c.hair,
    /** Dividers inside a card. */
    ayrac: pick('#efe4da', c.hair),
    /** Between the rows of a list. */
    ince: pick('#f3eae2', c.hair),
    yazi: c.ink,
    soluk: c.inkDim,
    ad: c.accent,
    rakam: c.num,
    altin: pick(fixed.goldInk, c.goldDim),
    altinKenar: fixed.gold as string,
    secZemin: c.seciliZemin,
    tusZemin: pick('#f5eee5', c.appBg2),
    duzenleZemin: pick('#fffcf5', c.card),
    duzenleKenar: pick('#dcc58a', '#6b5a2e'),
    taslakZemin: pick('#fbf1d9', '#2e2615'),
    taslakKenar: pick('#ecd9a8', '#5a4a22'),
    kartTaslakZemin: pick('#fffdf7', c.card),
    satirDegisti: pick('#fdf6e3', '#2e2615'),
    /** A row that moves more than 1 %. */
    satirBuyuk: pick('#fcefed', '#3a1d1a'),
    satirBuyukCizgi: pick('#c44b3d', c.down),
    kirmizi: pick('#b23b2e', c.down),
    kirmiziZemin: pick('#fdf0ee', '#3a1d1a'),
    hataYazi: pick('#b03a2e', c.down),
    yesil: pick('#23744a', c.up),
    odaAyniZemin: pick('#e7f3ec', '#16301f'),
    odaAyniKenar: pick('#bfe0cb', '#2f5a3e'),
    odaAyniYazi: pick('#22704a', c.up),
    odaFarkZemin: pick('#fcefe2', '#33241a'),
    odaFarkKenar: pick('#f0cfa9', '#6b4a2a'),
    odaFarkYazi: pick('#94480c', '#e3a26a'),
    bordo: fixed.bordo as string,
    bordoYazi: '#fbf3e4',
    /** The button that publishes in spite of big changes. */
    onayDugme: '#a3352a',
    kapaliZemin: pick('#e6d7cb', c.hair),
    perde: 'rgba(51, 25, 31, 0.45)',
    tutamac: pick('#e2d3c6', c.hair),
  };
}

export type FrRenkleri = Readonly<ReturnType<typeof colorsOf>>;

const LIGHT = colorsOf(palette.light, false);
const DARK = colorsOf(palette.dark, true);

/** The tool's colours. */
export const useFR = (): FrRenkleri => (useTheme().isDark ? DARK : LIGHT);
