import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { useApp } from '@/shell/state/use-app';
import { Icon } from '@/ui/icon';
import { FittingText } from '@/ui/text/fitting-text';

interface ButtonLook {
  ground: string;
  ink: string;
  edge?: string;
}

export const GOLD: ButtonLook = { ground: fixed.goldBright, ink: fixed.bordo };
export const BORDO: ButtonLook = { ground: fixed.bordo, ink: fixed.cream, edge: fixed.bordoMid };

interface Props {
  label: string;
  spoken?: string;
  hint?: string;
  /** Without one it is a plain button in the palette's colours. */
  look?: ButtonLook;
  deletes?: boolean;
  /** Its share of the row's width. */
  share?: number;
  onPress(): void;
}

export function Button({ label, spoken = label, hint, look, deletes = false, share = 1, onPress }: Props) {
  const { colors } = useApp();
  const plain = { ground: colors.card, ink: deletes ? colors.down : colors.ink, edge: colors.hair };
  const { ground, ink, edge } = look ?? plain;
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      accessibilityHint={hint}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { flex: share, backgroundColor: ground, borderColor: edge ?? ground, opacity: pressed ? 0.75 : 1 },
      ]}
    >
      {deletes && <Icon name="trash-outline" size={17} color={ink} />}
      <FittingText style={[styles.label, { color: ink }]}>{label}</FittingText>
    </Pressable>
  );
}

export function ButtonRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  button: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 13,
    borderWidth: 1,
    paddingHorizontal: 10,
  },
  label: { flexShrink: 1, fontSize: 15, fontWeight: '800' },
});
