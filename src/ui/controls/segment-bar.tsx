import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { FittingText } from '@/ui/text/fitting-text';
import { useTheme } from '@/ui/theme';

export interface Segment<K extends string> {
  key: K;
  label: string;
  /** What a screen reader says when it is more than the label. */
  spoken?: string;
  /** A red dot after the label. */
  dot?: boolean;
}

interface Props<K extends string> {
  segments: readonly Segment<K>[];
  selected: K;
  onSelect: (key: K) => void;
  /** The bar's own colour, for a screen that has the usual one itself. */
  ground?: string;
}

/** A row of equal tabs inside a screen. From three on, each label keeps to one line and shrinks to fit. */
export function SegmentBar<K extends string>({ segments, selected, onSelect, ground }: Props<K>) {
  const { colors } = useTheme();
  const narrow = segments.length > 2;
  const { width, fontScale } = useWindowDimensions();
  /** Then a label of two words takes a line for each. */
  const tight = narrow && width / fontScale < 80 * segments.length;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: ground ?? colors.appBg2 }]}>
      {segments.map(({ key, label, spoken, dot }) => {
        const active = key === selected;
        const labelStyle = [styles.label, { color: active ? colors.accent : colors.inkFaint }];
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={active}
            accessibilityLabel={spoken ?? label}
            onPress={() => onSelect(key)}
            style={[
              styles.segment,
              narrow && styles.narrow,
              active && [styles.active, { backgroundColor: colors.card }],
            ]}
          >
            {narrow ? (
              <FittingText
                numberOfLines={tight && label.includes(' ') ? 2 : 1}
                minScale={0.7}
                maxFontSizeMultiplier={1.5}
                style={labelStyle}
              >
                {label}
              </FittingText>
            ) : (
              <Text style={labelStyle}>{label}</Text>
            )}
            {dot && <View style={[styles.dot, { backgroundColor: colors.down }]} />}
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
    flexDirection: 'row',
    gap: 5,
    minHeight: 40,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  narrow: { paddingHorizontal: 3 },
  active: { boxShadow: '0 1px 4px rgba(51, 25, 31, 0.14)' },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { flexShrink: 1, fontSize: 13.5, fontWeight: '800', textAlign: 'center' },
});
