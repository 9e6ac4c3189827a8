import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { fixed } from '@/core/theme';
import { Icon } from '@/ui/icon';

interface Props {
  label: string;
  /** A share is under way. */
  busy: boolean;
  disabled: boolean;
  disabledOpacity: number;
  onPress: () => void;
}

export function SharePill({ label, busy, disabled, disabledOpacity, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-label={label}
      aria-busy={busy}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        pressed && styles.pressed,
        disabled && { opacity: disabledOpacity },
      ]}
    >
      <View style={styles.icon}>
        {busy ? (
          <ActivityIndicator size="small" color={fixed.goldBright} />
        ) : (
          <Icon name="share-social" size={14} color={fixed.goldBright} />
        )}
      </View>
      <Text maxFontSizeMultiplier={1.4} style={styles.word}>
        Paylaş
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 32,
    paddingVertical: 4,
    paddingLeft: 9,
    paddingRight: 13,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: 'rgba(227,194,104,0.55)',
    backgroundColor: fixed.bordo,
  },
  pressed: { backgroundColor: fixed.bordoMid },
  // The spinner and the icon take the same place, so that the word does not move.
  icon: { width: 20, height: 20, alignItems: 'center', justifyContent: 'center' },
  word: { fontSize: 13, fontWeight: '700', color: fixed.goldBright },
});
