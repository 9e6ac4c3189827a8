// What the two bodies of the statistics card and their charts are put together from.

import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { fixed, serif } from '@/core/theme';
import { MAX_FONT_SCALE } from '@/panel/kit/styles';
import { PanelText, type Tone } from '@/panel/kit/text';
import { Caption } from '@/ui/text/caption';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';
import { istSayi } from './numbers';

/** A figure inside a sentence. */
export function Bold({ children }: { children: ReactNode }) {
  return <Text style={styles.bold}>{children}</Text>;
}

export function Note({ tone = 'inkFaint', style, ...props }: TextProps & { tone?: Tone }) {
  return <PanelText tone={tone} {...props} style={[styles.note, style]} />;
}

export function IstatistikSatir({
  etiket,
  deger,
  fark,
}: {
  etiket: string;
  deger: string;
  fark?: number | null;
}) {
  return (
    <View accessible style={styles.row}>
      <PanelText tone="inkDim" style={styles.rowLabel}>
        {etiket}
      </PanelText>
      {!!fark && (
        <PanelText tone={fark > 0 ? 'up' : 'down'} style={[styles.bold, styles.change]}>
          {fark > 0 ? `▲${fark}` : `▼${-fark}`}
        </PanelText>
      )}
      <PanelText style={[styles.bold, styles.value]}>{deger}</PanelText>
    </View>
  );
}

export function IstEtiket({ children, ilk = false }: { children: ReactNode; ilk?: boolean }) {
  return <Caption style={!ilk && styles.label}>{children}</Caption>;
}

interface FigureBoxProps {
  figure: string;
  label: string;
  spoken?: string;
  /** Goes to the next line where the row is too narrow; otherwise all boxes share it equally. */
  wrapping?: boolean;
}

export function FigureBox({ figure, label, spoken, wrapping }: FigureBoxProps) {
  const { colors } = useTheme();
  return (
    <View
      accessible
      aria-label={spoken}
      style={[
        styles.box,
        wrapping ? styles.wrapping : styles.equal,
        { backgroundColor: colors.appBg, borderColor: colors.hair },
      ]}
    >
      <FittingText maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.figure, { color: colors.ink }]}>
        {figure}
      </FittingText>
      <PanelText tone="inkDim" style={styles.boxLabel}>
        {label}
      </PanelText>
    </View>
  );
}

export function IstKutular({ kutular }: { kutular: { s: number; l: string }[] }) {
  return (
    <View style={styles.boxes}>
      {kutular.map(({ s, l }) => (
        <FigureBox key={l} wrapping figure={istSayi(s)} label={l} spoken={`${l}: ${s}`} />
      ))}
    </View>
  );
}

export function Bar({ percent, color = fixed.gold }: { percent: number; color?: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.track, { backgroundColor: colors.hair }]}>
      <View style={[styles.track, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

export function IstOran({ etiket, yuzde, aciklama }: { etiket: string; yuzde: number; aciklama: string }) {
  const percent = Math.min(100, Math.max(0, yuzde));
  return (
    <View accessible aria-label={`${etiket}: yüzde ${percent}. ${aciklama}`} style={styles.ratio}>
      <View style={styles.row}>
        <PanelText tone="inkDim" style={styles.rowLabel}>
          {etiket}
        </PanelText>
        <PanelText style={[styles.bold, styles.value]}>%{percent}</PanelText>
      </View>
      <Bar percent={percent} />
      <Note>{aciklama}</Note>
    </View>
  );
}

/** A section that begins under a hairline. */
export function Ruled({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return <View style={[styles.ruled, { borderTopColor: colors.hair }]}>{children}</View>;
}

const styles = StyleSheet.create({
  bold: { fontWeight: '700', fontVariant: ['tabular-nums'] },
  note: { fontSize: 11.5, lineHeight: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rowLabel: { flex: 1, fontSize: 13.5 },
  change: { fontSize: 12 },
  value: { fontSize: 14.5 },
  /** With the 8 between all pieces of a body, 14. */
  label: { marginTop: 6 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  box: { gap: 2, borderWidth: 1, borderRadius: 14, paddingHorizontal: 6, paddingVertical: 10 },
  wrapping: { flexGrow: 1, flexShrink: 1, flexBasis: 88 },
  equal: { flex: 1 },
  figure: { fontFamily: serif, fontSize: 21, fontWeight: '700', textAlign: 'center' },
  boxLabel: { fontSize: 11, textAlign: 'center' },
  track: { height: 7, borderRadius: 4, overflow: 'hidden' },
  ratio: { gap: 5, marginTop: 2 },
  ruled: { gap: 8, borderTopWidth: 1, marginTop: 6, paddingTop: 12 },
});
