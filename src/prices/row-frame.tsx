import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Palette } from '@/core/theme';
import { uzunBasmaErisimi } from '@/ui/accessibility/long-press';

interface FrameProps {
  /** The whole row in one sentence, and what holding it does. */
  okunan: string;
  ipucu: string;
  eylem: string;
  ac: () => void;
  /** The first row has no line above it. */
  ilk: boolean;
  colors: Palette;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A row of prices: held, it opens its own page; a plain tap does nothing. */
export function RowFrame({ okunan, ipucu, eylem, ac, ilk, colors, style, children }: FrameProps) {
  return (
    <Pressable
      android_disableSound
      accessibilityRole="button"
      accessibilityLabel={okunan}
      accessibilityHint={ipucu}
      {...uzunBasmaErisimi(eylem, ac)}
      delayLongPress={450}
      onLongPress={ac}
      style={({ pressed }) => [
        styles.satir,
        style,
        !ilk && { borderTopWidth: 1, borderTopColor: colors.hair },
        pressed && { backgroundColor: colors.appBg2 },
      ]}
    >
      {children}
    </Pressable>
  );
}

interface ColumnProps {
  etiket: string;
  buyuk: boolean;
  colors: Palette;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One price under its small label, at the column's right edge. */
export function PriceColumn({ etiket, buyuk, colors, style, children }: ColumnProps) {
  return (
    <View style={[styles.sutun, style]}>
      <Text style={[styles.etiket, buyuk && styles.buyukEtiket, { color: colors.inkFaint }]}>{etiket}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  satir: { flexDirection: 'row', alignItems: 'center', minHeight: 62 },
  sutun: { alignItems: 'flex-end' },
  // The letter spacing also follows the last letter; without the margin the label would miss the column's edge.
  etiket: { fontSize: 10, letterSpacing: 1.4, marginRight: -1.4 },
  buyukEtiket: { fontSize: 12 },
});
