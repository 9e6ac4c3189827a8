// The strip without its stories. The first screen draws this much before the router has loaded.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '@/ui/theme';

/** The same in every state, so that the prices below never jump. */
export const SERIT_H = 98;
export const RING = 62;

export function StripFrame({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  return (
    <View testID="story-strip" style={[styles.frame, { borderBottomColor: colors.cardEdge }]}>
      {children}
    </View>
  );
}

export function PlaceholderRow() {
  const { colors } = useTheme();
  const fill = { backgroundColor: colors.appBg2 };
  return (
    <View aria-hidden testID="story-placeholder" style={layout.row}>
      {[1, 2, 3, 4, 5].map((key) => (
        <View key={key} style={layout.item}>
          <View style={[layout.ring, fill]} />
          <View style={layout.nameBox}>
            <View style={[styles.bar, fill]} />
          </View>
        </View>
      ))}
    </View>
  );
}

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: 10, paddingTop: 8, gap: 8 },
  item: { width: 76, alignItems: 'center' },
  ring: { width: RING, height: RING, borderRadius: RING / 2, alignItems: 'center', justifyContent: 'center' },
  nameBox: { height: 18, marginTop: 4, maxWidth: 76, justifyContent: 'center' },
});

const styles = StyleSheet.create({
  frame: { height: SERIT_H, borderBottomWidth: StyleSheet.hairlineWidth, overflow: 'hidden' },
  bar: { width: 46, height: 9, borderRadius: 4.5 },
});
