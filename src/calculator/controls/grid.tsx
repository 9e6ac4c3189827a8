import { Children, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';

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
  const { colors } = useApp();
  return (
    <Pressable
      role="button"
      aria-label={okunan ?? yazi.replace('\n', ' ')}
      aria-selected={on}
      disabled={soluk}
      onPress={onPress}
      hitSlop={2}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: pressed ? colors.appBg2 : colors.card, borderColor: colors.hair },
        on && styles.on,
        dar && styles.narrow,
        soluk && styles.dimmed,
      ]}
    >
      <Text
        numberOfLines={2}
        maxFontSizeMultiplier={azamiCarpan}
        style={[styles.label, { fontSize: yaziBoyu, color: colors.ink }, on && styles.labelOn]}
      >
        {yazi}
      </Text>
    </Pressable>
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
  on: { backgroundColor: fixed.bordo, borderColor: fixed.bordo },
  narrow: { paddingHorizontal: 2 },
  dimmed: { opacity: 0.4 },
  label: { textAlign: 'center', lineHeight: 14.5, fontWeight: '600' },
  labelOn: { color: fixed.cream, fontWeight: '800' },
});
