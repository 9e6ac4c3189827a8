import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Palette } from '@/core/theme';
import { BoundedText } from '@/ui/text/bounded-text';
import { useTheme } from '@/ui/theme';
import { Toggle } from './toggle';

interface Props extends ComponentProps<typeof Toggle> {
  /** Where it is not the spoken `label`. */
  title?: string;
  /** Follows the title after a colon, in bold. */
  state?: string;
  stateTone?: keyof Palette;
  /** A line that explains. */
  detail?: string;
  children?: ReactNode;
}

/** A switch beside its words. A screen reader hears the title once: from the switch. */
export function SwitchRow({ title, state, stateTone = 'ink', detail, children, ...toggle }: Props) {
  const { colors, large } = useTheme();
  return (
    <View style={styles.row}>
      <View style={styles.words}>
        <BoundedText
          aria-hidden
          maxFontSizeMultiplier={1.3}
          style={[styles.title, { color: colors.ink }, large && styles.largeTitle]}
        >
          {title ?? toggle.label}
          {state !== undefined && ': '}
          {state !== undefined && <Text style={[styles.state, { color: colors[stateTone] }]}>{state}</Text>}
        </BoundedText>
        {detail !== undefined && (
          <BoundedText
            maxFontSizeMultiplier={1.3}
            style={[styles.detail, { color: colors.inkDim }, large && styles.largeDetail]}
          >
            {detail}
          </BoundedText>
        )}
        {children}
      </View>
      <Toggle {...toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  title: { fontSize: 14, lineHeight: 19, fontWeight: '600' },
  state: { fontWeight: '700' },
  detail: { fontSize: 12, lineHeight: 17 },
  largeTitle: { fontSize: 16.5, lineHeight: 22 },
  largeDetail: { fontSize: 14.5, lineHeight: 20 },
});
