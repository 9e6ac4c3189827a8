// The pieces that the jeweler's publishing screen and the admin's card are both built from.
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { gorsel } from '@/core/api/images';
import { useApp } from '@/shell/state/use-app';
import { FittingText } from '@/ui/text/fitting-text';

export function StoryCard({
  inset = 16,
  edge,
  children,
}: {
  inset?: number;
  edge?: string;
  children: ReactNode;
}) {
  const { colors } = useApp();
  return (
    <View
      style={[
        styles.card,
        { padding: inset, borderColor: edge ?? colors.hair, backgroundColor: colors.card },
      ]}
    >
      {children}
    </View>
  );
}

export function SectionLabel({ text, color, above = 14 }: { text: string; color?: string; above?: number }) {
  const { colors } = useApp();
  return (
    <Text role="heading" style={[styles.label, { marginTop: above, color: color ?? colors.inkFaint }]}>
      {text}
    </Text>
  );
}

export function Hint({ text }: { text: string }) {
  const { colors } = useApp();
  return <Text style={[styles.hint, { color: colors.inkDim }]}>{text}</Text>;
}

export const Chips = ({ children }: { children: ReactNode }) => <View style={styles.chips}>{children}</View>;

interface ChipProps {
  text: string;
  selected: boolean;
  onPress: () => void;
  spoken?: string;
  /** It shares its row equally with the others. */
  equal?: boolean;
  checkbox?: boolean;
}

export function Chip({ text, selected, onPress, spoken, equal, checkbox }: ChipProps) {
  const { colors } = useApp();
  const Label = equal ? FittingText : Text;
  return (
    <Pressable
      {...(checkbox
        ? { role: 'checkbox', 'aria-checked': selected }
        : { role: 'button', 'aria-selected': selected })}
      aria-label={spoken}
      onPress={onPress}
      style={[
        styles.chip,
        equal && styles.equal,
        {
          borderColor: selected ? colors.accent : colors.hair,
          backgroundColor: selected ? colors.seciliZemin : colors.card,
        },
      ]}
    >
      <Label style={[styles.chipText, { color: selected ? colors.accent : colors.inkDim }]}>{text}</Label>
    </Pressable>
  );
}

interface RowProps {
  photo?: string;
  /** The thumbnail without a photo. */
  block: string;
  dim?: boolean;
  actions: ReactNode;
  children: ReactNode;
}

export function StoryRow({ photo, block, dim, actions, children }: RowProps) {
  const { colors } = useApp();
  const uri = gorsel(photo, 200);
  return (
    <View testID="story-row" style={[styles.row, { borderTopColor: colors.hair }]}>
      {uri ? (
        <Image source={{ uri }} style={[styles.thumbnail, { backgroundColor: colors.appBg2 }]} />
      ) : (
        <View style={[styles.thumbnail, { backgroundColor: block, opacity: dim ? 0.35 : 1 }]} />
      )}
      <View style={styles.rowTexts}>{children}</View>
      <View style={styles.actions}>{actions}</View>
    </View>
  );
}

export function RowAction(props: { text: string; color: string; disabled?: boolean; onPress: () => void }) {
  const { text, color, disabled, onPress } = props;
  return (
    <Pressable
      role="button"
      hitSlop={6}
      disabled={disabled}
      onPress={onPress}
      style={disabled && styles.disabled}
    >
      <Text style={[styles.action, { color }]}>{text}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 16, marginBottom: 12 },
  label: { marginBottom: 4, fontSize: 10.5, fontWeight: '800', letterSpacing: 1.1 },
  hint: { fontSize: 12.5, lineHeight: 18 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 40,
    minWidth: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  equal: { flex: 1, paddingHorizontal: 6 },
  chipText: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  thumbnail: { width: 40, height: 56, borderRadius: 8 },
  rowTexts: { flex: 1, gap: 2 },
  actions: { alignItems: 'flex-end', gap: 8 },
  action: { fontSize: 12.5, fontWeight: '700' },
  disabled: { opacity: 0.5 },
});
