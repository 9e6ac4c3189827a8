import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { faded, fixed, type Palette, palette } from '@/core/theme';
import { RetryButton } from '@/ui/controls/retry-button';
import { SegmentBar } from '@/ui/controls/segment-bar';
import { Theme, useTheme } from '@/ui/theme';

/** The ground of a box on the sheet. */
export const WELL = 'rgba(0,0,0,0.2)';

const TAB_COLORS: Palette = {
  ...palette.dark,
  appBg2: WELL,
  card: fixed.goldBright,
  accent: fixed.bordo,
  inkFaint: fixed.creamDim,
};

const RETRY_COLORS: Palette = { ...palette.dark, card: WELL, hair: faded(fixed.goldBright, 0.55) };

/** The light theme's green and red can't be read on burgundy. */
export const yonRengi = (yon: number): string =>
  yon > 0 ? palette.dark.up : yon < 0 ? palette.dark.down : fixed.creamDim;

/** A line of the sheet; it grows with the app's large text. */
export function SheetText({ size = 13, style, ...props }: TextProps & { size?: number }) {
  const fontSize = useTheme().large ? size + 3 : size;
  return <Text {...props} style={[{ fontSize, lineHeight: fontSize * 1.4, color: fixed.creamDim }, style]} />;
}

interface RangeProps {
  /** In days. */
  ranges: readonly number[];
  selected: number;
  onSelect: (days: number) => void;
}

export function RangeTabs({ ranges, selected, onSelect }: RangeProps) {
  return (
    <Theme colors={TAB_COLORS}>
      <SegmentBar
        segments={ranges.map((days) => ({
          key: String(days),
          label: days === 365 ? '1 Yıl' : `${days} Gün`,
        }))}
        selected={String(selected)}
        onSelect={(key) => onSelect(Number(key))}
      />
    </Theme>
  );
}

export const SheetRetry = ({ onPress }: { onPress: () => void }) => (
  <Theme colors={RETRY_COLORS}>
    <RetryButton busy={false} onPress={onPress} />
  </Theme>
);

/** To a screen reader the chart is one picture. */
export function ChartBox({ spoken, children }: { spoken: string; children: ReactNode }) {
  return (
    <View accessible role="img" aria-label={spoken} style={styles.chart}>
      {children}
    </View>
  );
}

/**
 * In the chart's place while there are no closings: why, and what can be done. A flat line would say that the price had
 * stood still.
 */
export function NoChart({ text, onRetry }: { text: string; onRetry?: () => void }) {
  return (
    <View style={[styles.chart, styles.none]}>
      <SheetText style={styles.centred}>{text}</SheetText>
      {onRetry && <SheetRetry onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { padding: 12, borderRadius: 16, backgroundColor: WELL },
  // As high as with a chart.
  none: { minHeight: 176, justifyContent: 'center', gap: 14, paddingHorizontal: 24 },
  centred: { textAlign: 'center' },
});
