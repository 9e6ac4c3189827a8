import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { uzunBasmaErisimi } from '@/ui/accessibility/long-press';
import { Press } from '@/ui/controls/press';
import { useTheme } from '@/ui/theme';

interface FrameProps {
  /** The whole row in one sentence, and what holding it does. */
  spoken: string;
  hint: string;
  action: string;
  open: () => void;
  /** The first row has no line above it. */
  first: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row of prices: held, it opens its own page; a plain tap does nothing. */
export function RowFrame({ spoken, hint, action, open, first, style, children }: FrameProps) {
  const { colors } = useTheme();
  return (
    <Press
      android_disableSound
      spoken={spoken}
      hint={hint}
      {...uzunBasmaErisimi(action, open)}
      delayLongPress={450}
      onLongPress={open}
      pressedStyle={{ backgroundColor: colors.appBg2 }}
      style={[styles.row, style, !first && { borderTopWidth: 1, borderTopColor: colors.hair }]}
    >
      {children}
    </Press>
  );
}

interface ColumnProps {
  label: string;
  large: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One price under its small label, at the column's right edge. */
export function PriceColumn({ label, large, style, children }: ColumnProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.column, style]}>
      <Text style={[styles.label, large && styles.largeLabel, { color: colors.inkFaint }]}>{label}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 62 },
  column: { alignItems: 'flex-end' },
  // The letter spacing also follows the last letter; without the margin the label would miss the column's edge.
  label: { fontSize: 10, letterSpacing: 1.4, marginRight: -1.4 },
  largeLabel: { fontSize: 12 },
});
