import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Note } from '@/panel/kit/pieces';
import { panelStyles } from '@/panel/kit/styles';
import { PanelText } from '@/panel/kit/text';
import { useApp } from '@/shell/state/use-app';
import { Icon, type IconName } from '@/ui/icon';
import { Caption } from '@/ui/text/caption';
import { MAX } from './draft';

/** `half`: it shares its line with another. */
export const Group = ({ label, half, children }: { label: string; half?: boolean; children: ReactNode }) => (
  <View style={[styles.field, half && styles.half]}>
    <Caption>{label}</Caption>
    {children}
  </View>
);

interface ChoiceProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  disabled?: boolean;
  before?: ReactNode;
  after?: ReactNode;
}

export function Choice({ label, selected, onPress, disabled, before, after }: ChoiceProps) {
  const { colors } = useApp();
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={selected}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={[
        styles.choice,
        selected
          ? { backgroundColor: fixed.bordo, borderColor: colors.accent }
          : { borderColor: colors.hair },
        !!before && styles.pictured,
        disabled && styles.off,
      ]}
    >
      {before}
      <PanelText numberOfLines={1} style={[styles.label, selected && styles.selected]}>
        {label}
      </PanelText>
      {after}
    </Pressable>
  );
}

export function WinnerCount({ count, onChange }: { count: number; onChange: (count: number) => void }) {
  const { colors } = useApp();
  const key = (spoken: string, icon: IconName, next: number) => (
    <Pressable
      role="button"
      aria-label={spoken}
      hitSlop={4}
      onPress={() => onChange(next)}
      style={({ pressed }) => [styles.key, { borderColor: colors.hair }, pressed && panelStyles.dimmed]}
    >
      <Icon name={icon} size={18} color={next === count ? colors.inkFaint : colors.accent} />
    </Pressable>
  );
  return (
    <View style={panelStyles.row}>
      <View style={styles.stepper}>
        {key('Azalt', 'remove', Math.max(1, count - 1))}
        <PanelText aria-live="polite" style={styles.count}>
          {count}
        </PanelText>
        {key('Artır', 'add', Math.min(MAX.kazananSayisi, count + 1))}
      </View>
      <Note style={styles.advice}>{`En yüksek puanlı ${count} kişi önerilir (1–10)`}</Note>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  half: { flex: 1, justifyContent: 'space-between' },
  choice: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 13,
  },
  pictured: { paddingLeft: 6, paddingRight: 10 },
  off: { opacity: 0.4 },
  label: { flexShrink: 1, fontSize: 13, fontWeight: '600' },
  selected: { fontWeight: '700', color: fixed.cream },
  // Narrow enough that the range is not torn at its dash.
  advice: { flexShrink: 1, maxWidth: 160 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  key: {
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: {
    minWidth: 40,
    fontSize: 18,
    fontWeight: '800',
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
});
