import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Press } from '@/ui/controls/press';
import { Label } from '@/ui/text/label';
import { useTheme } from '@/ui/theme';

interface Props {
  yazi: string;
  on: boolean;
  onPress(): void;
  soluk?: boolean;
  okunan?: string;
  dar?: boolean;
  yaziBoyu?: number;
  azamiCarpan?: number;
}

export function UrunDugmesi({
  yazi,
  on,
  onPress,
  soluk = false,
  okunan,
  dar,
  yaziBoyu = 13,
  azamiCarpan,
}: Props) {
  const { colors } = useTheme();
  return (
    <Press
      spoken={okunan ?? yazi.replace('\n', ' ')}
      aria-selected={on}
      disabled={soluk}
      onPress={onPress}
      hitSlop={2}
      dim={{ disabled: 0.4 }}
      pressedStyle={on ? undefined : { backgroundColor: colors.appBg2 }}
      style={[
        styles.button,
        { backgroundColor: colors.card, borderColor: colors.hair },
        on && styles.on,
        dar && styles.narrow,
      ]}
    >
      <Label
        // With very large text "24 Ayar" takes two lines, and "1 Gram" must still show under it.
        numberOfLines={yazi.includes('\n') ? 3 : 2}
        maxFontSizeMultiplier={azamiCarpan}
        style={[styles.label, { fontSize: yaziBoyu, color: colors.ink }, on && styles.labelOn]}
      >
        {yazi}
      </Label>
    </Press>
  );
}

/** Empty cells fill the last row, so that all cells are equally wide. */
export function Izgara({ children, sutun = 4 }: { children: ReactNode; sutun?: number }) {
  const cells = Children.toArray(children);
  const range = (length: number) => Array.from({ length }, (_, index) => index);
  return (
    <View style={styles.grid}>
      {range(Math.ceil(cells.length / sutun)).map((row) => (
        <View key={row} style={styles.row}>
          {range(sutun).map((column) => (
            <View key={column} style={styles.cell}>
              {cells[row * sutun + column]}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: 5 },
  row: { flexDirection: 'row', gap: 6 },
  cell: { flex: 1, minWidth: 0 },
  button: {
    flexGrow: 1,
    minHeight: 32,
    borderRadius: 9,
    borderWidth: 1,
    paddingHorizontal: 4,
    justifyContent: 'center',
  },
  on: { backgroundColor: fixed.bordo, borderColor: fixed.bordoMid },
  narrow: { paddingHorizontal: 2 },
  label: { textAlign: 'center', lineHeight: 14.5, fontWeight: '600' },
  labelOn: { color: fixed.cream, fontWeight: '800' },
});
