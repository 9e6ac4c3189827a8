import { StyleSheet } from 'react-native';
import { faded, fixed, palette, serif } from '@/core/theme';
import type { UyeKartiVerisi } from '../membership/status';

const GOLD = {
  pattern: fixed.goldBright,
  edge: 'rgba(224,176,72,0.95)',
  urgentEdge: fixed.starGold,
  frame: faded(fixed.goldBright, 0.42),
  appName: fixed.goldBright,
  name: fixed.goldBright,
  warning: fixed.starGold,
};

const SILVER = {
  pattern: '#c9ced6',
  edge: faded(fixed.starSilver, 0.9),
  urgentEdge: faded(fixed.starSilver, 0.9),
  frame: 'rgba(200,206,214,0.35)',
  appName: '#d6dbe2',
  name: fixed.cream,
  warning: '#d6dbe2',
};

export const metalOf = (tur: UyeKartiVerisi['tur']) => (tur === 'premium' ? GOLD : SILVER);

interface Look extends Pick<UyeKartiVerisi, 'tur' | 'seviye'> {
  /** Multiplies everything but borders and shadows. */
  scale: number;
  narrow: boolean;
  fontsReady: boolean;
}

export function cardStyles({ tur, seviye, scale: s, narrow, fontsReady }: Look) {
  const metal = metalOf(tur);
  const gold = tur === 'premium';
  const critical = seviye === 'kritik';
  return StyleSheet.create({
    shadow: { borderRadius: 18 * s, boxShadow: `0 10px 26px ${fixed.bordo2}73` },
    body: {
      justifyContent: 'space-between',
      overflow: 'hidden',
      backgroundColor: fixed.bordo,
      borderWidth: 1,
      borderColor: seviye === 'normal' ? metal.edge : metal.urgentEdge,
      borderRadius: 18 * s,
      paddingTop: 17 * s,
      paddingHorizontal: 19 * s,
      paddingBottom: 16 * s,
    },
    frame: {
      position: 'absolute',
      top: 6 * s,
      right: 6 * s,
      bottom: 6 * s,
      left: 6 * s,
      borderWidth: 0.75,
      borderRadius: 13 * s,
      borderColor: metal.frame,
    },
    shrinking: { flexShrink: 1 },

    top: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start', gap: 10 * s },
    appName: {
      fontFamily: fontsReady ? 'KartCinzel' : serif,
      fontSize: 10 * s,
      letterSpacing: (narrow ? 1.2 : 2.1) * s,
      color: metal.appName,
    },
    kind: {
      fontFamily: fontsReady ? 'KartSerifItalik' : serif,
      fontStyle: fontsReady ? 'normal' : 'italic',
      fontSize: 15.5 * s,
      marginTop: s,
      color: fixed.creamDim,
    },
    marks: { alignItems: 'flex-end', gap: 4 * s },
    badge: {
      borderWidth: 1,
      borderRadius: 5 * s,
      paddingHorizontal: 7 * s,
      paddingVertical: 2 * s,
      borderColor: gold ? fixed.starGold : faded(fixed.creamDim, 0.55),
      backgroundColor: gold ? fixed.starGold : undefined,
    },
    badgeText: {
      fontSize: 10 * s,
      fontWeight: '800',
      letterSpacing: 0.8 * s,
      color: gold ? fixed.bordo : fixed.creamDim,
    },
    left: { fontSize: 11 * s, fontWeight: '500', color: fixed.creamDim },
    pill: {
      borderRadius: 999,
      paddingHorizontal: 8 * s,
      paddingVertical: 2 * s,
      backgroundColor: critical ? palette.light.down : metal.warning,
    },
    pillText: { fontSize: 11 * s, fontWeight: '800', color: critical ? '#fff' : fixed.bordo },

    middle: { flexDirection: 'row', alignItems: 'center', gap: 13 * s, marginVertical: 10 * s },
    tileShadow: { borderRadius: 12 * s, boxShadow: '0 3px 8px rgba(0,0,0,0.25)' },
    tile: {
      width: Math.round(58 * s),
      height: Math.round(58 * s),
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 12 * s,
      borderWidth: 1.5,
      borderColor: metal.pattern,
      backgroundColor: '#fff',
    },
    logo: { width: '100%', height: '100%' },
    letter: { fontFamily: serif, fontSize: 26 * s, color: fixed.bordo },
    name: { flex: 1, fontFamily: serif, fontSize: 23 * s, color: metal.name },

    bottom: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end', gap: 10 * s },
    label: {
      fontSize: 9.5 * s,
      fontWeight: '700',
      letterSpacing: 1.6 * s,
      marginBottom: 2 * s,
      color: faded(fixed.creamDim, 0.78),
    },
    number: {
      fontFamily: fontsReady ? 'KartMonoOrta' : 'monospace',
      fontSize: 15 * s,
      letterSpacing: 1.3 * s,
      fontVariant: ['tabular-nums'],
      color: fixed.cream,
    },
    end: { alignItems: 'flex-end' },
    date: { fontFamily: serif, fontSize: 14.5 * s, color: fixed.cream },
  });
}
