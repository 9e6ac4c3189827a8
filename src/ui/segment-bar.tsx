import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Palette } from '@/core/theme';

export interface Segment<K extends string> {
  key: K;
  label: string;
  /** What a screen reader says when it is more than the label. */
  spoken?: string;
}

interface Props<K extends string> {
  colors: Palette;
  segments: readonly Segment<K>[];
  selected: K;
  onSelect: (key: K) => void;
}

/** A row of equal tabs inside a screen. From three on, each label keeps to one line and shrinks to fit. */
export function SegmentBar<K extends string>({ colors, segments, selected, onSelect }: Props<K>) {
  const dar = segments.length > 2;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: colors.appBg2 }]}>
      {segments.map(({ key, label, spoken }) => {
        const secili = key === selected;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={secili}
            accessibilityLabel={spoken ?? label}
            onPress={() => onSelect(key)}
            style={[styles.segment, secili && [styles.secili, { backgroundColor: colors.card }]]}
          >
            <Text
              numberOfLines={dar ? 1 : undefined}
              adjustsFontSizeToFit={dar}
              minimumFontScale={0.7}
              maxFontSizeMultiplier={dar ? 1.5 : undefined}
              style={[styles.label, { color: secili ? colors.accent : colors.inkFaint }]}
            >
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderRadius: 14, padding: 4, gap: 4 },
  segment: {
    flex: 1,
    minHeight: 40,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  secili: { boxShadow: '0 1px 4px rgba(51, 25, 31, 0.14)' },
  label: { fontSize: 13.5, fontWeight: '800', textAlign: 'center' },
});
